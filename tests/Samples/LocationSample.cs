/*
 * Builds the state of each generated location: scenery, creatures, chests, live cells, fog and
 * visit history. Fill walks the location ids and has Generated make each location. Generated lets
 * Live lay out the cells first, then has Resource, Creature and Chest make objects, which Add
 * stores under fresh instance ids. Randomness and ids come from the shared Sample, so adding,
 * dropping or moving a draw shifts what later draws return for the same seed.
 */
using System.Globalization;
using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>Generated locations around the home, with all that stands in them.</summary>
internal static class LocationSample
{
    /// <summary>
    /// Fog takes one bit per cell, so 2304 cells fill 72 words of 32 bits.
    /// </summary>
    private const int FogCells = 48 * 48;

    private static readonly string[] ResourceObjects =
    [
        "mur_resourse_object_tree_1", "mur_resourse_object_stone_1", "mur_resourse_object_stone_2",
        "mur_resourse_object_fiber_1", "mur_resourse_object_berries_1", "mur_resourse_object_medicative_herb_bush_1",
        "mur_resourse_object_primary_scrap_1_pile",
    ];

    public static void Fill(Sample sample)
    {
        var player = sample.Player;
        foreach (var id in DesignIds.Locations(sample.Progress.Locations))
        {
            // The id is used twice, for the group on the global map and for the single location
            // inside it.
            sample.Profile.GlobalMapLocations[id] = new GlobalMapLocationData
            {
                Locations = { [id] = new LocationData { LocationGeneratedData = Generated(sample, id, density: sample.Progress.Tier < 4 ? 1 : 3.5) } },
            };
            player.VisitedLocations[id] = new VisitedLocationData
            {
                LastVisited = sample.Past(),
                GenSeedHistory = Sample.List(3, _ => sample.Between(1, 99)),
            };
            player.NavigationMap.UnlockedTeleportLocations.Add(id);
            // Each word is shifted right by 0 to 12, which clears that many of its top bits, so at
            // least 20 of its 32 cells stay revealed.
            player.NavigationMap.FogOfWar[id] = new NavigationMapFogOfWarData
            {
                RevealedMap = { Bits = [.. Sample.List(FogCells / 32, _ => uint.MaxValue >> sample.Between(0, 12))] },
            };
        }
    }

    public static LocationGeneratedData Generated(Sample sample, string id, double density)
    {
        // Members are set in the order written, so the location takes its own instance id before
        // Live takes those of the cells. Seed stops at int.MaxValue - 1 because Between adds one
        // to its upper bound, which would overflow at int.MaxValue.
        var location = new LocationGeneratedData
        {
            Version = id == DesignIds.HomeLocation ? 3 : 10,
            Seed = sample.Between(1, int.MaxValue - 1),
            NoiseShiftA = sample.Place(500),
            NoiseScaleA = sample.Fraction(0.5, 2),
            NoiseShiftB = sample.Place(500),
            NoiseScaleB = sample.Fraction(0.5, 2),
            LastUpdateTs = sample.Past(3),
            InstanceId = sample.NextInstanceId(),
            Triggers = { ["gate_open"] = true },
            Live = Live(sample, id),
            AggressiveBot = new LocationAggresiveBotData { Ts = (int)Sample.Now - 600, Budget = 2 },
        };
        location.GlobalState.Int["wave"] = sample.Between(1, 5);

        // Objects refer to cells by id, so Live must have run by now. Without any cells, Pick in
        // Placer would throw.
        string[] cells = [.. location.Live.LiveCells.Keys];
        // The casts cut off fractions. Density 1 gives 160 resources, 36 creatures and 16 chests;
        // density 3.5 gives 560, 126 and 56.
        Add(sample, location.ResourceObjects, (int)(160 * density), () => Resource(sample, id, cells));
        Add(sample, location.Characters, (int)(36 * density), () => Creature(sample, id, cells));
        Add(sample, location.LootObjects, (int)(16 * density), () => Chest(sample));
        Add(sample, location.DragBoxes, 1, () => ("survey_safe", new DragboxObjectData { Position = sample.Place(60) }));
        location.Landmarks.Landmarks[sample.NextInstanceId()] = new LandmarkObjectData
        {
            LandmarkId = "landmark_lookout",
            Discovered = true,
            Position = sample.Place(80),
        };
        return location;
    }

