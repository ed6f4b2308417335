/*
 * Converts a save in a fixed order. Pet ranks come first, because the item exchange needs the map
 * from species to current pet skin that PetRanks fills in Convert; items, home craft queues,
 * foothill buildings and Flucts follow. One IdRenamer serves both the items and the queues, and
 * one Compensation goes to the craft cancellation and is written to the save only if it isn't
 * empty.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration64;

/// <summary>
/// Another economy: some items are replaced by others, the ranks of a species count on through its stages, pets have
/// lasting perks, and what characters have above their kind is whole percents of health and strength.
/// </summary>
public sealed class Migration64_MigrationNewEconomy14 : Migration
{
    private const string Foothill = "mur_loc_farm_region_1_foothill";

    public override void Run(RawNode data)
    {
        var owed = new Compensation(64);
        var pets = new PetRanks(data);
        pets.Convert();

        var renamer = new IdRenamer(StoryBattlepass.Level(data));
        new ItemExchange(renamer, pets.SpeciesToCurrentPetSkin).Run(data);
        var homeFurnitures = Locations.Furnitures(HomeLocation.Of(data));
        // The queues get their new recipe ids before CraftCancellation goes through the same
        // furnitures, so it meets the new ids.
        RenameCraftQueues(homeFurnitures, renamer);
        new CraftCancellation(homeFurnitures, owed).Run();
        MoveFoothillBuildings(Locations.Furnitures(Locations.Of(data, Foothill)));
        Flucts.Convert(data);

        if (!owed.IsEmpty)
            owed.AddCompensation(data);
    }

    private static void RenameCraftQueues(RawNode furnitures, IdRenamer renamer)
    {
        foreach (string key in furnitures.Keys)
        {
            var workbench = Locations.BuildingState(furnitures.TryGetNode(key)).TryGetNode("workbench");
            var queue = workbench.GetNodeList("craft_queue");
            for (int i = queue.Count - 1; i >= 0; i--)
                renamer.Rename(queue[i], "recipe_id");
        }
    }

    private static void MoveFoothillBuildings(RawNode furnitures)
    {
        foreach (string key in furnitures.Keys)
        {
            var entry = furnitures.TryGetNode(key);
            string id = entry.GetString("description_id");
            // Only the end of the id is compared, so what stands before the region doesn't matter;
            // buildings with other endings keep their cells.
            if (id.EndsWith("_region_1_foothill_teleport", StringComparison.Ordinal))
                Place(entry.TryGetNode("item"), 43, 19);
            else if (id.EndsWith("_region_1_foothill_bridge", StringComparison.Ordinal))
                Place(entry.TryGetNode("item"), 56, 24);
        }
    }

    private static void Place(RawNode item, int x, int y)
    {
        item["x"] = x;
        item["y"] = y;
    }
}
