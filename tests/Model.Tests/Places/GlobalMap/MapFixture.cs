namespace Murvel.Model.Tests.Places;

/// <summary>
/// A map with points and events, which the game's own has not: two on the mainland, two on an island, and a boat between.
/// </summary>
internal static class MapFixture
{
    public const string Field = "mur_loc_farm_region_1_field";
    public const string Lake = "mur_loc_farm_region_1_lake";

    /// <summary>
    /// Resident events pin home to the point "yard" and the lake to "reef". One walks 1 a second, and runs 4 for 20 an energy.
    /// </summary>
    public static TestWorld Start(string events = "", string groups = "", string tables = "")
    {
        var test = new TestWorld($$"""
            {
              "global_map_common": {
                "min_speed": 1, "max_speed": 4, "max_speed_tutorial": 4, "boat_speed": 2, "seconds_per_energy": 5,
                "free_running_until_level": { "type": "single", "amount": 0 },
              },
              "resources": { "energy": { "time_recovery": 600 } },
              "global_map_points": {
                "yard": { "region": "main", "tags": ["yard"] },
                "quay": { "region": "main", "tags": ["wild"], "region_link_id": "beach" },
                "beach": { "region": "isle", "tags": ["wild"] },
                "reef": { "region": "isle", "tags": ["reef"] },
                "moor": { "region": "main", "tags": ["wild"] },
              },
              "global_map_distances": {
                "distances": {
                  "yard": [0, 100, 0, 0, 400], "quay": [100, 0, 60, 0, 300], "beach": [0, 60, 0, 40, 0], "reef": [0, 0, 40, 0, 0],
                  "moor": [400, 300, 0, 0, 0],
                },
              },
              "global_map_event_groups": { {{groups}} },
              "global_map_events": {
                "${place.tag}": {
                  "$for": { "place": [{ "id": "home", "tag": "yard" }, { "id": "{{Lake}}", "tag": "reef" }] },
                  "type": "resident", "can_despawn_while_player_near": true, "locations": ["${place.id}"], "point_tags": ["${place.tag}"],
                  "player_reward": { "type": "empty" },
                },
                {{events}}
              },
              {{tables}}
            }
            """);
        test.SetEnergy(10);
        test.World.GlobalMapMovement.Events.SpawnEvents();
        return test;
    }

    /// <summary>An event at the field.</summary>
    public static string Event(string keys) =>
        $$""" "fair": { "locations": ["{{Field}}"], "point_tags": ["wild"], "player_reward": { "type": "empty" }, {{keys}} }, """;

    /// <summary>Reads the amount first, which adds what has recovered until now.</summary>
    public static void SetEnergy(this TestWorld test, int amount) => test.Player.Energy.Amount += amount - test.Player.Energy.Amount;

    public static void Wait(this TestWorld test, double seconds)
    {
        test.Clock.Now += seconds;
        test.World.GlobalMapMovement.Update();
    }
}
