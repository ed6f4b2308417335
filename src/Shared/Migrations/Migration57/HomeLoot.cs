/*
 * Empties the items of the node it is given and then adds one nest for each position, all with the
 * same eight stacks but each with an inventory of its own.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration57;

/// <summary>Replaces what can be looted at home by three nests of junk.</summary>
internal static class HomeLoot
{
    /// <summary>
    /// Three parts split by commas, the middle one left blank; the text is handed to NestBuilder as
    /// it stands.
    /// </summary>
    private static readonly string[] _nestPositions = ["-64.5,,-45.5", "22.75,,-53.5", "-55.25,,55.25"];

    private static readonly (string Id, int Amount)[] _lootObjectContent =
    [
        ("mur_resourse_primary_fiber_1", 8),
        ("mur_resourse_primary_scrap_1", 5),
        ("mur_resourse_primary_stone_1", 7),
        ("mur_resourse_primary_wood_1", 4),
        ("mur_consumable_primary_berry_1", 10),
        ("mur_consumable_primary_herb_1", 5),
        ("mur_resourse_primary_essence_physical_1", 6),
        ("mur_resourse_primary_nexus_seed_1", 3),
    ];

    public static void Rebuild(RawNode lootObjects)
    {
        // Has to come before Add, or the new nests would be dropped with the old items.
        lootObjects["items"] = new RawNode();
        ObjectCollection.Add(lootObjects, [.. _nestPositions.Select(BuildLootObject)]);
    }

    private static RawNode BuildLootObject(string position) => NestBuilder.Build(
        "mur_loot_object_nest_junk_home",
        position,
        ObjectBuilder.BuildInventory("mur_inventory_loot_15", 15, _lootObjectContent));
}
