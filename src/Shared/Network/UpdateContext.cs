using System.Collections.Concurrent;

namespace Murvel.Shared.Network;

/// <summary>
/// Lets asynchronous routines go on only inside <see cref="Run"/>. A client that is driven once per frame starts its routines
/// here, so that all its state and callbacks stay on the thread of its owner.
/// </summary>
internal sealed class UpdateContext : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _posted = new();

    public override void Post(SendOrPostCallback d, object? state) => _posted.Enqueue((d, state));

    public override SynchronizationContext CreateCopy() => this;

    public Task Start(Func<Task> routine) => Within(routine);

    public Task<T> Start<T>(Func<Task<T>> routine) => Within(routine);

    /// <summary>Continues every routine whose wait was over when the call began.</summary>
    public void Run()
    {
        for (var left = _posted.Count; left > 0 && _posted.TryDequeue(out var posted); left--)
            Continue(posted);
    }

    /// <summary>By itself: inside the loop its closure would be allocated even when nothing waits.</summary>
    private void Continue((SendOrPostCallback Callback, object? State) posted) => Within(() =>
    {
        posted.Callback(posted.State);
        return true;
    });

    private T Within<T>(Func<T> action)
    {
        var outer = Current;
        SetSynchronizationContext(this);
        try
        {
            return action();
        }
        finally
        {
            SetSynchronizationContext(outer);
        }
    }
}
