using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Client.Ui.Loading;

/// <summary>
/// A small world behind the loading screen. It lies far from the real one and has light and air of its own, so both can be there
/// at the same time. The view moves a little, as if held by hand. Where drawing takes long it becomes a photograph that is taken
/// anew now and then, so that the game can load.
/// </summary>
public sealed class LoadingScreenBackgroundController : ControllerBase
{
    /// <summary>Seconds that a frame may take.</summary>
    private const float SlowFrame = 0.05f;

    /// <summary>Slow frames in a row after which it isn't a hitch any more.</summary>
    private const int SlowFrames = 3;

    /// <summary>Seconds between two photographs.</summary>
    private const float PhotographTime = 0.8f;

    [Authored] private Camera _camera;

    private Vector3 _view;
    private RawImage? _frame;
    private int _slowFrames;
    private double _nextPhotograph;

    /// <param name="frame">Shows the photographs.</param>
    public void Init(RawImage frame) => _frame = frame;

    protected override void OnCreate() => _view = _camera.Transform.LocalEuler;

    protected override void OnUpdate()
    {
        var now = (float)Stage.Time.RealNow;
        _camera.Transform.LocalEuler = _view + new Vector3(0.35f * MathF.Sin(now * 0.23f), 0.9f * MathF.Sin(now * 0.11f), 0);
        if (_camera.Target is not null)
            Photograph();
        else if (_frame is not null)
            WatchSpeed(_frame);
    }

    private void WatchSpeed(RawImage frame)
    {
        _slowFrames = Stage.Time.RealDelta > SlowFrame ? _slowFrames + 1 : 0;
        if (_slowFrames < SlowFrames)
            return;
        _camera.Target = new RenderTexture(Stage.Screen.Width, Stage.Screen.Height);
        _camera.Enabled = false;
        frame.Texture = _camera.Target;
        frame.Owner.SetActive(true);
        Photograph();
    }

    private void Photograph()
    {
        if (Stage.Time.RealNow < _nextPhotograph)
            return;
        _nextPhotograph = Stage.Time.RealNow + PhotographTime;
        _camera.Target!.Resize(Stage.Screen.Width, Stage.Screen.Height);
        _camera.Render();
    }
}
