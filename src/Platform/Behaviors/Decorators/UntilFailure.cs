namespace Murvel.Platform.Behaviors.Decorators;

/// <summary>Runs its child again and again, once a tick at most, until it fails; then it succeeds itself.</summary>
public sealed class UntilFailure : DecoratorTask
{
    private bool _done;

    public override bool RestsBetween => true;

    public override void OnStart() => _done = false;

    public override bool CanExecute() => !_done;

    public override void OnChildExecuted(BehaviorStatus status) => _done = status == BehaviorStatus.Failure;

    public override BehaviorStatus OverrideStatus(BehaviorStatus status) => _done ? BehaviorStatus.Success : status;
}
