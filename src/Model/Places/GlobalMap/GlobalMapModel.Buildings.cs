/*
 * Reaches buildings and inventories across the loaded locations, wherever the player is. Locations
 * that aren't loaded contribute nothing, so the results cover what is in memory and not all that
 * is saved.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Home;
using Murvel.Model.Items;

namespace Murvel.Model.Places;

public sealed partial class GlobalMapModel
{
    public IBuilderModel? HomeBuilder => GetHomeLocation()?.Builder;

    /// <summary>Looks in the locations whose workbenches can be used from afar.</summary>
    public bool TryFindRemoteWorkbench(string? instanceId, [NotNullWhen(true)] out WorkbenchBuildingModel? workbench)
    {
        foreach (var history in _world.References.WorkbenchSystem.RemoteWorkbenchLocations)
        {
            // The first building with this id settles the search: if it isn't a workbench, the
            // result is false and later locations aren't tried.
            if (FindLocation(history) is { } location && location.Buildings.TryGetBuildingByInstanceId(instanceId, out var building))
                return (workbench = building as WorkbenchBuildingModel) is not null;
        }

        workbench = null;
        return false;
    }

    /// <summary>Those of the player first, then those in the loaded locations.</summary>
    public IEnumerable<IInventories> GetEveryInventory()
    {
        // Runs lazily, reading the state as the caller advances. Loading or removing a location
        // during the loop would break the enumeration.
        var player = _world.Player;
        yield return player.Character.Equip;
        yield return player.Character.Inventories;
        if (player.Transport.IsActive)
            yield return player.Transport.Inventories;
        foreach (var inventories in GetLocations().SelectMany(InventoriesIn))
            yield return inventories;
    }

    private static IEnumerable<IInventories> InventoriesIn(LocationModel location) =>
    [
        .. location.LootObjects.GetValues().Select(loot => loot.Inventories),
        .. location.Characters.GetValues().Select(character => character.Inventories),
        .. location.Buildings.Values.Select(InventoriesOf).OfType<IInventories>(),
    ];

    /// <summary>
    /// Null marks a building without inventories to report, and OfType drops it in InventoriesIn.
    /// Among workbenches, only a repair one yields its inputs.
    /// </summary>
    private static IInventories? InventoriesOf(BuildingModel building) => building switch
    {
        ContainerBuildingModel container => container.Inventories,
        WorkbenchBuildingModel { Workbench: RepairWorkbench repair } => repair.InputInventories,
        _ => null,
    };
}
