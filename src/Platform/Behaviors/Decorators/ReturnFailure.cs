namespace Murvel.Platform.Behaviors.Decorators;

/// <summary>Fails however its child ends.</summary>
public sealed class ReturnFailure : SingleRunDecorator
{
    public override BehaviorStatus Decorate(BehaviorStatus status) => BehaviorStatus.Failure;
}
