/*
 * Runs over many updates: each one checks the target again, walks until it is in reach, then
 * starts a siege and waits. It succeeds once the building is broken or has no view. It fails
 * without a building or a character, or when neither the walk nor the siege gets going.
 */
using Murvel.Client.Places;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Walks up to a building and works on it with a siege tool until it breaks.</summary>
public sealed class BrkSiegeAction : BrkAction
{
    public SharedBrkBuildingVariable building = new();
    public float axeDistanse;
    public SharedFloat externalSpeedModifier = new() { Value = 1 };
    public SharedFloat indent = new() { Value = 0.5f };
    public bool useForBanditInvasion;

    /// <summary>The share of a building's diagonal that counts as its radius.</summary>
    private const float RadiusShare = 0.4f;

    /// <summary>
    /// Set while a siege started here may still be running, so that later updates don't start it
    /// again.
    /// </summary>
    private bool _isSiegeAction;

    public override void OnStart() => _isSiegeAction = false;

    public override BehaviorStatus OnUpdate()
    {
        if (building.Unwrap is not { } target || Context.Self is not { } self)
            return BehaviorStatus.Failure;
        if (target.IsBroken || Context.ControllerOf(target) is null)
            return BehaviorStatus.Success;

        var isIdle = self.Actions.IsEmpty && !self.Movement.IsLockAsAction;
        // An idle character's siege is over, so the next update in reach may start another.
        _isSiegeAction &= !isIdle;
        // Taking the character's own height leaves only the distance on the ground to count.
        var center = Context.CenterOf(target) with { Y = self.Position.Y };
        if (!self.Position.IsInRange(center, RadiusOf(Context.EntriesOf(target)) + axeDistanse))
        {
            if (isIdle)
                self.Movement.SetDestination(center, externalSpeedModifier.Value, indent.Value);
            // isIdle was read before the walk was ordered, so the lock is read again: a character
            // that was idle and still isn't locked didn't set off.
            return !isIdle || self.Movement.IsLockAsAction ? BehaviorStatus.Running : BehaviorStatus.Failure;
        }

        if (_isSiegeAction || target.DynamiteAttached)
            return BehaviorStatus.Running;
        self.DropActions();
        _isSiegeAction = self.SiegeBuilding(target, Context.Location) is not null;
        return _isSiegeAction ? BehaviorStatus.Running : BehaviorStatus.Failure;
    }

    private static float RadiusOf(EntryPointContainer? entries)
    {
        var bounds = entries?.EntryBoundingTouchCollider is { } collider
            ? collider.WorldBounds
            : entries?.EntryBoundingTouchColliderBounds?.GetWorldBounds();
        // A 3 by 4 footprint has a diagonal of 5 and so a radius of 2; without bounds the radius
        // is 0 and only axeDistanse counts.
        return RadiusShare * (bounds?.Size.xz().Length() ?? 0);
    }
}
