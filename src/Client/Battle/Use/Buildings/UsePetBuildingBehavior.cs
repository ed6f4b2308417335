namespace Murvel.Client.Battle.Use.Buildings;

/// <summary>Opens the feeder.</summary>
[TypeKey<UseBehaviorBase>("pet_building")]
public sealed class UsePetBuildingBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target)
    {
        // Awaits PetFeederPanel: open it with a PetDialogContext; under construction, the UpgradeBuildingInfoDialogController.
    }
}
