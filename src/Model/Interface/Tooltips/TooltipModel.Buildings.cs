/*
 * Adds rows for what buildings and their modules store, consume and grant.
 * AppendStructureProperties starts from the stack id, while the methods for modules, clan
 * buildings and building descriptions are handed their subject by the builders. Row kinds are
 * often named from data, such as a bonus type or a tier, and AppendIfDescribed is the filter for
 * names that may have no kind. Rows are added by the type of the description, and a type without a
 * case adds none.
 */
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Interface;

/// <summary>What buildings hold and do.</summary>
public sealed partial class TooltipModel
{
    /// <summary>
    /// An id that also names an item is left to the item's own rows, so the caption is not
    /// overwritten here.
    /// </summary>
    private void AppendStructureProperties()
    {
        if (_stackId is null || StackDescription is not null || !References.Buildings.TryGetValue(_stackId, out var building))
            return;
        Caption = NameWithoutLevel(building);
        AppendText(Translate(building.View.Description));
    }

    /// <summary>
    /// Skips a kind that has no description, which lets callers build the name from data: a bonus
    /// type shows up once a kind with the matching name exists.
    /// </summary>
    private void AppendIfDescribed(string kind, float value, float? secondValue = null)
    {
        if (Kinds.ContainsKey(kind))
            Items.Add(kind, value, secondValue);
    }

    private void AppendDescribedStats(IReadOnlyDictionary<string, float> stats)
    {
        foreach (var (statId, value) in stats)
            AppendIfDescribed(statId, value);
    }

    /// <summary>
    /// The second value is the electricity from the player's clan building bonuses, so need and
    /// supply stand in one row. A consumption of zero gives no row.
    /// </summary>
    private void AppendConsumption(int consumption)
    {
        if (consumption > 0)
            Items.Add("building_electricity_consumption", consumption, (float)world.Player.ClanBuildingPassiveBonuses.Electricity);
    }

    private void AppendBuildingModuleProperties(BuildingModuleDescription module)
    {
        AppendConsumption(module.ElectricityConsumption);
        if (module.PassiveBonus is { } passive)
            AppendIfDescribed($"passive_bonus_{passive.Type}", passive.Amount);
        // Here the first value is the number of uses and the second the strength: 3 uses a day of
        // amount 50 give the row 3 and 50.
        if (module.ActiveBonus is { } active)
            AppendIfDescribed($"active_bonus_{active.Type}", active.UsesPerDay, active.Amount);
    }

    private void AppendClanBuildingProperties(ClanBuildingDescription building, bool isUpgrade, bool isDefence)
    {
        // A plain view ends after the general rows, and a defence view has just the defence rows.
        // An upgrade runs through both parts, so it lists everything the next tier brings.
        if (!isDefence)
        {
            if (isUpgrade && building.AdditionalUpgradeDescription.Length > 0)
                Items.Add("additional_upgrade_description", Translate(building.AdditionalUpgradeDescription));
            AppendIfDescribed($"building_{building.SubType}_max_module_tier", building.Tier);
            AppendConsumption(building.ElectricityConsumption);
            AppendClanBuildingPassiveBonuses(building, isDefenceTab: false);
            if (!isUpgrade)
                return;
        }

        // An id without an entry gives null, which matches no case, so the building simply has no
        // row for a global bonus.
        switch (References.BuildingGlobalDefenceBonusDescriptions.GetValueOrDefault(building.GlobalDefenceBonusId))
        {
            case CounterAttackBuildingGlobalDefenceBonusDescription:
                Items.Add("counter_attack");
                break;
            case RemoveNightDebuffBuildingGlobalDefenceBonusDescription:
                Items.Add("remove_night_debuff");
                break;
            case StatsBuildingGlobalDefenceBonusDescription bonus:
                AppendDescribedStats(bonus.Stats);
                break;
        }

        if (building.DefenceSlots.Count > 0)
            Items.Add("defence_slots_count", building.DefenceSlots.Count);
        AppendClanBuildingPassiveBonuses(building, isDefenceTab: true);
    }

    private void AppendClanBuildingPassiveBonuses(ClanBuildingDescription building, bool isDefenceTab)
    {
        // The flag puts each bonus on one side or the other, so the two calls made for an upgrade
        // together list no bonus twice.
        foreach (var bonus in building.PassiveBonuses.Where(bonus => bonus.ShowOnDefenceTab == isDefenceTab))
            AppendIfDescribed($"passive_bonus_{bonus.Type}", bonus.Amount);
    }

