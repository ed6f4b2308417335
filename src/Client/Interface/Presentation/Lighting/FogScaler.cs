using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Pushes the fog back as the camera of the world map zooms out.</summary>
public sealed class FogScaler : Component
{
    /// <summary>Metres up to which the fog stays as it is.</summary>
    [Authored] private float _distance = 1;
    [Authored] private Transform _cameraTransform;
    [Authored] private LightSystem _lightSystem;

    protected override void OnUpdate() => _lightSystem.FogScale = Math.Max(1, Math.Abs(_cameraTransform.LocalPosition.Z) / _distance);
}
