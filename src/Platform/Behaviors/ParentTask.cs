namespace Murvel.Platform.Behaviors;

/// <summary>
/// A task that runs others. While <see cref="CanExecute"/> holds, the child at <see cref="CurrentChildIndex"/> runs; how the last
/// one ended is how this ends, unless <see cref="OverrideStatus(BehaviorStatus)"/> says otherwise.
/// </summary>
public abstract class ParentTask : BehaviorTask
{
    private const int None = -1;

    private int _running = None;
    private BehaviorStatus _last;

    public List<BehaviorTask> Children { get; } = [];

    /// <summary>All children run side by side. Then the calls with an index tell of them.</summary>
    public virtual bool RunsTogether => false;

    /// <summary>Children run once a tick at most; otherwise the next one follows at once.</summary>
    public virtual bool RestsBetween => false;

    /// <summary>The child to run next; none if there is no such child.</summary>
    public virtual int CurrentChildIndex() => 0;

    public virtual bool CanExecute() => true;

    /// <summary>Changes how a child is taken to have ended.</summary>
    public virtual BehaviorStatus Decorate(BehaviorStatus status) => status;

    public virtual void OnChildStarted()
    {
    }

    public virtual void OnChildStarted(int index)
    {
    }

    public virtual void OnChildExecuted(BehaviorStatus status)
    {
    }

    public virtual void OnChildExecuted(int index, BehaviorStatus status)
    {
    }

    /// <summary>How this ends, from how the last child ended; inactive if none ran.</summary>
    public virtual BehaviorStatus OverrideStatus(BehaviorStatus status) => status;

    /// <summary>How this stands while its children run side by side.</summary>
    public virtual BehaviorStatus OverrideStatus() => BehaviorStatus.Running;

    /// <summary>Asked at each tick while a child runs: true breaks it off and chooses again.</summary>
    public virtual bool OnReevaluationStarted() => false;

    /// <summary>The child chosen anew has run for the first time.</summary>
    public virtual void OnReevaluationEnded(BehaviorStatus status)
    {
    }

    /// <summary>A condition that was asked before has changed: go on from the child with it.</summary>
    public virtual void OnConditionalAbort(int index)
    {
    }

    internal override void Stop()
    {
        StopChildren();
        base.Stop();
    }

    /// <summary>The child before the running one that has to run again, -1 for none.</summary>
    internal virtual int FindChanged(int running) => None;

    private protected sealed override void Begin()
    {
        (_running, _last) = (None, BehaviorStatus.Inactive);
        foreach (var child in Children)
            child.Forget();
    }

    private protected sealed override BehaviorStatus Advance()
    {
        var owner = Owner;
        owner?.Descend();
        try
        {
            return RunsTogether ? RunAll() : RunOneByOne();
        }
        catch (Exception error)
        {
            Report(error);
            StopChildren();
            return BehaviorStatus.Failure;
        }
        finally
        {
            owner?.Ascend();
        }
    }

    private BehaviorStatus RunOneByOne()
    {
        var chosenAnew = ChooseAnew();
        while (Owner is { IsTicking: true })
        {
            if (_running == None)
            {
                var next = CanExecute() ? CurrentChildIndex() : None;
                if (next < 0 || next >= Children.Count)
                    return OverrideStatus(_last);
                _running = next;
                OnChildStarted();
            }
            var child = Children[_running];
            var status = child.Run();
            if (Status != BehaviorStatus.Running)
                return BehaviorStatus.Inactive;
            if (chosenAnew)
                OnReevaluationEnded(status);
            chosenAnew = false;
            if (status == BehaviorStatus.Running)
                return status;
            _running = None;
            _last = Decorate(status);
            OnChildExecuted(_last);
            if (status == BehaviorStatus.Inactive && CanExecute() && Children.ElementAtOrDefault(CurrentChildIndex()) == child)
                return OverrideStatus(_last);
            if (!child.IsInstant || RestsBetween && CanExecute())
                break;
        }
        return BehaviorStatus.Running;
    }

    private BehaviorStatus RunAll()
    {
        for (var i = 0; i < Children.Count; i++)
        {
            var child = Children[i];
            if (child.IsDisabled || child.Status is BehaviorStatus.Success or BehaviorStatus.Failure)
                continue;
            if (child.Status == BehaviorStatus.Inactive)
                OnChildStarted(i);
            var status = child.Run();
            if (Status != BehaviorStatus.Running)
                return BehaviorStatus.Inactive;
            if (status != BehaviorStatus.Running)
                OnChildExecuted(i, status);
        }
        var result = OverrideStatus();
        if (result != BehaviorStatus.Running)
            StopChildren();
        return result;
    }

    private bool ChooseAnew()
    {
        if (_running == None)
            return false;
        var changed = FindChanged(_running);
        var chooses = changed == None && OnReevaluationStarted();
        if (changed == None && !chooses)
            return false;
        Children[_running].Stop();
        _running = None;
        if (changed != None)
            OnConditionalAbort(changed);
        return chooses;
    }

    private void StopChildren()
    {
        foreach (var child in Children)
            child.Stop();
        _running = None;
    }
}
