/*
 * Gives a new order only when the follower is outside a band around the leader; within it, the
 * method returns and leaves the movement as it is.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Follows at one speed.</summary>
public sealed class BrkFollowAction : FollowTask
{
    protected override void Follow(CharacterModel follower, CharacterModel leader, float leaderRadius)
    {
        // With a leader radius of 0.5, followRadius 2, insideRange 0.5 and outsideRange 1, the
        // ring is at 2.5 and the band runs from 2 to 3.5.
        var ring = leaderRadius + followRadius.Value;
        var tooClose = follower.Position.IsInRangeXZ(leader.Position, ring - insideRange.Value);
        if (!tooClose && follower.Position.IsInRangeXZ(leader.Position, ring + outsideRange.Value))
            return;

        var aim = leader.Position;
        // The predicted point only decides on which side of the leader the follower goes, since
        // the offset is applied to the leader itself.
        if (speedPerfect && leader.Movement is { Direction: { } direction } movement)
            aim = Context.Paths.Raycast(
                follower.Position, aim + (direction.GetDirection() * (movement.DesiredSpeed?.GetSpeed() ?? 0) * 1.2f));
        var offset = DirectionOf(follower.Position - aim) * GoalDistance(tooClose, leaderRadius);
        follower.Movement.SetDestination(leader, speedModifier.Value, offset, leaderRadius + Arrival);
    }
}
