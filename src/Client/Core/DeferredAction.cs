namespace Murvel.Client.Core;

/// <summary>Work that is run later or on another thread. What it raises reaches whoever runs it.</summary>
public sealed class DeferredAction(Action action)
{
    public void Call() => action();
}
