/*
 * Opens the house dialog for a building that needs neither repair nor attack. As
 * TurnsToDestroyable is true, the player turns to the house when one of those is begun.
 */
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Shows who lives in a house.</summary>
[TypeKey<UseBehaviorBase>("murvel_house")]
public sealed class UseMurvelHouseBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override bool TurnsToDestroyable => true;

    protected override void Open(IBuildingUseTarget target) =>
        Manager.DialogsManager.ShowFullscreenDialog(new MurvelHouseDialogContext(MurvelHouseDialog.Id, target.Building, Location));
}
