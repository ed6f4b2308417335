using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Worlds;

/// <content>The base: what its scene would do, and short ways to what a player does there.</content>
public sealed partial class TestWorld
{
    private readonly List<BuildingModel> _tickedBuildings = [];

    /// <summary>The home, with the build area that the nexus's view would open.</summary>
    public LocationModel Home
    {
        get
        {
            var home = World.GlobalMap.GetHomeLocation() ?? Location;
            OpenBuildArea(home);
            return home;
        }
    }

    public IBuilderModel Builder => Home.Builder;

    public StorageInventories Storage => Builder.StorageInventories;

    public IBuilderConsole Console => new LocalBuilderConsole(Home, World);

    /// <summary>Puts a finished building of any tier at home, for nothing and regardless of limits.</summary>
    /// <param name="at">Its lowest cell; without one, the first free place.</param>
    public T Place<T>(string buildingId, BuilderGridPosition? at = null)
        where T : BuildingModel
    {
        var description = References.Buildings[buildingId];
        return (T)Home.BuilderWriter.SetBuilding(at ?? FreePlaceFor(description), 0, description, onInit: true);
    }

    public BuildingModel Place(string buildingId, BuilderGridPosition? at = null) => Place<BuildingModel>(buildingId, at);

    /// <summary>Puts a building on the free place that is nearest to the nexus, with a lane around it.</summary>
    public BuildingModel PlaceNearNexus(string buildingId)
    {
        var (description, transform) = (References.Buildings[buildingId], Home.Description.BuilderGridSpaceTransform);
        var (midX, midY) = (transform.GridSizeX / 2, transform.GridSizeY / 2);
        var cells = from y in Enumerable.Range(0, transform.GridSizeY)
                    from x in Enumerable.Range(0, transform.GridSizeX)
                    orderby (x - midX) * (x - midX) + (y - midY) * (y - midY)
                    select new BuilderGridPosition(x, y);
        return Place(buildingId, cells.First(cell => Around(cell).All(near => IsFree(description, near))));

        static IEnumerable<BuilderGridPosition> Around(BuilderGridPosition cell) =>
            from dx in (int[])[0, -1, 1] from dy in (int[])[0, -1, 1] select new BuilderGridPosition(cell.X + dx, cell.Z + dy);
    }

    public T PlaceWorkbench<T>(string buildingId, BuilderGridPosition? at = null)
        where T : BaseWorkbench =>
        (T)Place<WorkbenchBuildingModel>(buildingId, at).Workbench;

    /// <summary>Builds as the player does: the builder must allow it, and the price is paid.</summary>
    public BuildingModel BuildAndPay(string buildingId)
    {
        var description = References.Buildings[buildingId];
        Builder.Grid.TryGetFirstBuilderAllowanceObject(out var area);
        Builder.Grid.BattleApi.FindNearestFreeCoords(new Vector2(area?.Size ?? 0), description, Home, Vector3.Zero, out var place);
        return Builder.CheckFinishBuilding(description, 0, place) is var answer and not CheckBuilding.Ok
            ? throw new InvalidOperationException($"{buildingId} can't be built: {answer}")
            : Console.BuildBuilding(place, 0, description, allowPayFromInbox: false);
    }

    /// <summary>Brings what a building's collection lacks from the home's storage, and completes it.</summary>
    /// <returns>The next tier, which may be a scaffold.</returns>
    public BuildingModel CompleteCollection(BuildingModel building, LocationModel? location = null)
    {
        var console = new LocalBuilderConsole(location ?? Home, World);
        var collection = building.Collection ?? throw new ArgumentException($"{building.Description.Id} has no collection");
        var supply = new CollectionSupply(console, building, null, World);
        supply.BringAll(Storage);
        if (!supply.Complete())
            throw new InvalidOperationException($"The storage can't fill the collection of {building.Description.Id}");
        return console.UpgradeBuilding(building, allowPayFromInbox: false, collection.SkipConstructionTime);
    }

    /// <summary>Does all the work that a scaffold needs.</summary>
    /// <returns>The building that it becomes.</returns>
    public BuildingModel FinishScaffold(BuildingModel scaffold, LocationModel? location = null)
    {
        scaffold.AddManualConstructionTime(scaffold.GetConstructionTime());
        return new LocalBuilderConsole(location ?? Home, World)
            .UpgradeBuilding(scaffold, allowPayFromInbox: false, skipConstructionTime: false);
    }

    /// <summary>Lets a workbench run for some seconds in one update: by work if it is a manual one, else by the clock.</summary>
    public void Run(BaseWorkbench workbench, double seconds)
    {
        workbench.UpdateTo(Storage);
        if (workbench.Description.ManualCraft)
            workbench.AddManualCraftTime(seconds);
        else
            Clock.Now += seconds;
        workbench.UpdateTo(Storage);
    }

    private BuilderGridPosition FreePlaceFor(BuildingDescription description)
    {
        var transform = Home.Description.BuilderGridSpaceTransform;
        foreach (var cell in new BuilderGridRect(default, transform.GridSizeX, transform.GridSizeY))
        {
            if (IsFree(description, cell))
                return cell;
        }

        throw new InvalidOperationException("The home is full.");
    }

    private bool IsFree(BuildingDescription description, BuilderGridPosition cell)
    {
        var footprint = BuilderGridRect.Footprint(description, cell, 0);
        return Builder.Grid.RectInsideGrid(footprint) && Builder.Grid.IsRectFree(BuilderGridModel.Layer.Placement, footprint);
    }

    private void OpenBuildArea(LocationModel home)
    {
        var grid = home.Builder.Grid;
        bool isOpen = grid.TryGetFirstBuilderAllowanceObject(out var area);
        if (World.NexusTree.BuilderAllowancePersist is not { } allowance || (isOpen && area?.Size == allowance.Size))
            return;

        if (area is not null)
            grid.RemoveBuilderAllowanceObject(area);
        if (home.Buildings.Get<NexusBuildingModel>().FirstOrDefault() is { } nexus)
            grid.AddBuilderAllowanceObject(nexus, allowance);
    }

    /// <summary>What the controllers of the buildings do in the scene of the current location.</summary>
    private void TickBuildings()
    {
        if (World.GlobalMap.Current is not { } location)
            return;

        var builder = location.Builder;
        builder.ElectricitySystem?.UpdatePowerDistribution();
        location.Buildings.Populate(_tickedBuildings);
        foreach (var building in _tickedBuildings)
        {
            if (builder.CheckConstructionAutoUpgrade(building))
                new LocalBuilderConsole(location, World).UpgradeBuilding(building, allowPayFromInbox: false, skipConstructionTime: false);
            if (building is not WorkbenchBuildingModel { Workbench: var workbench })
                continue;

            if (workbench.ShouldUpdateNow())
                workbench.UpdateTo(builder.StorageInventories);
            workbench.PingAutoRepeat(builder.StorageInventories);
        }
    }

    private sealed class LocalConsoles(World world) : BuilderConsoleProvider
    {
        public override IBuilderConsole GetBuilderConsole(LocationModel location) => new LocalBuilderConsole(location, world);
    }
}
