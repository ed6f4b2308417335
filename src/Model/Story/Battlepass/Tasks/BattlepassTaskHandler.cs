using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Model.Story;

/// <summary>Counts for one unfinished task while a location runs, and offers the task's targets to the pinned task.</summary>
public sealed class BattlepassTaskHandler : IObjectiveOwner, IConditionsProvider
{
    private const string LifeCycle = "Subscription life cycle. Make sure to call OnActivate for this task at startup.";

    private readonly ObjectiveCounter _counter;

    public BattlepassTaskHandler(BattlepassTaskModel taskModel, World world)
    {
        TaskModel = taskModel;
        World = world;
        _counter = taskModel.Description.Objective.CreateCounter(this);
    }

    public BattlepassTaskModel TaskModel { get; }

    public World World { get; }

    public bool IsSubscribed { get; private set; }

    public bool IsConditionsDirty => _counter.IsConditionsDirty;

    public int ConditionsVersion => _counter.ConditionsVersion;

    int IObjectiveOwner.Progress => TaskModel.ProgressAmount;

    public void Subscribe(WorldEventBus eventBus)
    {
        if (IsSubscribed)
            DevelopmentBuild.Error($"Task '{TaskModel.Description.Id}' is already subscribed. {LifeCycle}");
        IsSubscribed = true;
        _counter.Subscribe(eventBus);
        OfferTargets(eventBus.ListenersRegistry, isOffered: true);
    }

    public void Unsubscribe(WorldEventBus eventBus)
    {
        if (!IsSubscribed)
            DevelopmentBuild.Error($"Task '{TaskModel.Description.Id}' is already unsubscribed. {LifeCycle}");
        IsSubscribed = false;
        _counter.Unsubscribe(eventBus);
        OfferTargets(eventBus.ListenersRegistry, isOffered: false);
    }

    /// <summary>Counts what the player has done or owns already.</summary>
    public void Activate() => _counter.CatchUp();

    public IReadOnlyList<QuestSubjectCondition>? GetConditions() => _counter.GetConditions();

    public int GetCurrentTrackingHash() => _counter.GetTrackingHash();

    // An event that is being delivered still reaches a handler that has just been dropped.
    void IObjectiveOwner.SetProgress(int progress)
    {
        if (IsSubscribed)
            TaskModel.SetProgressAmount(progress);
    }

    /// <summary>A task completes and notifies as its progress is set.</summary>
    void IObjectiveOwner.OnCounted()
    {
    }

    /// <summary>Registers the kinds of targets that the objective has, or withdraws them.</summary>
    private void OfferTargets(BattlepassTaskListenersRegistry registry, bool isOffered)
    {
        var (character, resourceObject, lootObject, useTarget, building, route) = _counter.Listeners;
        Offer(character);
        Offer(resourceObject);
        Offer(lootObject);
        Offer(useTarget);
        Offer(building);
        Offer(route);

        void Offer<TListener>(TListener? listener)
            where TListener : class
        {
            if (listener is null)
                return;
            if (isOffered)
                registry.RegisterListener(TaskModel, listener);
            else
                registry.UnregisterListener<TListener>(TaskModel);
        }
    }
}
