/*
 * Reworks the home of a save for data version 83: resources first, then loot chests, the ship, the
 * geoblocker and a start chest. Run finds the home and passes one QuestProgress and one
 * InstanceIds through all the steps; each step asks the quests what the player still needs and
 * adds entries under ids from that shared source. The ids are saved once, at the end. The steps
 * for buildings skip what the home already has, while the loot chests depend on the quests alone.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration83;

/// <summary>
/// Brings what the new story of the first tier needs to the homes of old players: the fallen ship, chests with parts of it and
/// the blocked way to the field, each as far along as the player's quests are.
/// </summary>
public sealed class Migration83_HomeLocationRework : Migration
{
    /// <summary>
    /// Keys of the quest book. The subject numbers used with them count from 0, so subject 6 is the
    /// seventh. An open quest whose list is too short for the number counts as not complete there,
    /// but a completed quest counts as complete for any number.
    /// </summary>
    private const string Fallenship = "mur_quest_story_t1_fallenship";
    private const string Bombparts = "mur_quest_story_t1_bombparts";
    private const string Preparing = "mur_quest_story_t1_preparing";
    private const string Firststep = "mur_quest_story_t1_firststep";
    private const string Brotherspod = "mur_quest_story_t1_brotherspod";

    /// <summary>
    /// Given for each kind of the start content: four kinds make four cells of 20.
    /// </summary>
    private const int StartChestAmount = 20;

    private static readonly string[] _startChestContent =
    [
        "mur_resourse_primary_scrap_1", "mur_resourse_primary_wood_1", "mur_resourse_primary_stone_1", "mur_resourse_primary_fiber_1",
    ];

    public override void Run(RawNode data)
    {
        var home = HomeLocation.Of(data);
        var buildings = Locations.Buildings(home);
        // A home without buildings gets none of the changes below, not even the new resources.
        if (buildings.Count == 0)
            return;

        var quests = new QuestProgress(QuestBuilder.QuestBook(data));
        // All steps must take their ids from this one object; a second one made from the same data
        // would not know of the ids taken here but not yet saved.
        InstanceIds ids = InstanceIds.Of(data);
        HomeResources.Rework(home.GetOrCreateNode("location_generated_data", "resource_objects"), ids);
        AddLootObjects(home.GetOrCreateNode("location_generated_data", "loot_objects", "items"), quests, ids);
        AddSpaceship(buildings, quests, ids);
        AddGeoblocker(buildings, quests, ids);
        // Comes after the ship and the geoblocker, because the search for a free place looks at
        // the buildings and should find those two among them.
        AddStartChest(buildings, quests, ids);
        // Has to stay behind the last step that takes an id, or the save would not learn of the
        // ids taken later.
        ids.Save(data);
    }

    /// <summary>The subjects are those for which the player opens the chests.</summary>
    private static void AddLootObjects(RawNode lootObjects, QuestProgress quests, InstanceIds ids)
    {
        // Each chest is decided on its own. With the first subject of Bombparts complete and the
        // second open, only "bombparts_2" is added, so nobody is given a quest item for a subject
        // that is already done.
        if (!quests.CheckSubjectComplete(Fallenship, 6))
            Add("fallenship", "-32.18,1.222,10.42", "342,127.7,355.7", BuildPistol(), Loot("mur_resourse_primary_scrap_1", 10));
        if (!quests.CheckSubjectComplete(Bombparts, 0))
        {
            Add("bombparts_1", "-17,3.93,43", "3.9,0.1,3.2",
                Loot("mur_quest_item_bombparts_1", 1), Loot("mur_resourse_primary_fiber_1", 6), Loot("mur_resourse_primary_scrap_1", 8));
        }

        if (!quests.CheckSubjectComplete(Bombparts, 1))
        {
            Add("bombparts_2", "-31.11,7,51.03", "15,344.6,358.6",
                Loot("mur_quest_item_bombparts_2", 1), Loot("mur_resourse_primary_stone_1", 7), Loot("mur_resourse_primary_scrap_1", 5));
        }

        if (!quests.CheckSubjectComplete(Brotherspod, 5))
            Add("brotherspod_1", "-52.08,1.18,-16.62", null, Loot("mur_quest_item_brotherspod_1", 1));

        // Uses the loot node and the ids of the method around it. The name is only the end of the
        // chest's id: "bombparts_1" becomes "mur_loot_object_chest_bombparts_1".
        void Add(string name, string position, string? rotation, params RawNode[] cells) =>
            lootObjects.Add(ids.Take(), ObjectBuilder.BuildChest("mur_loot_object_chest_" + name, position, rotation, cells));

        static RawNode Loot(string id, int amount) => ObjectBuilder.BuildCellLimitedStackLoot(id, amount);
    }

    /// <summary>
    /// Built by hand because the pistol's stack carries a durability instead of an amount, which
    /// the helper for stack loot takes.
    /// </summary>
    private static RawNode BuildPistol() => new()
    {
        ["stack"] = new RawNode
        {
            ["_t"] = "durability",
            ["durability"] = 0.65,
            ["id"] = "mur_weapon_range_pistol_1_common",
            ["is_loot"] = true,
        },
    };

    private static void AddSpaceship(RawNode buildings, QuestProgress quests, InstanceIds ids)
    {
        // Any stage counts, under construction or finished, so a player never gets a second ship.
        if (ContainsBuildingFamily(buildings, "mur_construction_spaceship_", "mur_building_spaceship"))
            return;

        // The first open subject decides. Fallenship 7 open gives stage 1, even if Brotherspod 8
        // is complete; Fallenship 7 complete and Brotherspod 8 open gives 2; both complete give 3.
        int stage = !quests.CheckSubjectComplete(Fallenship, 7) ? 1 : !quests.CheckSubjectComplete(Brotherspod, 8) ? 2 : 3;
        buildings.Add(ids.Take(), ObjectBuilder.Entry($"mur_construction_spaceship_{stage}", new RawNode
        {
            ["_t"] = "collection",
            ["collection"] = new RawNode(),
            ["p"] = "-34.07,0.15,12.25",
            ["r"] = ",328,",
        }));
    }

    /// <summary>Its place comes from the location's design.</summary>
    private static void AddGeoblocker(RawNode buildings, QuestProgress quests, InstanceIds ids)
    {
        if (ContainsBuildingFamily(buildings, "mur_construction_geoblocker_home_field_", "mur_building_geoblocker_home_field"))
            return;

        // Firststep matters only once this is true: an open Bombparts 5 gives "_1", a complete one
        // gives "_2" while Firststep 1 is open, and the finished building after that.
        bool isBombBuilt = quests.CheckSubjectComplete(Bombparts, 5);
        string id = !isBombBuilt ? "mur_construction_geoblocker_home_field_1"
            : !quests.CheckSubjectComplete(Firststep, 1) ? "mur_construction_geoblocker_home_field_2"
            : "mur_building_geoblocker_home_field";
        buildings.Add(ids.Take(), ObjectBuilder.Entry(id, new RawNode
        {
            ["_t"] = isBombBuilt ? "building" : "collection",
            ["collection"] = new RawNode(),
            ["gen_reference_tag"] = "home_field_geoblocker",
        }));
    }

    private static void AddStartChest(RawNode buildings, QuestProgress quests, InstanceIds ids)
    {
        // The chest is for players who are not past this subject and own no storage chest, not
        // even one under construction.
        if (quests.CheckSubjectComplete(Preparing, 2)
            || ContainsBuildingFamily(buildings, "mur_construction_storage_chest_", "mur_building_storage_chest_"))
            return;

        RawNode[] cells = [.. _startChestContent.Select(id => ObjectBuilder.BuildCellLimitedStackLoot(id, StartChestAmount))];
        // The place is worked out before Add runs, so the new chest is not yet among the buildings
        // that are searched.
        buildings.Add(ids.Take(), ObjectBuilder.Entry("mur_building_storage_chest_1", new RawNode
        {
            ["_t"] = "container",
            ["align_to_grid"] = true,
            ["p"] = ChestPlace.FindFreeChestPosition(buildings),
            ["inventories"] = new RawList { ObjectBuilder.BuildInventory("mur_chest_10_slots", cells) },
        }));
    }

    /// <summary>
    /// Compares only the start of each "description_id", so one prefix covers all stages or sizes
    /// that follow it.
    /// </summary>
    private static bool ContainsBuildingFamily(RawNode buildings, string constructionPrefix, string buildingPrefix) =>
        buildings.Keys.Select(key => buildings.TryGetNode(key).GetString("description_id")).Any(id =>
            id.StartsWith(constructionPrefix, StringComparison.Ordinal) || id.StartsWith(buildingPrefix, StringComparison.Ordinal));
}
