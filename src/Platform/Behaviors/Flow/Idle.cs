namespace Murvel.Platform.Behaviors.Flow;

/// <summary>Runs until it is broken off.</summary>
public sealed class Idle : ActionTask
{
    public override BehaviorStatus OnUpdate() => BehaviorStatus.Running;
}
