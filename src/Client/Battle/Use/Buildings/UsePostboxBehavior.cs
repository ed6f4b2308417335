/*
 * Opens the postbox dialog by its id alone, so nothing of the used building is passed on to it.
 */
namespace Murvel.Client.Battle.Use.Buildings;

/// <summary>Opens the postbox.</summary>
[TypeKey<UseBehaviorBase>("postbox")]
public sealed class UsePostboxBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target) => Dialogs.ShowFullscreenDialog(new DialogContext(PostboxDialogController.Id));
}
