/*
 * Empties the collection of loot objects at home, puts a single nest with a fixed inventory into
 * it, and then moves one wood resource.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Replaces all that can be looted at home by one nest of materials.</summary>
public sealed class Migration47_Home12 : Migration
{
    private static readonly (string Id, int Amount)[] _nestContent =
    [
        ("mur_resourse_primary_scrap_1", 11),
        ("mur_resourse_primary_essence_physical_1", 8),
        ("mur_consumable_primary_berry_1", 6),
        ("mur_resourse_primary_nexus_seed_1", 7),
        ("mur_resourse_primary_essence_earth_1", 5),
    ];

    public override void Run(RawNode data)
    {
        var lootObjects = HomeLocation.Objects(data, "loot_objects");
        lootObjects.Clear();
        // Clear has dropped the collection's own fields along with its entries, so index and items
        // are set up again before ObjectCollection.Add receives it.
        lootObjects["index"] = 0;
        lootObjects["items"] = new RawNode();
        ObjectCollection.Add(lootObjects, NestBuilder.Build(
            "mur_loot_object_nest_unique_wood_1",
            "-37.25,,-30.75",
            ObjectBuilder.BuildInventory("mur_inventory_loot_10", 10, _nestContent)));

        new HomeLayout(data).MoveResource("mur_resourse_object_primary_wood_1", "-4.53,,3.27", "-3.53,,6.27");
    }
}
