using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>In a pet's template: how it stands in windows, where the usual way doesn't suit it.</summary>
public sealed class Pet3dControllerOverride : Component
{
    [Authored] private Vector3? _overrideScale;

    /// <summary>Degrees.</summary>
    [Authored] private Vector3? _overrideRotation;
    [Authored] private float? _overridePositionY;

    public void Apply(Transform pet)
    {
        pet.LocalScale = _overrideScale ?? pet.LocalScale;
        pet.LocalPosition = pet.LocalPosition with { Y = _overridePositionY ?? pet.LocalPosition.Y };
        if (_overrideRotation is { } degrees)
            pet.LocalEuler = degrees;
    }
}
