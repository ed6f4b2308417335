using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A wheel that spins up while the workbench works and runs down afterwards; it may bob, too.</summary>
public sealed class DampingRotationEffectController : WorkbenchEffectControllerBase
{
    /// <summary>Degrees a second; below it the wheel stands.</summary>
    private const float LeastSpeed = 0.02f;

    [Authored] private Transform _rotationTransform;
    [Authored] private Vector3 _rotationAxis = Vector3.UnitX;
    [Authored] private float _dampingSpeed = 5;
    [Authored] private float _speedValue = 180;
    [Authored] private Curve? _curveY;
    [Authored] private Vector3 _curveAxis = Vector3.UnitY;
    [Authored] private float _curveSpeed = 1;

    private float _currentSpeed;
    private float _damping;
    private float _curveTimer;
    private Vector3 _startPos;

    public override void Init() => _startPos = _rotationTransform.LocalPosition;

    public override void Activate(bool active)
    {
        base.Activate(active);
        if (active && _currentSpeed < LeastSpeed)
            (_currentSpeed, _damping) = (LeastSpeed, 0);
    }

    protected override void Tick()
    {
        if (_currentSpeed < LeastSpeed && !Active)
        {
            Rest();
            return;
        }
        var delta = Stage.Time.Delta;
        _damping += delta * _dampingSpeed * (Active ? 1 : -1);
        _currentSpeed = Math.Clamp(_currentSpeed + _damping, LeastSpeed / 2, _speedValue);

        // At full speed the gain must not pile up, or the wheel would run on for as long as it has worked.
        if (_currentSpeed >= _speedValue)
            _damping = 0;
        _rotationTransform.Turn(_rotationAxis, delta * _currentSpeed);
        if (_curveY is null)
            return;
        _curveTimer = _curveTimer + delta * _curveSpeed is var timer and <= 1 ? timer : 0;
        _rotationTransform.LocalPosition = _startPos + _curveAxis * _curveY.At(_curveTimer);
    }
}
