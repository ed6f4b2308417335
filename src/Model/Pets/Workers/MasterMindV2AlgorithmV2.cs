/*
 * Turns a snapshot into at most one fence per worker. PrepareDistributionStates fills the pool of
 * workers and places, and DistributeFences then runs its passes; Clear has to come before a new
 * plan, or old fences and speeds would be counted again. Adding a fence takes its worker out of
 * the pool, so an earlier pass wins over a later one. Time limits come last, when the combined
 * speed at each target is known.
 */
using Murvel.Shared.Selection;

namespace Murvel.Model.Pets;

/// <summary>
/// Decides for each worker of a snapshot what it does next, and for how long that holds. It changes nothing in the game, and reuses
/// its lists from plan to plan.
/// </summary>
public sealed class MasterMindV2AlgorithmV2
{
    /// <summary>With less food in it a worker is hungry.</summary>
    private const double MinFood = 0.01;

    private readonly GreedyDynamicWeight _greedyWeight = new(placesPoolComplexity: 5);
    private readonly MasterMindV2GreedyDynamicWeightSource _greedyWeightSource = new();
    private readonly List<int> _cutOffPlaces = [];

    /// <summary>The speeds of all workers at a target together, by its index.</summary>
    public Dictionary<int, double> CumulativeTargetSpeed { get; } = [];

    /// <summary>Bound workers first, then the hungry, the matched and the idle.</summary>
    public List<MasterMindV2Fence> Fences { get; } = [];

    /// <summary>Seconds for which the whole plan holds; 0 without workers.</summary>
    public double ApplicableTime { get; private set; }

    /// <summary>The workers without a decision yet.</summary>
    private IReadOnlyList<int> Remaining => _greedyWeight.ItemIndices;

    public void Clear()
    {
        CumulativeTargetSpeed.Clear();
        Fences.Clear();
        ApplicableTime = 0;
    }

    /// <summary>
    /// Workers and places are known by their positions in the snapshot's lists, so the same
    /// unchanged snapshot has to go to DistributeFences afterwards.
    /// </summary>
    public void PrepareDistributionStates(MasterMindV2PhantomWorld phantomWorld)
    {
        _greedyWeightSource.SetPhantomWorld(phantomWorld);
        _greedyWeight.Setup(phantomWorld.PhantomWorkers.Count, phantomWorld.PhantomObjects.Count);
    }

    public void DistributeFences(MasterMindV2PhantomWorld phantomWorld)
    {
        FenceBoundWorkers(phantomWorld);
        FenceHungryWorkers(phantomWorld);
        MatchFreeWorkers(phantomWorld);
        FenceIdleWorkers(phantomWorld);
        CalculateLimits(phantomWorld);
    }

    /// <summary>
    /// Gives the work left at speed 1; CalculateLimits divides it by the speed of the workers
    /// there. A target with neither workbench nor construction gives 0.
    /// </summary>
    private static double PredictWorkTime(in MasterMindV2PhantomObject target)
    {
        if (target.CraftWorkbench is not { } workbench)
            return target.Construct?.GetConstructionRemainingTime() ?? 0;

        double time = workbench.CalculateFirstItemTimeToCraftEnd();
        // An idling queue that repeats itself also counts half the time needed to fill the vacant
        // stack: a recipe of 10 seconds with 6 vacant adds 30.
        if (workbench.IsAutoRepeatQueue() && workbench.Description.IdleBehaviour)
            time += (float)workbench.GetFirstItemRecipeTime() * workbench.GetFirstItemVacantStackAmount() * 0.5f;
        return time;
    }

    private void FenceBoundWorkers(MasterMindV2PhantomWorld phantomWorld)
    {
        // Runs backwards because FenceWork removes the current worker from Remaining.
        for (int i = Remaining.Count - 1; i >= 0; i--)
        {
            var worker = phantomWorld.PhantomWorkers[Remaining[i]];
            // A forced construction goes before the pet's own workbench: indexes 2 and 5 give 2,
            // while -1 and 5 give 5. Index 0 is a real target; only negative means none.
            int place = worker.ForcedToConstructBuildingIndex >= 0 ? worker.ForcedToConstructBuildingIndex : worker.BoundWithWorkbenchIndex;
            // A worker short of food is left to the hungry pass, unless its target is remote,
            // where food is not asked for.
            if (place >= 0 && (phantomWorld.PhantomObjects[place].IsRemote || worker.WorkerFoodAmount >= MinFood))
                FenceWork(phantomWorld, Remaining[i], place, pairWeight: -1);
        }
    }

    /// <summary>One eats; the others wait as long. Those of remote workbenches never eat.</summary>
    private void FenceHungryWorkers(MasterMindV2PhantomWorld phantomWorld)
    {
        // Null until the first hungry worker is found, which sets the time for all. If its meal
        // takes 20 seconds, it gets Feed with 20 and each later one WaitFeed with 20.
        float? mealTime = null;
        for (int i = Remaining.Count - 1; i >= 0; i--)
        {
            var worker = phantomWorld.PhantomWorkers[Remaining[i]];
            var worksRemotely = worker.BoundWithWorkbenchIndex >= 0 && phantomWorld.PhantomObjects[worker.BoundWithWorkbenchIndex].IsRemote;
            if (worksRemotely || worker.WorkerFoodAmount >= MinFood)
                continue;

            bool isFirst = mealTime is null;
            double food = phantomWorld.Feeder is null ? 0 : worker.Worker.GetPetSystem().Pets.FoodAmount;
            mealTime ??= (float)worker.Worker.Hunger.CalculatePredictionTimeToEatEnd(food);
            Add(new(Remaining[i], mealTime.Value) { Feed = isFirst, WaitFeed = !isFirst });
        }
    }

