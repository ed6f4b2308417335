using System.Diagnostics;
using Murvel.Platform.Objects;

namespace Murvel.Platform.Behaviors;

/// <summary>
/// Runs a behaviour tree on its object. The tree moves only when it is ticked: the game decides how often each one thinks.
/// </summary>
public partial class Behavior : Component
{
    /// <summary>Tasks that one tick may run. A tree that needs more never rests, and goes on in the next tick.</summary>
    private const int MostTasks = 10_000;

    private int _tasksLeft;
    private int _changes;
    private int _branches;
    private int _depth;
    private int _maxDepth;
    private bool _isPaused;

    /// <summary>The tree that it runs.</summary>
    public BehaviorSource Source { get; private set; } = new();

    /// <summary>The shared tree that was lent to it, if any.</summary>
    public ExternalBehaviorTree? ExternalBehavior { get; private set; }

    /// <summary>Running, inactive while paused, or how the tree ended.</summary>
    public BehaviorStatus ExecutionStatus { get; private set; }

    /// <summary>What its tasks share; whoever needs it first sets it.</summary>
    public IBehaviorRuntimeContext? RuntimeContext { get; set; }

    /// <summary>Seconds that the present tick stands for.</summary>
    public double UpdateDeltaTime { get; private set; }

    /// <summary>Seconds that all its ticks stand for.</summary>
    public double Time { get; private set; }

    public event Action<Behavior>? OnBehaviorStart;

    public event Action<Behavior>? OnBehaviorEnd;

    public event Action<Behavior>? OnBehaviorPause;

    /// <summary>A tick is under way, and the tree wasn't paused or stopped in it.</summary>
    internal bool IsTicking => _tasksLeft > 0 && ExecutionStatus == BehaviorStatus.Running;

    /// <summary>Takes a shared tree: its tasks and variables themselves, not copies.</summary>
    public void PatchReusableExternalTree(ExternalBehaviorTree tree)
    {
        DisableBehavior();
        tree.Source.Load();
        (ExternalBehavior, Source) = (tree, tree.Source);
    }

    /// <summary>Gives the shared tree back and forgets all that belonged to running it.</summary>
    public void ClearRefExternalBehavior()
    {
        DisableBehavior();
        if (Source.RootTask is { } root)
            ForAll(root, static task => task.Owner = null);
        (ExternalBehavior, Source) = (null, new BehaviorSource());
        RuntimeContext?.Free();
        RuntimeContext = null;
        _events.Clear();
    }

    /// <summary>Wakes the tasks, or goes on where the tree was paused. Nothing starts before the next tick.</summary>
    public void EnableBehavior()
    {
        if (ExecutionStatus == BehaviorStatus.Running)
            return;
        Source.Load();
        if (Source.RootTask is not { } root)
            return;
        ExecutionStatus = BehaviorStatus.Running;
        if (_isPaused)
        {
            _isPaused = false;
            return;
        }
        ForAll(root, task => task.Owner = this);
        var awake = true;
        ForAll(root, task => awake &= task.Call(static woken => woken.OnAwake()));
        if (awake)
            OnBehaviorStart?.Invoke(this);
        else
            Complete(BehaviorStatus.Failure);
    }

    /// <summary>Stops the tree, which then counts as a success, or lets it rest until it is enabled again.</summary>
    public void DisableBehavior(bool pause = false)
    {
        if (pause)
        {
            if (ExecutionStatus != BehaviorStatus.Running)
                return;
            (ExecutionStatus, _isPaused) = (BehaviorStatus.Inactive, true);
            OnBehaviorPause?.Invoke(this);
        }
        else if (_isPaused || ExecutionStatus == BehaviorStatus.Running)
            Complete(BehaviorStatus.Success);
    }

    /// <summary>Lets the tree go on. Does nothing unless it runs.</summary>
    public void Tick(double seconds)
    {
        if (ExecutionStatus != BehaviorStatus.Running || _tasksLeft > 0)
            return;
        UpdateDeltaTime = seconds;
        Time += seconds;
        (_tasksLeft, _changes, _branches, _depth, _maxDepth) = (MostTasks, 0, 0, 0, 0);
        var start = Stopwatch.GetTimestamp();
        var status = Source.RootTask!.Run();
        Stage.BehaviorWatch?.Add(this, MostTasks - _tasksLeft, _changes, _branches, _maxDepth, Stopwatch.GetElapsedTime(start));
        var ranOut = _tasksLeft == 0;
        _tasksLeft = 0;
        if (ranOut)
            Stage.Log.Warning($"the behaviour tree '{Source.ReferenceId}' ran {MostTasks} tasks in one tick", this);
        if (status != BehaviorStatus.Running && ExecutionStatus == BehaviorStatus.Running && Source.RootTask.Status == status)
            Complete(status);
    }

    internal bool MayRunTask()
    {
        if (!IsTicking)
            return false;
        _tasksLeft--;
        return true;
    }

    internal void CountChange() => _changes++;

    internal void CountBranch() => _branches++;

    /// <summary>A task begins to run its children.</summary>
    internal void Descend() => _maxDepth = Math.Max(_maxDepth, ++_depth);

    internal void Ascend() => _depth--;

    internal int CountTasks()
    {
        var count = 0;
        if (Source.RootTask is { } root)
            ForAll(root, _ => count++);
        return count;
    }

    protected override void OnDestroy() => DisableBehavior();

    private void Complete(BehaviorStatus status)
    {
        (ExecutionStatus, _isPaused) = (status, false);
        var root = Source.RootTask!;
        root.Stop();
        ForAll(root, static task => task.Call(static ended => ended.OnBehaviorComplete()));
        OnBehaviorEnd?.Invoke(this);
    }

    private static void ForAll(BehaviorTask task, Action<BehaviorTask> call)
    {
        call(task);
        if (task is not ParentTask parent)
            return;
        foreach (var child in parent.Children)
            ForAll(child, call);
    }
}
