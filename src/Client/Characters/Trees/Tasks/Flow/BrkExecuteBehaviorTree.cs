/*
 * Borrows a resting tree for one of its branches, chosen by raising a Boolean variable in it.
 * OnStart finds the tree and reports a missing flag, OnUpdate starts the tree once and from then
 * on polls SubTree.IsComplete, and OnEnd lowers the flag, unsubscribes and copies the results out.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Raises the flag of one branch of another tree, and waits until that tree rests again.</summary>
public sealed class BrkExecuteBehaviorTree : SubTreeTask
{
    public SharedString subTreeStatusName = new();
    public SharedBool waitInactive = new() { Value = true };
    public SharedNamedVariable[] variablesOnStart = [];
    public SharedNamedVariable[] variablesOnEnd = [];
    public SharedNamedVariable[] outputs = [];

    private bool _executing;

    private SharedBool? RemoteSharedExecution => SubTree.Behavior?.GetVariable(subTreeStatusName.Text()) as SharedBool;

    public override void OnStart()
    {
        base.OnStart();
        if (SubTree.Behavior is not null && !subTreeStatusName.IsEmpty() && RemoteSharedExecution is null)
        {
            this.Reject(
                $"BrkExecuteBehaviorTree: failed to find branch '{subTreeStatusName.Value}' to execute in sub tree:'{subTreeName.Value}'");
        }
    }

    public override BehaviorStatus OnUpdate()
    {
        if (SubTree.Behavior is not { } tree)
            return BehaviorStatus.Failure;
        if (_executing)
            return SubTree.IsComplete ? BehaviorStatus.Success : BehaviorStatus.Running;
        // A busy tree is asked again on the next tick if waitInactive is true, else the task fails
        // at once. In both cases _executing stays false, so OnEnd leaves that tree alone.
        if (tree.ExecutionStatus != BehaviorStatus.Inactive)
            return waitInactive.Value ? BehaviorStatus.Running : BehaviorStatus.Failure;

        tree.EnableBehavior();
        SubTree.MarkSubTreeExecutionInterruption(false);
        // Subscribing clears IsComplete, so the end of an earlier run can't complete this one.
        SubTree.Subscribe(onPause: true);
        SubTree.PassArgumentVariables(variablesOnStart);
        RemoteSharedExecution?.Value = true;
        _executing = true;
        return BehaviorStatus.Running;
    }

    public override void OnEnd()
    {
        if (!_executing)
            return;

        _executing = false;
        SubTree.MarkSubTreeExecutionInterruption(true);
        SubTree.Unsubscribe();
        RemoteSharedExecution?.Value = false;
        SubTree.PassArgumentVariables(variablesOnEnd);
        SubTree.PassOutputVariables(outputs);
    }
}
