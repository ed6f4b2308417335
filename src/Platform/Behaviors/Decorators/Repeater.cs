/*
 * Counts finished runs and remembers the last status, from which CanExecute decides on another.
 * With Count 3 the child runs at counts 0, 1 and 2, and its last status becomes the result.
 */
namespace Murvel.Platform.Behaviors.Decorators;

/// <summary>Runs its child again and again, once a tick at most.</summary>
public class Repeater : DecoratorTask
{
    public SharedInt Count = new() { Value = 1 };
    public SharedBool Forever = new();
    public SharedBool EndsOnFailure = new();

    private int _runs;
    private BehaviorStatus _last;

    public override bool RestsBetween => true;

    public override void OnStart() => (_runs, _last) = (0, BehaviorStatus.Inactive);

    /// <summary>
    /// EndsOnFailure wins over Forever. A Count of 0 without Forever never runs the child, so the
    /// task ends inactive.
    /// </summary>
    public override bool CanExecute() =>
        (Forever.Value || _runs < Count.Value) && !(EndsOnFailure.Value && _last == BehaviorStatus.Failure);

    public override void OnChildExecuted(BehaviorStatus status) => (_runs, _last) = (_runs + 1, status);
}
