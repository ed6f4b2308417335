namespace Murvel.Client.Core;

/// <summary>Runs the steps that somebody requires, and those they depend on, one pass per frame.</summary>
public sealed class AsyncDataUpdater
{
    private readonly List<AsyncValue> _values = [];

    /// <summary>Raised once with every step that is done.</summary>
    public event Action<AsyncValue>? OnValueComplete;

    /// <summary>Steps that were started and not reported yet.</summary>
    public int ConcurrentlyInProgress { get; private set; }

    public void Require(AsyncValue step)
    {
        if (step.Registered || step.IsDone)
            return;

        step.Register(this);
        _values.Add(step);
    }

    /// <summary>Calls back when the step is done, at once if it is already.</summary>
    public void Require(string hookId, AsyncValue step, Action onComplete)
    {
        if (step.IsDone)
        {
            onComplete();
            return;
        }

        var action = new DeferredAction(onComplete);
        Require(new AsyncValue(
            hookId,
            hook =>
            {
                action.Call();
                hook.Finish();
            },
            null,
            step));
    }

    public void CallUpdate()
    {
        for (var i = 0; i < _values.Count;)
        {
            var step = _values[i];
            if (step.IsDone)
            {
                Report(i);
                continue;
            }

            if (step.IsAcquired)
                step.Update();
            else if (AreDependenciesDone(step))
                Start(step);

            if (!step.IsDone)
                i++;
        }
    }

    private void Report(int index)
    {
        var step = _values[index];
        step.Unregister();
        _values[index] = _values[^1];
        _values.RemoveAt(_values.Count - 1);
        OnValueComplete?.Invoke(step);
        ConcurrentlyInProgress--;
    }

    /// <summary>Requires every dependency, whether or not an earlier one is still missing.</summary>
    private bool AreDependenciesDone(AsyncValue step)
    {
        var done = true;
        foreach (var dependency in step.Dependencies)
        {
            done &= dependency.IsDone;
            Require(dependency);
        }

        return done;
    }

    private void Start(AsyncValue step)
    {
        ConcurrentlyInProgress++;
        step.Acquire();
        if (step.IsAcquired)
            step.Update();
    }
}