    /// <summary>
    /// Ids come from the counter of the whole save, so keys do not clash between the collections
    /// either. A count of zero adds nothing.
    /// </summary>
    private static void Add(
        Sample sample, LocationObjectsData objects, int count, Func<(string Id, LocationObjectData Item)> create)
    {
        for (var i = 0; i < count; i++)
        {
            var (id, item) = create();
            objects.Objects[sample.NextInstanceId()] = new LocationObjectItemData { DescriptionId = id, Item = item };
        }
    }

    private static (string Id, LocationObjectData Item) Resource(Sample sample, string location, string[] cells) =>
        (sample.Pick(ResourceObjects), new ResourceObjectData
        {
            DurabilityInv = sample.Chance(0.3) ? sample.Between(0.01, 0.9) : 0,
            PrefabIndex = sample.Between(0, 4),
            SnapMode = 1,
            Position = sample.Place(100),
            Rotation = new(0, sample.Between(0, 359), 0),
            Scale = new(1, 1, 1),
            LivePlacer = Placer(sample, cells, DesignIds.Placer(location, "trees")),
        });

    /// <summary>
    /// One pick of the species decides both the creature and the avatar id returned with it; two
    /// picks could leave them at odds.
    /// </summary>
    private static (string Id, LocationObjectData Item) Creature(Sample sample, string location, string[] cells)
    {
        var species = sample.Pick(DesignIds.Species);
        var creature = CharacterSample.Creature(sample, species);
        creature.LivePlacer = Placer(sample, cells, DesignIds.Placer(location, "murvels"));
        return (DesignIds.Avatar(species), creature);
    }

    private static (string Id, LocationObjectData Item) Chest(Sample sample) =>
        ("mur_loot_object_nest_junk_home", new LootObjectData
        {
            Unlocked = sample.Chance(0.5),
            Position = sample.Place(100),
            Inventories = { ItemSample.Inventory(sample, "mur_inventory_loot_5", 5, 0.6) },
        });

    /// <summary>
    /// Gives null in about 40 percent of calls, and then draws nothing more. Otherwise it ties the
    /// object to a random cell and to a manager, whose name must be one that Live also uses as a
    /// layer key. PoolingHashId has 40 variants per manager, so objects can share one.
    /// </summary>
    private static LocationObjectLivePlacerData? Placer(Sample sample, string[] cells, string manager) => sample.Chance(0.4)
        ? null
        : new LocationObjectLivePlacerData
        {
            LiveCellId = sample.Pick(cells),
            PlacerManagerId = manager,
            GenItemId = sample.Between(1, 400).ToString(CultureInfo.InvariantCulture),
            GenItemPos = sample.Place(100),
            PoolingHashId = $"{manager}_{sample.Between(1, 40)}",
            BudgetUsed = true,
        };

    /// <summary>
    /// Lays out 25 cells, each with a layer for both managers that Resource and Creature name.
    /// Sample.Map throws on a duplicate key, which fresh instance ids rule out.
    /// </summary>
    private static LocationLiveData Live(Sample sample, string location) => new()
    {
        StartTs = (int)sample.Past(3),
        LiveCells = Sample.Map(
            Sample.List(25, _ => sample.NextInstanceId()),
            _ => new LocationLiveCellData
            {
                Position = sample.Place(100),
                Layers =
                {
                    [DesignIds.Placer(location, "trees")] = new LocationLiveCellLayerData { Ts = sample.Between(1, 9000) },
                    [DesignIds.Placer(location, "murvels")] = new LocationLiveCellLayerData { Ts = sample.Between(1, 9000) },
                },
            }),
    };
}
