/*
 * Takes a building one step further a use: nothing while it is under construction, the collection
 * dialog while its collection is incomplete, and the upgrade after that. A building without a
 * collection goes straight to the upgrade check.
 */
using Murvel.Client.Home;
using Murvel.Model.Home;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Takes a landmark a stage further: first its materials, then the upgrade.</summary>
[TypeKey<UseBehaviorBase>("construction")]
public sealed class UseConstructionBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override string Verb => "ui_hud_use";

    protected override void Open(IBuildingUseTarget target)
    {
        TurnTo(target);
        var building = target.Building;
        if (building.IsUnderConstruction())
            return;

        if (building.Collection is { IsCompleted: false })
        {
            Manager.DialogsManager.ShowFullscreenDialog(new CollectionDialogContext(building, Location));
            return;
        }

        // Only Ok starts the upgrade and only Price makes the player speak; another answer ends
        // the use silently.
        var answer = Location.Builder.CheckUpgradeBuilding(building);
        if (answer == CheckBuilding.Ok)
            Owner.Command.UpgradeBuilding(target, building, isPlayer: true, ownerLock: null);
        else if (answer == CheckBuilding.Price)
            PlayerModel.SpeechModel.Say("build_button_not_enough_materials");
    }
}
