/*
 * Seals OnUpdate so that a subclass supplies only the write, in Assign, which finishes within one
 * update.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Writes a variable and succeeds.</summary>
public abstract class Assignment : ActionTask
{
    public sealed override BehaviorStatus OnUpdate()
    {
        Assign();
        return BehaviorStatus.Success;
    }

    protected abstract void Assign();
}
