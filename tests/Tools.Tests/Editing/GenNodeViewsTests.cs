/*
 * Takes every node of the content through the editor's views and back: load, save, write to files,
 * read again. Then it generates each location from the original nodes and from the saved ones and
 * compares the items one by one. Comparing what is generated, and not the texts, allows for values
 * that are written differently but mean the same.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Authoring;
using Murvel.Shared.Serialization;
using Murvel.Tools.Browsing;
using Murvel.Tools.Editing;
using Murvel.Worlds;

namespace Murvel.Tools.Tests.Editing;

/// <summary>What the editor saves is what the generator reads.</summary>
public sealed class GenNodeViewsTests
{
    private readonly Stage _stage = new(GameContent.Open());
    private readonly GenNodesDatabaseDescrView _nodes;

    /// <summary>
    /// Works on a copy of the scene, so that loading nodes into it doesn't change the asset that
    /// the stage holds.
    /// </summary>
    public GenNodeViewsTests() => _nodes = _stage.Assets.Load<SceneObject>("editing/Scene")!.Copy().Down<GenNodesDatabaseDescrView>().Single();

    [Fact]
    public void AllNodesSavedOneByOneMakeTheSameLocations()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var table = new AuthoredContent(TestContent.Folder).ReadTables().GetNode(GenNodeFiles.Table); // Its own: reading is watched.
        // Loads the nodes and collects the keys that nobody asked for on the way. A key the views
        // don't read would be missing after saving, so there must be none.
        Assert.Empty(LostKeys.Of(table, () => _nodes.Load(table)).Select(static lost => lost.Key).Distinct());
        var saved = new RawNode();
        _nodes.Save(saved);
        GenNodeFiles.Write(Path.Combine(folder, AuthoredContent.DesignFolder), saved.Keys.ToDictionary(name => name, saved.GetNode));

        var read = new AuthoredContent(folder);
        // A node of its own, so that one table can be replaced without touching
        // TestContent.Tables, which other tests use.
        var tables = new RawNode();
        foreach (var (key, value) in TestContent.Tables)
            tables.Add(key, value);
        tables[GenNodeFiles.Table] = read.ReadTables().GetNode(GenNodeFiles.Table);
        // Reading collects its problems; this turns them into a failure before anything is
        // compared.
        read.ThrowProblems();

        var again = References.Load(tables);
        // The same names must be there, in whatever order.
        Assert.Equal(table.Keys.Order(), tables.GetNode(GenNodeFiles.Table).Keys.Order());
        foreach (var history in TestContent.References.LocationsHistories.Values)
        {
            var location = history.LastVersionLocation!;
            var before = Generate(location, TestContent.References).ItemsList;
            var after = Generate(again.LocationsHistories[history.Id].LastVersionLocation!, again).ItemsList;
            // The counts are compared first, because Zip stops at the end of the shorter list and
            // would hide missing items. The id of the location is the message on failure.
            Assert.True(before.Count == after.Count && before.Zip(after).All(static pair => LooksTheSame(pair.First, pair.Second)), location.Id);
        }
    }

    /// <summary>An angle of -90 is saved as 270, which turns an object the same way by the opposite quaternion.</summary>
    private static bool LooksTheSame(ItemGenResult one, ItemGenResult other) =>
        one.GenerationId == other.GenerationId
        && ItemGenResult.Approximately(one.Postion, other.Postion) && ItemGenResult.Approximately(one.Scale, other.Scale)
        && (ItemGenResult.Approximately(one.Rotation, other.Rotation) || ItemGenResult.Approximately(one.Rotation, -other.Rotation));

    /// <summary>
    /// Seed and conditions are made the same way for both sides, so a difference can come from the
    /// nodes alone.
    /// </summary>
    private static LocationGenResult Generate(LocationDescription location, References references)
    {
        var conditions = new GenConditionValues();
        conditions.SetSeed(LocationDescription.GetGenerationSeedVariant(7));
        conditions.SetLocationConstProperties(location.ConstProperties);
        conditions.SetGeneratePlacers(generatePlacers: false, additionalNormalGeneration: true);
        return location.Generate(conditions, references).Result;
    }
}
