using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>In the planner's last view of the base there was a job that none of the workers can do.</summary>
[TypeKey<AfkWizardTipActivation>("no_worker_to_do_work")]
public sealed class NoWorkerToDoWorkAfkWizardTipActivation(RawNode node, References references) : AfkWizardTipActivation
{
    /// <summary>The part of the day of which the tip speaks. It applies at any hour, as the report looks back on all of them.</summary>
    public DayNightTimeLogicStateDescription? DayNightTimeLogicState { get; } =
        references.DayNightTime.LogicStates.GetOptional(node, "day_night_time");

    public override bool IsActivated(World world) =>
        world.GlobalMap.GetHomeLocation()?.MasterMind?.PhantomWorldForAfk is { } view
        && view.PhantomObjects.Any(job =>
            !job.WorkTask.EnabledForAll && !view.PhantomWorkers.Any(worker => worker.Worker.WorkTasks.ContainsKey(job.WorkTask)));
}
