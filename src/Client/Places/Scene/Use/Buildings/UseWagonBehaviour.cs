/*
 * Uses the wagon through the building that Player.Wagon returns, not the one of the target.
 * Without such a building Open notifies, and under construction it shows the upgrade information.
 * Otherwise what the player drags decides: the safe is loaded if there is room, and in other cases
 * the wagon dialog opens.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Loads the safe that the player carries onto the wagon, or opens the wagon.</summary>
[TypeKey<UseBehaviorBase>("wagon")]
public sealed class UseWagonBehaviour(BattleController battle) : UseStructureBehaviorBase(battle)
{
    private readonly object _commandLock = new();

    /// <summary>At home it can only be used while it stands there.</summary>
    protected override bool Check(IBuildingUseTarget target) =>
        base.Check(target) && (!World.GlobalMapMovement.IsOnHomeLocation || World.Player.Wagon.IsAtHome);

    protected override void Open(IBuildingUseTarget target)
    {
        var wagon = World.Player.Wagon;
        if (wagon.GetWagonBuilding() is not { } building)
        {
            Notify("wagon_missing".ToLocalized());
            return;
        }

        if (building.IsUnderConstruction())
        {
            Manager.DialogsManager.Get<UpgradeBuildingInfoDialogController>()?.Show(building);
            return;
        }

        TurnTo(target);
        // With no dragbox the id is null, which counts as not carrying the safe. A safe only fits
        // while the wagon has none and its inventories are empty.
        if (Owner.HandledDragbox?.DragboxModel?.Description.Id != World.References.SafecrackerDescription.SafeDragObjectId)
        {
            // The dialog gets the home location, even when the wagon is used elsewhere.
            Manager.DialogsManager.ShowFullscreenDialog(
                LootDialogContext.ForBuilding(WagonDialog.Id, building, World.GlobalMap.GetHomeLocation(), target));
        }
        else if (wagon.HasSafe || !building.Inventories.IsEmpty())
            Notify("player_speech_bubble_no_space_in_wagon".ToLocalized());
        else
            Owner.Command.DropDragbox(target, _commandLock);
    }
}
