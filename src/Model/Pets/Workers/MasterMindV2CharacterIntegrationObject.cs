/*
 * Keeps two records side by side: the advice, which the planner replaces, and the current work,
 * which changes only when advice is applied or work is set directly. Taking up work also sets the
 * speed modifier and raises an event; new advice does neither. Joining a building's workers is
 * noted separately through SetWorkObject, and an active, advised job whose task binds its executor
 * shields the advice from ordinary replacement.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Pets;

/// <summary>
/// A pet's link to the planner: the advice it was given, and the work it really does. Its behaviour tree decides whether to follow
/// the advice. Nothing of it is saved.
/// </summary>
public sealed class MasterMindV2CharacterIntegrationObject(CharacterModel character, World world)
{
    public event Action<CharacterModel>? OnWorkTaskChanged;
    public event Action<CharacterModel>? OnWorkObjectChanged;

    /// <summary>Whether the planner may direct the pet.</summary>
    public bool IsEnabledForMasterMind { get; private set; }

    public WorkTaskDescription? AdviceWorkDescription { get; private set; }
    public BuildingModel? AdviceWorkBuilding { get; private set; }
    public int AdviceWorkTaskPriority { get; private set; }
    public float AdviceWorkPairWeight { get; private set; }

    public bool IsCurrentWorkFromAdvice { get; private set; }
    public WorkTaskDescription? CurrentWorkDescription { get; private set; }
    public BuildingModel? CurrentWorkBuilding { get; private set; }
    public int AppliedWorkTaskPriority { get; private set; }
    public float AppliedWorkPairWeight { get; private set; }

    /// <summary>It is among the workers of a building, at <see cref="WorkerIndex"/>.</summary>
    public bool IsActiveWork { get; private set; }

    public int WorkerIndex { get; private set; }
    public double WorkStartTs { get; private set; }

    /// <summary>Something has happened for which the pet leaves a job of this kind.</summary>
    public bool IsWorkInterrupted =>
        CurrentWorkDescription?.Behaviour is { } behaviour
        && ((behaviour.InterruptByInvasion && world.Player.Invasion.IsUnderAttack)
            || (behaviour.InterruptByHungry && character.Stats.PetHunger.IsHungry)
            || (behaviour.InterruptByPlayerActivity && CurrentWorkBuilding?.Work?.PlayerIsInWorkers == true));

    /// <summary>The pet is at a job that it finishes, whatever else there is to do.</summary>
    private bool IsBoundWithWork => IsActiveWork && IsCurrentWorkFromAdvice && CurrentWorkDescription is { Behaviour.BoundWithExecutor: true };

    public void SetEnabledForMasterMind(bool enabled)
    {
        if (enabled == IsEnabledForMasterMind)
            return;

        IsEnabledForMasterMind = enabled;
        // The flag has to be off by now: while it is on, a bound pet ignores new advice, and its
        // old advice would survive.
        if (!enabled)
            SetMasterMindCurrentAdvice(null, -1);
        world.WorldEventBus.SendMasterMindEnabled(character, enabled);
    }

    /// <summary>
    /// A bound pet keeps its advice while enabled, even when the planner clears everyone's before
    /// handing out a new plan. A null target clears task and building and sets the priority to -1.
    /// </summary>
    public void SetMasterMindCurrentAdvice(MasterMindV2PhantomObject? target, float pairWeight)
    {
        if (!IsBoundWithWork || !IsEnabledForMasterMind)
            SetAdvice(target?.WorkTask, target?.Construct ?? target?.CraftBuilding, target?.WorkTaskPriority ?? -1, pairWeight);
    }

    /// <summary>
    /// Unlike work advice, this also replaces the advice of a bound pet. With a null feeder the
    /// task is still to eat, only without a building.
    /// </summary>
    public void SetMasterMindCurrentAdviceFeed(FeederBuildingModel? feeder)
    {
        var consume = world.References.MasterMindV2.CharacterWorker.ConsumeWorkTask;
        SetAdvice(consume, feeder, consume.Priority, -1);
    }

    /// <summary>
    /// Empty advice is applied as well: the current work becomes null, yet counts as coming from
    /// advice.
    /// </summary>
    public void ApplyAdviceToCurrentWork() =>
        SetWork(AdviceWorkDescription, AdviceWorkBuilding, AdviceWorkTaskPriority, AdviceWorkPairWeight, fromAdvice: true);

    /// <summary>
    /// Work set this way is not from advice, so it never binds the pet, whatever its task says.
    /// </summary>
    public void SetCurrentWork(WorkTaskDescription? task, BuildingModel? building) => SetWork(task, building, -1, -1, fromAdvice: false);

    /// <summary>
    /// A character that is no pet gets a modifier of 0.
    /// </summary>
    public void UpdateWorkTaskModifiers(WorkTaskDescription? task) =>
        character.Stats.WorkSpeedModifier.SetWorkTaskLevelModifier(
            character.TryGetPetModel(out var pet) ? pet.GetWorkSpeedModifier(task) : 0);

    /// <summary>
    /// Null work means that the pet has left the workers; the index is stored even then, so check
    /// IsActiveWork before using it.
    /// </summary>
    public void SetWorkObject(WorkModel? work, int index)
    {
        WorkerIndex = index;
        IsActiveWork = work is not null;
        OnWorkObjectChanged?.Invoke(character);
    }

    public void SetStartTs() => WorkStartTs = world.TsNow.Now;

    private void SetAdvice(WorkTaskDescription? task, BuildingModel? building, int priority, float pairWeight) =>
        (AdviceWorkDescription, AdviceWorkBuilding, AdviceWorkTaskPriority, AdviceWorkPairWeight) = (task, building, priority, pairWeight);

    private void SetWork(WorkTaskDescription? task, BuildingModel? building, int priority, float pairWeight, bool fromAdvice)
    {
        (CurrentWorkDescription, CurrentWorkBuilding, AppliedWorkTaskPriority, AppliedWorkPairWeight) = (
            task, building, priority, pairWeight);
        IsCurrentWorkFromAdvice = fromAdvice;
        UpdateWorkTaskModifiers(task);
        // Raised last, so that listeners see the new work and its speed modifier together. It is
        // raised even if the task stays the same.
        OnWorkTaskChanged?.Invoke(character);
    }
}
