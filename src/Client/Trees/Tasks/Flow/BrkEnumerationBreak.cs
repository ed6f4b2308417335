using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Flow;

/// <summary>Fails, which ends an enumerator that ends on failure.</summary>
public sealed class BrkEnumerationBreak : ActionTask
{
    public override BehaviorStatus OnUpdate() => BehaviorStatus.Failure;
}
