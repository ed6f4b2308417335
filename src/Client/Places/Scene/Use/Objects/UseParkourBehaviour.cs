/*
 * Sends the owner along the target's parkour route.
 */
using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Jumps or climbs.</summary>
[TypeKey<UseBehaviorBase>("parkour")]
public sealed class UseParkourBehaviour(BattleController battle) : UseBehaviorBase<ParkourController>(battle)
{
    /// <summary>
    /// The cast throws for any other kind of target, so this behaviour's key belongs only on a
    /// ParkourController.
    /// </summary>
    public override UseSprites GetPicture(IUseTargetController target) => ((ParkourController)target).UseButtonType;

    protected override void Action(ParkourController target) =>
        Owner.Command.Parkour(target, target.Route, autoReleaseCinematicMode: true, CommandLock);
}
