/*
 * Turns teleport constructions in all locations into ones that run on time. Run finds them by
 * their ids, and Restart moves the resources brought so far into one shared Compensation before it
 * resets the item. The compensation is added to the save once, at the end, and only if something
 * was owed.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Teleports are built by time now, not with resources: what was brought for them is paid back.</summary>
public sealed class Migration61_TeleportConstructions : Migration
{
    public override void Run(RawNode data)
    {
        var owed = new Compensation(61);
        foreach ((_, var location) in Locations.All(data))
        {
            var furnitures = Locations.Furnitures(location);
            foreach (string key in furnitures.Keys)
            {
                var entry = furnitures.TryGetNode(key);
                // The building time starts at the player's last save, not at the moment of the
                // migration.
                if (IsTeleportConstruction(entry.GetString("description_id")))
                    Restart(entry.TryGetNode("item"), data.TryGetNode("player")["last_save_ts"], owed);
            }
        }

        if (!owed.IsEmpty)
            owed.AddCompensation(data);
    }

    private static bool IsTeleportConstruction(string id) =>
        id.StartsWith("mur_construction_region_1_", StringComparison.Ordinal) && id.EndsWith("_teleport", StringComparison.Ordinal);

    private static void Restart(RawNode item, object? now, Compensation owed)
    {
        var collection = item.TryGetNode("collection");
        foreach ((string id, int count) in collection.GetIntDictionary("collections"))
            owed.Add(id, count);
        // Empties the whole node, not just "collections", so the amounts must have been added to
        // owed by now.
        collection.Clear();

        item["_t"] = "construction";
        item["construction_start_ts"] = now;
        item["is_under_construction"] = true;
    }
}
