/*
 * Holds one pin, a battle-pass task or a quest subject with its quest, and writes its ids to the
 * saved data on each change. Pinning clears the old pin first, so that one kind replaces the
 * other. When a pinned task or its pass goes away, or no saved pin can be restored, the story
 * tasks supply the next one. The tracked copy changes only through SetTracking and ResetTracking:
 * a caller polls the two Changed checks, then calls SetTracking to follow the new pin or
 * SetTrackedProgressSaved to accept the new progress.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <summary>
/// The one quest subject or battle-pass task that the HUD shows and points to. The client follows a copy of the pin, the
/// tracked task, and searches for targets again when that copy or its progress goes stale.
/// </summary>
public sealed class PinnedTaskModel
{
    private const int NoProgress = -1;

    private readonly PinnedTaskData _data;
    private readonly BattlepassesModel _battlepasses;
    private readonly World _world;
    private bool _isPinAllowed = true;
    private BattlepassTaskModel? _trackedTaskBattlepass;
    private QuestSubjectModel? _trackedTaskQuestSubject;
    /// <summary>
    /// The hash when progress was last accepted; a different current hash means that the targets
    /// may have changed.
    /// </summary>
    private int _trackedProgress = NoProgress;

    public PinnedTaskModel(PinnedTaskData data, BattlepassesModel battlepasses, World world)
    {
        _data = data;
        _battlepasses = battlepasses;
        _world = world;
        battlepasses.OnRemove += OnBattlepassRemoved;
    }

    public event Action? OnPinnedTaskChanged;

    public BattlepassTaskModel? Task { get; private set; }

    public Quest? Quest { get; private set; }

    public QuestSubjectModel? QuestSubject { get; private set; }

    /// <summary>Restores the saved pin, or what has taken its place; runs whenever a location has loaded.</summary>
    public void LoadPinnedTask()
    {
        // A quest subject goes before a task. If pinning isn't allowed, all three branches leave
        // the pin as it is.
        if (FindSavedSubject() is { } subject)
            Pin(subject.Quest, subject);
        else if (FindSavedTask() is { } task)
            Pin(task);
        else
            FallbackPin();
    }

    public void Pin(Quest quest, QuestSubjectModel questSubject)
    {
        if (!_isPinAllowed)
            return;
        // Raises the event once with an empty pin if something was pinned, before SaveAndNotify
        // raises it with the new one. Listeners must cope with both.
        Unpin();
        Quest = quest;
        QuestSubject = questSubject;
        SaveAndNotify();
    }

    public void Pin(BattlepassTaskModel task)
    {
        if (!_isPinAllowed || task == Task)
            return;
        Unpin();
        Task = task;
        SaveAndNotify();
    }

    public void Unpin()
    {
        // With no pin there is no event, and ids already in the data stay there.
        if (Task is null && QuestSubject is null)
            return;
        Task = null;
        Quest = null;
        QuestSubject = null;
        SaveAndNotify();
    }

    /// <summary>Pins the first unfinished story task, unless a running quest is pinned.</summary>
    public void FallbackPin()
    {
        if (!_isPinAllowed || Quest is { IsActive: true })
            return;
        var tasks = _world.BattlepassSystem.BattlepassStory.TaskGroup?.Tasks.Values;
        // Covers a missing task group as well as one without active tasks. With active tasks of
        // order 5 and 3 and a finished one of order 1, the task of order 3 is pinned.
        if (tasks?.Where(task => task.IsActive).MinBy(task => task.Order) is not { } first)
            Unpin();
        else
            Pin(first);
    }

    public void OnTaskRemoved(BattlepassTaskModel task)
    {
        if (task == Task)
            FallbackPin();
    }

    /// <summary>While pinning isn't allowed, only <see cref="Unpin"/> changes the pin.</summary>
    public void SetPinAllowed(bool allowed) => _isPinAllowed = allowed;

    public bool CheckPinAllowed() => _isPinAllowed;

    public bool CheckTrackingIsActive() => _trackedTaskBattlepass is not null || _trackedTaskQuestSubject is not null;

    /// <summary>
    /// Compares both kinds, so a switch from task to subject counts, and so does an unpin while the
    /// old copy is still tracked.
    /// </summary>
    public bool CheckPinnedTaskChanged() => _trackedTaskBattlepass != Task || _trackedTaskQuestSubject != QuestSubject;

    public bool CheckTrackedTaskProgressChanged() => CheckTrackingIsActive() && _trackedProgress != GetCurrentTrackingHash();

    /// <summary>Makes the pin the tracked task.</summary>
    public void SetTracking()
    {
        // The copy comes first because the progress hash is read from it, and the notifications
        // last so that listeners find both up to date.
        _trackedTaskBattlepass = Task;
        _trackedTaskQuestSubject = QuestSubject;
        SetTrackedProgressSaved();
        _world.WorldEventBus.SendPinnedTaskTrackingChanged();
        OnPinnedTaskChanged?.Invoke();
    }

    public void SetTrackedProgressSaved() => _trackedProgress = GetCurrentTrackingHash();

    /// <summary>
    /// Leaves the pin alone and raises no event, so CheckPinnedTaskChanged is true afterwards if
    /// something is pinned.
    /// </summary>
    public void ResetTracking()
    {
        _trackedTaskBattlepass = null;
        _trackedTaskQuestSubject = null;
        SetTrackedProgressSaved();
    }

    public PinnedTaskBehaviourDescription? GetCurrentTrackedTaskCustomPinnedTaskBehaviour() =>
        _trackedTaskBattlepass?.Description.CustomPinnedTaskBehaviour ?? _trackedTaskQuestSubject?.Description.CustomPinnedTaskBehaviour;

    /// <summary>Those of the pin itself, not of its tracked copy.</summary>
    public PinnedTaskTrackingListeners GetTaskTrackingListeners()
    {
        // A subject brings its own listeners, while those of a task are looked up by interface in
        // the registry. With no pin at all, each listener is null.
        if (Task is not { } task)
            return QuestSubject?.Listeners ?? default;
        return new(
            Find<IPinnedTaskCharacterListener>(),
            Find<IPinnedTaskResourceObjectListener>(),
            Find<IPinnedTaskLootObjectListener>(),
            Find<IPinnedTaskUseTargetListener>(),
            Find<IPinnedTaskBuildingListener>(),
            Find<IPinnedTaskRouteListener>());

        // None for a task that isn't counting.
        TListener? Find<TListener>()
            where TListener : class =>
            _world.WorldEventBus.ListenersRegistry.TryGetListener<TListener>(task, out var listener) ? listener : null;
    }

    private int GetCurrentTrackingHash()
    {
        // A task without a handler falls back to its plain progress, so a handler coming or going
        // can also read as a change.
        if (_trackedTaskBattlepass is not { } task)
            return _trackedTaskQuestSubject?.GetCurrentTrackingHash() ?? NoProgress;
        return _world.BattlepassSystem.TaskSystem.TaskHandlers.GetValueOrDefault(task)?.GetCurrentTrackingHash() ?? task.ProgressAmount;
    }

    private QuestSubjectModel? FindSavedSubject()
    {
        if (_data.QuestId is null || _world.QuestSystem.GetActiveQuest(_data.QuestId) is not { IsActive: true } quest)
            return null;
        // A subject id that is no longer found gives way to the current subject, and a complete or
        // missing one to an open subject. A null result sends LoadPinnedTask on to the saved task.
        var saved = quest.GetSubject(_data.QuestSubjectId) ?? quest.GetCurrentSubject();
        return saved is { IsComplete: false } ? saved : quest.GetOpenSubject();
    }

    private BattlepassTaskModel? FindSavedTask() =>
        _data is { BattlepassId: { } battlepassId, GroupId: { } groupId, TaskId: { } taskId }
            ? _battlepasses.Battlepasses.GetValueOrDefault(battlepassId)?.TaskGroups.GetValueOrDefault(groupId)
                ?.Tasks.GetValueOrDefault(taskId)
            : null;

    private void SaveAndNotify()
    {
        // Writes the ids of both kinds, so those of the kind that isn't pinned become null and
        // can't be restored later. Saving precedes the event, so handlers see matching data.
        _data.BattlepassId = Task?.Battlepass.Description.Id;
        _data.GroupId = Task?.Group.Id;
        _data.TaskId = Task?.Description.Id;
        _data.QuestId = Quest?.Description.Id;
        _data.QuestSubjectId = QuestSubject?.Description.Id;
        OnPinnedTaskChanged?.Invoke();
    }

    private void OnBattlepassRemoved(BattlepassModel battlepass)
    {
        // With a quest pinned, Task is null and the removal changes nothing.
        if (Task?.Battlepass == battlepass)
            FallbackPin();
    }
}
