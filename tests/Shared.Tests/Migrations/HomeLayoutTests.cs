/*
 * Runs a single migration on a minimal save and checks how it replaces the resources and creatures
 * of the home location. The two fields are the nodes to be migrated; Run hangs them into a save
 * and the migration changes them in place, so the tests read the result from the same fields. A
 * test that needs other input changes a field before it calls Run.
 */
using System.Globalization;
using System.Numerics;
using Murvel.Shared.Migrations;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Migrations;

/// <summary>The fixed layout that homes got at data version 57.</summary>
public class HomeLayoutTests
{
    /// <summary>
    /// The index is the next free key, so new entries start at 500 here and at 9 for the creatures.
    /// xUnit creates the class anew per test, so each starts with unchanged nodes.
    /// </summary>
    private readonly RawNode _resources = JSONUtil.ReadJsonUnwrap("""{"index":500,"items":{"7":{"item":{"d":1.0}},"8":{"item":{"d":2}}}}""");
    private readonly RawNode _characters = JSONUtil.ReadJsonUnwrap(
        """{"index":9,"items":{"3":{"description_id":"mur_avatar_invisible_nexus","n":1},"4":{"description_id":"mur_avatar_fox"}}}""");

    /// <summary>
    /// The number of entries found decides how many are placed: up to 334 added ones the result
    /// stays at 441, 335 give 442 and 400 give 491.
    /// </summary>
    [Theory]
    [InlineData(0, 441)]
    [InlineData(334, 441)]
    [InlineData(335, 442)]
    [InlineData(371, 489)]
    [InlineData(400, 491)]
    public void GivesAsMuchAsWasLeft(int standing, int expected)
    {
        // These come on top of the two entries of the field. Empty nodes are enough, so the
        // migration must cope with entries that have no item.
        for (int i = 0; i < standing; i++)
            _resources.GetNode("items").Add($"old{i}", new RawNode());

        Run();

        RawNode items = _resources.GetNode("items");
        // Keys run without gaps from the old index, and none of the earlier entries is left.
        Assert.Equal(Enumerable.Range(500, expected).Select(key => key.ToString(CultureInfo.InvariantCulture)), items.Keys);
        // The index must move past the last key, or the next object added would overwrite one.
        Assert.Equal(500 + expected, _resources["index"]);
        List<double> distances = [.. items.GetNodes().Select(entry => Length(entry.GetNode("item").GetVector3("p")))];
        // Entries are ordered from the farthest to the nearest to the origin. Lengths are rounded
        // to three decimals so that float noise can't upset the order.
        Assert.Equal(distances.OrderDescending(), distances);
    }

    /// <summary>
    /// 500 and 940 are the first and last of the 441 keys. Vectors use the compact text: a zero is
    /// left empty, and "1," means 1 on all three axes.
    /// </summary>
    [Theory]
    [InlineData("500", """{"description_id":"mur_resourse_object_nexus_seed_1","item":{"_t":"resource","p":"-66.2,,-61.99","r":",140.92284,","s":"1,"}}""")]
    [InlineData("507", """{"description_id":"mur_resourse_object_tree_1","item":{"_t":"resource","prefab_index":2,"p":"66.19,,-53.59","r":",275.09796,","s":"1,"}}""")]
    [InlineData("785", """{"description_id":"mur_resourse_object_primary_scrap_ship_part_2","item":{"_t":"resource","p":"-25.94,,30.33","r":"0,","s":"1,"}}""")]
    [InlineData("940", """{"description_id":"mur_resourse_object_berries_1","item":{"_t":"resource","p":"-6.28,,18.87","r":",332.6861,","s":"1,"}}""")]
    public void PlacesResources(string key, string expected)
    {
        Run();

        Assert.Equal(expected, JSONUtil.ToJsonText(_resources.GetNode("items").GetNode(key), minify: true));
    }

    /// <summary>
    /// Entry 3 keeps its key and its extra value "n", while the fox at 4 goes. The 87 new creatures
    /// take the keys 9 to 95, which leaves 96 as the next index.
    /// </summary>
    [Fact]
    public void ReplacesCreaturesButTheNexus()
    {
        Run();

        RawNode items = _characters.GetNode("items");
        Assert.Equal(96, _characters["index"]);
        Assert.Equal(["3", .. Enumerable.Range(9, 87).Select(key => key.ToString(CultureInfo.InvariantCulture))], items.Keys);
        Assert.Equal(1, items.GetNode("3")["n"]);
        RawNode rabbit = items.GetNode("9").GetNode("item");
        Assert.Equal("17.4,,22.65", rabbit["position"]);
        Assert.Equal("""{"amount":171,"fluct":1.77227}""", JSONUtil.ToJsonText(rabbit.GetNode("stats").GetNode("health"), minify: true));
        // The creation time comes from the save's last_save_ts, not from the clock, so the result
        // is repeatable.
        Assert.Equal(1750000000, rabbit.GetLong("ts_create"));
    }

    private void Run()
    {
        RawNode save = JSONUtil.ReadJsonUnwrap(
            """{"player":{"last_save_ts":1750000000},"global_map_locations":{"home":{"locations":{"home":{"location_generated_data":{}}}}}}""");
        // The path leads to the node inside the save, so what is set on it is seen by the
        // migration.
        RawNode generated = save.TryGetPath("global_map_locations", "home", "locations", "home", "location_generated_data");
        generated["resource_objects"] = _resources;
        generated["characters"] = _characters;
        // The list counts from 0, so entry 56 is the step to version 57. Running it alone keeps
        // other migrations from touching this incomplete save.
        MigrationManager.Migrations[56].Migration.Run(save);
    }

    private static double Length(Vector3 position) => Math.Round(position.Length(), 3);
}
