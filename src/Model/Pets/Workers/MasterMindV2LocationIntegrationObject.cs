using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Model.Pets;

/// <summary>The planner of the home base: it takes a snapshot, shares out the work, and hands the result to the pets as advice.</summary>
public sealed class MasterMindV2LocationIntegrationObject(LocationModel location, World world)
{
    /// <summary>The snapshot of the last plan.</summary>
    public MasterMindV2PhantomWorld PhantomWorldForAfk { get; } = new();

    /// <summary>Holds the last plan.</summary>
    public MasterMindV2AlgorithmV2 AlgorithmForAfk { get; } = new();

    /// <param name="timeToPast">Plans as of this many seconds ago.</param>
    /// <param name="interruptMagnetic">Work just begun holds nobody.</param>
    public void CalculateDecisionMaking(double timeToPast, bool interruptMagnetic)
    {
        PhantomWorldForAfk.CalculateCurrentPhantomTime(timeToPast, world.Player.DayNightTime, world.TsNow);
        PhantomWorldForAfk.CalculateTargets(world.Player.Pets, location.Buildings, world);
        PhantomWorldForAfk.CalculateWorkers(world.Player.Pets, interruptMagnetic);
        AlgorithmForAfk.Clear();
        AlgorithmForAfk.PrepareDistributionStates(PhantomWorldForAfk);
        AlgorithmForAfk.DistributeFences(PhantomWorldForAfk);
    }

    public void DispatchAdvices()
    {
        var snapshot = PhantomWorldForAfk;
        foreach (var worker in snapshot.PhantomWorkers)
            worker.Worker.Worker.SetMasterMindCurrentAdvice(null, -1);

        foreach (var fence in AlgorithmForAfk.Fences)
        {
            var link = snapshot.PhantomWorkers[fence.Source].Worker.Worker;
            if (fence.Feed || fence.WaitFeed)
                link.SetMasterMindCurrentAdviceFeed(snapshot.Feeder);
            else if (!fence.Idle)
                link.SetMasterMindCurrentAdvice(snapshot.PhantomObjects[fence.Target], fence.PairWeight);
        }
    }
}
