using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Tools.Drawing;

/// <summary>Remembers which camera has drawn the screen last, for lines that have to face it. Others draw into textures.</summary>
public sealed class DebugDrawerGlCameraTracker : Component
{
    private Camera? _camera;

    public Camera? Camera => _camera.Alive() ? _camera : null;

    protected override void OnEnable() => Stage.Rendering.CameraBegins += Remember;

    protected override void OnDisable()
    {
        Stage.Rendering.CameraBegins -= Remember;
        _camera = null;
    }

    private void Remember(Camera camera)
    {
        if (camera.Target is null)
            _camera = camera;
    }
}
