using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// A small world behind the loading screen. It lies far from the real one and has light and air of its own, so both can be there
/// at the same time. The view moves a little, as if held by hand. Without a graphics card it is a photograph, so that the game can load.
/// </summary>
public sealed class LoadingScreenBackgroundController : ControllerBase
{
    [Authored] private Camera _camera;

    private Vector3 _view;

    /// <summary>Once it is taken.</summary>
    public RenderTexture? Photograph => _camera.Target is { Width: > 1 } taken ? taken : null;

    public static bool IsPhotograph(Stage stage) => !GameWindow.HasCard && stage.Display is not null;

    /// <param name="frame">Shows the photograph.</param>
    public void Init(RawImage frame)
    {
        if (!IsPhotograph(Stage))
            return;

        _camera.Enabled = false;
        frame.Texture = _camera.Target = new RenderTexture(1, 1);
        frame.Owner.SetActive(true);
    }

    protected override void OnCreate() => _view = _camera.Transform.LocalEuler;

    protected override void OnLateUpdate()
    {
        var now = (float)Stage.Time.RealNow;
        _camera.Transform.LocalEuler = _view + new Vector3(0.35f * MathF.Sin(now * 0.23f), 0.9f * MathF.Sin(now * 0.11f), 0);
        if (_camera.Target is not { } photograph || (photograph.Width, photograph.Height) == (Stage.Screen.Width, Stage.Screen.Height))
            return;

        photograph.Resize(Stage.Screen.Width, Stage.Screen.Height);
        _camera.Render();
    }

    protected override void OnDestroy() => _camera.Target?.Release();
}
