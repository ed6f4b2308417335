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

    public string FriendlyName { get; set; } = "";

    /// <summary>The tree goes on in the same tick when this has ended; otherwise in the next one.</summary>
    public bool IsInstant { get; set; } = true;

    /// <summary>It is passed over.</summary>
    public bool IsDisabled { get; set; }

    /// <summary>Running, or how it ended when it last ran.</summary>
    public BehaviorStatus Status { get; private set; }

    /// <summary>The tree begins. All tasks are there, and the tree's variables.</summary>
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
        if (Status != BehaviorStatus.Running)
        {
            Status = BehaviorStatus.Running;
            Begin();
            Call(static task => task.OnStart());
        }
        var status = Status == BehaviorStatus.Running ? Advance() : BehaviorStatus.Inactive;
        if (Status != BehaviorStatus.Running)
            return BehaviorStatus.Inactive;
        if (status == BehaviorStatus.Running)
            return status;
        Status = status;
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

    internal void Call(Action<BehaviorTask> callback)
    {
        try
        {
            callback(this);
        }
        catch (Exception error)
        {
            Owner?.Stage.Log.Exception(error, Owner);
        }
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
            Owner?.Stage.Log.Exception(error, Owner);
            return BehaviorStatus.Failure;
        }
    }
}
