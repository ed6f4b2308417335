/*
 * Keeps the state of one quest as flags in its QuestData and moves it from none to active, then to
 * complete and rewarded, or to canceled. Its subjects drive it through the events hooked in the
 * constructor: a completed subject leads to CheckComplete, which completes the quest when nothing
 * is outstanding, and a canceled one cancels the quest. Subjects are worked through in groups, and
 * nothing here moves on to the next group by itself: Subscribe must be called again for that.
 * Setters write the flags before raising the matching event, so listeners read the new state.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <summary>One quest of the player: its flags and its subjects. The quest system drives it.</summary>
public sealed partial class Quest
{
    /// <summary>
    /// The record behind nearly every property here, changed in place. Its subject list runs
    /// parallel to Description.Subjects, matched by index.
    /// </summary>
    private readonly QuestData _data;
    private readonly World _world;

    public Quest(QuestDescription description, QuestData data, World world)
    {
        Description = description;
        _data = data;
        _world = world;
        // Must come before the subject models are built, as each takes data.Subjects at its own
        // index and a shorter saved list would throw.
        ValidateSubjects();
        ValidateStoredRewards(isStart: true);
        ValidateStoredRewards(isStart: false);
        Subjects = [.. description.Subjects.Select((subject, index) => new QuestSubjectModel(this, subject, data.Subjects[index], world))];
        foreach (var subject in Subjects)
        {
            subject.OnCompleted += SubjectCompleted;
            subject.OnCanceled += SubjectCanceled;
            subject.OnUpdated += SubjectUpdated;
        }
    }

    public event Action<Quest>? OnCompleted;

    public event Action<Quest>? OnCanceled;

    public event Action<Quest>? OnRewardsCollected;

    public event Action<Quest>? OnExtraRewardUnlocked;

    /// <summary>
    /// Raised when the noted flag flips in either direction, right after OnUpdated.
    /// </summary>
    public event Action<Quest>? OnNoted;

    public event Action<Quest>? OnTracked;

    public event Action<Quest>? OnUpdated;

    public event Action<Quest>? OnNotified;

    public event Action<Quest, QuestSubjectModel>? OnSubjectStarted;

    public event Action<Quest, QuestSubjectModel>? OnSubjectCompleted;

    public event Action<Quest, QuestSubjectModel>? OnSubjectCanceled;

    public QuestDescription Description { get; }

    public IReadOnlyList<QuestSubjectModel> Subjects { get; }

    public string Id => Description.Id;

    public bool IsComplete => _data.IsComplete;

    public bool IsActive => _data.IsActive;

    public bool IsCanceled => _data.IsCanceled;

    public bool IsRewardCollected => _data.IsRewardCollected;

    public bool IsExtraRewardUnlocked => _data.IsExtraRewardUnlocked;

    /// <summary>The player has seen the quest's latest state.</summary>
    public bool IsNoted => _data.IsNoted;

    public bool IsTracked => _data.IsTracked;

    public double ActivateTs => _data.ActivateTs;

    public double ListedTs => _data.ListedTs;

    public bool IsVipLocked
    {
        get => _data.IsVipLocked;
        set => _data.IsVipLocked = value;
    }

    public bool IsLocationLocked
    {
        get => _data.IsLocationLocked;
        set => _data.IsLocationLocked = value;
    }

    public string? BoundLocationId
    {
        get => _data.BoundLocationId;
        set => _data.BoundLocationId = value;
    }

    /// <summary>The board that lists the quest.</summary>
    public string? PoolId
    {
        get => _data.PoolId;
        set => _data.PoolId = value;
    }

    /// <summary>What the HUD has yet to announce.</summary>
    public QuestNotification Notification
    {
        get => (QuestNotification)_data.Notification;
        set
        {
            _data.Notification = (int)value;
            // Clearing is silent, while setting the same value twice announces it twice.
            if (value != QuestNotification.None)
                OnNotified?.Invoke(this);
        }
    }

    /// <summary>
    /// The order matters because flags overlap: a quest that has been paid is still complete, and
    /// must show as RewardCollected. None requires all four flags to be clear.
    /// </summary>
    public QuestStatus Status =>
        IsCanceled ? QuestStatus.Canceled
        : IsRewardCollected ? QuestStatus.RewardCollected
        : IsComplete ? QuestStatus.Complete
        : IsActive ? QuestStatus.Active
        : QuestStatus.None;

    public string ComebackLocationId => BoundLocationId is { Length: > 0 } bound ? bound : Description.ComebackLocationId;

    internal QuestData Data => _data;

    public bool CanTakeRewards() => IsComplete && !IsRewardCollected;

    public bool CanStart() => Status == QuestStatus.None;

    public bool CanAutoComplete() => IsActive && !IsComplete && Description.AutoCompletePrice is not null;

    /// <summary>
    /// With a period of 3600 and activation at 1000, the quest is still valid at 4600 and expired
    /// after it. The quest's status is not considered.
    /// </summary>
    public bool IsExpired(double tsNow) => Description.ActivePeriod >= 1 && ActivateTs + Description.ActivePeriod < tsNow;

    /// <summary>
    /// A diary quest counts while its rewards wait to be collected, whether noted or not; other
    /// quests count until they are noted.
    /// </summary>
    public bool IsCountedAsNew() => Description.Category == QuestCategory.Diary ? CanTakeRewards() : !IsNoted;

    public QuestSubjectModel? GetSubject(string? subjectId)
    {
        for (var i = 0; i < Subjects.Count; i++)
        {
            if (Subjects[i].Description.Id == subjectId)
                return Subjects[i];
        }

        return null;
    }

    /// <summary>The first subject that is still to do.</summary>
    public QuestSubjectModel? GetCurrentSubject() => Subjects.FirstOrDefault(IsOutstanding);

    /// <summary>The first subject that can be done now: a later group's may come before it in the list.</summary>
    public QuestSubjectModel? GetOpenSubject() => Subjects.FirstOrDefault(static subject => subject.IsActive && IsOutstanding(subject));

    /// <summary>The lowest group with something to do, or the largest int. A fail condition holds no group open.</summary>
    public int GetCurrentGroup() => Subjects.Where(subject => IsOutstanding(subject) && !subject.IsCanceled)
        .Select(subject => subject.Description.Group).DefaultIfEmpty(int.MaxValue).Min();

    /// <summary>
    /// Last by position in the list, not by time of completion. Null when no subject is complete or
    /// active.
    /// </summary>
    public QuestSubjectModel? GetLastUpdatedSubject() =>
        Subjects.LastOrDefault(subject => subject.IsComplete) ?? Subjects.FirstOrDefault(subject => subject.IsActive);

    /// <summary>The subjects whose objective is of a kind.</summary>
    public IEnumerable<QuestSubjectModel> GetSubjects<T>() => Subjects.Where(subject => subject.Description.Objective is T);

    /// <summary>
    /// A complete quest points to where it is handed in. Otherwise a subject that can be done now
    /// goes before one that is merely outstanding, and with neither the list is empty.
    /// </summary>
    public IReadOnlyList<string> GetCurrentGlobalMapLocationIds() =>
        IsComplete && ComebackLocationId.Length > 0 ? [ComebackLocationId] : (GetOpenSubject() ?? GetCurrentSubject())?.GlobalMapLocationIds ?? [];

    public int GetMaxDifficulty() => Description.GetMaxDifficulty();

    public bool IsQuestCanceledWhenItemDeleted(string stackId) => Subjects.Any(subject => subject.IsQuestCanceledWhenItemDeleted(stackId));

    public bool CheckQuestNotifyHud() => GetCurrentSubject() is { Description.DisplayHUDNotificationOnStart: true };

    /// <summary>Starts the subjects of the current group. A fail condition is in force from its group to the quest's end.</summary>
    public void Subscribe(WorldEventBus eventBus)
    {
        // With groups 1, 1 and 2 and one subject of group 1 still to do, this is 1 and group 2
        // waits. When it becomes 2, a fail condition of group 1 is still due, since 1 <= 2.
        int group = GetCurrentGroup();
        foreach (var subject in Subjects)
        {
            bool isDue = subject.Description.FailWhenComplete ? subject.Description.Group <= group : subject.Description.Group == group;
            // IsActive is tested for each subject, because starting one, or a listener to that,
            // may end the quest midway. Subjects already subscribed are skipped, so repeated calls
            // are allowed.
            if (!IsActive || !isDue || subject.IsSubscribed)
                continue;
            subject.Subscribe(eventBus);
            OnSubjectStarted?.Invoke(this, subject);
        }
    }

    public void UnSubscribe(WorldEventBus eventBus)
    {
        foreach (var subject in Subjects.Where(subject => subject.IsSubscribed))
            subject.UnSubscribe(eventBus);
    }

    /// <summary>
    /// Can be re-entered: a subject that completes in the loop comes back here through
    /// SubjectCompleted. The inner call may complete the quest, and the IsActive test then stops
    /// the outer one. A quest with nothing but fail conditions completes at the first call.
    /// </summary>
    public void CheckComplete()
    {
        foreach (var subject in Subjects.Where(subject => subject.IsActive))
            subject.CheckComplete();
        if (IsActive && GetCurrentSubject() is null)
            SetComplete();
    }

    /// <summary>
    /// Starts no subjects; Subscribe does that, and it skips them until IsActive is set here.
    /// Earlier complete or canceled flags stay, so a quest that is to run again needs Reset first.
    /// </summary>
    public void SetActive(ITsNow tsNow)
    {
        _data.IsActive = true;
        _data.ActivateTs = tsNow.Now;
        TryChangeNoted(false);
        // The lock matters only to a quest that can fail through its location, so others stay
        // unlocked even if the design asks for it.
        if (Description.IsLocationLocked && (Description.FailIfLocationChange || Description.FailIfLocationRemoved))
            IsLocationLocked = true;
    }

    public void SetComplete()
    {
        if (IsComplete)
            return;
        // Set before the flags change, so OnNotified listeners still see the quest as active.
        if (Description.Category == QuestCategory.OperatorEvent)
            Notification = QuestNotification.Finished;
        _data.IsComplete = true;
        // Cleared before the event, as listeners may ask whether the quest is still active; the
        // diary tutorial does.
        _data.IsActive = false;
        OnCompleted?.Invoke(this);
        TryChangeNoted(false);
    }

    public void SetTracked(bool isTracked)
    {
        if (isTracked == IsTracked)
            return;
        _data.IsTracked = isTracked;
        OnTracked?.Invoke(this);
        // Tracking implies that the player has seen the quest. Untracking does not make it unseen
        // again.
        if (isTracked)
            SetNoted();
    }

    public void SetNoted() => TryChangeNoted(true);

    public void Cancel(bool expire) => Cancel(expire ? QuestNotification.Expired : QuestNotification.Canceled);

    /// <summary>
    /// Also discards a notification that was still waiting.
    /// </summary>
    public void CancelSilent() => Cancel(QuestNotification.None);

    /// <summary>
    /// Works from any state and has no guard, so a second call raises OnCanceled again. Clearing
    /// IsComplete also means that rewards not yet collected can no longer be taken.
    /// </summary>
    public void Cancel(QuestNotification notification)
    {
        _data.IsCanceled = true;
        _data.IsComplete = false;
        _data.IsActive = false;
        SetTracked(false);
        Notification = notification;
        // Subjects are told before the event, so listeners find them already informed.
        foreach (var subject in Subjects)
            subject.OnParentQuestCanceled();
        OnCanceled?.Invoke(this);
    }

    /// <summary>Clears the quest's own flags without an event; its subjects keep their progress.</summary>
    public void Reset()
    {
        // With these flags clear, Status is None and CanStart holds again. The locks, bound
        // location, pool, timestamps and drawn rewards are left as they were.
        _data.IsTracked = _data.IsComplete = _data.IsActive = _data.IsCanceled = false;
        _data.IsRewardCollected = _data.IsExtraRewardUnlocked = _data.IsNoted = false;
        Notification = QuestNotification.None;
    }

    /// <summary>
    /// Fail conditions never count, so they cannot keep a quest from completing. A canceled subject
    /// does count here; GetCurrentGroup leaves it out itself.
    /// </summary>
    private static bool IsOutstanding(QuestSubjectModel subject) => !subject.IsComplete && !subject.Description.FailWhenComplete;

    /// <summary>Subjects that the design has added since the save are as complete as the one before them.</summary>
    private void ValidateSubjects()
    {
        var saved = _data.Subjects;
        int count = Description.Subjects.Count;
        // Keeps a finished quest from reopening: with two saved subjects, both complete, a third
        // is added as complete; if the second is still open, so is the third. With none saved, the
        // quest's own flag decides.
        while (saved.Count < count)
            saved.Add(new QuestSubjectData { IsComplete = saved.Count > 0 ? saved[^1].IsComplete : IsComplete });
        // Drops surplus entries from the end: 5 saved for 3 subjects removes the last 2. With
        // equal counts it removes nothing.
        saved.RemoveRange(count, saved.Count - count);
    }

    /// <summary>A tracked quest is always noted.</summary>
    private void TryChangeNoted(bool isNoted)
    {
        // The left side is the state to reach. For a tracked quest it is true even when false is
        // asked for, so a tracked quest that is already noted stays unchanged and raises no event.
        if ((isNoted || IsTracked) == IsNoted)
            return;
        _data.IsNoted = !IsNoted;
        OnUpdated?.Invoke(this);
        OnNoted?.Invoke(this);
    }

    private void SubjectCompleted(QuestSubjectModel subject)
    {
        Notification = QuestNotification.Updated;
        OnSubjectCompleted?.Invoke(this, subject);
        TryChangeNoted(false);
        OnUpdated?.Invoke(this);
        // Comes last, so that listeners hear of the final subject before they hear of the quest's
        // completion.
        CheckComplete();
    }

    private void SubjectCanceled(QuestSubjectModel subject)
    {
        // Comes first, so OnCanceled precedes OnSubjectCanceled, whose listeners find the quest
        // already canceled.
        Cancel(expire: false);
        OnSubjectCanceled?.Invoke(this, subject);
    }

    private void SubjectUpdated(QuestSubjectModel subject, bool notify)
    {
        if (notify)
            TryChangeNoted(false);
        OnUpdated?.Invoke(this);
        // Fills only an empty slot, so a waiting announcement is not overwritten by mere progress;
        // SubjectCompleted does overwrite it.
        if (notify && Notification == QuestNotification.None)
            Notification = QuestNotification.Updated;
    }
}
