using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Succeeds or fails within one update.</summary>
public abstract class InstantAction : BrkAction
{
    public sealed override BehaviorStatus OnUpdate() => Try().ToStatus();

    protected abstract bool Try();
}
