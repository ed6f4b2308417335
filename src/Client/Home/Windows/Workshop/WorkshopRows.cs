/*
 * Builds the sorted list of rows for one tab of the workshop. Of picks the sources by tab: Local
 * for what stands or could be built at the location, Platforms for sites that can become idle
 * workbenches, and Remote for idle workbenches away from home. Hidden descriptions are dropped and
 * the rest sorted at the very end. Nothing is cached, so a list is a snapshot and a change in the
 * world calls for asking again.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;

namespace Murvel.Client.Home;

/// <summary>Lists what the tabs of the workshop show for a location.</summary>
public sealed class WorkshopRows(World world, LocationModel location)
{
    private const ContainerType StorageContainerTypes =
        ContainerType.Default | ContainerType.StorageContainer | ContainerType.WorkbenchOutput;

    private References References => world.References;

    public List<WorkshopRow> Of(WorkshopTab tab)
    {
        // IsIdle gives null for what is no workbench, so both "== true" and "== false" leave such
        // buildings out. On the last tab a remote workbench stays only once it is built; as a
        // construction or an unbuilt row it is dropped.
        var rows = tab switch
        {
            WorkshopTab.Idles => [.. Local(building => IsIdle(building) == true && !IsRemote(building)), .. Platforms(), .. Remote()],
            WorkshopTab.Storages => Local(IsStorage),
            _ => Local(building => IsIdle(building) == false).Where(row => row.Kind == WorkshopRowKind.Built || !IsRemote(row.Description)),
        };
        // OrderBy is stable, so rows that tie on group and sorting order keep the order in which
        // their source gave them.
        return [.. rows.Where(static row => !row.Description.HideInWorkshop)
            .OrderBy(static row => (row.Group, row.Description.WorkshopSortingOrder))];
    }

    private static bool IsStorage(BuildingDescription building) =>
        building is WarehouseBuildingDescription
        || (building is ContainerBuildingDescription container && (container.ContainerType & StorageContainerTypes) != 0);

    /// <summary>
    /// Gives the first workbench from this tier upwards, or null if the chain ends without one. The
    /// recursion relies on NextTier running out at null.
    /// </summary>
    private static WorkbenchBuildingDescription? ResolveWorkbenchInChain(BuildingDescription? building) =>
        building is null ? null : building as WorkbenchBuildingDescription ?? ResolveWorkbenchInChain(building.NextTier);

    /// <summary>Null for what is no workbench.</summary>
    private bool? IsIdle(BuildingDescription? building) =>
        building is WorkbenchBuildingDescription workbench ? References.Workbenches[workbench.Workbench].IdleBehaviour : null;

    /// <summary>
    /// A description without a location of its own counts as local.
    /// </summary>
    private bool IsRemote(BuildingDescription building) =>
        building.Location is { } place && place.Id != world.GlobalMapMovement.HomeLocationId;

    /// <summary>What stands, what is being built and what could be, of the buildings that belong to a tab once they are finished.</summary>
    private IEnumerable<WorkshopRow> Local(Func<BuildingDescription, bool> belongs)
    {
        // The tab is judged by the finished building, so a construction is listed where its result
        // will be. Built sorts before Construction, and within each of them containers come last.
        var standing = location.Buildings.Values.Where(building => belongs(building.Description.ResolveFinalBuilding()))
            .Select(building => new WorkshopRow(
                building is ConstructionBuildingModel ? WorkshopRowKind.Construction : WorkshopRowKind.Built,
                location, building.Description, building))
            .OrderBy(static row => (row.Kind, row.Building is ContainerBuildingModel));
        // Offers only types of which the location has none yet.
        var unbuilt = References.Buildings.Values
            .Where(building => building is { ShowInMenu: true, BuildRecipe: not null } && belongs(building.ResolveFinalBuilding())
                && location.Buildings.CountSameTypeBuilding(building.Id) < 1)
            .Select(building => new WorkshopRow(WorkshopRowKind.Unbuilt, location, building));
        return standing.Concat(unbuilt);
    }

    /// <summary>
    /// The row describes the next tier, while its building remains the site that would be raised to
    /// it.
    /// </summary>
    private IEnumerable<WorkshopRow> Platforms() =>
        from site in location.Buildings.Get<CollectionBuildingModel>()
        where !IsRemote(site.Description) && IsIdle(ResolveWorkbenchInChain(site.Description)) == true
        select new WorkshopRow(WorkshopRowKind.LocalPlatform, location, site.Description.NextTier!, site);

    private IEnumerable<WorkshopRow> Remote()
    {
        // A place that isn't found yields no rows here, but its workbenches can still turn up as
        // locked below.
        var built =
            from description in References.WorkbenchSystem.RemoteWorkbenchLocations
            let place = world.GlobalMap.FindLocation(description)
            from building in place?.Buildings.Get<WorkbenchBuildingModel>() ?? []
            where building.IsIdleWorkbench && IsRemote(building.Description)
            select new WorkshopRow(WorkshopRowKind.RemoteBuilt, place, building.Description, building);
        // IsRemote holds only for a root with a location, hence the "!" below. The test for a
        // missing workbench also passes when the place isn't found, and the row then carries a
        // null Location.
        var locked =
            from root in References.Buildings.Values
            where root.Root && IsRemote(root) && IsIdle(ResolveWorkbenchInChain(root)) == true
            let place = world.GlobalMap.FindLocation(root.Location!)
            where place?.Buildings.GetWorkbenchBuilding(root.SubType) is null
            select new WorkshopRow(WorkshopRowKind.RemoteLocked, place, root);
        return built.Concat(locked);
    }
}
