/*
 * Composes design tables as one compile-time constant, so nothing here runs: the "$let", "$for"
 * and "${...}" parts stay as text for the loader to evaluate. A private list of spots joins each
 * entry of map_places, a table that must come from the other design data with an id and an "at"
 * pair, to five fixed spots for a pier, meadows and moors. That list is inserted twice, into the
 * points and into the distances, so both work from the same coordinates. Events then reach spots
 * by location id or by tag, and the location table adds texts, timers and blockers under the same
 * ids.
 */
namespace Murvel.Worlds;

/// <summary>
/// What the world map needs of the design data, as a fixture: where places lie, how far apart they are, boats to the isles, and events
/// that come and go. Players travel by exits and teleports, so their own tables have none of it.
/// </summary>
public static class WorldMapDesign
{
    /// <summary>
    /// Inserted into the tables as a key of global_map_locations, so a new value here carries over
    /// by itself. It has to stay a const, because a constant interpolated string accepts only
    /// constants.
    /// </summary>
    public const string HomePlace = "home";
    /// <summary>
    /// No entry below names this place. If map_places lists it, its point takes the fall-through
    /// values: tag "place", region "main", and null for both link and rotation.
    /// </summary>
    public const string Field = "mur_loc_farm_region_1_field";
    /// <summary>
    /// Falls through the same conditions as the field, so in the points the two differ only by the
    /// id and position that map_places gives them.
    /// </summary>
    public const string Foothill = "mur_loc_farm_region_1_foothill";
    /// <summary>
    /// The tables spell this id out instead of inserting the constant: in the link condition, in
    /// the isle's blocker, and as prefix plus "coastline" in the clime loop. Change them together,
    /// or the link to the isle and the cold status stay with the old id.
    /// </summary>
    public const string Coastline = "mur_loc_farm_region_1_coastline";
    /// <summary>
    /// Also spelled out in the tables, as the condition for region "isle", as the link of the
    /// coastline and of the second island, and as a location key. Its own link is null, so the
    /// links lead towards it and not back.
    /// </summary>
    public const string Isle = "mur_loc_farm_region_1_island";

    /// <summary>Only there while the fair is on.</summary>
    public const string Fairground = "Town";

    /// <summary>Metres of the scene, as the island's picture is drawn there.</summary>
    private const string Points = """
        "$let": {
          "spots": [
            {
              "$for": { "place": "${values(map_places)}" },
              "id": "${place.id}", "at": "${place.at}", "tag": "place",
              "region": "${place.id == 'mur_loc_farm_region_1_island' ? 'isle' : place.id == 'mur_loc_farm_region_2_island' ? 'observatory' : 'main'}",
              "link": "${place.id == 'mur_loc_farm_region_1_coastline' || place.id == 'mur_loc_farm_region_2_island' ? 'mur_loc_farm_region_1_island' : null}",
            },
            { "id": "pier", "at": [3.3, 0.2], "tag": "pier", "region": "main", "link": "mur_loc_farm_region_2_island" },
            { "id": "meadow_west", "at": [0.35, -0.45], "tag": "meadow", "region": "main" },
            { "id": "meadow_east", "at": [-0.2, 0.45], "tag": "meadow", "region": "main" },
            { "id": "moor_near", "at": [1.6, 0.4], "tag": "moor", "region": "main" },
            { "id": "moor_far", "at": [1.5, 1.6], "tag": "moor", "region": "main" },
          ],
        },
        """;

