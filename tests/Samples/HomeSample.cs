using Murvel.Shared.Data;
using Murvel.Shared.Data.Buildings;
using Murvel.Shared.Data.Crafting;
using Murvel.Shared.Data.Inventory;
using Murvel.Shared.Data.Locations;

namespace Murvel.Samples;

/// <summary>The player's base.</summary>
internal static class HomeSample
{
    private const int GridSize = 64;

    private static readonly string[] Workbenches = ["woodworkbench", "stoneworkbench", "clothworkbench", "furnace"];
    private static readonly string[] Workshops = ["equipworkbench", "healworkbench", "universalworkbench"];
    private static readonly string[] Elements = ["earth", "water", "electro", "fire"];
    private static readonly string[] Warehouses = ["wood", "stone", "cloth", "scrap", "food"];
    private static readonly string[] IdleResources = ["wood", "stone", "fiber", "scrap", "berry", "iron", "wax", "hardwood"];

    public static void Fill(Sample sample)
    {
        var home = new LocationData { LocationGeneratedData = LocationSample.Generated(sample, density: 0.5) };
        var site = home.Builder.BuildingSite;
        site.Width = GridSize;
        site.Height = GridSize;
        site.CellsWithoutDecorBitmap.Bits = [.. Sample.List(GridSize * GridSize / 32, _ => 0xFFFFu << sample.Between(0, 16))];
        foreach (var (id, building) in Buildings(sample))
            Place(sample, home.Builder, id, building);

        sample.Profile.GlobalMapLocations[DesignIds.HomeLocation] = new GlobalMapLocationData
        {
            Locations = { [DesignIds.HomeLocation] = home },
        };
        sample.Player.GlobalMap.GlobalMapLocationId = DesignIds.HomeLocation;
        sample.Player.GlobalMap.IsInsideLocation = true;
        sample.Player.Wagon.LocationId = DesignIds.HomeLocation;
        sample.Player.NexusTree.NexusTreeId = $"mur_building_funcitonal_nexus_{sample.Progress.Tier * 4}";
    }

    private static IEnumerable<(string Id, BuildingData Building)> Buildings(Sample sample)
    {
        var tier = sample.Progress.Tier;
        yield return ("mur_building_personal_tent_1", new BuildingData());
        yield return ("mur_building_storage_chest_1", Container(sample, 20));
        if (tier == 1)
            yield break;

        yield return ("mur_building_workshop_feeder_1", new WorkbenchBuildingData { Workbench = new PetFeederWorkbenchData() });
        yield return ("mur_building_workshop_repairshop_1", new WorkbenchBuildingData { Workbench = Repair(sample) });
        for (var level = 1; level < tier; level++)
        {
            foreach (var id in Workbenches)
                yield return ($"mur_building_production_{id}_{level}", Production(sample));
            foreach (var id in Workshops)
                yield return ($"mur_building_workshop_{id}_{level}", Production(sample));
            foreach (var id in Elements)
                yield return ($"mur_building_house_{id}_{level}", new BuildingData());
            foreach (var id in Warehouses)
                yield return ($"mur_building_storage_{id}_{level}", Warehouse(sample));
            foreach (var id in IdleResources)
                yield return ($"mur_building_idle_{id}_{level}", Production(sample));
            for (var i = 0; i < 6; i++)
                yield return ($"mur_building_storage_equipment_{level}", Container(sample, 30));
            yield return ($"mur_construction_house_fire_{level + 1}", Construction(sample));
        }
    }

    private static void Place(Sample sample, BuilderData builder, string id, BuildingData building)
    {
        building.Position = sample.Place(40);
        building.RotatorRotation = sample.Between(0, 3);
        building.AlignToGrid = true;
        builder.Buildings.Objects[sample.NextInstanceId()] = new LocationObjectItemData
        {
            DescriptionId = id,
            Item = building,
        };
    }

    private static ContainerBuildingData Container(Sample sample, int cells) => new()
    {
        Inventories = { ItemSample.Inventory(sample, $"mur_chest_{cells}_slots", cells, 0.8) },
    };

    private static WarehouseBuildingData Warehouse(Sample sample) => new()
    {
        Cells = Sample.Map(
            DesignIds.Materials(sample.Progress.Tier).Take(8),
            _ => new WarehouseCellData { Amount = sample.Between(1, 2000) }),
    };

    private static WorkbenchBuildingData Production(Sample sample) => new()
    {
        Workbench = new WorkbenchData
        {
            LastUpdateTs = Sample.Now - 60,
            CraftLocalTs = Sample.Now - 60,
            AutoRepeat = sample.Chance(0.5),
            OutputInventories = { ItemSample.Inventory(sample, "workbench_output", 4, 0.5, ItemSample.Material) },
            CraftQueue = Sample.List(3, i => new CraftQueueItemData
            {
                RecipeId = sample.Pick(DesignIds.Materials(sample.Progress.Tier)),
                Amount = sample.Between(1, 40),
                OutputCellIndex = i,
                IsProducing = i == 0,
                Progress = i == 0 ? sample.Fraction(1, 60) : 0,
            }),
        },
    };

    private static RepairWorkbenchData Repair(Sample sample) => new()
    {
        LastUpdateTs = Sample.Now - 60,
        InputInventories =
        {
            ItemSample.Inventory(sample, "workbench_input", 3, 0.7, ItemSample.Equipment),
        },
    };

    private static ConstructionBuildingData Construction(Sample sample) => new()
    {
        IsUnderConstruction = true,
        ConstructionStartTs = Sample.Now - 3600,
        ConstructionProcessedTime = 3540,
        PreservedBuildingType = "regular",
        PreservedBuildingData = new BuildingData { Position = sample.Place(40) },
        Collection = { Amounts = Sample.Map(DesignIds.Materials(sample.Progress.Tier).Take(3), _ => sample.Between(1, 30)) },
    };
}
