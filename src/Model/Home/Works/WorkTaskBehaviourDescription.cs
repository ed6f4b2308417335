using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>How a worker goes about a job, and what makes it stop.</summary>
public sealed class WorkTaskBehaviourDescription(RawNode node)
{
    /// <summary>The branch of the worker's behaviour tree that runs the job.</summary>
    public string BehaviorBranch { get; } = node.GetString("behavior_branch");

    public bool InterruptByInvasion { get; } = node.GetBool("interrupt_by_invasion");

    public bool InterruptByHungry { get; } = node.GetBool("interrupt_by_hungry");

    /// <summary>The player works at the same place.</summary>
    public bool InterruptByPlayerActivity { get; } = node.GetBool("interrupt_by_player_activity");

    public bool UseIdleHunger { get; } = node.GetBool("use_idle_hunger");

    /// <summary>Whoever has begun finishes it, whatever else there is to do.</summary>
    public bool BoundWithExecutor { get; } = node.GetBool("bound_with_executor");
}
