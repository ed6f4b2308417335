namespace Murvel.Client.Battle.Use.Buildings;

/// <summary>Opens the postbox.</summary>
[TypeKey<UseBehaviorBase>("postbox")]
public sealed class UsePostboxBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target)
    {
        // Awaits PostboxDialog: open "postbox".
    }
}
