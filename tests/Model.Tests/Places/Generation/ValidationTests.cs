/*
 * Checks that mistakes in a location's tree are reported once and in words that lead to them. The
 * theory validates built nodes directly and counts errors in the context, while the second test
 * sends a table through the content checker and looks at the problem it returns.
 */
using Murvel.Model.Places;

namespace Murvel.Model.Tests.Places;

public sealed class ValidationTests
{
    /// <summary>
    /// Each case is a tree with one mistake and the text expected in the log. Where "$for" is used,
    /// the mistake appears only once the template is expanded: "a" and "b" get the same generation
    /// id and the second is blamed, and "1..2" makes two cave layers.
    /// </summary>
    [Theory]
    [InlineData("""{ "components": [{ "type": "simple", "item_type": 9, "item_id": "nothing" }] }""", "/:GenItem: bad itemId:nothing")]
    [InlineData("""{ "components": [{ "type": "simple", "item_type": 5 }] }""", "bad itemType:5")]
    [InlineData("""{ "components": [{ "type": "loot", "item_type": 13 }] }""", "bad itemType:DragBox for LootGenItem")]
    [InlineData(
        """{ "components": [{ "type": "avatar", "item_type": 4, "item_id": "mur_spawn_boss_1", "behaviour_id": "null" }] }""",
        "bad Behaviour: null. Parameters moved to avatar container")]
    [InlineData("""{ "components": [{ "type": "entrance", "item_type": 8, "entrance_id": "x" }] }""", "Unknown `EntranceId` (`x`)")]
    [InlineData("""{ "placer_manager_id": "x" }""", "bad PlacerManagerId:x")]
    [InlineData("""{ "components": [{ "type": "place" }, { "type": "points" }] }""", "Layers components > 1")]
    [InlineData(
        """{ "components": [{ "type": "place" }], "items": [{ "name": "a", "components": [{ "type": "noise_ch" }] }] }""",
        "a has incorrect type of GenLayerChild component")]
    [InlineData(
        """
        { "components": [{ "type": "place" }],
          "items": [{ "$for": { "n": ["a", "b"] }, "name": "${n}", "components": [{ "type": "place_ch", "generation_id": "x" }] }] }
        """,
        "item:b has not unique GenerationId:x")]
    [InlineData("""{ "components": [{ "type": "ref", "layer_name": "x" }] }""", "Locations has 0 layers with name 'x'")]
    [InlineData(
        """{ "components": [{ "type": "noise" }], "items": [{ "components": [{ "type": "noise_ch" }, { "type": "noise" }] }] }""",
        "nested NoiseLayers aren't supported")]
    [InlineData(
        """{ "items": [{ "components": [{ "type": "cave" }] }, { "components": [{ "type": "tiles", "landmarks": ["x"] }] }] }""",
        "`LandMarks` has a not-declared landmark `x`")]
    [InlineData(
        """{ "items": [{ "$for": { "n": "1..2" }, "components": [{ "type": "cave" }] }] }""",
        "more than one `CaveGenLayer` is in the location")]
    public void AMistakeInATreeIsOneError(string tree, string error)
    {
        // A new context for each case, so that its error count starts from nothing.
        var ctx = new LocationValidationContext(TestContent.References, Layout.Find("arena"));
        // Has to precede Validate, which writes the error to the log.
        ExpectedLog.Error(error);

        Trees.Build(tree).Validate(ctx);

        // The log shows that the right message came; the count shows that the same mistake was not
        // also reported by a parent or a child node.
        Assert.Equal(1, ctx.Errors);
    }

    [Fact]
    public void TheCheckerTellsABadPieceOnceAndWhereItIsWritten()
    {
        // Single fails on a second report as well as on none, so a piece that is checked twice
        // would be noticed.
        var problem = Assert.Single(TestContent.Check("""
            { "location_gen_nodes": { "tree_1": { "components": [{ "type": "simple", "item_type": 2, "item_id": "tre" }] } } }
            """));

        // The pattern is anchored at both ends: the problem opens with where the text was written
        // and closes with the bad id.
        Assert.Matches("^fixture.*bad itemId:tre$", problem.ToString());
    }
}
