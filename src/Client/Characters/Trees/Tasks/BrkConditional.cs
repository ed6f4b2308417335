using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Base of the game's tasks that tell whether something holds.</summary>
public abstract class BrkConditional : ConditionalTask
{
    protected BrkTaskContext Context => this.SetupTaskContext();

    public sealed override BehaviorStatus OnUpdate() => Holds().ToStatus();

    protected abstract bool Holds();
}
