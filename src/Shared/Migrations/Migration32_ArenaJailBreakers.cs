/*
 * Points the global map at the arena and its special spawn point, with home as the last location,
 * unless that spawn point is already set.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Brings players who left the arena in the middle of a challenge back into it.</summary>
public sealed class Migration32_ArenaJailBreakers : Migration
{
    private const string SpawnPoint = "arena_from_load_when_active";

    public override void Run(RawNode data)
    {
        var challenge = data.TryGetPath("player", "canyon_challenge");
        // Any one of the three signs is enough to go on, so a canceled challenge counts even
        // without an active wave.
        if (!challenge.GetBool("is_wave_active") && challenge.GetInt("wave_number") <= 0 && !challenge.GetBool("is_canceled"))
            return;

        var map = data.TryGetPath("player", "global_map");
        if (map.GetString("spawn_point") == SpawnPoint)
            return;

        map["global_map_location_id"] = "mur_loc_special_arena";
        map["last_global_map_location_id"] = "home";
        map["spawn_point"] = SpawnPoint;
    }
}
