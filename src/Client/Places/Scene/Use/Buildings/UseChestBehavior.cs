/*
 * Lets the player use a chest. UseStructureBehaviorBase first begins a repair or an attack where
 * one applies, and Open gets the rest. Open tries manual construction, then shows the upgrade
 * information for a building still under construction, and only after that the loot or warehouse
 * dialog with its sound.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Opens a chest of the base.</summary>
[TypeKey<UseBehaviorBase>("chest")]
public class UseChestBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    public override UseSprites GetPicture(IUseTargetController target) =>
        target is IBuildingUseTarget { IsBuildingFriendlyToPlayer: true, Building.IsBroken: true }
            ? UseSprites.WorkbenchSprite
            : UseSprites.LootSprite;

    public override string? GetSprite(IUseTargetController target) => GetDestructToolIcon(target);

    public static string GetBuildingTitle(BuildingModel building)
    {
        var name = building.Description.View.Name.ToLocalized();
        // With ShowTier set, the localized name and DisplayTier fill the header term; otherwise
        // the bare name is returned.
        return building.Description.View.ShowTier ? "ui_header_workbench_lvl".ToLocalized(name, building.DisplayTier) : name;
    }

    protected override void Open(IBuildingUseTarget target)
    {
        // Has to come before the next check: a site built by hand is also under construction and
        // would only get the information dialog.
        if (TryConstructByHand(target))
            return;

        if (target.Building.IsUnderConstruction())
        {
            Manager.DialogsManager.Get<UpgradeBuildingInfoDialogController>()?.Show(target.Building);
            return;
        }

        if (target.Building is ContainerBuildingModel)
            TurnTo(target);
        Manager.DialogsManager.ShowFullscreenDialog(target.Building is ContainerBuildingModel container
            ? LootDialogContext.ForBuilding(LootDialog.Id, container, Location, target)
            : new WarehouseDialogContext(WarehouseDialog.Id, target.Building, Location));
        Manager.SoundManager.PlaySound(target.Building.Description.View.Sounds.LootSound);
    }
}
