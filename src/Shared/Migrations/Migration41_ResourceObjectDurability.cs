/*
 * Goes through the generated resource objects of every location and replaces the amount left in
 * each with a used-up share under the key d. GetDurabilityInv works out the share from the full
 * amount that MaxAmount finds for the object's description id. Objects with an amount of 0 are
 * removed instead of converted.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>
/// Resource objects now keep the share of them that is used up instead of the amount that is left. Used-up ones go.
/// </summary>
public sealed class Migration41_ResourceObjectDurability : Migration
{
    /// <summary>
    /// Full amounts by description id. Trees and scrap ship parts are missing because MaxAmount
    /// recognises them by their prefix.
    /// </summary>
    private static readonly Dictionary<string, int> _resourceObjectAmounts = new()
    {
        ["mur_resourse_object_primary_scrap_ship_1"] = 125,
        ["mur_resourse_object_primary_scrap_ship_2"] = 50,
        ["mur_resourse_object_primary_scrap_ship_wall"] = 8,
        ["mur_resourse_object_stone_2"] = 3,
        ["mur_resourse_object_stone_2_big"] = 10,
        ["mur_resourse_object_nexus_seed_1"] = 8,
        ["mur_resourse_object_ore_3"] = 3,
        ["mur_resourse_object_ore_3_big"] = 10,
        ["mur_resourse_object_hive_3"] = 3,
        ["mur_resourse_object_hive_3_wall"] = 6,
        ["mur_resourse_object_abrasive_2"] = 3,
        ["mur_resourse_object_abrasive_2_big"] = 10,
        ["mur_resourse_object_polymer_4"] = 3,
        ["mur_resourse_object_cactus_4"] = 3,
        ["mur_resourse_object_stone_3"] = 3,
        ["mur_resourse_object_stone_3_big"] = 10,
        ["mur_resourse_object_chromite_3_big"] = 3,
        ["mur_resourse_object_chromite_3"] = 3,
        ["mur_resourse_object_bush_cage_1"] = 5,
        ["mur_resourse_object_bush_cage_2"] = 5,
        ["mur_resourse_object_wood_wall_small"] = 5,
        ["mur_resourse_object_wood_wall_big"] = 8,
    };

    public override void Run(RawNode data)
    {
        foreach (var (_, location) in Locations.All(data))
        {
            var items = location.TryGetPath("location_generated_data", "resource_objects", "items");
            // The keys are copied into a list first because the loop removes entries from items.
            foreach (string key in items.Keys.ToList())
            {
                var entry = items.TryGetNode(key);
                var item = entry.TryGetNode("item");
                int amount = item.GetInt("amount");
                if (amount == 0)
                {
                    items.Remove(key);
                    continue;
                }

                item.Remove("amount");
                item["d"] = GetDurabilityInv(amount, entry.GetString("description_id"));
            }
        }
    }

    /// <summary>
    /// The result runs from 0 for untouched to 1 for used up. A mur_resourse_object_stone_2 with 2
    /// of 3 left gives 1 - 2/3, about 0.33. The cast avoids integer division, which would turn 2/3
    /// into 0, and the clamp makes an amount above the maximum count as untouched.
    /// </summary>
    private static double GetDurabilityInv(int amount, string descriptionId) =>
        1.0 - Math.Clamp((double)amount / MaxAmount(descriptionId), 0.0, 1.0);

    private static int MaxAmount(string descriptionId)
    {
        if (descriptionId.StartsWith("mur_resourse_object_tree_", StringComparison.Ordinal))
            return 3;
        if (descriptionId.StartsWith("mur_resourse_object_primary_scrap_ship_part_", StringComparison.Ordinal))
            return 5;
        // An unknown id counts as having a full amount of 1, so any positive amount gives a share
        // of 0.
        return _resourceObjectAmounts.GetValueOrDefault(descriptionId, 1);
    }
}
