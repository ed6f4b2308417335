using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Turns its object as a camera is turned, once.</summary>
public sealed class CameraFacingBillboard : Component
{
    [Authored] private Camera _camera;

    /// <summary>It stays upright.</summary>
    public bool FixYAxis { get; set; }

    protected override void OnStart()
    {
        var forward = _camera.Transform.Forward;
        Transform.LookAt(Transform.Position + (FixYAxis ? forward with { Y = 0 } : forward), _camera.Transform.Up);
    }
}
