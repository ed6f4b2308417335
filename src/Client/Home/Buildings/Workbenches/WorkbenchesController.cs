/*
 * Owns one ticking controller per workbench building and ties its life to the building's. The
 * constructor covers the buildings that already stand, at the current location and at the remote
 * ones, and then follows additions and removals at the current location only. Dispose ends the
 * controllers that are left.
 */
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Home;

/// <summary>While the player is at home, keeps its workbenches working, and those of the locations that deliver to it.</summary>
public sealed class WorkbenchesController : BattleBehaviour
{
    private readonly Dictionary<BuildingModel, LocationWorkbenchController> _workbenchControllers = [];

    public WorkbenchesController(BattleController battle)
        : base(battle)
    {
        var buildings = battle.Location.Buildings;
        // OfType drops locations that weren't found or are of another kind.
        var remote = World.References.WorkbenchSystem.RemoteWorkbenchLocations.Select(World.GlobalMap.FindLocation).OfType<LocationModel>();
        // Distinct matters if the current location is also listed as remote: adding the same
        // building twice would make the dictionary throw.
        foreach (var building in remote.Prepend(battle.Location).Distinct().SelectMany(static location => location.Buildings.Values))
            ProcessAddingBuilding(building);
        Listen(buildings, nameof(buildings.Added), ProcessAddingBuilding);
        Listen(buildings, nameof(buildings.Removed), ProcessRemovingBuilding);
    }

    public override void Dispose()
    {
        base.Dispose();
        foreach (var ticker in _workbenchControllers.Values)
            ticker.Dispose();
        _workbenchControllers.Clear();
    }

    private void ProcessAddingBuilding(BuildingModel building)
    {
        // Remote workbenches also get the current location's storages. Without an engine nothing
        // is ticked.
        if (building is WorkbenchBuildingModel { Workbench: var workbench } && Manager.Engine is { } engine)
            _workbenchControllers.Add(building, new(engine, workbench, Battle.Location.Builder.StorageInventories));
    }

    private void ProcessRemovingBuilding(BuildingModel building)
    {
        // Buildings that never got a controller are simply not found here.
        if (_workbenchControllers.Remove(building, out var ticker))
            ticker.Dispose();
    }
}
