/*
 * Turns a tree written as JSON into generated items without a game world. Parse reads the text,
 * Build makes the nodes, and Run places the root into a fresh context, which it returns for the
 * test to inspect. Items and AssertNear then help to read the result.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Authoring;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Places;

/// <summary>Builds and runs small trees, written as in the content.</summary>
internal static class Trees
{
    /// <summary>The component of a node that shows in the result under this id.</summary>
    public static string Item(string id) => $$"""{ "type": "simple", "item_type": 9, "item_id": "{{id}}" }""";

    public static RawNode Parse(string json)
    {
        var content = new AuthoredContent(TestContent.Folder);
        var node = content.ReadText("tree", json);
        // Must come before the return: it reports bad text as an exception, where the caller would
        // otherwise get a null node.
        content.ThrowProblems();
        return node!;
    }

    public static GenNode Build(string tree, string database = "{}") => GenNode.Builder(Parse(tree), new GenNodesDatabase(Parse(database)));

    public static LocationGenContext Run(string tree, int seed = 1, int chunks = 6, Action<GenConditionValues>? set = null) =>
        Run(Build(tree), seed, chunks, set);

    public static LocationGenContext Run(GenNode root, int seed = 1, int chunks = 6, Action<GenConditionValues>? set = null)
    {
        var conditions = new GenConditionValues();
        conditions.SetSeed(seed);
        // Runs after the seed is set, so a test can override it along with the other conditions.
        set?.Invoke(conditions);
        // Six chunks give 40 and 18 cells, 14 give 120 and 58. Fewer than three would give no
        // positive size.
        var (cells, builderCells) = (10 * chunks - 20, 5 * chunks - 12);
        var info = new LocationInfo(
            "test", default, new SimpleGrid(10, chunks, chunks), new SimpleGrid(2, builderCells, builderCells),
            new SimpleGrid(1, cells, cells), root);
        var ctx = new LocationGenContext(info, conditions);
        root.Place(ctx, Vector3.One, Vector3.Zero, Quaternion.Identity, "root");
        return ctx;
    }

    /// <summary>
    /// Has the shape of the set argument of Run, so it can be passed there by name.
    /// </summary>
    public static void PlacerMode(GenConditionValues conditions) => conditions.SetGeneratePlacers(true, false);

    /// <summary>
    /// Keeps the order of the result, so the last element is the last in ItemsList; a null id
    /// returns all items.
    /// </summary>
    public static List<ItemGenResult> Items(this LocationGenContext ctx, string? id = null) =>
        ctx.Result.ItemsList.FindAll(item => id == null || item.GenItem.ItemId == id);

    public static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(ItemGenResult.Approximately(expected, actual), $"{actual} is not {expected}");
}
