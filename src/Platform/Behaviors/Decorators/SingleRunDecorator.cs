/*
 * Allows a run until the first one is reported; ParentTask then ends with the child's status as
 * Decorate changed it.
 */
namespace Murvel.Platform.Behaviors.Decorators;

/// <summary>Runs its child once.</summary>
public abstract class SingleRunDecorator : DecoratorTask
{
    private bool _hasRun;

    public override void OnStart() => _hasRun = false;

    public override bool CanExecute() => !_hasRun;

    public override void OnChildExecuted(BehaviorStatus status) => _hasRun = true;
}
