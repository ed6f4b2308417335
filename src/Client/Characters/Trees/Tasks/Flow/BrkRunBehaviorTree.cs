/*
 * Enables the found tree in OnStart, polls IsComplete in OnUpdate, and unsubscribes and fetches
 * the outputs in OnEnd.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Starts another tree and waits for its end.</summary>
public sealed class BrkRunBehaviorTree : SubTreeTask
{
    /// <summary>
    /// When false, a pause of the other tree doesn't count as its end, and this task keeps running.
    /// </summary>
    public bool completeOnPause;
    public SharedNamedVariable[] variables = [];
    public SharedNamedVariable[] outputs = [];

    public override void OnStart()
    {
        base.OnStart();
        SubTree.Behavior?.EnableBehavior();
        SubTree.Subscribe(completeOnPause);
        SubTree.PassArgumentVariables(variables);
    }

    public override BehaviorStatus OnUpdate() =>
        SubTree.Behavior is null ? BehaviorStatus.Failure : SubTree.IsComplete ? BehaviorStatus.Success : BehaviorStatus.Running;

    public override void OnEnd()
    {
        SubTree.Unsubscribe();
        SubTree.PassOutputVariables(outputs);
    }
}
