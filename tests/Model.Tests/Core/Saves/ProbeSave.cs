/*
 * Builds one profile in memory from the id lists of "saved-ids.tsv", so that the migrated ids all
 * stand in a record of the kind that belongs to them. Build fills the player first, then the pets,
 * then one location per location id, and last puts buildings, orders, stacks, loot, resources and
 * characters into "home". Kinds of buildings are told from their ids, while stacks and recipes are
 * looked up in the loaded content. World objects and pets' characters share one counter for their
 * instance ids, which is itself part of the profile.
 */
using System.Text.RegularExpressions;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Migrations;

namespace Murvel.Model.Tests.Core;

/// <summary>A save of the last migration's version that holds every id which the migrations can leave in one.</summary>
internal sealed partial class ProbeSave
{
    /// <summary>
    /// Each row is a kind, a tab and an id. A lookup keeps the rows of a kind in file order and
    /// gives an empty sequence for a kind that has no rows, so a misspelt kind adds nothing and
    /// raises no error.
    /// </summary>
    public static readonly ILookup<string, string> Ids = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Saves", "saved-ids.tsv"))
        .Select(line => line.Split('\t')).ToLookup(row => row[0], row => row[1]);

    private readonly ProfileData _profile = new();
    private readonly References _references = TestContent.Load(null);

    private PlayerData Player => _profile.Player;

    public static ProfileData Build()
    {
        var probe = new ProbeSave();
        probe.AddPlayer();
        probe.AddPets();
        // "home" must be among these ids, because AddHome gets its location from here by that key.
        foreach (var id in Ids["locations"])
            probe._profile.GlobalMapLocations[id] = new GlobalMapLocationData { Locations = { [id] = NewLocation() } };
        probe.AddHome(probe._profile.GlobalMapLocations["home"].Locations["home"]);
        return probe._profile;
    }

    /// <summary>
    /// The generated data is set here because AddHome fills its object lists without a null check.
    /// </summary>
    private static LocationData NewLocation() => new() { LocationGeneratedData = new LocationGeneratedData { Version = 3, Seed = 7 } };

    /// <summary>The kind of record that the migrations write for a building, told from its id alone.</summary>
    private static BuildingData NewBuilding(string id) => id switch
    {
        "mur_construction_geoblocker_home_field_2" => new BuildingData(),
        _ when Collected().IsMatch(id) => new CollectionBuildingData(),
        _ when id.Contains("construction_") => new ConstructionBuildingData(),
        _ when Warehouse().IsMatch(id) => new WarehouseBuildingData(),
        _ when id.Contains("_storage_") || id.Contains("_chest_") => new ContainerBuildingData(),
        _ when id.Contains("_repairshop_") => new WorkbenchBuildingData { Workbench = new RepairWorkbenchData() },
        _ when id.Contains("_feeder_") => new WorkbenchBuildingData { Workbench = new PetFeederWorkbenchData() },
        _ when Workbench().IsMatch(id) => new WorkbenchBuildingData { Workbench = new WorkbenchData() },
        _ => new BuildingData(),
    };

    /// <summary>
    /// The second alternative isn't anchored and overlaps with the plain "construction_" case of
    /// NewBuilding, so this pattern has to be tried before it. The one geoblocker that is matched
    /// by its whole id comes earlier still.
    /// </summary>
    [GeneratedRegex("^mur_collection_|construction_(spaceship|geoblocker_home_field)")]
    private static partial Regex Collected();

    /// <summary>
    /// Tried before the general "_storage_" case, which would otherwise make these stores plain
    /// containers.
    /// </summary>
    [GeneratedRegex("_storage_(wood|stone|cloth|scrap|food)_")]
    private static partial Regex Warehouse();

    /// <summary>
    /// Repair shops and feeders are matched before this pattern, since their workbenches need data
    /// classes of their own.
    /// </summary>
    [GeneratedRegex("_(workshop|production|idle|generator|incubator)_")]
    private static partial Regex Workbench();

    private void AddPlayer()
    {
        // One day, in seconds, before the test clock's present.
        Player.FirstLaunchTs = new TestClock().Now - 86400;
        Player.DataVersion.Version = MigrationManager.GetLastVersion();
        Player.Character.AvatarId = "player";
        Player.Character.MobLevel = 1;
        Player.GlobalMap.GlobalMapLocationId = "home";
        Player.GlobalMap.IsInsideLocation = true;
        // The profile has room for one tree only, so the last row of the kind wins.
        Player.NexusTree.NexusTreeId = Ids["nexus_tree"].Last();
        foreach (var id in Ids["inventory_stacks"])
            Player.ShopV2Inbox.Items.Add(new ShopV2InboxItemData { Id = id, Count = 1, ItemType = "GIFT" });
        foreach (var id in Ids["quests"])
            Player.Quests.Quests[id] = new QuestData { IsComplete = true, IsRewardCollected = true };
    }

