using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Runs its child once for each element of something. Without elements it succeeds.</summary>
public abstract class BrkEnumerator : BrkDecorator
{
    public SharedBool endOnFailure = new();

    private int _index;
    private BehaviorStatus _executionStatus;

    public override void OnStart() => (_index, _executionStatus) = (0, BehaviorStatus.Inactive);

    public override bool CanExecute() => !(endOnFailure.Value && _executionStatus == BehaviorStatus.Failure) && CanEnumerate(_index);

    public override void OnChildStarted() => Enumerate(_index);

    public override void OnChildExecuted(BehaviorStatus status) => (_index, _executionStatus) = (_index + 1, status);

    public override BehaviorStatus OverrideStatus(BehaviorStatus status) => _index == 0 ? BehaviorStatus.Success : status;

    protected abstract bool CanEnumerate(int index);

    /// <summary>Puts the element where the child finds it.</summary>
    protected abstract void Enumerate(int index);
}
