/*
 * Drives a beam between two points over a set cast time. Init stores the ends and leaves the beam
 * idle; Cast then picks a direction and restarts the timer, and OnUpdate moves one end of the line
 * from caster to target. IntoTarget moves the far end, FromCaster the near one, so the latter
 * relies on an earlier IntoTarget to have laid the far end out.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

public enum DirectionType { None, IntoTarget, FromCaster }

/// <summary>A caster's beam: it grows into the target, and at the end leaves the caster and follows.</summary>
public sealed class LaserEffectController : Component
{
    [Authored] private float _castTime = 1.5f;
    [Authored] private LaserEffectLineController _laserEffectLine;

    private float _castTimer;
    private DirectionType _directionType;
    private Vector3 _startPointPos;
    private Vector3 _endPointPos;

    public Transform? StartPoint { get; private set; }

    public Transform? EndPoint { get; private set; }

    public bool TargetReached { get; private set; }

    public void Init(Transform startPoint, Transform endPoint)
    {
        (StartPoint, EndPoint, _directionType) = (startPoint, endPoint, DirectionType.None);
        (_startPointPos, _endPointPos) = (startPoint.Position, endPoint.Position);
        Transform.Position = _startPointPos;
        _laserEffectLine.Init();
    }

    public void Cast(DirectionType direction)
    {
        (_directionType, _castTimer, TargetReached) = (direction, 0, false);
        // The sparks are switched first, because their position is ignored while they are
        // inactive.
        _laserEffectLine.SetEndEffectActive(direction == DirectionType.IntoTarget);
        _laserEffectLine.SetLineEndEffectPosition(_startPointPos);
    }

    protected override void OnUpdate()
    {
        if (_directionType == DirectionType.None)
            return;
        // When the beam leaves the caster, or either end is gone, the last known positions are
        // kept.
        if (_directionType != DirectionType.FromCaster && StartPoint.Alive() && EndPoint.Alive())
            (_startPointPos, _endPointPos) = (StartPoint.Position, EndPoint.Position);
        Transform.Position = _startPointPos;
        Transform.LookAt(_endPointPos);
        _castTimer += Stage.Time.Delta;
        if (_castTimer >= _castTime && !TargetReached)
        {
            TargetReached = true;
            _laserEffectLine.SetEndEffectActive(false);
        }
        // With a cast time of 1.5, a timer of 0.75 puts the tip halfway. Once the target is
        // reached nothing is divided, so a cast time of zero goes straight to the end.
        var tip = TargetReached ? _endPointPos : Vector3.Lerp(_startPointPos, _endPointPos, _castTimer / _castTime);
        _laserEffectLine.SetLineEndPosition(tip, _directionType == DirectionType.IntoTarget ? 1 : 0);
        _laserEffectLine.SetLineEndEffectPosition(tip);
    }
}
