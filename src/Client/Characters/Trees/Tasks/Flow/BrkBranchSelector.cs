/*
 * Picks a branch in OnStart, lets it run once through CanExecute, and lowers its flag in
 * OnChildExecuted. Without a pick the index stays at -1, no child runs and the status is failure.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Runs the first <see cref="BrkBranch"/> whose flag is raised, and lowers that flag.</summary>
public sealed class BrkBranchSelector : CompositeTask
{
    private int _branchIndex;
    private bool _hasRun;

    public override void OnStart()
    {
        (_branchIndex, _hasRun) = (-1, false);
        if (Owner is BehaviorTree { SubTreeExecutionInterrupted: true } tree)
        {
            // The mark is used up here, so this start picks nothing and the next one chooses
            // again. Raised flags stay raised.
            tree.SubTreeExecutionInterrupted = false;
            return;
        }

        _branchIndex = Children.FindIndex(static child => child is BrkBranch { execution.Value: true });
        if (_branchIndex < 0)
            this.Reject($"BrkBranchSelector: failed to find branch to execute. Behaviour tree:'{Owner?.Source.ReferenceId}'");
    }

    public override int CurrentChildIndex() => _branchIndex;

    public override bool CanExecute() => _branchIndex >= 0 && !_hasRun;

    public override void OnChildExecuted(BehaviorStatus status)
    {
        // Stops CanExecute from offering the branch again. Only the flag of this branch is
        // lowered: if two were raised, the second waits for a later start.
        _hasRun = true;
        ((BrkBranch)Children[_branchIndex]).execution.Value = false;
    }

    /// <summary>
    /// The child's own status counts only once it has finished.
    /// </summary>
    public override BehaviorStatus OverrideStatus(BehaviorStatus status) => _hasRun ? status : BehaviorStatus.Failure;
}
