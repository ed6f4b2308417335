using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Interface;

/// <summary>At home, opens the list of all workbenches. The badge counts those in which something waits to be taken.</summary>
public sealed class WorkshopHudButtonController : HudButtonController
{
    protected override void Subscribe()
    {
        Listen(World.WorldEventBus, nameof(WorldEventBus.OnCraftQueueChanged), UpdateState);
        Listen(World.WorldEventBus, nameof(WorldEventBus.OnCraftCompleted), (string _, int _) => UpdateState());
    }

    protected override void UpdateState()
    {
        SetWanted(Battle.IsHome && !IsUnderAttack);
        SetCount(Battle.IsHome ? Battle.Location.Buildings.Get<WorkbenchBuildingModel>().Count(HasResult) : 0);
    }

    /// <summary>What lies in a feeder is food for the murvels.</summary>
    private static bool HasResult(WorkbenchBuildingModel bench) => bench.Workbench is not PetFeederWorkbench && bench.Workbench.HasOutput();

    protected override DialogContext CreateDialogContext() => new WorkshopDialogContext(Battle.Location, WorkshopTab.Workbenches);
}
