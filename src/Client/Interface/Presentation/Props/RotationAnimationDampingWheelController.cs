using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A globe that is given a spin and slows down.</summary>
public sealed class RotationAnimationDampingWheelController : Component
{
    [Authored] private Transform _rotationTransform;
    [Authored] private Vector3 _rotationAxis = Vector3.UnitY;

    /// <summary>The part of its speed that it loses in a second.</summary>
    [Authored] private float _dampingSpeed = 1;
    [Authored] private float _speedValue = 360;

    private float _currentSpeed;

    public void Activate() => _currentSpeed = _speedValue;

    protected override void OnUpdate()
    {
        _currentSpeed *= Math.Max(0, 1 - Stage.Time.Delta * _dampingSpeed);
        if (_currentSpeed > 0.01f)
            _rotationTransform.Turn(_rotationAxis, Stage.Time.Delta * _currentSpeed);
    }
}
