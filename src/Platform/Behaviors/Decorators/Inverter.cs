namespace Murvel.Platform.Behaviors.Decorators;

/// <summary>Succeeds when its child fails, and fails when it succeeds.</summary>
public sealed class Inverter : SingleRunDecorator
{
    public override BehaviorStatus Decorate(BehaviorStatus status) => status switch
    {
        BehaviorStatus.Success => BehaviorStatus.Failure,
        BehaviorStatus.Failure => BehaviorStatus.Success,
        _ => status,
    };
}
