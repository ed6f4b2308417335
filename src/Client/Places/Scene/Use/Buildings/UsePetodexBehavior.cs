/*
 * Opens the encyclopedia dialog at the cooking panel for the building and its location; while the
 * building is under construction, Open does nothing.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Opens the player's records, at the cookbook. Nothing else leads there.</summary>
[TypeKey<UseBehaviorBase>("petodex")]
public sealed class UsePetodexBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target)
    {
        if (!target.Building.IsUnderConstruction())
            Manager.DialogsManager.ShowFullscreenDialog(new EncyclopediaDialogContext(CookingDexPanel.Id, target.Building, Location));
    }
}
