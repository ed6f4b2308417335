/*
 * Holds the progress of one simulation of the player's absence, so that an interrupted run can go
 * on from where it stopped. It pairs the time to simulate and the worker count with running totals
 * of food, working time and finished work.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>All times are in seconds.</summary>
public sealed class AfkSimulationStateData
{
    [JsonName("afk_time_amount")] public double AfkTimeAmount;
    /// <summary>
    /// Kept apart from AfkTimeAmount, so the time to simulate can differ from the time spent away.
    /// </summary>
    [JsonName("available_simulation_time")] public double AvailableSimulationTime;
    [JsonName("worker_count")] public int WorkerCount;
    [JsonName("simulation_period")] public double SimulationPeriod;
    [JsonName("simulated_time")] public double SimulatedTime;
    [JsonName("food_consumed_from_feeder")] public double FoodConsumedFromFeeder;
    [JsonName("food_spent_by_workers")] public double FoodSpentByWorkers;
    [JsonName("time_spent_on_construct")] public double TimeSpentOnConstruct;
    [JsonName("time_spent_on_craft")] public double TimeSpentOnCraft;
    [JsonName("constructed_buildings")] public List<string> ConstructedBuildings = [];
    /// <summary>
    /// Counts by recipe, as in CraftedRecipes; mined and crafted results are totalled separately.
    /// </summary>
    [JsonName("mined_recipes")] public Dictionary<string, int> MinedRecipes = [];
    [JsonName("crafted_recipes")] public Dictionary<string, int> CraftedRecipes = [];
    /// <summary>
    /// Saved with the state so that a resumed run can tell whether the closing step has already
    /// been applied.
    /// </summary>
    [JsonName("post_simulation_applied")] public bool PostSimulationApplied;
    [JsonName("afk_heal_regen_restricted")] public bool AfkHealRegenRestricted;
}
