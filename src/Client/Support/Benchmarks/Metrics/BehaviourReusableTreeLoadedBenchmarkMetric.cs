/*
 * Reads the loaded total from statistics collected at each reading; nothing is stored here, so a
 * reset changes nothing and the average is the current value.
 */
using Murvel.Client.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Behaviour trees that have been loaded.</summary>
[TypeKey<BenchmarkMetric>("behaviour_reusable_tree_loaded")]
public sealed class BehaviourReusableTreeLoadedBenchmarkMetric(BenchmarkMetricDescription description, GameManager game) : BenchmarkMetric(description)
{
    public override float Value => game.BehaviorDesignerManager.CollectStats().TotalLoaded;
}
