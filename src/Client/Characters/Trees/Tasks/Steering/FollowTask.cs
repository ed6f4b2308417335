using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Keeps a character in a ring around another. It runs until it is broken off or the other is gone.</summary>
public abstract class FollowTask : BrkAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedBrkCharacterModelVariable target = new();
    public bool ignoreTargetRadius;
    public SharedFloat speedModifier = new() { Value = 1 };
    public SharedFloat followRadius = new();
    public SharedFloat insideRange = new();
    public SharedFloat outsideRange = new();
    public bool speedPerfect;

    /// <summary>Metres beyond the target's radius at which a walk counts as done.</summary>
    protected const float Arrival = 0.1f;

    public override void OnStart()
    {
        if (Context.ControllerOf(owner.Unwrap)?.Command is { IsActive: true } command)
            command.Stop();
        owner.Unwrap?.Actions.Clear();
    }

    public override BehaviorStatus OnUpdate()
    {
        if (owner.Unwrap is not { } follower || target.Unwrap is not { } leader || !Context.IsInBattle(leader))
            return BehaviorStatus.Failure;
        Follow(follower, leader, ignoreTargetRadius ? 0 : leader.Radius);
        return BehaviorStatus.Running;
    }

    public override void OnEnd()
    {
        if (owner.Unwrap?.Movement is { Destination: not null } movement)
            movement.Reset();
    }

    protected abstract void Follow(CharacterModel follower, CharacterModel leader, float leaderRadius);

    protected static Vector3 DirectionOf(Vector3 offset) => offset.LengthSquared() <= 0.01f ? Vector3.UnitX : Vector3.Normalize(offset);

    /// <summary>Metres from the target at which the follower wants to stand.</summary>
    protected float GoalDistance(bool tooClose, float leaderRadius) =>
        tooClose ? leaderRadius + followRadius.Value + (outsideRange.Value / 2) : followRadius.Value;
}
