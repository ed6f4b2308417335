/*
 * Adds two nests to the loot objects of the home location, each built around an inventory with a
 * common egg.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Puts two nests with an egg each near the player's home.</summary>
public sealed class Migration6_HomeNests : Migration
{
    public override void Run(RawNode data)
    {
        var lootObjects = HomeLocation.Objects(data, "loot_objects");
        // A save may have no list here yet. An existing one is kept, so the nests join the loot
        // that it already holds.
        if (!lootObjects.ContainsKey("items"))
            lootObjects["items"] = new RawNode();
        ObjectCollection.Add(lootObjects, BuildNestLootObject("-37.25,,-30.75"), BuildNestLootObject("24,,48"));
    }

    private static RawNode BuildNestLootObject(string position) => NestBuilder.Build(
        "mur_loot_object_nest_egg_physical_1",
        position,
        ObjectBuilder.BuildInventory("mur_inventory_nest_eggs", 1, ("mur_egg_physical_1_common", 1)),
        prefabIndex: 1);
}
