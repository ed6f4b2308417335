/*
 * Binds a pet to a workbench and a house, and works out from that its task levels, its pull on the
 * planner and its hunger. The two bindings are ids in the saved record, and the workbench id
 * decides whether the pet counts as a worker. SetupWorks fills the task tables from rank and perk,
 * and the speed lookups read them. UpdateWorkerTimers turns the current work into a rate of
 * hunger, and the hunger stat answers through OnHungerChanged, which passes on whole steps.
 */
using Murvel.Model.Characters;
using Murvel.Model.Home;

namespace Murvel.Model.Pets;

public sealed partial class PetModel
{
    /// <summary>Seconds of the "day" in which hunger is reckoned.</summary>
    private const double HungerDay = 3600;

    /// <summary>
    /// With HungerDay at 3600 seconds, an idle pet at a workbench uses 1 / 3600 of a point each
    /// second, or one point an hour.
    /// </summary>
    private const int HungerPerDayIdle = 1;

    /// <summary>Every task that it can do, and how well.</summary>
    public OrderedDictionary<WorkTaskDescription, WorkTaskLevelDescription> WorkTasks { get; } = [];

    /// <summary>Those that its skill panel shows.</summary>
    public OrderedDictionary<WorkTaskDescription, WorkTaskLevelDescription> WorkTasksForView { get; } = [];

    /// <summary>Its link to the planner of the base.</summary>
    public MasterMindV2CharacterIntegrationObject Worker =>
        CharacterModel.Worker ?? throw new InvalidOperationException("The character of a pet has a link to the planner");

    public string? WorkbenchInstanceId => _data.WorkbenchInstanceId;
    public string? HouseInstanceId => _data.HouseInstanceId;
    public bool IsBoundWithWorkbench => !string.IsNullOrEmpty(WorkbenchInstanceId);
    public bool IsWorker => IsBoundWithWorkbench;
    public bool IsBoundWithHouse => !string.IsNullOrEmpty(HouseInstanceId);
    public bool IsHungry => Hunger.IsHungry;

    public PetHungerStatModel Hunger => CharacterModel.Stats.PetHunger;

    /// <summary>
    /// The cast drops the fraction, so a perk value of 1.9 adds one level.
    /// </summary>
    private int ExtraWorkLevels => CharacterModel.Perks.TryGetPerk(PerkType.WorkSpeed, out var perk) ? (int)perk.Value : 0;

    public bool IsEligibleWorker() => !IsWounded && !InPocket;

    public bool CheckPetForBoundWorkbench() => !IsBoundWithWorkbench && IsEligibleWorker();

    /// <summary>
    /// Null unbinds the pet. The event is raised even when the workbench stays the same.
    /// </summary>
    public void SetWorkbench(WorkbenchBuildingModel? workbench)
    {
        _data.WorkbenchInstanceId = workbench?.InstanceId;
        WorkbenchBindingChanged?.Invoke(this);
    }

    /// <summary>
    /// Unlike SetWorkbench, this raises no event.
    /// </summary>
    public void SetHouse(MurvelHouseBuildingModel? house) => _data.HouseInstanceId = house?.InstanceId;

    /// <summary>
    /// Rebuilds both tables from the present rank and perk. A later change of either shows in them
    /// only after another run, which is why SetRank calls this.
    /// </summary>
    public void SetupWorks()
    {
        WorkTasks.Clear();
        WorkTasksForView.Clear();
        foreach (var task in ProtoPetDescription.ProtoWorkTasks)
        {
            var level = WorkTasks[task.WorkTask] = GetPetSystem().Pets.GetWorkTaskUpgrade(task, Rank, ExtraWorkLevels);
            if (task.WorkTask.View.ShowInSkillPanel)
                WorkTasksForView[task.WorkTask] = level;
        }
    }

    /// <summary>Its level in the task after the next rank-up.</summary>
    public WorkTaskLevelDescription GetWorkTaskUpgrade(ProtoWorkTaskDescription protoWorkTask) =>
        GetPetSystem().Pets.GetWorkTaskUpgrade(protoWorkTask, CanRankUp() ? Rank + 1 : Rank, ExtraWorkLevels);

