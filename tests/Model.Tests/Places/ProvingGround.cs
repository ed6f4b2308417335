namespace Murvel.Model.Tests.Places;

/// <summary>A small location of a test's own making, reached by the route "to_ground".</summary>
internal static class ProvingGround
{
    public const string Id = "ground";

    /// <summary>A loot object with five stones in it.</summary>
    public const string Box = "box";

    public const string Stone = "mur_resourse_primary_stone_1";

    /// <param name="nodes">What stands there; see <see cref="Item"/>, <see cref="Group"/> and <see cref="Points"/>.</param>
    /// <param name="keys">More keys of the location.</param>
    /// <param name="tables">More tables of the fixture.</param>
    /// <param name="box">More keys of the loot object.</param>
    public static string Design(string nodes = "", string keys = "", string tables = "", string box = "") => $$"""
        {
          "locations": {
            "ground": { "versions": [2, 1], "level": 0 },
            "ground__v${v}": {
              "$for": { "v": [1, 2] },
              "$with": { "weather": [{ "weather_id": "thaw_clear" }], "serializable": true },
              "version": "${v}.0.0", "format_version": 7, "chunks_count_x": 12, "chunks_count_z": 9, "chunk_res": 0,
              "noise_shift_${n}_${axis}": { "$for": { "n": ["a", "b", "c"], "axis": ["x", "y", "z"] }, "type": "single", "amount": 1 },
              "noise_scale_${n}": { "$for": { "n": ["a", "b", "c"] }, "type": "single", "amount": 1 },
              "gen_root_item": { "name": "root", "components": [{ "type": "place" }], "items": [{{nodes}}] },
              {{keys}}
            },
          },
          "global_map_locations": { "ground": { "levels": ["ground"] } },
          "navigation_map_routes": { "to_ground": { "location_id": "ground", "entrance_id": "home_from_load" } },
          "stack_collections": { "ground": { "stones": [{ "items": [{ "inventory_stack_id": "{{Stone}}", "count": [5] }] }] } },
          "loot_objects": { "box": { "inventory": "mur_inventory_loot_5", "stack_collection_id": "stones", {{box}} } },
          {{tables}}
        }
        """;

    /// <summary>Starts a game and goes there.</summary>
    public static TestWorld Enter(string design, int seed = 1)
    {
        var test = new TestWorld(design, seed);
        test.Travel("to_ground");
        return test;
    }

    public static string Live(bool random = false) =>
        $$""" "live": { "experimental_enabled": true, "spawn_randomization": {{(random ? "true" : "false")}} }, """;

    public static string Loot(string id = Box) => $$"""{ "type": "loot", "item_type": 3, "item_id": "{{id}}" }""";

    public static string Resource(string id) => $$"""{ "type": "simple", "item_type": 2, "item_id": "{{id}}" }""";

    public static string Avatar(string id) => $$"""{ "type": "avatar", "item_type": 4, "item_id": "{{id}}" }""";

    /// <summary>One generated item at a place.</summary>
    public static string Item(string component, int x, int z, string manager = "") => $$"""
        { "position": [{{x}}, 0, {{z}}], "placer_manager_id": "{{manager}}", "components": [{ "type": "place_ch" }, {{component}}] },
        """;

    /// <summary>Nodes that a compound manager spawns together.</summary>
    public static string Group(string manager, string landmark, int x, int z, string nodes) => $$"""
        {
          "position": [{{x}}, 0, {{z}}], "placer_manager_id": "{{manager}}", "landmark_id": "{{landmark}}",
          "components": [{ "type": "place_ch" }, { "type": "place" }], "items": [{{nodes}}],
        },
        """;

    /// <summary>Points, each of which takes one of the alternatives.</summary>
    public static string Points(string manager, string points, params (string Component, int Weight)[] alternatives)
    {
        var children = alternatives.Select(
            one => $$"""{ "components": [{ "type": "points_ch", "weight": {{one.Weight}} }, {{one.Component}}] }""");
        return $$"""
            {
              "placer_manager_id": "{{manager}}", "items": [{{string.Join(',', children)}}],
              "components": [{ "type": "place_ch" }, { "type": "points", "points": [{{points}}], "max_items_min": 9, "max_items_max": 9 }],
            },
            """;
    }
}
