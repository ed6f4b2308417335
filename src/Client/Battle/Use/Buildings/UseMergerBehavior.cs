/*
 * Opens the fullscreen pet-levelling dialog at its merging page, giving it the used building and
 * the location to work with.
 */
namespace Murvel.Client.Battle.Use.Buildings;

/// <summary>Opens the merging of pets.</summary>
[TypeKey<UseBehaviorBase>("merger")]
public sealed class UseMergerBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target) =>
        Manager.DialogsManager.ShowFullscreenDialog(new PetLevelingDialogContext(PetMergeDialog.Id, target.Building, Location));
}
