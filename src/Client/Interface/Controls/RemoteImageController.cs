using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A picture from a server, which fades in when it has come. Without one it takes no room.</summary>
public sealed class RemoteImageController : ControllerBase
{
    /// <summary>The part of the missing alpha that is added in a second.</summary>
    private const float FadeSpeed = 4;

    /// <summary>Pixels. Nothing on a screen needs more.</summary>
    private const int LargestSide = 4096;

    [Authored] private Image _image;
    [Authored] private SceneObject _loadingRoot;

    private GameManager _manager = null!;

    /// <summary>Counts the requests, so that the answer to an older one is dropped.</summary>
    private int _request;

    public void Init(GameManager manager) => _manager = manager;

    /// <param name="cdnUri">A path on the content server; empty for no picture.</param>
    public void SetCdnImage(string cdnUri) =>
        SetImage(cdnUri.Length == 0 ? null : $"{_manager.ServerConfig.CdnUrl}/{cdnUri.TrimStart('/')}");

    public void SetImage(string? uri)
    {
        var request = ++_request;
        _image.Sprite?.Texture.Release();
        _image.Sprite = null;
        _image.SetAlpha(0);
        _loadingRoot.SetActive(true);
        Owner.SetActive(!string.IsNullOrEmpty(uri));
        if (!string.IsNullOrEmpty(uri))
            _manager.RequestManager.SendGetWWWBytesRequest(uri, file => Take(request, file), Fail);
    }

    public void Hide() => SetImage(null);

    protected override void OnUpdate()
    {
        var alpha = _image.Color.A;
        if (_image.Sprite is null || alpha >= 1)
            return;
        alpha = alpha >= 0.99f ? 1 : alpha + (1 - alpha) * Math.Min(1, FadeSpeed * Stage.Time.RealDelta);
        _image.SetAlpha(alpha);
        _loadingRoot.SetActive(alpha < 1);
    }

    private void Take(int request, byte[]? file)
    {
        if (request != _request || !this.Alive())
            return;
        try
        {
            _image.Sprite = new Sprite(Png.Read(file ?? [], LargestSide));
        }
        catch (FormatException)
        {
            Fail("Downloaded image texture is null");
        }
    }

    private void Fail(string error)
    {
        if (error.Length > 0)
            Stage.Log.Warning(error);
    }
}
