/*
 * Sets aggressive_bot on the generated characters of the listed locations if IsAggressive accepts
 * their behaviour. Other characters are not written to, so they get no flag rather than a false
 * one.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Marks the bots of the first region that attack the player.</summary>
public sealed class Migration54_AggressiveBots : Migration
{
    private static readonly HashSet<string> _aggressiveLocations =
    [
        "mur_loc_farm_region_1_canyon",
        "mur_loc_farm_region_1_coastline",
        "mur_loc_farm_region_1_field",
        "mur_loc_farm_region_1_foothill",
        "mur_loc_farm_region_1_forest",
        "mur_loc_farm_region_1_island",
        "mur_loc_farm_region_1_lake",
        "mur_loc_farm_region_1_plateau",
    ];

    public override void Run(RawNode data)
    {
        foreach (var (id, location) in Locations.All(data))
        {
            // Ids are compared in full, so characters elsewhere are skipped even if their
            // behaviour would qualify.
            if (!_aggressiveLocations.Contains(id))
                continue;
            foreach (var entry in location.TryGetPath("location_generated_data", "characters", "items").GetNodes())
            {
                var character = entry.TryGetNode("item");
                if (IsAggressive(character.GetString("behaviour")))
                    character["aggressive_bot"] = true;
            }
        }
    }

    /// <summary>
    /// The first id has to match exactly, while the second is a prefix that takes in its variants
    /// whatever follows the last underscore.
    /// </summary>
    private static bool IsAggressive(string behaviour) =>
        behaviour == "mur_mob_behavior_agro" || behaviour.StartsWith("mur_mob_bot_aggressive_", StringComparison.Ordinal);
}
