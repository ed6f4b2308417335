/*
 * Steps a cursor through the children for ParentTask, which asks CanExecute before each one. The
 * last child's status becomes the result: a failure that stopped the run, or the end of the final
 * child.
 */
namespace Murvel.Platform.Behaviors.Composites;

/// <summary>Runs its children in order until one fails.</summary>
public sealed class Sequence : CompositeTask
{
    private int _next;
    private bool _failed;

    public override void OnStart() => (_next, _failed) = (0, false);

    public override int CurrentChildIndex() => _next;

    public override bool CanExecute() => _next < Children.Count && !_failed;

    public override void OnChildExecuted(BehaviorStatus status) => (_next, _failed) = (_next + 1, status == BehaviorStatus.Failure);

    /// <summary>
    /// Children from this index on run again; an earlier failure must not block them.
    /// </summary>
    public override void OnConditionalAbort(int index) => (_next, _failed) = (index, false);
}
