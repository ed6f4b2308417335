using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Keeps the patch in which the sun casts shadows around what the camera of a rig looks at.</summary>
public sealed class ShadowsCameraComponent : Component
{
    /// <summary>Metres; a patch that is any thinner isn't used.</summary>
    private const float LeastDistance = 0.1f;

    [Authored] private Camera _viewCamera;

    /// <summary>Metres towards the sun from the focus, and beyond it.</summary>
    [Authored] private float _rawMinShadowDistance = 30;
    [Authored] private float _rawMaxShadowDistance = 25;

    /// <summary>Metres; without it the focus is the rig's pivot, behind which this object sits.</summary>
    [Authored] private float? _fixedShadowFocusDistance;

    public float ShadowScale { get; set; } = 1;

    public float ShadowDistanceScale { get; set; } = 1;

    public float MinShadowDistance => _rawMinShadowDistance * ShadowDistanceScale;

    public float MaxShadowDistance => _rawMaxShadowDistance * ShadowDistanceScale;

    protected override void OnEnable() => Stage.Rendering.CameraBegins += Fit;

    protected override void OnDisable() => Stage.Rendering.CameraBegins -= Fit;

    private void Fit(Camera camera)
    {
        var focus = _fixedShadowFocusDistance ?? -Transform.LocalPosition.Z;
        if (camera == _viewCamera && Math.Min(focus, Math.Min(MinShadowDistance, MaxShadowDistance)) >= LeastDistance)
            camera.ShadowReach = new ShadowReach(focus, MinShadowDistance, MaxShadowDistance, ShadowScale);
    }
}
