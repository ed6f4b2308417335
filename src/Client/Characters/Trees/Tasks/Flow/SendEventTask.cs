/*
 * Finds the receiver's tree on each update, sends it one event and succeeds, or fails if no tree
 * matches. A derived task supplies only the Receiver.
 */
using Murvel.Platform.Behaviors;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Sends an event to a tree of another object, with the arguments up to the first that is missing.</summary>
public abstract class SendEventTask : SubTreeTask
{
    public SharedString eventName = new();
    public SharedVariable? argument1;
    public SharedVariable? argument2;
    public SharedVariable? argument3;

    protected abstract Component? Receiver { get; }

    /// <summary>
    /// Replaces the base search, which would look on Owner; here OnUpdate searches on Receiver.
    /// </summary>
    public override void OnStart()
    {
    }

    public override BehaviorStatus OnUpdate()
    {
        if (SubTree.Actualize(Receiver, subTreeName.Value) is not { } tree)
            return BehaviorStatus.Failure;

        // A gap cuts off what follows: with argument1 and argument3 set but not argument2, only
        // argument1 is sent.
        if (argument1 is not { IsNone: false })
            tree.SendEvent(eventName.Text());
        else if (argument2 is not { IsNone: false })
            tree.SendEvent(eventName.Text(), argument1.GetValue());
        else if (argument3 is not { IsNone: false })
            tree.SendEvent(eventName.Text(), argument1.GetValue(), argument2.GetValue());
        else
            tree.SendEvent(eventName.Text(), argument1.GetValue(), argument2.GetValue(), argument3.GetValue());
        return BehaviorStatus.Success;
    }
}
