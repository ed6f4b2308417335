using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Marks the camera out of whose view no effects are spawned.</summary>
public sealed class FxCameraComponent : ControllerBase
{
    [Authored] private Camera? _camera;

    public static IReadOnlyList<FxCameraComponent> ActiveCameras => PresentationScope.Current.EffectCameras;

    /// <summary>That of its own object unless another is given.</summary>
    public Camera? Camera => _camera ??= Get<Camera>();

    protected override void OnEnable() => PresentationScope.Current.EffectCameras.Add(this);

    protected override void OnDisable() => PresentationScope.Current.EffectCameras.Remove(this);
}
