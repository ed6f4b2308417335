using Murvel.Platform.Diagnostics;

namespace Murvel.Client.Core;

/// <summary>Work that other threads hand to the main thread. It runs at the start of the next frame.</summary>
public sealed class MainThreadQueue(Log log)
{
    private Thread _mainThread = Thread.CurrentThread;
    private readonly Lock _lock = new();
    private readonly List<DeferredAction> _actions = [];

    public bool IsMainThread => Thread.CurrentThread == _mainThread;

    public void Add(Action action)
    {
        lock (_lock)
            _actions.Add(new DeferredAction(action));
    }

    public void Drain()
    {
        _mainThread = Thread.CurrentThread; // While the window opens, it is another.
        if (_actions.Count == 0)
            return; // What is being added right now waits for the next frame.

        DeferredAction[] due;
        lock (_lock)
        {
            due = [.. _actions];
            _actions.Clear();
        }

        foreach (var action in due)
        {
            try
            {
                action.Call();
            }
            catch (Exception e)
            {
                log.Exception(e);
            }
        }
    }
}
