using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Model.Story;

/// <summary>Keeps a handler for each unfinished task of the running passes, for as long as a location runs.</summary>
public sealed class BattlepassTaskSystem(BattlepassesModel battlepasses, World world)
{
    private readonly Dictionary<string, BattlepassTaskModel> _tasks = [];
    private readonly Dictionary<BattlepassTaskModel, BattlepassTaskHandler> _handlers = [];
    private readonly Queue<BattlepassTaskHandler> _waiting = [];
    private bool _isRunning;

    /// <summary>By task id: of two passes that hold one task, only the first counts it.</summary>
    public IReadOnlyDictionary<string, BattlepassTaskModel> Tasks => _tasks;

    public IReadOnlyDictionary<BattlepassTaskModel, BattlepassTaskHandler> TaskHandlers => _handlers;

    public void StartSystem()
    {
        if (_isRunning)
            return;
        _isRunning = true;
        foreach (var battlepass in battlepasses.Battlepasses.Values)
            OnAddBattlepass(battlepass);
        battlepasses.OnAdd += OnAddBattlepass;
        battlepasses.OnRemove += OnRemoveBattlepass;
    }

    public void StopSystem()
    {
        _isRunning = false;
        battlepasses.OnAdd -= OnAddBattlepass;
        battlepasses.OnRemove -= OnRemoveBattlepass;
        foreach (var task in _tasks.Values.ToList())
            UnregisterTask(task);
        _waiting.Clear();
    }

    /// <summary>Starts counting events at once; the task reads the state of the world at the next update.</summary>
    public void RegisterTask(BattlepassTaskModel task)
    {
        if (!_isRunning || !task.IsActive || !_tasks.TryAdd(task.Description.Id, task))
            return;
        var handler = new BattlepassTaskHandler(task, world);
        _handlers.Add(task, handler);
        _waiting.Enqueue(handler);
        handler.Subscribe(world.WorldEventBus);
    }

    public void UnregisterTask(BattlepassTaskModel task)
    {
        if (!_handlers.Remove(task, out var handler))
            return;
        _tasks.Remove(task.Description.Id);
        handler.Unsubscribe(world.WorldEventBus);
    }

    public void ActivateWaitingTasks()
    {
        while (_waiting.TryDequeue(out var handler))
        {
            if (handler.IsSubscribed)
                handler.Activate();
        }
    }

    /// <summary>Reports tasks and handlers that have come apart, in development builds.</summary>
    public void DebugTasksLeak()
    {
        if (_tasks.Count != _handlers.Count)
            DevelopmentBuild.Error($"Battlepass tasks leak! Tasks {_tasks.Count} - Handlers {_handlers.Count}");
    }

    private void OnAddBattlepass(BattlepassModel battlepass)
    {
        foreach (var task in battlepass.AllTasks)
            RegisterTask(task);
    }

    private void OnRemoveBattlepass(BattlepassModel battlepass)
    {
        foreach (var task in battlepass.AllTasks)
            UnregisterTask(task);
    }
}
