namespace Murvel.Client.Battle.Use.Buildings;

/// <summary>Opens the merging of pets.</summary>
[TypeKey<UseBehaviorBase>("merger")]
public sealed class UseMergerBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target)
    {
        // Awaits PetMergeDialog: open "pet_merge" with a PetLevelingDialogContext.
    }
}