    /// <summary>The share by which its level in the task speeds it up; 0 without a level.</summary>
    public double GetWorkSpeedModifier(WorkTaskDescription? task) =>
        task is not null && WorkTasks.TryGetValue(task, out var level) ? level.WorkSpeedModifier : 0;

    public float GetDisruptingWorkerAllocationWeight() => _world.References.MasterMindV2.DisruptingWorkerAllocationWeight;

    /// <summary>What keeps it at a work that it has just begun: the full weight at first, fading to nothing.</summary>
    public float GetMagneticWorkerAllocationWeight(double tsNow)
    {
        var planner = _world.References.MasterMindV2;
        double elapsed = tsNow - Worker.WorkStartTs;
        // Leaving here also keeps a planner time of zero out of the division below once the work
        // has begun.
        if (elapsed >= planner.MagneticWorkerAllocationTime)
            return 0;
        // With a weight of 10 and a time of 20 seconds, 5 seconds of work leave 10 * (1 - 0.25) =
        // 7.5. The clamp holds the weight at full if the start lies after tsNow.
        return planner.MagneticWorkerAllocationWeight * (1 - Math.Clamp((float)(elapsed / planner.MagneticWorkerAllocationTime), 0, 1));
    }

    /// <summary>While it works.</summary>
    public int GetHungerPerDay()
    {
        int hunger = Common.GetPetHungerPerDay(Rank);
        // The perk adds a share, and the cast rounds down: 3 points with a perk of 0.5 become 4.5
        // and then 4.
        return CharacterModel.Perks.TryGetPerk(PerkType.Appetite, out var perk) ? (int)((perk.Value + 1) * hunger) : hunger;
    }

    /// <summary>
    /// Worker throws when the character has no planner link, so it is read only after the workbench
    /// test.
    /// </summary>
    public int GetCurrentHungerPerDay() =>
        !IsBoundWithWorkbench ? 0
        : Worker.CurrentWorkDescription is null or { Behaviour.UseIdleHunger: true } ? HungerPerDayIdle
        : GetHungerPerDay();

    /// <summary>Hunger a second.</summary>
    public double GetHungerConsumptionSpeedWork() => GetHungerPerDay() / HungerDay;

    public double GetHungerConsumptionSpeedIdle() => HungerPerDayIdle / HungerDay;

    /// <summary>Seconds of work until it must eat.</summary>
    public double CalculatePredictionHungerWorkTime() => (Hunger.Maximum - Hunger.Amount) / GetHungerConsumptionSpeedWork();

    /// <summary>
    /// With 10 points left to the maximum this gives 10 * 3600 = 36000 seconds.
    /// </summary>
    public double CalculatePredictionHungerIdleTime() => (Hunger.Maximum - Hunger.Amount) / GetHungerConsumptionSpeedIdle();

    public void UpdateWorkerTimers(double deltaTime) => UpdateHungerStat(deltaTime);

    public void UpdateHungerStat(double deltaTime) => Hunger.Update(deltaTime, GetCurrentHungerPerDay() / HungerDay);

    /// <summary>
    /// The caller vouches that the pet worked all this time; neither its workbench nor its current
    /// work is looked at.
    /// </summary>
    public void UpdateHungerWorkAfk(double dt) => Hunger.Update(dt, GetHungerConsumptionSpeedWork());

    public void UpdateHungerIdleAfk(double dt) => Hunger.Update(dt, GetHungerConsumptionSpeedIdle());

    private void OnHungerChanged(double oldAmount, double newAmount)
    {
        // A step from 4.2 to 4.9 stays silent, while one from 4.9 to 5.1 is told.
        if (MathF.Floor((float)oldAmount) == MathF.Floor((float)newAmount))
            return;
        HungerChanged?.Invoke(this);
        EventDispatcher.ProxyOnHungerChanged(this);
    }
}
