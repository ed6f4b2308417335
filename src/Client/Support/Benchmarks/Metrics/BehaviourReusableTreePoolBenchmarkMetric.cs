using Murvel.Client.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Support;

/// <summary>Loaded behaviour trees that wait to be used again.</summary>
[TypeKey<BenchmarkMetric>("behaviour_reusable_tree_pool")]
public sealed class BehaviourReusableTreePoolBenchmarkMetric(BenchmarkMetricDescription description, GameManager game) : BenchmarkMetric(description)
{
    public override float Value => game.BehaviorDesignerManager.CollectStats().PooledCount;
}
