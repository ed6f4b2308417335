/*
 * Builds the player's base as a home location full of buildings, and places the player and the
 * wagon in it. Fill makes the location, then takes the buildings one by one from Buildings and
 * hands them to Place, which gives each a position and an instance id. Which buildings there are
 * depends on the tier alone, while their contents are drawn at random. The small makers below,
 * such as Container and Production, fill one kind of building each, with inventories from
 * ItemSample.
 */
using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>The player's base.</summary>
internal static class HomeSample
{
    /// <summary>
    /// Cells along one side; the bitmap in Fill needs the square of it to be a multiple of 32.
    /// </summary>
    private const int GridSize = 64;

    private static readonly string[] Elements = ["earth", "water", "electro", "fire"];

    /// <summary>
    /// The product is only a middle part: Buildings adds the prefix and the level, as in
    /// "mur_resourse_secondary_plank_2".
    /// </summary>
    private static readonly (string Id, string Product)[] Workbenches =
        [("woodworkbench", "plank"), ("stoneworkbench", "block"), ("clothworkbench", "cloth")];

    /// <summary>
    /// These products are whole ids, used unchanged at each level, so they can't move to the list
    /// above.
    /// </summary>
    private static readonly (string Id, string Product)[] Workshops =
    [
        ("equipworkbench", "mur_weapon_melee_sword_1_common"), ("healworkbench", "mur_consumable_heal_tonic_1"),
        ("universalworkbench", "mur_tools_murdice_1"),
    ];

    private static readonly (string Id, string Item)[] Warehouses =
    [
        ("wood", "mur_resourse_primary_wood_1"), ("stone", "mur_resourse_primary_stone_1"), ("cloth", "mur_resourse_primary_fiber_1"),
        ("scrap", "mur_resourse_primary_scrap_1"), ("food", "mur_consumable_primary_berry_1"),
    ];

    /// <summary>
    /// The product brings its own tier, which stays the same at each level: "iron" makes "ore_2"
    /// even at level 1.
    /// </summary>
    private static readonly (string Id, string Product)[] IdleResources =
    [
        ("wood", "wood_1"), ("stone", "stone_1"), ("fiber", "fiber_1"), ("scrap", "scrap_1"), ("iron", "ore_2"), ("wax", "fiber_2"),
        ("hardwood", "wood_2"),
    ];

    public static void Fill(Sample sample)
    {
        var home = new LocationData { LocationGeneratedData = LocationSample.Generated(sample, DesignIds.HomeLocation, density: 0.5) };
        var site = home.Builder.BuildingSite;
        site.Width = GridSize;
        site.Height = GridSize;
        // One bit per cell: 64 * 64 / 32 = 128 words. Each word has 16 adjacent bits set, and a
        // shift of at most 16 keeps them all within the 32.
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
        // Must name the same nexus as the first building in Buildings: level 8 at tier 2.
        sample.Player.NexusTree.NexusTreeId = $"mur_building_funcitonal_nexus_{sample.Progress.Tier * 4}";
    }

    /// <summary>
    /// Runs lazily, so each building is made just before Place takes it. The order of the yields is
    /// therefore also the order of draws and instance ids from the sample.
    /// </summary>
    private static IEnumerable<(string Id, BuildingData Building)> Buildings(Sample sample)
    {
        var tier = sample.Progress.Tier;
        yield return ($"mur_building_funcitonal_nexus_{tier * 4}", new BuildingData());
        yield return ("mur_building_personal_tent_1", new BuildingData());
        yield return ("mur_building_storage_chest_1", Container(sample, "mur_chest_10_slots", 10, ItemSample.Any));
        // A home of tier 1 ends here, with three buildings.
        if (tier == 1)
            yield break;

        yield return ("mur_building_workshop_feeder_1", new WorkbenchBuildingData { Workbench = new PetFeederWorkbenchData() });
        yield return ("mur_building_workshop_repairshop_1", new WorkbenchBuildingData { Workbench = Repair(sample) });
        // Levels stop one below the tier, and each adds 29 buildings: tier 2 has 3 + 2 + 29 = 34,
        // tier 3 has 63.
        for (var level = 1; level < tier; level++)
        {
            foreach (var (id, product) in Workbenches)
                yield return ($"mur_building_production_{id}_{level}", Production(sample, $"mur_resourse_secondary_{product}_{level}"));
            foreach (var (id, product) in Workshops)
                yield return ($"mur_building_workshop_{id}_{level}", Production(sample, product));
            foreach (var id in Elements)
                yield return ($"mur_building_house_{id}_{level}", new BuildingData());
            foreach (var (id, item) in Warehouses)
                yield return ($"mur_building_storage_{id}_{level}", Warehouse(sample, item));
            foreach (var (id, product) in IdleResources)
                yield return ($"mur_building_idle_{id}_{level}", Production(sample, $"mur_resourse_primary_{product}", isIdle: true));
            // Six with the same id are fine, since Place keys them by instance id.
            for (var i = 0; i < 6; i++)
                yield return ("mur_building_storage_equipment_1", Container(sample, "mur_storage_equipment_15_slots", 15, ItemSample.Equipment));
            // A site for the next level's house, so the highest one is of the player's own tier.
            yield return ($"mur_construction_house_fire_{level + 1}", Construction(sample));
        }
    }

    /// <summary>
    /// Sets position and rotation on the building it is given, so the makers needn't.
    /// </summary>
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

    private static ContainerBuildingData Container(Sample sample, string id, int cells, Func<Sample, InventoryStackData> item) => new()
    {
        Inventories = { ItemSample.Inventory(sample, id, cells, 0.8, item) },
    };

    private static WarehouseBuildingData Warehouse(Sample sample, string item) => new()
    {
        Cells = { [item] = new WarehouseCellData { Amount = sample.Between(1, 2000) } },
    };

    /// <summary>
    /// Used for workbenches, workshops and idle buildings alike. The queue has one entry, which is
    /// in progress; the output cell holds a random material or nothing, whatever the product.
    /// </summary>
    private static WorkbenchBuildingData Production(Sample sample, string product, bool isIdle = false) => new()
    {
        Workbench = new WorkbenchData
        {
            LastUpdateTs = Sample.Now - 60,
            CraftLocalTs = Sample.Now - 60,
            AutoRepeat = sample.Chance(0.5),
            OutputInventories = { ItemSample.Inventory(sample, "murvel_workbench_output", 1, 0.5, ItemSample.Material) },
            CraftQueue =
            {
                new CraftQueueItemData
                {
                    // Idle buildings have recipes of their own, such as
                    // "mur_resourse_primary_wood_1_idle", and make one at a time.
                    RecipeId = isIdle ? product + "_idle" : product,
                    Amount = isIdle ? 1 : sample.Between(1, 40),
                    IsProducing = true,
                    Progress = sample.Fraction(0.1, 1),
                },
            },
        },
    };

    private static RepairWorkbenchData Repair(Sample sample) => new()
    {
        LastUpdateTs = Sample.Now - 60,
        InputInventories =
        {
            ItemSample.Inventory(sample, "murvel_repair_workbench_input", 1, 0.7, ItemSample.Equipment),
        },
    };

    /// <summary>
    /// Started an hour ago with 3540 seconds processed, so 60 seconds are still to be caught up.
    /// The collected materials are the first three of the tier, raw wood, stone and fiber of tier
    /// 1.
    /// </summary>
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
