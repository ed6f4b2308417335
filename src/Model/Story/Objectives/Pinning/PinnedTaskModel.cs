using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <summary>
/// The one quest subject or battle-pass task that the HUD shows and points to. The client follows a copy of the pin, the
/// tracked task, and searches for targets again when that copy or its progress goes stale.
/// </summary>
public sealed partial class PinnedTaskModel
{
    private const int NoProgress = -1;

    private readonly PinnedTaskData _data;
    private readonly BattlepassesModel _battlepasses;
    private readonly World _world;
    private bool _isPinAllowed = true;
    private BattlepassTaskModel? _trackedTaskBattlepass;
    private QuestSubjectModel? _trackedTaskQuestSubject;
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

    /// <summary>The player has picked this very step out of several.</summary>
    public bool IsChosen { get; private set; }

    /// <summary>Restores the saved pin, or what has taken its place; runs whenever a location has loaded.</summary>
    public void LoadPinnedTask()
    {
        if (FindSavedSubject() is { } subject)
            Pin(subject.Quest, subject, IsChosen && subject == QuestSubject);
        else if (FindSavedTask() is { } task)
            Pin(task);
        else
            FallbackPin();
    }

    /// <summary>Pins the step, or the one that is open if that is done.</summary>
    public void Pin(Quest quest, QuestSubjectModel questSubject, bool isChosen = false)
    {
        if (!_isPinAllowed)
            return;
        if (questSubject.IsComplete)
            questSubject = quest.GetOpenSubject() ?? questSubject;
        Unpin();
        Quest = quest;
        QuestSubject = questSubject;
        IsChosen = isChosen;
        SaveAndNotify();
    }

    /// <summary>Pins the task, or the quest's step that leads to it.</summary>
    public void Pin(BattlepassTaskModel task)
    {
        if (!_isPinAllowed)
            return;
        if (FindStepTowards(task) is { } step)
        {
            if (step != QuestSubject)
                Pin(step.Quest, step);
            return;
        }
        if (task == Task)
            return;
        Unpin();
        Task = task;
        SaveAndNotify();
    }

    /// <summary>Itself, or the step that stands for it.</summary>
    public bool IsPinned(BattlepassTaskModel task) => task == Task || (QuestSubject is not null && FindStepTowards(task) == QuestSubject);

    public void Unpin()
    {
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
        if (tasks?.Where(task => task.IsActive).MinBy(task => task.Order) is not { } first)
            Unpin();
        else
            Pin(first);
    }

    /// <summary>Pins what the story wants next. Where that is a level of its pass, the tasks that lead there stay pinned.</summary>
    public void PinStory()
    {
        if (FindStoryStep() is { Description.Objective: not BattlepassHasLevelObjective } next)
            Pin(next.Quest, next);
    }

    /// <summary>What the story wants next; null between two of its quests, and while only a reward waits.</summary>
    public QuestSubjectModel? FindStoryStep() => _world.QuestSystem.GetActiveQuests()
        .Where(static quest => quest is { IsActive: true, Description.Category: QuestCategory.Main })
        .Select(static quest => quest.GetOpenSubject()).FirstOrDefault(static step => step is not null);

    public void OnTaskRemoved(BattlepassTaskModel task)
    {
        if (task == Task)
            FallbackPin();
    }

    /// <summary>While pinning isn't allowed, only <see cref="Unpin"/> changes the pin.</summary>
    public void SetPinAllowed(bool allowed) => _isPinAllowed = allowed;

    public bool CheckPinAllowed() => _isPinAllowed;

    public bool CheckTrackingIsActive() => _trackedTaskBattlepass is not null || _trackedTaskQuestSubject is not null;

    public bool CheckPinnedTaskChanged() => _trackedTaskBattlepass != Task || _trackedTaskQuestSubject != QuestSubject;

    public bool CheckTrackedTaskProgressChanged() => CheckTrackingIsActive() && _trackedProgress != GetCurrentTrackingHash();

    /// <summary>Makes the pin the tracked task.</summary>
    public void SetTracking()
    {
        _trackedTaskBattlepass = Task;
        _trackedTaskQuestSubject = QuestSubject;
        SetTrackedProgressSaved();
        _world.WorldEventBus.SendPinnedTaskTrackingChanged();
        OnPinnedTaskChanged?.Invoke();
    }

    public void SetTrackedProgressSaved() => _trackedProgress = GetCurrentTrackingHash();

    public void ResetTracking()
    {
        _trackedTaskBattlepass = null;
        _trackedTaskQuestSubject = null;
        SetTrackedProgressSaved();
    }

    public PinnedTaskBehaviourDescription? GetCurrentTrackedTaskCustomPinnedTaskBehaviour() =>
        _trackedTaskBattlepass?.Description.CustomPinnedTaskBehaviour ?? _trackedTaskQuestSubject?.Description.CustomPinnedTaskBehaviour;

    /// <summary>The open teleport that leads furthest towards the pin; null if none does.</summary>
    public NavigationMapRouteDescription? FindTeleport()
    {
        if (GetTaskTrackingListeners().RouteListener is not { } listener)
            return null;

        var map = _world.Player.NavigationMap;
        return _world.References.NavigationMapRoutes.Values
            .Where(route => route.UsedByNavigationMapTeleportation && map.IsTeleportationUnlocked(route.Location)
                && map.IsTeleportationUnlocked(route.Entrance) && listener.CheckRelationTo(route))
            .MaxBy(CountPlaces);
    }

    /// <summary>How many places that teleport spares the player, who would walk through them from one exit to the next.</summary>
    public int CountSparedPlaces() => FindTeleport() is { } route ? Math.Max(CountPlaces(route) - 2, 0) : 0;

    /// <summary>On foot to where a route leads, the present one and that one included.</summary>
    private int CountPlaces(NavigationMapRouteDescription route)
    {
        var map = _world.Player.NavigationMap;
        var here = map.CurrentGlobalMapLocationDescription;
        return map.Pathfinder.FindPathGlobalCache(here, here.Levels[map.CurrentLevel], route.GetTargetLocation().Id).Path.Count;
    }

    private int GetCurrentTrackingHash()
    {
        if (_trackedTaskBattlepass is not { } task)
            return _trackedTaskQuestSubject?.GetCurrentTrackingHash() ?? NoProgress;
        return _world.BattlepassSystem.TaskSystem.TaskHandlers.GetValueOrDefault(task)?.GetCurrentTrackingHash() ?? task.ProgressAmount;
    }

    /// <summary>A task that only says to finish a quest leads nowhere: that quest's step does.</summary>
    private QuestSubjectModel? FindStepTowards(BattlepassTaskModel task) =>
        task.Description.Objective is QuestCompleteObjective { QuestIds: [var questId, ..] }
        && _world.QuestSystem.GetActiveQuest(questId)?.GetOpenSubject() is { } step
        && step.Description.Objective is not BattlepassHasLevelObjective
            ? step
            : null;

    private QuestSubjectModel? FindSavedSubject()
    {
        if (_data.QuestId is null || _world.QuestSystem.GetActiveQuest(_data.QuestId) is not { IsActive: true } quest)
            return null;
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
        _data.BattlepassId = Task?.Battlepass.Description.Id;
        _data.GroupId = Task?.Group.Id;
        _data.TaskId = Task?.Description.Id;
        _data.QuestId = Quest?.Description.Id;
        _data.QuestSubjectId = QuestSubject?.Description.Id;
        OnPinnedTaskChanged?.Invoke();
    }

    private void OnBattlepassRemoved(BattlepassModel battlepass)
    {
        if (Task?.Battlepass == battlepass)
            FallbackPin();
    }
}
