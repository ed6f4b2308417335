/*
 * Finds the first building whose workbench is of the type asked for and keeps the answer by that
 * type, until a building is added or removed and all answers are dropped.
 */
namespace Murvel.Model.Home;

/// <summary>Remembers which building has the workbench of a kind, until buildings come or go.</summary>
public sealed class BuildingCache
{
    private readonly Dictionary<Type, WorkbenchBuildingModel?> _byWorkbench = [];
    private readonly LocationBuildings _buildings;

    public BuildingCache(LocationBuildings buildings)
    {
        _buildings = buildings;
        buildings.Added += _ => _byWorkbench.Clear();
        buildings.Removed += _ => _byWorkbench.Clear();
    }

    public WorkbenchBuildingModel? GetByWorkbench<T>()
        where T : BaseWorkbench
    {
        // A null answer is stored as well, so a missing workbench is not searched for again on
        // each call.
        if (!_byWorkbench.TryGetValue(typeof(T), out var building))
            _byWorkbench[typeof(T)] = building = _buildings.Get<WorkbenchBuildingModel>().FirstOrDefault(each => each.Workbench is T);
        return building;
    }
}
