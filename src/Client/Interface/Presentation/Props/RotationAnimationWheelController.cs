using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A wheel that always turns.</summary>
public sealed class RotationAnimationWheelController : AnimatedProp
{
    /// <summary>Its own unless another is given.</summary>
    [Authored] private Transform? _rotationTransform;
    [Authored] private Vector3 _rotationAxis = Vector3.UnitY;

    /// <summary>Degrees a second.</summary>
    [Authored] private float _speedValue = 90;

    protected override void Tick() => (_rotationTransform ?? Transform).Turn(_rotationAxis, Stage.Time.Delta * _speedValue);
}
