using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Sends an event to a tree of something usable.</summary>
public sealed class BrkSendEventToUseTarget : SendEventTask
{
    public SharedBrkUseTargetVariable owner = new();

    protected override Component? Receiver => owner.Unwrap?.EntryPointContainer;
}
