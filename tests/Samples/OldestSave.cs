/*
 * Turns a profile into JSON text with an older layout. Write serializes the profile, reads the
 * text back as a tree of raw nodes, reshapes that tree in place, turns it into text again and
 * swaps item ids there. WritePets and WriteTutorial handle the player's side, while WriteLocation
 * handles each location and hands its buildings to WriteBuilding, which uses WriteStorage for
 * warehouses. The id swap comes last, so it also reaches ids that the earlier steps moved or
 * rebuilt.
 */
using System.Globalization;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Samples;

/// <summary>
/// Writes a profile as the first version of the game would have: as rich, but with the records, the numbering and some of
/// the ids of that time.
/// </summary>
public static class OldestSave
{
    /// <summary>
    /// Keys directly under the player node. Write drops each one with all it holds.
    /// </summary>
    private static readonly string[] _laterRecords =
    [
        "nexus_tree", "battlepasses", "codex_book", "technologies", "world_object_system", "mastery_tokens",
        "mastery_abilities", "navigation_map", "character_instance_id", "clan_builder_request_stash_system",
    ];

    /// <summary>
    /// WritePets deals these out in turn. The ending _shiny belongs to the skin alone and is cut
    /// off to get the species id.
    /// </summary>
    private static readonly string[] _pets =
    [
        "murvel_fire_fox_1", "murvel_cat_1", "murvel_cat_2", "murvel_cat_3", "murvel_lizard_1", "murvel_lizard_2",
        "murvel_fish_1", "murvel_lynx_2", "murvel_beaver_1", "murvel_rabbit_1_shiny", "murvel_dog_2", "murvel_owl_1",
    ];

    /// <summary>Most items had a level more.</summary>
    private static readonly (string Id, string OldId)[] _items =
    [
        ("mur_tools_pickaxe_1", "mur_tools_pickaxe_2"),
        ("mur_weapon_melee_sword_1_common", "mur_weapon_melee_sword_2_common"),
        ("mur_weapon_range_pistol_1_common", "mur_weapon_range_pistol_2_common"),
        ("mur_armor_body_3_common", "mur_armor_body_4_common"),
        ("mur_armor_body_2_common", "mur_armor_body_3_common"),
        ("mur_resourse_secondary_plank_3", "mur_resourse_secondary_plank_4"),
        ("mur_resourse_secondary_plank_2", "mur_resourse_secondary_plank_3"),
        ("mur_resourse_secondary_plank_1", "mur_resourse_secondary_plank_2"),
    ];

    public static string Write(ProfileData profile)
    {
        // The detour through text gives a tree of its own, so the edits below leave the caller's
        // profile as it was.
        RawNode save = JSONUtil.ReadJsonUnwrap(DataUtil.DataToJsonStr(DataToJsonGen.SerializeProfileData, profile));
        RawNode player = save.GetNode("player");
        foreach (var key in _laterRecords)
            player.Remove(key);
        player.GetNode("data_version").Remove("version");
        player.GetNode("data_version")["build_version"] = "0.1.0";
        player.TryGetNode("visited_locations").Remove("mur_loc_farm_region_2_island");
        // The look moves from the character up to the player, with fixed values in place of those
        // the profile had.
        player["customization"] = new RawNode { ["skin_color"] = 2, ["hair_color"] = 5, ["hair"] = "hair_4", ["gender"] = 1 };
        player.GetNode("character").Remove("customization");
        WritePets(player.GetNode("pets"));
        WriteTutorial(player.GetNode("quests").GetNode("quests"));

        foreach (RawNode group in save.GetNode("global_map_locations").GetNodes())
        {
            foreach (RawNode location in group.GetNode("locations").GetNodes())
                WriteLocation(location);
        }

        // Only the home gets version 1; WriteLocation leaves the version of the other locations
        // alone.
        save.GetNode("global_map_locations").TryGetPath("home", "locations", "home", "location_generated_data")["version"] = 1;
        var text = JSONUtil.ToJsonText(save, minify: true);
        // The order of the pairs matters: a higher level must move up before the one below takes
        // its id. If body_2 came first, it would turn into body_3 and then into body_4. The swap
        // works on plain text, so it changes keys as well as values, and also longer ids that
        // contain a listed one.
        foreach (var (id, oldId) in _items)
            text = text.Replace(id, oldId, StringComparison.Ordinal);
        return text;
    }

    /// <summary>
    /// Values follow from a pet's position alone. Index 9 gets species murvel_rabbit_1, skin
    /// murvel_rabbit_1_shiny, rank 3, mp 27 and exp 1350. From index 12 on the names repeat, and
    /// each keeps its rank, because 12 names are a multiple of the 6 ranks.
    /// </summary>
    private static void WritePets(RawNode pets)
    {
        pets.Remove("pet_stats");
        var index = 0;
        foreach (RawNode pet in pets.GetNode("owned_pets").GetNodes())
        {
            var id = _pets[index % _pets.Length];
            pet["proto_pet_id"] = id.Replace("_shiny", "", StringComparison.Ordinal);
            pet["pet_skin_id"] = id;
            pet["rank"] = index % 6;
            pet["mp"] = index * 3;
            pet["exp"] = 150.0 * index;
            pet.Remove("character_instance_id");
            RawNode character = pet.GetNode("character_data");
            character.Remove("rank");
            character.Remove("persistent_perks");
            character["perks"] = new RawList { "buff_attack_5", "debuff_appetite_10" };
            index++;
        }
    }