    private void AppendBuildingDescriptionInfo(BuildingDescription building, BuildingModel? placed, bool autocraftDisabled)
    {
        switch (building)
        {
            case ContainerBuildingDescription container:
                Items.Add("container_size", container.Inventory.Cells.Count);
                if (autocraftDisabled)
                    Items.Add("autocraft_disabled");
                break;
            case WorkbenchBuildingDescription workbench:
                AppendWorkbenchBonusDescriptionInfo(workbench);
                break;
            case WarehouseBuildingDescription warehouse:
                // Each stack tier gets one row with the sizes of its cells added up: cells of 50
                // and 30 for tier 2 become warehouse_cells_size_2 with 80.
                foreach (var tier in warehouse.Warehouse.Cells.Values.GroupBy(cell => cell.Stack.Tier))
                    Items.Add($"warehouse_cells_size_{tier.Key}", tier.Sum(cell => cell.Size));
                break;
            case MurvelHouseBuildingDescription house:
                AppendMurvelHouse(house, placed?.Description as MurvelHouseBuildingDescription);
                break;
        }
    }

    /// <summary>For the next tier of a placed house it tells the healing after the upgrade.</summary>
    private void AppendMurvelHouse(MurvelHouseBuildingDescription house, MurvelHouseBuildingDescription? placed)
    {
        Items.Add("murvel_house_capacity", house.Capacity);
        // Starts from the player's present total for this element. For an upgrade the placed
        // house's share is swapped for the new one: a total of 10 with 4 from the placed house and
        // 6 from the next gives 12. Without a placed house of the same element the total is shown
        // unchanged.
        double regen = world.Player.Pets.CalculateTotalRegenPerMinute(house.Element);
        if (placed?.Element == house.Element)
            regen += house.HealthRegenPerMinute - placed.HealthRegenPerMinute;
        Items.Add(new TooltipProperty(Kinds["murvel_house_regen"], (float)regen)
            .WithCustomName(Translate($"mur_building_house_{house.Element.Id}_upgrade_regen_description")));
    }

    private void AppendWorkbenchBonusDescriptionInfo(WorkbenchBuildingDescription building)
    {
        var workbench = References.Workbenches[building.Workbench];
        // A building with a power zone is described by its power alone; the crafting rows below
        // are not reached.
        if (building.PowerZoneRadius > 0)
        {
            Items.Add("electricity_power", building.ElectricityPower);
            return;
        }

        switch (workbench)
        {
            case PetFeederWorkbenchDescription feeder:
                // The player's VIP multiplier is already included, so the row tells what this
                // player's feeder holds. The feeder then returns, while sheds and fields go on to
                // the crafting rows.
                float food = world.Player.Vips.Bonuses.GetFeederCapacityMultiplier() * feeder.MaxFood;
                Items.Add(new TooltipProperty(References.PetsCommon.PetsStats.PetsFoodAmountSingleTooltipProperty, food));
                return;
            case ShedWorkbenchDescription shed:
                Items.Add("shed_breeding_time_upgrade", shed.ShedReproductionSpeed, shed.ShedReproductionSpeed);
                Items.Add("shed_reproduction_amount_upgrade", shed.ShedReproductionAmount, shed.ShedReproductionAmount);
                Items.Add("shed_capacity_upgrade", shed.ShedMaxCapacity, shed.ShedMaxCapacity);
                Items.Add("shed_feeder_capacity_upgrade", shed.FeederMaxCapacity, shed.FeederMaxCapacity);
                break;
            case FieldWorkbenchDescription field:
                AppendFieldCapacities(field);
                break;
            case RepairWorkbenchDescription:
                // Tiers count from 0 in the data and from 1 in the tooltip, so tier 0 reads as 1.
                AppendIfDescribed("repair_stack_tier_bonus", building.Tier + 1);
                break;
        }

        // One craft time can stand for the workbench just when it has a single recipe; with none
        // or several the row is left out.
        if (workbench.WorkbenchRecipes is [var only])
            Items.Add("craft_time_workbench_bonus", only.CraftTime);
        // A repair workbench ends here, without the rows on collections and craft tiers.
        if (workbench is RepairWorkbenchDescription)
            return;

        var technologies = References.Technologies.WorkbenchTechnologies.GetValueOrDefault(workbench.Id) ?? [];
        // Counts the technologies whose recipe this building's tier can already make: at tier 2,
        // recipes for tiers 0, 1 and 2 count. A count of zero gives no row.
        if (technologies.Count(technology => technology.Recipe.ProducedAtWorkbenchTier <= building.Tier) is > 0 and var count)
            Items.Add("workbench_collection_upgrade", count);
        Items.Add("craft_stack_tier_workbench_bonus", workbench.GetMaxTierCraftRecipe(world));
    }

    private void AppendFieldCapacities(FieldWorkbenchDescription field)
    {
        if (!Kinds.TryGetValue("fields_capacity_upgrade", out var kind))
            return;
        // Each crop gets a row of its own under the same kind. A recipe whose result is not a
        // known stack is skipped, while one without a cap is still listed with the default amount.
        foreach (var recipe in field.Recipes)
        {
            if (References.InventoryStacks.TryGetValue(recipe.ResultId, out var crop))
                Items.Add(
                    new FieldStatTooltipProperty(kind, field.FieldSimultaneousCap.GetValueOrDefault(recipe.Id), crop.GetName(BpLevel)));
        }
    }
}
