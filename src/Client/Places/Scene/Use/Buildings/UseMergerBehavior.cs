/*
 * Opens the pet leveling dialog under the id of PetMergeDialog for the building and its location,
 * once the base class has found nothing to repair or attack.
 */
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Opens the merging of pets.</summary>
[TypeKey<UseBehaviorBase>("merger")]
public sealed class UseMergerBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.WorkbenchSprite;

    protected override void Open(IBuildingUseTarget target) =>
        Manager.DialogsManager.ShowFullscreenDialog(new PetLevelingDialogContext(PetMergeDialog.Id, target.Building, Location));
}
