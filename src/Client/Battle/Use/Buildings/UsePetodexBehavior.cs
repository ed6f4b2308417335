/*
 * Opens the encyclopedia at the cooking panel for a finished building.
 */
namespace Murvel.Client.Battle.Use.Buildings;

/// <summary>Opens the player's records, at the cookbook.</summary>
[TypeKey<UseBehaviorBase>("petodex")]
public sealed class UsePetodexBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target)
    {
        // A use that goes into building by hand ends there, and other construction opens nothing.
        if (!TryConstructByHand(target) && !target.Building.IsUnderConstruction())
            Manager.DialogsManager.ShowFullscreenDialog(new EncyclopediaDialogContext(CookingDexPanel.Id, target.Building, Location));
    }
}
