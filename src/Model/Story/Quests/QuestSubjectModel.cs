/*
 * Keeps the progress and outcome of one quest step in a QuestSubjectData and leaves the counting
 * to an ObjectiveCounter. The counter reports back through IObjectiveOwner: SetProgress stores an
 * amount, and OnCounted tests it and raises OnUpdated. Reaching the required amount leads to
 * SetComplete, which may turn into SetCanceled, or the other way round, as the description's flags
 * say. Progress is accepted only between Subscribe and UnSubscribe, and only while the step is
 * neither complete nor canceled.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <summary>The state of one step of a quest. What it counts is its objective's business.</summary>
public sealed class QuestSubjectModel : IObjectiveOwner, IConditionsProvider
{
    private readonly QuestSubjectData _data;
    private readonly ObjectiveCounter _counter;
    private readonly World _world;

    public QuestSubjectModel(Quest quest, QuestSubjectDescription description, QuestSubjectData data, World world)
    {
        Quest = quest;
        Description = description;
        _data = data;
        _world = world;
        // Comes last because the counter is handed this object, whose World and Progress read the
        // fields set above.
        _counter = description.Objective.CreateCounter(this);
    }

    public event Action<QuestSubjectModel>? OnCompleted;

    public event Action<QuestSubjectModel>? OnCanceled;

    /// <summary>The flag tells whether the player should be notified.</summary>
    public event Action<QuestSubjectModel, bool>? OnUpdated;

    public Quest Quest { get; }

    public QuestSubjectDescription Description { get; }

    public bool IsComplete => _data.IsComplete;

    public bool IsCanceled => _data.IsCanceled;

    /// <summary>
    /// Held here and not in _data, so a subject built from existing data isn't Active until
    /// Subscribe is called, however far its progress.
    /// </summary>
    public bool IsSubscribed { get; private set; }

    public bool IsActive => Status == QuestSubjectStatus.Active;

    /// <summary>
    /// The first match wins: canceled outranks complete, and a complete subject that is still
    /// subscribed is Complete, not Active.
    /// </summary>
    public QuestSubjectStatus Status =>
        IsCanceled ? QuestSubjectStatus.Canceled
        : IsComplete ? QuestSubjectStatus.Complete
        : IsSubscribed ? QuestSubjectStatus.Active
        : QuestSubjectStatus.None;

    public bool TrackingEnabled => Quest.Description.TrackingEnabled;

    /// <summary>Where the subject leads on the map: to the location that the quest is bound to, else to its own.</summary>
    public IReadOnlyList<string> GlobalMapLocationIds => Quest.BoundLocationId is { Length: > 0 } bound ? [bound] : Description.LocationIds;

    /// <summary>The place is one of <see cref="GlobalMapLocationIds"/>; allocates nothing.</summary>
    public bool IsForLocation(string mapLocationId) =>
        Quest.BoundLocationId is { Length: > 0 } bound ? bound == mapLocationId : Description.LocationIds.Contains(mapLocationId);

    public PinnedTaskTrackingListeners Listeners => _counter.Listeners;

    public bool IsConditionsDirty => _counter.IsConditionsDirty;

    public int ConditionsVersion => _counter.ConditionsVersion;

    World IObjectiveOwner.World => _world;

    int IObjectiveOwner.Progress => _data.ProgressAmount;

    public int GetCurrentAmount() => _data.ProgressAmount;

    public int GetRequiredAmount() => Description.Amount;

    /// <summary>Whether the subject is shown with a counter.</summary>
    public bool IsAmount() => Description.ShowAmount;

    public bool IsTimer() => _counter.IsTimer;

    /// <summary>Whole seconds.</summary>
    public int GetRemainingTime() => _counter.RemainingTime;

    /// <summary>Whether views show it as done.</summary>
    public bool LooksComplete() => IsComplete;

    public bool PredictIsComplete() => IsComplete || _counter.IsMet;

    public int GetCurrentTrackingHash() => _counter.GetTrackingHash();

    public IReadOnlyList<QuestSubjectCondition>? GetConditions() => _counter.GetConditions();

    public string GenerateDescription() => Description.Objective.Describe(Description.Description, _world);

    public void Subscribe(WorldEventBus eventBus)
    {
        // Set before the counter subscribes, because SetProgress and OnCounted ignore a subject
        // that isn't active; progress reported during the counter's own Subscribe would otherwise
        // be lost.
        IsSubscribed = true;
        _counter.Subscribe(eventBus);
    }

    public void UnSubscribe(WorldEventBus eventBus)
    {
        IsSubscribed = false;
        _counter.Unsubscribe(eventBus);
    }

    public void CheckComplete()
    {
        // The counter goes first, so that progress it reports here is part of the comparison. With
        // 5 required, 4 goes on and 5 completes; a required amount of 0 completes at once.
        _counter.CatchUp();
        if (_data.ProgressAmount >= Description.Amount)
            SetComplete();
    }

    public bool IsQuestCanceledWhenItemDeleted(string stackId) => _counter.IsQuestCanceledWhenItemDeleted(stackId);

    public void OnParentQuestCanceled() => _counter.OnParentQuestCanceled();

    public void OnParentQuestSetRewardsCollected() => _counter.OnParentQuestSetRewardsCollected();

    public void SetComplete()
    {
        // Also ends the recursion below when two subjects name each other in
        // AutoCompleteSubjectIds.
        if (IsComplete)
            return;
        if (Description.FailWhenComplete)
        {
            SetCanceled();
            return;
        }
        _data.IsComplete = true;
        // Fills the amount for a subject that completes without counting to its end: one at 2 of 5
        // that another auto-completes then reads 5 of 5.
        _data.ProgressAmount = Description.Amount;
        OnCompleted?.Invoke(this);
        _world.WorldEventBus.SendQuestSubjectCompleted(this);
        foreach (string id in Description.AutoCompleteSubjectIds)
            Quest.GetSubject(id)?.SetComplete();
    }

    public void SetCanceled()
    {
        if (IsCanceled)
            return;
        // This can't bounce back here from SetComplete, as QuestSubjectDescription refuses a
        // subject that has both flags.
        if (Description.CompleteWhenFailed)
        {
            SetComplete();
            return;
        }
        _data.IsCanceled = true;
        OnCanceled?.Invoke(this);
    }

    public void CallUpdateProgress(bool notify) => OnUpdated?.Invoke(this, notify);

    // A complete subject listens on until its quest ends, and an event that is being delivered still reaches one that has left.
    void IObjectiveOwner.SetProgress(int progress)
    {
        // With 5 required, a report of 7 is stored as 5 and one of -1 as 0. Math.Clamp throws if
        // the required amount is negative.
        if (IsActive)
            _data.ProgressAmount = Math.Clamp(progress, 0, Description.Amount);
    }

    void IObjectiveOwner.OnCounted()
    {
        if (!IsActive)
            return;
        // Completion is settled first, so listeners of OnUpdated see the status that this count
        // has led to.
        CheckComplete();
        CallUpdateProgress(notify: false);
    }
}
