/*
 * Finishes tier 1 buildings that are still under construction, in every location that
 * Locations.All gives and not only at home. A table tells the finished id and record kind for each
 * unfinished id; a match gets the new id and a fresh record that keeps only its placement. The
 * finished ids are not themselves keys of the table, so a second run changes nothing.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Buildings of the first tier need no construction any more: those under construction are finished.</summary>
public sealed class Migration81_RemoveT1ConstructionState : Migration
{
    /// <summary>Where the finished building stands. Everything else begins anew.</summary>
    private static readonly string[] _placeKeys = ["p", "r", "rotation", "gen_reference_tag", "align_to_grid"];

    /// <summary>The finished building and the kind of its record.</summary>
    private static readonly Dictionary<string, (string Id, string Kind)> _renameTable = new()
    {
        ["mur_construction_workshop_universalworkbench_1"] = ("mur_building_workshop_universalworkbench_1", "workbench"),
        ["mur_construction_storage_chest_1"] = ("mur_building_storage_chest_1", "container"),
        ["mur_construction_production_clothworkbench_1"] = ("mur_building_production_clothworkbench_1", "workbench"),
        ["mur_construction_workshop_equipworkbench_1"] = ("mur_building_workshop_equipworkbench_1", "workbench"),
        ["mur_construction_house_fire_1"] = ("mur_building_house_fire_1", "building"),
        ["mur_construction_house_earth_1"] = ("mur_building_house_earth_1", "building"),
        ["mur_construction_house_electro_1"] = ("mur_building_house_electro_1", "building"),
        ["mur_construction_house_water_1"] = ("mur_building_house_water_1", "building"),
        ["mur_construction_workshop_feeder_1"] = ("mur_building_workshop_feeder_1", "workbench"),
        ["mur_construction_functional_merger_1"] = ("mur_building_functional_merger_1", "building"),
        ["mur_construction_production_furnace_1"] = ("mur_building_production_furnace_1", "workbench"),
        ["mur_construction_production_stoneworkbench_1"] = ("mur_building_production_stoneworkbench_1", "workbench"),
        ["mur_construction_workshop_healworkbench_1"] = ("mur_building_workshop_healworkbench_1", "workbench"),
        ["mur_building_construction_murequipworkbench_1"] = ("mur_building_workshop_murequipworkbench_1", "workbench"),
        ["mur_construction_production_woodworkbench_1"] = ("mur_building_production_woodworkbench_1", "workbench"),
        ["mur_construction_workshop_repairshop_1"] = ("mur_building_workshop_repairshop_1", "workbench"),
        ["mur_construction_storage_wood_1"] = ("mur_building_storage_wood_1", "warehouse"),
        ["mur_construction_storage_murequipment_1"] = ("mur_building_storage_murequipment_1", "container"),
        ["mur_construction_storage_cloth_1"] = ("mur_building_storage_cloth_1", "warehouse"),
        ["mur_construction_storage_scrap_1"] = ("mur_building_storage_scrap_1", "warehouse"),
        ["mur_construction_storage_equipment_1"] = ("mur_building_storage_equipment_1", "container"),
        ["mur_construction_storage_stone_1"] = ("mur_building_storage_stone_1", "warehouse"),
        ["mur_construction_storage_food_1"] = ("mur_building_storage_food_1", "warehouse"),
        ["mur_construction_storage_resourse_unique_1"] = ("mur_building_storage_resourse_unique_1", "container"),
        ["mur_construction_personal_tent_1"] = ("mur_building_personal_tent_1", "building"),
    };

    /// <summary>
    /// The key of a building stays the same, so a pet whose workbench_instance_id names it still
    /// finds it. Only the contents of entries change, which is why the keys can be walked without a
    /// copy.
    /// </summary>
    public override void Run(RawNode data)
    {
        foreach ((_, var location) in Locations.All(data))
        {
            var buildings = Locations.Buildings(location);
            foreach (string key in buildings.Keys)
            {
                var entry = buildings.TryGetNode(key);
                // Ids that are not in the table are left as they are, such as
                // mur_construction_house_fire_2, whose construction goes on.
                if (_renameTable.TryGetValue(entry.GetString("description_id"), out var building))
                    Finish(entry, building.Id, building.Kind);
            }
        }
    }

    /// <summary>
    /// Builds a new record instead of cleaning the old one, so that no field of the construction
    /// can slip through unnoticed. A mur_construction_storage_chest_1 becomes a
    /// mur_building_storage_chest_1 whose record has the kind container, its place and nothing
    /// else.
    /// </summary>
    private static void Finish(RawNode entry, string id, string kind)
    {
        var construction = entry.TryGetNode("item");
        var building = new RawNode { ["_t"] = kind };
        foreach (string key in _placeKeys)
        {
            // A place key that the old record lacks is left out of the new one too, rather than
            // stored as null.
            if (construction.TryGetValue(key, out object? value))
                building[key] = value;
        }

        // Both fields change together, since the kind in the new record belongs to the new id;
        // other fields of the entry stay.
        entry["description_id"] = id;
        entry["item"] = building;
    }
}
