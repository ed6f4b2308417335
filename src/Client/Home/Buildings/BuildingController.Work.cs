/*
 * Keeps worker effects and the minimap status in step with the model. FollowWork, the last step of
 * attaching, subscribes to worker changes and, for a regular workbench, to whatever can stop or
 * resume its crafting. A worker change updates the effects and then runs SetConstruction; the
 * workbench events lead to UpdateWorkingStatus, which works out the status afresh each time. The
 * effects rely on counters that FollowWork sizes, so it must run before the first worker event.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <content>What shows of the work that is done here, at the building and on the minimap.</content>
public abstract partial class BuildingController
{
    /// <summary>
    /// Runs parallel to Container.WorkerEffects: each entry counts the workers assigned to the
    /// effect at the same index.
    /// </summary>
    private int[] _workerFxCounters = [];
    private ConstructionMiniMapController? _minimapStatus;

    /// <summary>Its site stands still until somebody works on it. What the clock builds never does.</summary>
    private bool WantsBuilders => Building is { NoWorkers: true, Description.Construction.ManualConstruction: true };

    /// <summary>
    /// Reads Model rather than Building, so a draft without a model gives null instead of throwing.
    /// </summary>
    private RegularWorkbench? RegularWorkbench => (Model as WorkbenchBuildingModel)?.Workbench as RegularWorkbench;

    /// <param name="position">Where the worker stands.</param>
    protected virtual void OnWorkerWasAdded(Vector3 position, bool added)
    {
        PlayWorkerEffects(position, added);
        // The countdown routine ends when a hand-built site has no workers, so an arriving worker
        // has to start it again from here.
        SetConstruction();
    }

    private static void SetPlaying(ParticleRenderer effect, bool play)
    {
        if (!play)
        {
            effect.Stop();
            return;
        }

        // PrepareWorkerEffects has switched the owner off, so it must be active before the effect
        // can play.
        effect.Owner.SetActive(true);
        // PlayWorkerEffects goes over all effects at each worker change; this check keeps those
        // already running from being started again.
        if (!effect.IsEmitting)
            effect.Play();
    }

    private void FollowWork()
    {
        _workerFxCounters = new int[Container.WorkerEffects.Length];
        Listen(Building, nameof(Building.WorkersChanged), OnWorkerWasAdded);
        if (RegularWorkbench is not { } workbench)
            return;
        var workers = World.Player.Pets.PetWorkers;
        // Looked up once, on attaching; a warehouse assigned to the workbench later is not
        // followed from here.
        var warehouse = World.GlobalMap.GetHomeLocation()?.Builder.StorageInventories.Warehouses.GetWarehouseForWorkbench(Building);
        Listen(workbench, nameof(workbench.CraftQueueChanged), OnCraftQueueChanged);
        Listen(workbench, nameof(workbench.AutoRepeatChanged), (BaseWorkbench _) => UpdateWorkingStatus());
        Listen(workbench, nameof(workbench.StopReasonChanged), (BaseWorkbench _) => UpdateWorkingStatus());
        Listen(workbench.OutputInventories, nameof(IInventories.InventoryChanged), (IInventories _) => UpdateWorkingStatus());
        Listen(workers, nameof(workers.WorkerListChanged), UpdateWorkingStatus);
        Listen(
            warehouse?.WarehouseInventory,
            nameof(WarehouseInventory.CellChanged),
            (WarehouseCell _, int _, int _) => UpdateWorkingStatus());
    }

    private void OnCraftQueueChanged(BaseWorkbench workbench)
    {
        // A queue that has just become empty makes no sound but still updates the status.
        if (workbench.CraftQueue.Count > 0)
            Manager.SoundManager.PlaySound("sounds_builder_request_craft", Transform, is3D: true);
        UpdateWorkingStatus();
    }

    private void UpdateWorkingStatus()
    {
        var (isDone, isBuilt) = (_constructionCompleted is not null, !Building.IsUnderConstruction());
        var hasNoPower = isBuilt && RegularWorkbench is { StopReason: WorkbenchStopReason.NoElectricity };
        // Once built, anything but a regular workbench counts as working. Before that, only a
        // hand-built site without workers counts as idle.
        var isWorking = isBuilt ? RegularWorkbench is not { } workbench || !LacksWorkers(workbench) : !WantsBuilders;

        // The icon is loaded only when there is something to report. From then on it is kept, so
        // that it can also be told that work has resumed.
        if (isDone || hasNoPower || !isWorking)
            _minimapStatus ??= Stage.Assets.Load<ConstructionMiniMapController>(ConstructionMiniMapController.Address)?.Copy(Owner);
        if (isDone)
            _minimapStatus?.SetDoneStatus(true);
        else if (hasNoPower)
            _minimapStatus?.SetNoElectricityStatus(true);
        else
            _minimapStatus?.SetWorkingStatus(isWorking);
    }

    /// <summary>There is an order, and nobody in the base who could do it.</summary>
    private bool LacksWorkers(RegularWorkbench workbench) =>
        workbench is { IsSwitchedOff: false, TickTimerWithoutWorkers: false } && workbench.GetItem(0) is { Amount: > 0 } && !workbench.IsFull()
        && Building.NoWorkers && !workbench.HasAnyWorkerWithRequiredSkill(World);

    /// <summary>
    /// Also run for drafts, which never reach FollowWork, so their effects stay off.
    /// </summary>
    private void PrepareWorkerEffects()
    {
        foreach (var effect in Container.WorkerEffects.Concat(Container.WorkingEffects))
            effect.Owner.SetActive(false);
    }

    private void PlayWorkerEffects(Vector3 position, bool added)
    {
        var effects = Container.WorkerEffects;
        // A worker counts for the effect nearest to the given position. Two arriving at the same
        // one make 2; when one leaves, 1 remains and the effect plays on. The floor of 0 covers
        // departures for which no arrival was counted there.
        if (effects.MinBy(effect => Vector3.DistanceSquared(effect.Transform.Position, position)) is { } nearest)
        {
            ref var counter = ref _workerFxCounters[Array.IndexOf(effects, nearest)];
            counter = Math.Max(0, counter + (added ? 1 : -1));
        }

        // A worker may leave nearer to another effect than the one where it was counted, which
        // would leave a 1 behind. With nobody at work all counters start again from 0.
        if (Building.NoWorkers)
            Array.Clear(_workerFxCounters);
        for (var i = 0; i < effects.Length; i++)
            SetPlaying(effects[i], _workerFxCounters[i] > 0);
        foreach (var effect in Container.WorkingEffects)
            SetPlaying(effect, Building.HasWorkWithWorkers);
    }
}