    /// <summary>
    /// Adds one quest that is still active although its 27 subjects are all complete, and one that
    /// is complete without subjects. A quest already under either key is replaced.
    /// </summary>
    private static void WriteTutorial(RawNode quests)
    {
        var subjects = new RawList();
        for (var i = 0; i < 27; i++)
            subjects.Add(new RawNode { ["is_complete"] = true });
        quests["mur_quest_soft_tutorial_01"] = new RawNode { ["is_active"] = true, ["subjects"] = subjects };
        quests["mur_quest_context_tutorial_technology"] = new RawNode { ["is_complete"] = true, ["subjects"] = new RawList() };
    }

    private static void WriteLocation(RawNode location)
    {
        RawNode builder = location.GetNode("builder");
        RawNode buildings = builder.TryGetNode("buildings");
        builder.Remove("buildings");
        builder["furnitures"] = Number(buildings);
        // This walks the collection that was just taken out of the builder. Number put its
        // entries, not clones of them, under furnitures, and the edits reach the save only through
        // those.
        foreach (RawNode entry in buildings.TryGetNode("items").GetNodes())
            WriteBuilding(entry.GetNode("item"));

        RawNode generated = location.TryGetNode("location_generated_data");
        // Numbers start from 0 again for each kind, so the same number can occur in all three.
        foreach (var kind in (ReadOnlySpan<string>)["resource_objects", "loot_objects", "characters"])
            generated[kind] = Number(generated.TryGetNode(kind));
        foreach (RawNode entry in generated.TryGetPath("resource_objects", "items").GetNodes())
        {
            RawNode item = entry.GetNode("item");
            // Must be read before d is removed: a d of 0.3 gives amount 3, a d of 0.7 gives 1.
            item["amount"] = item.GetDouble("d") < 0.5 ? 3 : 1;
            item.Remove("d");
        }
    }

    /// <summary>Every collection of objects had numbers of its own.</summary>
    private static RawNode Number(RawNode collection)
    {
        // The count before each insert serves as the key. Three entries get 0, 1 and 2, and index
        // becomes 3, the next free number. The former keys are lost.
        var items = new RawNode();
        foreach (RawNode entry in collection.TryGetNode("items").GetNodes())
            items[items.Count.ToString(CultureInfo.InvariantCulture)] = entry;
        return new RawNode { ["index"] = items.Count, ["items"] = items };
    }

    private static void WriteBuilding(RawNode building)
    {
        // A position in space becomes a place on a grid. The cast cuts toward zero, then 40 is
        // added, and the height is dropped: X -3.7 and Z 5.2 give x 37 and y 45.
        System.Numerics.Vector3 position = building.GetVector3("p");
        building.Remove("p");
        building["x"] = (int)position.X + 40;
        building["y"] = (int)position.Z + 40;
        building.TryGetNode("preserved_building_data").Remove("p");
        if (building.GetString("_t") == "warehouse")
            WriteStorage(building);

        RawNode workbench = building.TryGetNode("workbench");
        // Renames the queue, but only on a workbench that has one.
        if (workbench.Remove("craft_queue", out var queue))
            workbench["recipe_queue"] = queue;
        if (workbench.GetString("_t") == "repair_workbench")
        {
            // TryAdd leaves a list that is already there untouched and fills in an empty inventory
            // otherwise.
            workbench.TryAdd("output_inventories", new RawList { new RawNode { ["cells"] = new RawNode() } });
            workbench.TryAdd("stash_inventories", new RawList { new RawNode { ["cells"] = new RawNode() } });
        }
    }

    /// <summary>Warehouses were chests.</summary>
    private static void WriteStorage(RawNode building)
    {
        // Warehouse cells are keyed by item id, but a container has numbered slots, so the id
        // moves into the stack. A first cell "wood" with amount 40 becomes slot 0, holding a
        // limited stack of 40 wood.
        var cells = new RawNode();
        foreach (var (id, cell) in building.GetNode("cells"))
        {
            cells[cells.Count.ToString(CultureInfo.InvariantCulture)] = new RawNode
            {
                ["stack"] = new RawNode { ["_t"] = "limited", ["amount"] = ((RawNode)cell!).GetInt("amount"), ["id"] = id },
            };
        }

        // The old cells may go only now that the loop has read them.
        building.Remove("cells");
        building["_t"] = "container";
        building["inventories"] = new RawList { new RawNode { ["id"] = "mur_chest_20_slots", ["cells"] = cells } };
    }
}