    private void MatchFreeWorkers(MasterMindV2PhantomWorld phantomWorld)
    {
        // Remote places are filled only by the workers bound to them, so they leave the pool
        // before matching.
        for (int place = 0; place < phantomWorld.PhantomObjects.Count; place++)
        {
            if (phantomWorld.PhantomObjects[place].IsRemote)
                _greedyWeight.RemovePlace(place);
        }

        // A pet whose own workbench has nothing to do takes no other's.
        for (int i = Remaining.Count - 1; i >= 0; i--)
        {
            if (phantomWorld.PhantomWorkers[Remaining[i]].Worker.IsBoundWithWorkbench)
                _greedyWeight.RemoveItem(Remaining[i]);
        }

        _cutOffPlaces.Clear();
        // A round may bring places to drop, a pair, or both. With a negative item there is no
        // pair, and the loop goes on after dropping the places.
        while (_greedyWeight.SelectNextPair(_greedyWeightSource, _cutOffPlaces, out int item, out int place, out float pairWeight))
        {
            foreach (int cutOff in _cutOffPlaces)
                _greedyWeight.RemovePlace(cutOff);
            _cutOffPlaces.Clear();
            if (item >= 0)
                FenceWork(phantomWorld, item, place, pairWeight);
        }
    }

    private void FenceIdleWorkers(MasterMindV2PhantomWorld phantomWorld)
    {
        var (dayNight, time24, state, _) = phantomWorld.PhantomDayNight;
        // The loop ends because Add removes the worker it has just read from the end of Remaining.
        while (Remaining.Count > 0)
            Add(new(Remaining[^1], (float)dayNight.Description.CalculatePredictionTimeToEndCurrentState(state, time24)) { Idle = true });
    }

    private void FenceWork(MasterMindV2PhantomWorld phantomWorld, int item, int place, float pairWeight)
    {
        var target = phantomWorld.PhantomObjects[place];
        double speed = RegisterWorkerSpeedRelativeTarget(phantomWorld.PhantomWorkers[item].Worker, target, place);
        Add(new(item, (float)PredictWorkTime(target)) { Target = place, Speed = (float)speed, PairWeight = pairWeight });
        // Has to follow Add, since vacancies are counted from Fences and this fence must be among
        // them.
        DepleteFullFencedPlace(phantomWorld, target, place);
    }

    private void Add(in MasterMindV2Fence fence)
    {
        Fences.Add(fence);
        _greedyWeight.RemoveItem(fence.Source);
    }

    /// <summary>
    /// Besides returning the pet's own speed, adds it to the target's sum, so it may run only once
    /// per fence. Speeds of 1.5 and 2 leave 3.5 in the sum.
    /// </summary>
    private double RegisterWorkerSpeedRelativeTarget(PetModel pet, in MasterMindV2PhantomObject target, int placeIndex)
    {
        double speed = pet.CharacterModel.Stats.WorkSpeedModifier.CalculatePredictionSpeedModifier(
            pet.GetWorkSpeedModifier(target.WorkTask));
        CumulativeTargetSpeed[placeIndex] = CumulativeTargetSpeed.GetValueOrDefault(placeIndex) + speed;
        return speed;
    }

    /// <summary>Where the player works or has just worked, more pets may help.</summary>
    private void DepleteFullFencedPlace(MasterMindV2PhantomWorld phantomWorld, in MasterMindV2PhantomObject target, int placeIndex)
    {
        // With TasksCount 1 and HelpTasksCount 2, one pet fills the place, or three when the
        // player's work counts. Fences of bound workers use up vacancies too.
        int vacancies = target.WorkTask.TasksCount;
        if (target.PlayerIsInWorkers || (!phantomWorld.InterruptMagnetic && target.Work.CheckPlayerWorkInMagneticTimePeriod()))
            vacancies += target.WorkTask.HelpTasksCount;
        foreach (var fence in Fences)
        {
            if (fence.Target == placeIndex)
                vacancies--;
        }

        if (vacancies <= 0)
            _greedyWeight.RemovePlace(placeIndex);
    }

    /// <summary>
    /// Needs all fences in place, because each worker's time depends on everyone at its target. For
    /// 60 seconds of work, speeds of 1 and 2 give both workers 20 seconds, unless hunger stops one
    /// sooner.
    /// </summary>
    private void CalculateLimits(MasterMindV2PhantomWorld phantomWorld)
    {
        for (int i = 0; i < Fences.Count; i++)
        {
            var fence = Fences[i];
            var pet = phantomWorld.PhantomWorkers[fence.Source].Worker;
            float limit = fence.Idle ? (float)pet.CalculatePredictionHungerIdleTime()
                : fence.Target < 0 ? fence.PredictionTime
                : phantomWorld.PhantomObjects[fence.Target].IsRemote ? float.MaxValue
                : (float)pet.CalculatePredictionHungerWorkTime();
            // Only FenceWork enters speeds, so eating, waiting and idle fences, with target -1,
            // find none and are divided by 1.
            float time = Math.Min(limit, (float)(fence.PredictionTime / CumulativeTargetSpeed.GetValueOrDefault(fence.Target, 1)));
            Fences[i] = fence with { SourceLimitPredictionTime = limit, DistributedPredictionTime = time };
            // The shortest time rules the whole plan. The first fence overwrites the value, since
            // the 0 left by Clear would win every Min.
            ApplicableTime = i == 0 ? time : Math.Min(ApplicableTime, time);
        }
    }
}
