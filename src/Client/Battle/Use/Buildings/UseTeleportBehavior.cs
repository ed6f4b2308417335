namespace Murvel.Client.Battle.Use.Buildings;

/// <summary>Lets the player choose where to teleport.</summary>
[TypeKey<UseBehaviorBase>("teleport")]
public sealed class UseTeleportBehavior(BattleController battle) : UseBehaviorBase(battle)
{
    public override bool IsBehaviorLockedByInvasionPreparation => true;

    protected override void Action(IUseTargetController target)
    {
        // Awaits NavigationMapDialog: open it with the teleportation mode on and the teleportation action off.
    }
}
