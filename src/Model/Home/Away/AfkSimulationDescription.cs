using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The settings of the time away, in seconds, and how workers weigh a lack of goods.</summary>
public sealed class AfkSimulationDescription(RawNode node)
{
    /// <summary>A shorter absence is not simulated.</summary>
    public double MinTimeToEvaluate { get; } = node.GetDouble("min_time_to_evaluate");

    /// <summary>How long the base works without the player, before bonuses.</summary>
    public double SimulationPeriod { get; } = node.GetDouble("simulation_period");

    /// <summary>After a longer pause at home, the home is loaded anew.</summary>
    public double ReloadThresholdFromPause { get; } = node.GetDouble("reload_threshold_from_pause");

    /// <summary>With fewer full stacks in the warehouses, a product gets <see cref="RedDeficitPriority"/>.</summary>
    public int RedDeficitStacks { get; } = node.GetInt("red_deficit_stacks");

    public int RedDeficitPriority { get; } = node.GetInt("red_deficit_priority");

    /// <summary>Each full stack takes 1 off this priority.</summary>
    public int MaxCommonDeficitPriority { get; } = node.GetInt("max_common_deficit_priority");
}
