/*
 * Keeps the saved task data and the live task models in step, both keyed by task id. Adding or
 * removing a task changes both, rebuilds the list for the UI, notifies the pass and then tells the
 * task system to start or stop counting. Tasks call OnTasksChanged themselves when they complete
 * or are collected, since both change the list.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Story;

/// <summary>The tasks of one category of a season, or of the story's current level.</summary>
public sealed class BattlepassTaskGroupModel
{
    private readonly BattlepassTaskGroupData _data;
    private readonly World _world;

    public BattlepassTaskGroupModel(string id, BattlepassTaskGroupData data, BattlepassModel battlepass, World world)
    {
        Id = id;
        Battlepass = battlepass;
        _data = data;
        _world = world;
        var descriptions = world.References.BattlepassTasks;
        // Saved tasks without a description go first, or the lookup in the loop would throw.
        data.Tasks.RemoveWhere(taskId => !descriptions.ContainsKey(taskId));
        foreach ((string taskId, var task) in data.Tasks)
            Tasks.Add(taskId, new BattlepassTaskModel(descriptions[taskId], task, this, battlepass, world));
        UpdateSortedTaskListForUi();
    }

    public string Id { get; }

    public BattlepassModel Battlepass { get; }

    public OrderedDictionary<string, BattlepassTaskModel> Tasks { get; } = [];

    /// <summary>The tasks that aren't collected, completed ones first.</summary>
    public IReadOnlyList<BattlepassTaskModel> SortedTaskListForUi { get; private set; } = [];

    /// <param name="order">The task's place in the list; 0 for its place in the table.</param>
    public void AddTask(string taskId, int order)
    {
        if (Tasks.ContainsKey(taskId))
            return;
        var description = _world.References.BattlepassTasks[taskId];
        // The saved data and the model share one instance, so progress set on the model is what
        // gets saved.
        var task = new BattlepassTaskModel(description, _data.Tasks[taskId] = new BattlepassTaskData(), this, Battlepass, _world);
        Tasks.Add(taskId, task);
        // Set before OnTasksChanged, because the sorting reads it.
        if (order > 0)
            task.SetOrder(order);
        OnTasksChanged();
        _world.BattlepassSystem.TaskSystem.RegisterTask(task);
        task.ReportStatus("added_to_pool");
    }

    public void RemoveTask(string taskId)
    {
        if (!Tasks.Remove(taskId, out var task))
            return;
        _data.Tasks.Remove(taskId);
        OnTasksChanged();
        _world.BattlepassSystem.TaskSystem.UnregisterTask(task);
    }

    public void ClearTasks()
    {
        // Iterates over a copy, as RemoveTask changes Tasks.
        foreach (var task in Tasks.Values.ToList())
        {
            RemoveTask(task.Description.Id);
            _world.BattlepassSystem.PinnedTask.OnTaskRemoved(task);
        }
    }

    public void CollectAllTaskScores()
    {
        // Tasks collected earlier also pass the filter, but CollectReward returns at once for
        // them.
        foreach (var task in Tasks.Values.Where(task => task.IsCompleted))
            task.CollectReward();
    }

    public int GetNotifyCount() => Tasks.Values.Count(task => task.IsCompleted && !task.IsRewardCollected);

    internal void OnTasksChanged()
    {
        UpdateSortedTaskListForUi();
        Battlepass.NotifyChanged();
    }

    /// <summary>
    /// False sorts before true, so a completed task with order 5 stands ahead of an active one with
    /// order 1.
    /// </summary>
    private void UpdateSortedTaskListForUi() => SortedTaskListForUi =
        [.. Tasks.Values.Where(task => !task.IsRewardCollected).OrderBy(task => task.IsActive).ThenBy(task => task.Order)];
}
