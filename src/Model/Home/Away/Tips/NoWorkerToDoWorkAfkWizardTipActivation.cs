using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>In the planner's last view of the base there was a job that none of the workers can do.</summary>
[TypeKey<AfkWizardTipActivation>("no_worker_to_do_work")]
public sealed class NoWorkerToDoWorkAfkWizardTipActivation : AfkWizardTipActivation
{
    public override bool IsActivated(World world) =>
        world.GlobalMap.GetHomeLocation()?.MasterMind?.PhantomWorldForAfk is { } view
        && view.PhantomObjects.Any(job =>
            !job.WorkTask.EnabledForAll && !view.PhantomWorkers.Any(worker => worker.Worker.WorkTasks.ContainsKey(job.WorkTask)));
}