    private void AddPets()
    {
        foreach (var id in Ids["proto_pets"])
        {
            // Brings the pet's id to the spelling of the avatars: "murvel_fire_fox" becomes
            // "firefox".
            var form = id["murvel_".Length..].Replace("fire_fox", "firefox");
            // The avatar may have a number before the form, as in "mur_avatar_murvel_12_firefox".
            // Single throws when no avatar or more than one fits, so a pet can't get a wrong one
            // unnoticed.
            var avatar = Ids["avatars"].Single(avatar => Regex.IsMatch(avatar, $@"^mur_avatar_murvel_(\d+_)?{form}$"));
            // Pets take the perks in turn and start over when the list ends. This has to read the
            // index before the next statement raises it.
            var perk = Ids["perks"].ElementAt(Player.PetsData.Index % Ids["perks"].Count());
            // The keys run downwards: index 0 gives "-11", index 1 gives "-12". The index is
            // raised within the key, once per pet.
            Player.PetsData.OwnedPets[$"{-11 - Player.PetsData.Index++}"] = new PetData
            {
                ProtoPetId = id,
                PetSkinId = id,
                CharacterInstanceId = NextId(),
                CharacterData = new CharacterData { AvatarId = avatar, MobLevel = 1, Perks = [perk] },
            };
        }
    }

    private void AddHome(LocationData home)
    {
        var (buildings, objects) = (home.Builder.Buildings, home.LocationGeneratedData!);
        foreach (var id in Ids["buildings"])
            Add(buildings, id, NewBuilding(id));
        foreach (var id in Ids["recipes"])
        {
            // Repair recipes go to the repair shop by their suffix. For the others First throws if
            // no building's workbench lists the recipe.
            var maker = id.EndsWith("_repair")
                ? "mur_building_workshop_repairshop_1"
                : _references.Buildings.Values.OfType<WorkbenchBuildingDescription>()
                    .First(bench => _references.Workbenches[bench.Workbench].RecipeIds.Contains(id)).Id;
            // The cast fails if the id patterns don't see a workbench in a building that the
            // content calls one. Each recipe gets a building of its own, besides those added from
            // the list of buildings.
            var workbench = (WorkbenchBuildingData)NewBuilding(maker);
            workbench.Workbench!.CraftQueue.Add(new CraftQueueItemData { RecipeId = id, Amount = 1 });
            Add(buildings, maker, workbench);
        }

        // Ten stacks fill one chest of ten slots, so 23 stacks would make chests of 10, 10 and 3.
        foreach (var items in Ids["inventory_stacks"].Chunk(10))
            Add(buildings, "mur_building_storage_chest_1", new ContainerBuildingData { Inventories = { Inventory("mur_chest_10_slots", items) } });
        foreach (var id in Ids["loot_objects"])
            Add(objects.LootObjects, id, new LootObjectData { Inventories = { Inventory("mur_inventory_loot_5", "mur_tools_axe_1") } });
        foreach (var id in Ids["resource_objects"])
            Add(objects.ResourceObjects, id, new ResourceObjectData());
        foreach (var id in Ids["avatars"].Except(["player"]))
            Add(objects.Characters, id, new CharacterData { AvatarId = id, MobLevel = 1 });
    }

    /// <summary>
    /// Cells are keyed by position, from "0" on, in the order of the items.
    /// </summary>
    private InventoryData Inventory(string id, params string[] items) => new()
    {
        Id = id,
        Cells = items.Index().ToDictionary(item => $"{item.Index}", item => new InventoryCellData { Stack = Stack(item.Item) }),
    };

    /// <summary>
    /// The description decides the data class, so that a stack carries the field that its kind
    /// needs, durability or amount.
    /// </summary>
    private InventoryStackData Stack(string id) => _references.InventoryStacks[id] switch
    {
        DurabilityInventoryStackDescription => new DurabilityInventoryStackData { Id = id, Durability = 0.5 },
        LimitedInventoryStackDescription => new LimitedInventoryStackData { Id = id, Amount = 1 },
        _ => new InventoryStackData { Id = id },
    };

    /// <summary>
    /// The id goes into the description and the key is always a new instance id, so the same
    /// building can be added many times.
    /// </summary>
    private void Add(LocationObjectsData objects, string id, LocationObjectData item) =>
        objects.Objects[NextId()] = new LocationObjectItemData { DescriptionId = id, Item = item };

    /// <summary>
    /// The counter is raised before the offset is added: a counter of 0 gives "100001".
    /// </summary>
    private string NextId() => $"{++Player.WorldObjectSystem.InstanceIdCounter + 100_000}";
}
