using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Shows what a camera sees, in a texture that has the image's size on the screen.</summary>
public sealed class RenderTextureImage : ControllerBase
{
    [Authored] private RawImage _rawImage;
    [Authored] private float _renderTextureScale = 1;

    private RenderTexture? _renderTexture;
    private Camera? _camera3d;
    private QualityManager? _qualityManager;

    public void Init(Camera camera3d, QualityManager qualityManager)
    {
        ReleaseRenderTexture();
        (_camera3d, _qualityManager) = (camera3d, qualityManager);
    }

    /// <summary>None without a camera. It follows the image's size from then on.</summary>
    public RenderTexture? TryCreateRenderTexture()
    {
        if (_renderTexture is not null || !_camera3d.Alive())
            return _renderTexture;
        var (width, height) = PixelSize();
        if (width < 1 || height < 1)
            Stage.Log.Warning("size is too small for render texture", this);
        _rawImage.Texture = _camera3d.Target = _renderTexture = new RenderTexture(Math.Max(1, width), Math.Max(1, height)) { IsSmooth = true };
        return _renderTexture;
    }

    /// <summary>Keeps the texture for the next time, unless memory is short.</summary>
    public void TryDisposeRenderTexture()
    {
        if (_qualityManager is { LowMemoryDevice: true } or { LowMemoryDetected: true })
            ReleaseRenderTexture();
    }

    public void ReleaseRenderTexture()
    {
        _renderTexture?.Release();
        _rawImage.Texture = _renderTexture = null;
        if (_camera3d.Alive())
            _camera3d.Target = null;
    }

    public void Dispose()
    {
        ReleaseRenderTexture();
        (_camera3d, _qualityManager) = (null, null);
    }

    protected override void OnLateUpdate()
    {
        var (width, height) = PixelSize();
        _renderTexture?.Resize(Math.Max(1, width), Math.Max(1, height));
    }

    /// <summary>Nobody sees it now, and the next frame in which somebody does draws it anew.</summary>
    protected override void OnDisable() => _renderTexture?.Release();

    protected override void OnDestroy() => Dispose();

    // By the canvas's scale, not the image's own: a pop-up grows while it opens.
    private (int Width, int Height) PixelSize()
    {
        var size = _rawImage.Rect.Size * (_rawImage.Rect.Canvas?.Scale ?? 1) * _renderTextureScale;
        return ((int)MathF.Round(size.X), (int)MathF.Round(size.Y));
    }
}
