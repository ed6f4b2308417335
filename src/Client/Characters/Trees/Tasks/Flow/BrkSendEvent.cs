using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Sends an event to a tree of a living character.</summary>
public sealed class BrkSendEvent : SendEventTask
{
    public SharedBrkCharacterModelVariable owner = new();

    protected override Component? Receiver => owner.Unwrap is { IsDead: false } character ? Context.ControllerOf(character) : null;
}
