/*
 * Puts a stack of each listed food into the character's inventories, reports each to analytics,
 * and then runs the base step. ApplyBonus doesn't look for room itself, so CanTakeBonus has to be
 * asked first.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Company;

/// <summary>Gives the player a meal: one of each of its foods.</summary>
[TypeKey<BuildingActiveBonusModel>("restore_hunger")]
public sealed class RestoreHungerBuildingActiveBonusModel(BuildingActiveBonusDescription description, BuildingActiveBonusData data, World world)
    : BuildingActiveBonusModel(description, data, world)
{
    private IEnumerable<InventoryStackDescription> Foods => Description.FoodStackIds.Select(id => World.References.InventoryStacks[id]);

    /// <summary>
    /// A food listed twice is counted as two, so the room asked for matches the stacks that
    /// ApplyBonus adds one by one.
    /// </summary>
    public override bool CanTakeBonus() => World.Player.Character.Inventories.CanAddAll(Foods.CountBy(food => food).ToDictionary());

    public override void ApplyBonus(BuildingModel building, BuildingModuleModel module)
    {
        foreach (var stack in Foods.Select(food => food.CreateStack(World)))
        {
            World.Providers.Analytics.SendResourceGained(stack, 1, "clan_building", Description.Id);
            World.Player.Character.Inventories.Add(stack);
        }

        base.ApplyBonus(building, module);
    }
}
