using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Fails, which ends an enumerator that ends on failure.</summary>
public sealed class BrkEnumerationBreak : ActionTask
{
    public override BehaviorStatus OnUpdate() => BehaviorStatus.Failure;
}
