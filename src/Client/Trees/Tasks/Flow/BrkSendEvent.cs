using Murvel.Client.Trees.Variables;

namespace Murvel.Client.Trees.Tasks.Flow;

/// <summary>Sends an event to a tree of a living character.</summary>
public sealed class BrkSendEvent : SendEventTask
{
    public SharedBrkCharacterModelVariable owner = new();

    protected override Component? Receiver => owner.Unwrap is { IsDead: false } character ? Context.ControllerOf(character) : null;
}
