/*
 * Chooses the tasks that a season offers in one category and limits how often the player may
 * exchange them. UpdateTasks and RerollTask share one path: RecalculateCompatibleNewTasks fills
 * the slot's queue, ChoiceNextTask draws from it, and TryIssueTask adds the task to the group and
 * notes its id in RerolledTasks, the issued list that both slots share. Refresh leaves that list
 * alone but empties the group, so UpdateTasks has to run after it. Outside the season's dates
 * UpdateTasks, ClearTasks and RerollTask do nothing.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;
using Murvel.Shared.Selection;

namespace Murvel.Model.Story;

/// <summary>
/// Fills one task group of a season and renews it each period. A draw depends only on the season's seed and on the
/// candidates; variety comes from leaving out what was issued before, until a slot's list is used up.
/// </summary>
public sealed class BattlepassTaskCategoryModel
{
    private const int SecondsPerHour = 3600;

    private readonly BattlepassTaskCategoryData _data;
    private readonly BattlepassModel _battlepass;
    private readonly BattlepassCyclicVariantDescription _variant;
    private readonly World _world;
    /// <summary>
    /// One queue for each slot, so a slot index has to be 0 or 1; MaxTaskCount holds the
    /// descriptions to that.
    /// </summary>
    private readonly List<BattlepassCyclicVariantTaskDescription>[] _compatibleNewTasks = [[], []];

    public BattlepassTaskCategoryModel(
        BattlepassTaskCategoryDescription description, BattlepassTaskCategoryData data, BattlepassModel battlepass, World world)
    {
        Description = description;
        _data = data;
        _battlepass = battlepass;
        _variant = battlepass.VariantDescription ?? throw new ArgumentException("Only a season has categories.", nameof(battlepass));
        _world = world;
        // Tasks already in the group count as issued, so they aren't drawn again right after they
        // leave it.
        foreach (string taskId in Group?.Tasks.Keys ?? Enumerable.Empty<string>())
            MarkIssued(taskId);
    }

    public BattlepassTaskCategoryDescription Description { get; }

    /// <summary>The rerolls left in this period.</summary>
    public int RerollCount => Description.RerollCount - _data.CompletedRerollCount;

    private bool IsActivePeriod => _variant.IsActivePeriod(_world.TsNow.Now);

    private BattlepassTaskGroupModel? Group => _battlepass.TaskGroups.GetValueOrDefault(Description.Id);

    /// <summary>Null outside the season's dates.</summary>
    public BattlepassTaskGroupModel? GetTaskGroup() => IsActivePeriod ? Group : null;

    /// <summary>Fills the empty slots. A finished task keeps its slot until the period ends.</summary>
    public void UpdateTasks()
    {
        if (!IsActivePeriod)
            return;
        // The tasks present take the first slots: with one task and a TaskCount of 2, the loop
        // runs for slot 1 alone and issues order 2.
        for (int slot = Group?.Tasks.Count ?? 0; slot < Description.TaskCount; slot++)
        {
            RecalculateCompatibleNewTasks(slot);
            if (!TryIssueTask(slot, order: slot + 1))
                return;
        }
    }

    /// <summary>Throws the tasks away and starts a new period.</summary>
    public void Refresh(BattlepassCyclicVariantDescription variant)
    {
        // Has to come before ClearTasks, which drops the group and the tasks to report.
        foreach (var task in Group?.Tasks.Values.Where(task => task.IsActive) ?? [])
            task.ReportStatus("expired");
        ClearTasks();
        _data.CompletedRerollCount = 0;
        _data.LastRefreshTs = _world.TsNow.Now;
        (double start, double end) = GetCurrentCycleBounds(variant, _data.LastRefreshTs);
        GameLog.Info(
            $"Refreshed {Description.Id} category in {variant.BattlepassId}. "
            + $"Start {start.AsDateTime().ToStringTech()} End {end.AsDateTime().ToStringTech()}");
    }

    public void ClearTasks()
    {
        if (!IsActivePeriod)
            return;
        _battlepass.RemoveTaskGroup(Description.Id);
        _battlepass.AddTaskGroup(Description.Id);
    }

    /// <summary>When the period of the last refresh ends; 0 outside the season's dates.</summary>
    public double NextRefreshTs()
    {
        if (!IsActivePeriod)
            return 0;
        (double start, double end) = GetCurrentCycleBounds(_variant, _data.LastRefreshTs);
        // If the clock was set back, the last refresh can lie in a period that hasn't begun yet;
        // the next one is then due now, not at that period's end.
        return start > _world.TsNow.Now ? _world.TsNow.Now : end;
    }

    /// <summary>The period that holds a moment; periods are counted from the season's start.</summary>
    public (double Start, double End) GetCurrentCycleBounds(BattlepassCyclicVariantDescription variant, double now)
    {
        long duration = (long)Description.DurationInHours * SecondsPerHour;
        if (duration <= 0)
            return (variant.StartTs, variant.EndTs);
        // Integer division counts the whole periods since the start. With a 24-hour period (86400
        // seconds) and a moment 200000 seconds into the season, 200000 / 86400 gives 2, so the
        // period runs from 172800 to 259200 seconds, or to the season's end if that comes first. A
        // moment before the start falls in the first period.
        double start = variant.StartTs + Math.Max(0, (long)(now - variant.StartTs)) / duration * duration;
        return (start, Math.Min(start + duration, variant.EndTs));
    }

    public void RecalculateCompatibleNewTasks(int slotIndex)
    {
        if (!IsActivePeriod)
            return;
        var candidates = GetSlotTasks(slotIndex);
        if (FillQueue(slotIndex, candidates) || _data.RerolledTasks.Count == 0)
            return;
        // All that the slot could offer was issued before or clashes with the group, so its
        // candidates are released for another round. Ids that aren't in this slot's list stay
        // issued, and a task still in the group is kept out by the id check.
        foreach (var entry in candidates)
            _data.RerolledTasks.Remove(entry.Task.Id);
        FillQueue(slotIndex, candidates);
    }

    public IReadOnlyList<BattlepassCyclicVariantTaskDescription> GetCompatibleNewTasks(int slotIndex)
    {
        RecalculateCompatibleNewTasks(slotIndex);
        return _compatibleNewTasks[slotIndex];
    }

    /// <summary>
    /// Draws from the queue as last filled, so RecalculateCompatibleNewTasks has to come first.
    /// Each draw makes a new generator from the seed, so earlier draws don't influence it.
    /// </summary>
    public BattlepassCyclicVariantTaskDescription? ChoiceNextTask(int slotIndex) =>
        _compatibleNewTasks[slotIndex] is { Count: > 0 } queue
            ? _world.Randoms.CreateSeedBasedRandom(_battlepass.Seed).Choice(queue, entry => entry.Weight)
            : null;

    public bool IsCategoryTaskCompatible(BattlepassTaskDescription task, bool considerIssued = true)
    {
        if (Group is { } group)
        {
            foreach ((string id, var other) in group.Tasks)
            {
                if (id == task.Id || (!Description.SameTypeTasks && other.Description.Type == task.Type))
                    return false;
            }
        }
        return !(considerIssued && _data.RerolledTasks.Contains(task.Id));
    }

    /// <summary>0 for the task that is listed first, 1 for the other.</summary>
    public int GetTaskSlotIndex(string taskId) =>
        Group is not { } group || group.Tasks.Values.MinBy(task => task.Order)?.Description.Id == taskId ? 0 : 1;

    /// <param name="taskId">Null or empty asks about the first slot.</param>
    public bool CanRerollTask(string? taskId)
    {
        if (RerollCount <= 0 || GetTaskGroup() is not { } group || (taskId is { Length: > 0 } && !group.Tasks.ContainsKey(taskId)))
            return false;
        // Issued ids are ignored because a recalculation can release them. The old task is still
        // in the group here, so neither its id nor, without SameTypeTasks, its type counts as an
        // alternative; RerollTask draws after removing it and has at least these candidates.
        return GetSlotTasks(string.IsNullOrEmpty(taskId) ? 0 : GetTaskSlotIndex(taskId))
            .Exists(entry => IsCategoryTaskCompatible(entry.Task, considerIssued: false));
    }

    /// <summary>Exchanges a task for another of its slot.</summary>
    public void RerollTask(string taskId)
    {
        if (!CanRerollTask(taskId) || Group is not { } group || !group.Tasks.TryGetValue(taskId, out var old))
            return;
        int slot = GetTaskSlotIndex(taskId);
        old.ReportStatus("removed_from_pool");
        // Marked again, since a recalculation may have released the id while the task was in the
        // group.
        MarkIssued(taskId);
        _data.CompletedRerollCount++;
        group.RemoveTask(taskId);
        RecalculateCompatibleNewTasks(slot);
        // If the slot's list was used up, the release has put the old task back in the queue.
        _compatibleNewTasks[slot].RemoveAll(entry => entry.Task.Id == taskId);
        // Keeping the order keeps the slot, which GetTaskSlotIndex tells by the lowest order.
        TryIssueTask(slot, old.Order);
    }

    private List<BattlepassCyclicVariantTaskDescription> GetSlotTasks(int slotIndex) =>
        _variant.FindTier(Description.Id, _battlepass.Tier)?.GetSlot(slotIndex) ?? [];

    private bool FillQueue(int slotIndex, List<BattlepassCyclicVariantTaskDescription> candidates)
    {
        var queue = _compatibleNewTasks[slotIndex];
        queue.Clear();
        foreach (var entry in candidates)
        {
            if (IsCategoryTaskCompatible(entry.Task))
                queue.Add(entry);
        }
        return queue.Count > 0;
    }

    private bool TryIssueTask(int slotIndex, int order)
    {
        if (ChoiceNextTask(slotIndex) is not { } entry)
            return false;
        _battlepass.AddTaskGroup(Description.Id).AddTask(entry.Task.Id, order);
        MarkIssued(entry.Task.Id);
        return true;
    }

    private void MarkIssued(string taskId)
    {
        // Each id is held once, so a single Remove releases it.
        if (!_data.RerolledTasks.Contains(taskId))
            _data.RerolledTasks.Add(taskId);
    }
}
