namespace Murvel.Platform.Behaviors.Composites;

/// <summary>Runs its children, those of high priority first, until one succeeds. The order is fixed when it starts.</summary>
public sealed class PrioritySelector : CompositeTask
{
    private readonly List<int> _order = [];
    private int _next;
    private bool _succeeded;

    public override void OnStart()
    {
        _order.Clear();
        _order.AddRange(Enumerable.Range(0, Children.Count).OrderByDescending(index => Children[index].GetPriority()));
        (_next, _succeeded) = (0, false);
    }

    public override int CurrentChildIndex() => _order[_next];

    public override bool CanExecute() => _next < _order.Count && !_succeeded;

    public override void OnChildExecuted(BehaviorStatus status) => (_next, _succeeded) = (_next + 1, status == BehaviorStatus.Success);

    public override void OnConditionalAbort(int index) => (_next, _succeeded) = (_order.IndexOf(index), false);
}
