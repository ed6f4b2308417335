/*
 * Replaces the ids in one location with numbers from the shared InstanceIds, through one IdRemap
 * for each kind, so that equal old ids of different kinds stay apart. Run deals with the reserved
 * ids, rebuilds each collection, points the placers to the new cells and landmarks, and turns
 * furnitures into buildings at the end. An IdRemap gives the same new number whenever it is asked
 * for the same old id, which keeps references and objects together. After Run, Characters and
 * Buildings let the caller follow references from outside the location.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration65;

/// <summary>Numbers everything in one location anew. What used to be furniture is a building from now on.</summary>
internal sealed class LocationRenumbering(InstanceIds ids, string locationId, RawNode location)
{
    /// <summary>What the location's design calls the buildings that it comes with, by their old numbers.</summary>
    private static readonly Dictionary<(string Location, string Building), string> _genReferenceTagTable = new()
    {
        [("mur_loc_farm_region_1_canyon", "0")] = "canyon_teleport",
        [("mur_loc_farm_region_1_canyon", "1")] = "canyon_boat",
        [("mur_loc_farm_region_1_coastline", "0")] = "coastline_teleport",
        [("mur_loc_farm_region_1_coastline", "1")] = "coastline_bridge",
        [("mur_loc_farm_region_1_field", "0")] = "field_bridge",
        [("mur_loc_farm_region_1_foothill", "0")] = "foothill_teleport",
        [("mur_loc_farm_region_1_foothill", "1")] = "foothill_bridge",
        [("mur_loc_farm_region_1_forest", "0")] = "forest_teleport",
        [("mur_loc_farm_region_1_island", "0")] = "island_teleport",
        [("mur_loc_farm_region_1_plateau", "0")] = "plateau_teleport",
    };

    private readonly IdRemap _resourceObjects = new(ids);
    private readonly IdRemap _lootObjects = new(ids);
    private readonly IdRemap _liveCells = new(ids);
    private readonly IdRemap _landmarks = new(ids);

    public IdRemap Characters { get; } = new(ids);

    public IdRemap Buildings { get; } = new(ids);

    public void Run()
    {
        var generated = location.TryGetNode("location_generated_data");
        generated["instance_id"] = ids.Take();

        var live = generated.TryGetNode("live");
        // Reserved ids go through the same remaps as the objects, so an id found both here and in
        // a collection gets one new number, not two.
        RenumberReserved(live.TryGetNode("pool"));
        Renumber(generated.TryGetNode("characters"), "items", Characters);
        Renumber(generated.TryGetNode("resource_objects"), "items", _resourceObjects);
        Renumber(generated.TryGetNode("loot_objects"), "items", _lootObjects);
        Renumber(live, "cells", _liveCells);
        Renumber(generated.TryGetNode("landmarks"), "landmarks", _landmarks);
        foreach (string kind in (ReadOnlySpan<string>)["characters", "resource_objects", "loot_objects"])
            RelinkPlacers(generated.TryGetPath(kind, "items"));

        RenumberBuildings(location.TryGetNode("builder"));
    }

    private static void Renumber(RawNode collection, string key, IdRemap remap)
    {
        collection.Remove("index");
        // Rebuild returns a new node with the same values in the same order, so a reference to the
        // old collection taken before this no longer leads into the save.
        collection[key] = remap.Rebuild(collection.TryGetNode(key));
    }

    /// <summary>Numbers were set aside for objects that are to appear again.</summary>
    private void RenumberReserved(RawNode pool)
    {
        // One list is enough for the three kinds, because new numbers aren't shared between them.
        // An old id 3 in all three lists becomes three numbers, as each list uses the remap of its
        // own kind.
        var reserved = new RawList();
        Take("reserved_character_instance_ids", Characters);
        Take("reserved_resource_object_instance_ids", _resourceObjects);
        Take("reserved_loot_object_instance_ids", _lootObjects);
        pool.Add("reserved_instance_ids", reserved);

        void Take(string key, IdRemap remap)
        {
            reserved.AddRange(pool.GetStringList(key).Select(remap.Exchange));
            pool.Remove(key);
        }
    }

    /// <summary>Objects know the cell and the landmark that placed them.</summary>
    private void RelinkPlacers(RawNode objects)
    {
        foreach (string id in objects.Keys)
        {
            // The paths are read after the collections were rebuilt, so the keys here are new ids.
            // A placer whose cell or landmark is no longer in the location still gets a number,
            // because Exchange takes one for an unknown id.
            var placer = objects.TryGetPath(id, "item", "live_placer");
            if (placer.ContainsKey("live_cell_id"))
                placer["live_cell_id"] = _liveCells.Exchange(placer.GetString("live_cell_id"));
            if (placer.ContainsKey("landmark_id"))
                placer["landmark_id"] = _landmarks.Exchange(placer.GetString("landmark_id"));
        }
    }

    private void RenumberBuildings(RawNode builder)
    {
        builder.Remove("foundaments");
        builder.Remove("walls");
        var furnitures = builder.TryGetNode("furnitures");
        var entries = furnitures.TryGetNode("items");
        // Buildings are converted while they still have their old keys, since the tag table is
        // searched by those; after Renumber no row could be relied on to match.
        foreach (string key in entries.Keys)
            ConvertBuilding(key, entries.TryGetPath(key, "item"));

        Renumber(furnitures, "items", Buildings);
        // The same node goes back in under its new name, with whatever else it holds beside its
        // items.
        builder.Remove("furnitures");
        builder.Add("buildings", furnitures);
    }

    private void ConvertBuilding(string key, RawNode building)
    {
        if (building.GetString("_t") == "furniture")
            building["_t"] = "building";
        // Building 0 of the canyon becomes canyon_teleport. A number means something only together
        // with its location, so 0 in the field is field_bridge.
        if (_genReferenceTagTable.TryGetValue((locationId, key), out string? tag))
            building["gen_reference_tag"] = tag;
        // The scrap heap at home stood half a building too far to the west.
        if (locationId == "home" && building.GetInt("x") == 21 && building.GetInt("y") == 46)
            building["x"] = 22;
    }
}
