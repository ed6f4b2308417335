namespace Murvel.Platform.Behaviors.Decorators;

/// <summary>
/// Runs its child once, and fails without running it until some seconds of the tree's time have passed since it last succeeded.
/// </summary>
public sealed class Cooldown : DecoratorTask
{
    public SharedFloat seconds = new() { Value = 1 };

    private double _readyAt;
    private bool _mayRun;

    public override void OnAwake() => _readyAt = 0;

    public override void OnStart() => _mayRun = Owner!.Time >= _readyAt;

    public override bool CanExecute() => _mayRun;

    public override void OnChildExecuted(BehaviorStatus status)
    {
        _mayRun = false;
        if (status == BehaviorStatus.Success)
            _readyAt = Owner!.Time + seconds.Value;
    }

    public override BehaviorStatus OverrideStatus(BehaviorStatus status) => (status == BehaviorStatus.Success).ToStatus();

    internal override BehaviorStatus? Recheck() => null;
}
