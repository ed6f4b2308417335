/*
 * Holds the index of the best child that has not ended yet in this run. FindBest sets it at the
 * start, after each child and at each tick while one runs. When it differs, ParentTask stops the
 * running child and starts the new one.
 */
namespace Murvel.Platform.Behaviors.Composites;

/// <summary>Always runs the child of the highest utility, also when that changes, until one succeeds. Failed ones are out.</summary>
public sealed class UtilitySelector : CompositeTask
{
    private readonly HashSet<int> _failed = [];
    private int _chosen;
    private bool _succeeded;

    public override void OnStart()
    {
        _failed.Clear();
        _succeeded = false;
        _chosen = FindBest();
    }

    public override int CurrentChildIndex() => _chosen;

    public override bool CanExecute() => _chosen >= 0 && !_succeeded;

    public override void OnChildExecuted(BehaviorStatus status)
    {
        _succeeded = status == BehaviorStatus.Success;
        // Must come before FindBest, or the same child could be chosen again.
        _failed.Add(_chosen);
        _chosen = FindBest();
    }

    public override bool OnReevaluationStarted()
    {
        var before = _chosen;
        _chosen = FindBest();
        // A child broken off this way is not put in _failed, so it can win again later.
        return _chosen != before;
    }

    /// <summary>
    /// Ties go to the lower index: utilities 2, 5, 5 give 1, then 2 once 1 is out. With none left,
    /// -1 ends the run.
    /// </summary>
    private int FindBest()
    {
        var best = -1;
        for (var i = 0; i < Children.Count; i++)
        {
            if (!_failed.Contains(i) && (best < 0 || Children[i].GetUtility() > Children[best].GetUtility()))
                best = i;
        }
        return best;
    }
}
