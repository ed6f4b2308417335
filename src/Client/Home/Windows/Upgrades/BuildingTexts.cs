using Murvel.Client.Interface;
using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>What windows say about buildings and their tiers. All results are ready to be shown.</summary>
public static class BuildingTexts
{
    /// <summary>Without the level for which some names have a place.</summary>
    public static string GetName(this BuildingDescription building) => building.View.Name.ToLocalized("").Trim();

    /// <summary>With the level, if the name has a place for it.</summary>
    public static string GetNameWithLevel(this BuildingDescription building) => building.View.Name.ToLocalized(GetLevelText(building.Tier));

    /// <param name="tier">Counts from 0.</param>
    public static string GetLevelText(int tier) => "ui_workbench_lvl".ToLocalized(tier + 1);

    /// <summary>What the next tier brings.</summary>
    public static string DescribeUpgrade(BuildingModel building, BuildingDescription next) => building switch
    {
        ContainerBuildingModel { Description.ContainerType: ContainerType.Wagon } => "ui_upgrade_wagon_dialog_description".ToLocalized(),
        ContainerBuildingModel => "ui_upgrade_furniture_dialog_description_storage".ToLocalized(CountNewCells(next)),
        WorkbenchBuildingModel { Workbench: PetFeederWorkbench } => "ui_upgrade_furniture_dialog_description_pet_enclosure".ToLocalized(),
        WorkbenchBuildingModel or { Collection: not null } when next.View.UpgradeDescription.Length > 0 =>
            next.View.UpgradeDescription.ToLocalized(next.Tier + 1),
        _ => "ui_storage_upgrade_workbench_dialog_description".ToLocalized(),
    };

    /// <summary>The cells that a container's tier has more than the one before.</summary>
    public static int CountNewCells(BuildingDescription tier) => CountCells(tier) - CountCells(FindPreviousTier(tier));

    /// <summary>The tier before it that was in use: a scaffold doesn't count.</summary>
    public static BuildingDescription? FindPreviousTier(BuildingDescription tier) =>
        tier.PrevTier is ConstructionBuildingDescription scaffold ? FindPreviousTier(scaffold) : tier.PrevTier;

    /// <summary>What a scaffold is going to be; any other building is that itself.</summary>
    public static BuildingDescription ResolveFinalBuilding(this BuildingDescription building) =>
        building is ConstructionBuildingDescription { NextTier: { } next } ? next.ResolveFinalBuilding() : building;

    private static int CountCells(BuildingDescription? building) => (building as ContainerBuildingDescription)?.Inventory.Cells.Count ?? 0;
}
