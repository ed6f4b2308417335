namespace Murvel.Platform.Behaviors.Decorators;

/// <summary>Succeeds however its child ends.</summary>
public sealed class ReturnSuccess : SingleRunDecorator
{
    public override BehaviorStatus Decorate(BehaviorStatus status) => BehaviorStatus.Success;
}
