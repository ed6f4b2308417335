/*
 * Each update turns the distance to the leader into a zone, the zone into a speed, and both into a
 * destination relative to the leader. The zone, the smoothed leader velocity, the speed and the
 * stuck angle carry over from one update to the next, so the order of steps in Follow matters: the
 * zone must be known before the speed, and the previous positions are replaced last. With
 * speedPerfect off, the zone follows from the distance alone and the speed is fixed.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>
/// Follows smoothly: it matches the other's pace, hurries when it falls behind, and tries another side when it is stuck.
/// </summary>
public sealed class BrkFollowVantorAction : FollowTask
{
    private const float StuckTimeThreshold = 0.5f;
    private const float StuckSpeedThreshold = 0.5f;
    private const float StuckAngleStep = 90;
    private const float StuckAngleDecayPerSec = 90;
    private const float HysteresisMargin = 0.3f;
    private const float VelocityEmaRate = 4;
    private const float SpeedSmoothRate = 9;
    private const float SpeedSmoothRateSprint = 18;
    private const float FallingBehindGain = 0.25f;
    private const float SlowestSpeed = 0.05f;

    /// <summary>Seconds by which it aims ahead of the target.</summary>
    private const float Lead = 0.3f;

    private FollowZone _currentZone;
    /// <summary>
    /// Null until the first update of a run is over, so that no velocity is worked out from a
    /// position that isn't there.
    /// </summary>
    private Vector3? _prevTargetPosition;
    private Vector3 _smoothedVelocityPerSec;
    private float _prevDistToTarget;
    private float _currentSpeedModifier;
    private Vector3 _prevOwnerPosition;
    private float _stuckTime;
    /// <summary>
    /// Degrees by which the follower's side of the leader is turned to get round an obstacle.
    /// </summary>
    private float _stuckAngleShift;

    private enum FollowZone
    {
        Idle,
        Approach,
        Cruise,
        Sprint,
    }

    public override void OnEnd()
    {
        (_currentZone, _prevTargetPosition, _smoothedVelocityPerSec) = (FollowZone.Idle, null, Vector3.Zero);
        // The speed goes back to 0 too, so with speedPerfect the next run eases in from standing.
        _prevDistToTarget = _currentSpeedModifier = _stuckTime = _stuckAngleShift = 0;
        base.OnEnd();
    }

    protected override void Follow(CharacterModel follower, CharacterModel leader, float leaderRadius)
    {
        // The lower limit keeps the divisions by dt below finite when no time has passed.
        var dt = Math.Max((float)Owner!.UpdateDeltaTime, 0.001f);
        var (here, there) = (follower.Position, leader.Position);
        // Moves a share of the way to the newest velocity: at dt 0.05 the share is 0.2, and from
        // 0.25 seconds on it is all of it.
        if (_prevTargetPosition is { } before)
            _smoothedVelocityPerSec = Vector3.Lerp(_smoothedVelocityPerSec, (there - before) / dt, Math.Min(dt * VelocityEmaRate, 1));

        // With followRadius 2, insideRange 0.5, outsideRange 1 and no leader radius, the rings lie
        // at 1.5, 1.75, 3, 4 and 6.
        var rings = new Rings(leaderRadius + followRadius.Value, insideRange.Value, outsideRange.Value);
        var distance = Vector2.Distance(here.xz(), there.xz());
        _currentZone = speedPerfect ? NextZone(distance, rings)
            : distance > rings.ApproachOuter || distance <= rings.Inner ? FollowZone.Approach
            : FollowZone.Idle;
        _currentSpeedModifier = speedPerfect ? NextSpeed(follower, distance, rings, dt) : speedModifier.Value;

        if (_currentZone == FollowZone.Idle)
            _stuckTime = 0;
        else
        {
            // The turn is applied to the direction from leader to follower, so a shift of 90 aims
            // at a spot a quarter of the way round.
            var away = Vector3.Transform(DirectionOf(here - there), Euler.Yaw(_stuckAngleShift));
            var offset = AimAhead(here, there) + (away * GoalDistance(distance < rings.Inner, leaderRadius));
            follower.Movement.SetDestination(leader, _currentSpeedModifier, offset, leaderRadius + Arrival);
            // Runs after the order, so a changed angle takes effect in the next update.
            WatchForObstacles(Vector2.Distance(here.xz(), _prevOwnerPosition.xz()) / dt, dt);
        }

        (_prevOwnerPosition, _prevTargetPosition, _prevDistToTarget) = (here, there, distance);
    }

    /// <summary>
    /// Equal bounds occur when a range is 0, and would otherwise divide by zero.
    /// </summary>
    private static float ShareBetween(float from, float to, float value) => from == to ? 0 : Math.Clamp((value - from) / (to - from), 0, 1);

    /// <summary>
    /// Moves at most one zone per update, so Idle to Sprint takes three. The margin keeps a
    /// distance near a ring from flipping the zone: with rings at 3 and 4, Approach becomes Cruise
    /// beyond 4.3 and returns only below 2.7.
    /// </summary>
    private FollowZone NextZone(float distance, Rings rings) => _currentZone switch
    {
        FollowZone.Idle when distance > rings.ApproachOuter + HysteresisMargin || distance < rings.Inner => FollowZone.Approach,
        FollowZone.Approach when distance > rings.CruiseOuter + HysteresisMargin => FollowZone.Cruise,
        FollowZone.Approach when distance > rings.Inner && distance < rings.Idle => FollowZone.Idle,
        FollowZone.Cruise when distance > rings.SprintOuter + HysteresisMargin => FollowZone.Sprint,
        FollowZone.Cruise when distance < rings.ApproachOuter - HysteresisMargin => FollowZone.Approach,
        FollowZone.Sprint when distance < rings.CruiseOuter - HysteresisMargin => FollowZone.Cruise,
        _ => _currentZone,
    };

    private float NextSpeed(CharacterModel follower, float distance, Rings rings, float dt)
    {
        var (top, ownSpeed) = (speedModifier.Value, follower.GetDesiredSpeed(1));
        // The leader's speed as a share of the follower's own, at most 1, or 0 for a follower that
        // can hardly move.
        var pace = ownSpeed > 0.01f ? Math.Min(_smoothedVelocityPerSec.Length() / ownSpeed, 1) : 0;
        var raw = _currentZone switch
        {
            FollowZone.Approach => float.Lerp(0.15f, Math.Max(pace, 0.3f), ShareBetween(rings.Idle, rings.ApproachOuter, distance)),
            FollowZone.Cruise => float.Lerp(Math.Max(pace, 0.5f), top, ShareBetween(rings.ApproachOuter, rings.CruiseOuter, distance)),
            FollowZone.Sprint => top,
            _ => SlowestSpeed,
        };
        // Closes a quarter of the gap to the top speed for each metre per second by which the
        // distance grows: at 2 it goes halfway, from 4 on all the way.
        if (_currentZone != FollowZone.Idle && (distance - _prevDistToTarget) / dt is > 0.01f and var fallingBehind)
            raw = float.Lerp(raw, top, Math.Min(fallingBehind * FallingBehindGain, 1));

        // Math.Clamp would throw if the top speed were below SlowestSpeed.
        var goal = raw < SlowestSpeed ? SlowestSpeed : Math.Min(raw, top);
        var rate = _currentZone == FollowZone.Sprint ? SpeedSmoothRateSprint : SpeedSmoothRate;
        return float.Lerp(_currentSpeedModifier, goal, Math.Min(rate * dt, 1));
    }

    /// <summary>
    /// Gives an offset from the leader, not a point, because the destination is set relative to the
    /// leader. The raycast starts at the follower, so the aim stays where it can walk straight.
    /// </summary>
    private Vector3 AimAhead(Vector3 here, Vector3 there) =>
        speedPerfect && _currentZone == FollowZone.Approach && _smoothedVelocityPerSec.Length() > 0.1f
            ? Context.Paths.Raycast(here, there + (Lead * _smoothedVelocityPerSec)) - there
            : Vector3.Zero;

    private void WatchForObstacles(float speed, float dt)
    {
        // Half a second below the speed threshold turns the side by 90 degrees, and a fourth turn
        // in a row comes back to 0. Moving again clears the timer at once but takes the angle back
        // gradually, 90 degrees in a second.
        if (speed >= StuckSpeedThreshold)
            (_stuckTime, _stuckAngleShift) = (0, Math.Max(_stuckAngleShift - (StuckAngleDecayPerSec * dt), 0));
        else if ((_stuckTime += dt) >= StuckTimeThreshold)
            (_stuckTime, _stuckAngleShift) = (0, (_stuckAngleShift + StuckAngleStep) % 360);
    }

    /// <summary>Metres from the target at which the zones end.</summary>
    private readonly record struct Rings(float Follow, float Inside, float Outside)
    {
        public float Inner => Follow - Inside;

        public float Idle => Follow - (Inside / 2);

        public float ApproachOuter => Follow + Outside;

        public float CruiseOuter => Follow + (2 * Outside);

        public float SprintOuter => Follow + (4 * Outside);
    }
}
