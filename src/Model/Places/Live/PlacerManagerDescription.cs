using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>
/// The rule of one kind of live population: how it spawns, how long it lives, and how fast it recovers from being hunted.
/// </summary>
public sealed class PlacerManagerDescription(string id, RawNode node) : Description(id)
{
    private readonly string _sharedPlacerManagerId = node.GetId<PlacerManagerDescription>("shared_placer_manager_id");

    /// <summary>The candidates of one placement spawn together, as a landmark; limits and budget then count landmarks.</summary>
    public bool Compound { get; } = node.GetBool("compound");

    /// <summary>Its probability, limits and budget apply as well.</summary>
    public PlacerManagerDescription? SharedPlacerManager { get; private set; }

    public int MaxBudget { get; } = node.GetInt("max_budget");

    /// <summary>Seconds in which one unit grows back; with 0, none does.</summary>
    public int BudgetGrowPeriod { get; } = node.GetInt("budget_grow_period");

    public PlacerManagerSpawnDescription Spawn { get; } = new(node.TryGetNode("spawn"));

    public PlacerManagerUpdateDescription Update { get; } = new(node.TryGetNode("update"));

    public void CacheDependencies(References references) =>
        SharedPlacerManager = _sharedPlacerManagerId.Length > 0 ? references.PlacerManagers[_sharedPlacerManagerId] : null;
}
