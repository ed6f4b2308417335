/*
 * Keeps the cursor that ParentTask reads through CanExecute and CurrentChildIndex. Each ended
 * child moves it on by one, and a success stops it there. With no children CanExecute is false at
 * once, so the task ends inactive.
 */
namespace Murvel.Platform.Behaviors.Composites;

/// <summary>Runs its children in order until one succeeds.</summary>
public sealed class Selector : CompositeTask
{
    private int _next;
    private bool _succeeded;

    public override void OnStart() => (_next, _succeeded) = (0, false);

    public override int CurrentChildIndex() => _next;

    public override bool CanExecute() => _next < Children.Count && !_succeeded;

    public override void OnChildExecuted(BehaviorStatus status) => (_next, _succeeded) = (_next + 1, status == BehaviorStatus.Success);

    /// <summary>
    /// Clears the success as well, or CanExecute could stay false and the changed child would not
    /// run.
    /// </summary>
    public override void OnConditionalAbort(int index) => (_next, _succeeded) = (index, false);
}
