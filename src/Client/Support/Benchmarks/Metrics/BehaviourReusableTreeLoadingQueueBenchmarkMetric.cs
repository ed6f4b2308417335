/*
 * Reads the queue's length from statistics collected at each reading, so it can fall as well as
 * rise, and its average is just the current value.
 */
using Murvel.Client.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Behaviour trees that are still to be loaded.</summary>
[TypeKey<BenchmarkMetric>("behaviour_reusable_tree_loading_queue")]
public sealed class BehaviourReusableTreeLoadingQueueBenchmarkMetric(BenchmarkMetricDescription description, GameManager game) : BenchmarkMetric(description)
{
    public override float Value => game.BehaviorDesignerManager.CollectStats().LoadingQueue;
}
