using Murvel.Platform.Objects;

namespace Murvel.Platform.Behaviors;

/// <summary>
/// A node of a behaviour tree. It wakes with the tree, starts, is updated at each tick until it succeeds or fails, and ends. One
/// that throws has failed.
/// </summary>
public abstract class BehaviorTask
{
    /// <summary>The component that runs the tree.</summary>
    public Behavior? Owner { get; internal set; }

    /// <summary>Unique within the tree.</summary>
    public int Id { get; set; }

    /// <summary>How the log names it: the place where it is written.</summary>
    public string FriendlyName { get; set; } = "";

    /// <summary>The tree goes on in the same tick when this has ended; otherwise in the next one.</summary>
    public bool IsInstant { get; set; } = true;

    /// <summary>It is passed over.</summary>
    public bool IsDisabled { get; set; }

    /// <summary>Running, or how it ended when it last ran.</summary>
    public BehaviorStatus Status { get; private set; }

    /// <summary>The tree begins. All tasks are there, and the tree's variables. If this throws, the whole tree fails.</summary>
    public virtual void OnAwake()
    {
    }

    public virtual void OnStart()
    {
    }

    public virtual BehaviorStatus OnUpdate() => BehaviorStatus.Success;

    /// <summary>It succeeded, failed, or was broken off.</summary>
    public virtual void OnEnd()
    {
    }

    /// <summary>Of its parent's children, a <see cref="Composites.PrioritySelector"/> tries the highest first.</summary>
    public virtual float GetPriority() => 0;

    /// <summary>Of its parent's children, a <see cref="Composites.UtilitySelector"/> runs the one with the highest.</summary>
    public virtual float GetUtility() => 0;

    /// <summary>The tree has ended or was stopped.</summary>
    public virtual void OnBehaviorComplete()
    {
    }

    /// <summary>Gives the fields the values of a new task.</summary>
    public virtual void OnReset()
    {
    }

    /// <summary>One tick. A task that is passed over, or was stopped meanwhile, answers that it is inactive.</summary>
    internal BehaviorStatus Run()
    {
        if (IsDisabled || !Owner.Alive() || !Owner.MayRunTask())
            return IsDisabled ? BehaviorStatus.Inactive : BehaviorStatus.Running;
        var started = true;
        if (Status != BehaviorStatus.Running)
        {
            Status = BehaviorStatus.Running;
            Owner.CountChange();
            Begin();
            started = Call(static task => task.OnStart());
        }
        var status = started && Status == BehaviorStatus.Running ? Advance() : BehaviorStatus.Failure;
        if (Status != BehaviorStatus.Running)
            return BehaviorStatus.Inactive;
        if (status == BehaviorStatus.Running)
        {
            if (this is not ParentTask)
                Owner.CountBranch();
            return status;
        }

        Status = status;
        Owner.CountChange();
        Call(static task => task.OnEnd());
        return status;
    }

    internal virtual void Stop()
    {
        if (Status != BehaviorStatus.Running)
            return;
        Status = BehaviorStatus.Inactive;
        Call(static task => task.OnEnd());
    }

    /// <summary>What it would answer now, without running it; null for tasks that do something.</summary>
    internal virtual BehaviorStatus? Recheck() => null;

    internal void Forget() => Status = BehaviorStatus.Inactive;

    /// <summary>False if it threw.</summary>
    internal bool Call(Action<BehaviorTask> callback)
    {
        try
        {
            callback(this);
            return true;
        }
        catch (Exception error)
        {
            Report(error);
            return false;
        }
    }

    /// <summary>A broken task throws at every tick and in every copy of its tree, so only the first time is logged.</summary>
    private protected void Report(Exception error)
    {
        if (Owner is not { } owner || !owner.Source.ReportedTasks.Add(Id))
            return;
        var task = $"{GetType().Name} at {(FriendlyName.Length > 0 ? FriendlyName : $"task {Id}")}";
        owner.Stage.Log.Exception(error, $"{owner.Owner.Path}: tree '{owner.Source.ReferenceId}', {task}");
    }

    private protected virtual void Begin()
    {
    }

    private protected virtual BehaviorStatus Advance()
    {
        try
        {
            return OnUpdate();
        }
        catch (Exception error)
        {
            Report(error);
            return BehaviorStatus.Failure;
        }
    }
}