    /// <summary>
    /// With two dollar signs only double braces are filled in by C#, and single ones reach the
    /// loader. Positions turn the picture by 45 degrees, (x - y, x + y), which stretches lengths by
    /// the root of 2; hence the 2 in the distance formula. The meadows differ by 0.55 and 0.9, so
    /// 724 / 30 * (2 * 1.1125) ^ 0.5 gives about 36, the same as between their positions. Each
    /// distance row is a bare list in the order of the spots, with 0 for the spot itself, so
    /// reordering spots shifts the columns. The loader must accept comments and trailing commas.
    /// </summary>
    public const string Tables = $$"""
        {
          // Adverts refill the energy, which comes back by itself in the game that players have.
          "amounts": { "brk2_refill_energy_ads_count": { "amount": 3 } },
          "global_map_points": {
            {{Points}}
            "${spot.id}": {
              "$for": { "spot": "spots" },
              "position": ["${724 / 30 * (spot.at[0] - spot.at[1])}", 0, "${724 / 30 * (spot.at[0] + spot.at[1])}"],
              // The stalls of an event turn their backs to the wind.
              "rotation": "${spot.tag == 'place' ? null : 20}",
              "tags": ["${spot.tag}"], "region": "${spot.region}", "region_link_id": "${spot.link}",
            },
          },
          "global_map_distances": {
            {{Points}}
            "distances": {
              "${from.id}": {
                "$for": { "from": "spots" },
                "$value": [
                  {
                    "$for": { "to": "spots" },
                    "$value": "${724 / 30 * (2 * ((from.at[0] - to.at[0]) ^ 2 + (from.at[1] - to.at[1]) ^ 2)) ^ 0.5}",
                  },
                ],
              },
            },
          },
          "global_map_event_groups": {
            "regular": {
              "type": "regular", "max_allowed_energy": 1000, "min_event_time": 300, "max_event_time": 1800,
              "min_event_time_modifier": 2, "max_event_time_modifier": 4, "min_energy_to_location": 1,
              "cooldown_after_spawned": 60, "cooldown_after_location_entered": 60,
              "spawn_reward": { "type": "static_resource", "resource": "gold", "amount": 1 },
            },
          },
          "global_map_events": {
            // Something of each kind: the plateau is only there now and then, and elsewhere an event comes to a place that is.
            "fog": { "type": "regular_v2", "group": "regular", "locations": ["mur_loc_farm_region_1_plateau"], "point_tags": ["moor"], "weight": { "type": "single", "amount": 2 }, "player_reward": { "type": "empty" } },
            "outing": {
              "type": "regular", "locations": ["mur_loc_farm_region_1_lake"], "easy_requirement": { "type": "true" }, "event_easy_range": [4, 8],
              "event_energy_eps": 2, "event_min_time": 60,
              "max_energy_percent": 1, "easy_max_energy_percent": 1, "player_reward": { "type": "empty" },
            },
            "training": { "type": "resident", "can_despawn_while_player_near": true, "locations": ["mur_loc_special_arena"], "player_requirement": { "type": "level", "level": 5 }, "player_reward": { "type": "empty" } },
            "jubilee": {
              "type": "fixed_ts", "locations": ["mur_loc_special_spirit_cave"],
              "start_ts": { "type": "single", "amount": 0 }, "end_ts": { "type": "single", "amount": 2000000000 }, "player_reward": { "type": "empty" },
            },
            "errand": { "type": "quest_subject", "locations": ["mur_loc_farm_region_1_canyon"], "player_reward": { "type": "empty" } },
            "trader": {
              "type": "random", "probability": 1, "time_range": [600, 600], "locations": ["{{Fairground}}"], "point_tags": ["meadow"],
            },
          },
          "global_map_locations": {
            "{{Fairground}}": {
              "event_3d_model": "worldmap/EventPoint", "event_tier_difficulty_level": true, "notify_text": "map_event_fair", "notify_icon": "icon/banner", "timer_format": "map_event_ends",
            },
            "mur_loc_farm_region_1_plateau": { "event_3d_model": "worldmap/EventPoint", "timer_format": "map_event_ends" },
            // Until the post comes that the player ordered.
            "{{HomePlace}}": { "timer_resource": "supplement_post" },
            "mur_loc_farm_region_1_canyon": {
              "special_stats": [{ "text": "status_cold_description" }, { "text": "status_drunk_description", "requirement_id": "never" }],
            },
            "mur_loc_farm_region_1_${clime.place}": {
              "$for": { "clime": [{ "place": "forest", "is": "heat" }, { "place": "lake", "is": "heat" }, { "place": "coastline", "is": "cold" }] },
              "special_stats": [{ "text": "status_${clime.is}_description" }],
            },
            // Whoever comes by boat leaves the wagon behind; the hut's level is that of the player.
            "mur_loc_farm_region_1_island": {
              "wagon_requirement_fail_text": "ui_go_to_island_closed", "ride_requirement_fail_text": "ui_go_to_island_closed",
              "run_requirement_fail_text": "ui_go_to_island_closed", "walk_requirement_fail_text": "ui_go_to_island_closed", "player_tier_difficulty_level": true,
              "location_blockers": [
                { "location_id": "mur_loc_farm_region_1_coastline", "description": "ui_go_to_island_closed", "min_level": 1, "resource_id": "energy", "horse_only": false },
              ],
            },
            "mur_loc_special_clan_base": { "notify_text": "map_event_clan", "notify_icon": "icon/clan" },
            "${raid}": {
              "$for": { "raid": ["mur_loc_raid_1", "mur_loc_raid_2", "mur_loc_revenge_1"] },
              "notify_text": "map_event_raid", "notify_icon": "icon/sword",
            },
          },
        }
        """;
}
