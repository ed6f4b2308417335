/*
 * Converts old descriptions of locations with LocationFormatConverter, which returns the new files
 * by name and adds what is wrong to a list of problems. One test follows the oldest format to
 * version 7, one splits a database into files, and one goes through mistakes. The last also runs
 * the convert command, to see that one faulty file keeps all of them from being written.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;
using Murvel.Tools.Commands;
using Murvel.Tools.Converting;

namespace Murvel.Tools.Tests.Converting;

public sealed class ConvertTests
{
    /// <summary>
    /// It has no "format_version" at all. Its three items part ways in the conversion: 'pond' and
    /// 'stone' become landmarks, while 'edge' stays an item.
    /// </summary>
    private const string Oldest = """
        {
          "ground_elevation": 3,
          "generation_layers": [
            { "type": "voronoi", "name": "regions", "min_minor_landmarks": 1, "max_minor_landmarks": 2,
              "main_landmarks_amount": [
                { "landmark_type": 1, "min_amount": 1, "max_amount": 4 }, { "landmark_type": 2 }, { "landmark_type": 3 }, { "landmark_type": 4 }
              ],
              "items": [
                { "type": "simple", "name": "pond", "voronoi_type": 6, "voronoi_main_landmark_type": 1, "voronoi_landmark_biom": "wet",
                  "init_data": { "type": "simple", "item_type": 9, "item_id": "pond" } },
                { "type": "simple", "name": "stone", "voronoi_type": 7 },
                { "type": "simple", "name": "edge", "voronoi_type": 2, "align_to_builder_grid": true }
              ] }
          ]
        }
        """;

    /// <summary>
    /// The landmark names the node 'pnod', but the item is called 'pond', so the step from version
    /// 6 can't join the two and suggests the nearest name.
    /// </summary>
    private const string LostLandmark = """
        {
          "format_version": 6,
          "gen_root_item": {
            "items": [{ "name": "pond", "components": [{ "type": "voronoi_ch", "voronoi_type": 6 }] }],
            "components": [{ "type": "voronoi", "LandMarksGroups": [{ "LandMarks": [{ "NodeName": "pnod" }] }] }]
          }
        }
        """;

    [Fact]
    public void TheOldestFormatComesToTheOneThatTheGameReads()
    {
        var problems = new List<ContentProblem>();
        var root = LocationFormatConverter.Convert("old.json", Oldest, problems)["old.json"];
        Assert.Empty(problems);
        // "ground_elevation" has to be gone, not just ignored.
        Assert.Equal((7, false), (LocationDescription.GetFormatVersion(root), root.ContainsKey("ground_elevation")));

        // The one generation layer has become the one item below the root.
        var item = Assert.Single(root.GetNode("gen_root_item").GetNodeList("items"));
        Assert.Equal(["edge"], item.GetNodeList("items").Select(child => child.GetString("name")));
        var groups = item.GetNodeList("components").Single(part => part.GetString("type") == "voronoi").GetNodeList("LandMarksGroups");
        // Pairs each landmark with the comment of its group, since the group tells the kind
        // ('easy', 'minor') and the landmark's own comment tells the item it was made from.
        var marks = groups.SelectMany(group => group.GetNodeList("LandMarks"), (group, mark) => (group.GetString("Comment"), mark)).ToList();
        Assert.Equal([("easy", "pond"), ("minor", "stone")], marks.Select(entry => (entry.Item1, entry.mark.GetString("Comment"))));
        Assert.Equal("wet", marks[0].mark.GetString("voronoi_landmark_biom"));
        // The old "init_data" has turned into a component of the landmark's own node.
        Assert.Equal("pond", Assert.Single(marks[0].mark.GetNode("Node").GetNodeList("components")).GetString("item_id"));
    }

    [Fact]
    public void AnOldDatabaseBecomesAFileForEachNode()
    {
        // Items with "IsDbPath" are folders, the first items below them without it are nodes. So
        // 'old oak' gets a file and the path "woods/deep", while 'nest' stays inside its parent.
        // The space becomes an underscore in the file's name but is kept in the key.
        const string Database = """
            { "IsDbPath": true, "items": [
              { "name": "woods", "IsDbPath": true, "items": [{ "name": "deep", "IsDbPath": true, "items": [{ "name": "old oak", "items": [{ "name": "nest" }] }] }] },
              { "name": "pond" } ] }
            """;
        var files = LocationFormatConverter.Convert("db.json", Database, []);
        Assert.Equal(["location_gen_nodes.old_oak.json", "location_gen_nodes.pond.json"], files.Keys);
        var oak = files["location_gen_nodes.old_oak.json"].GetNode("old oak");
        Assert.Equal(("woods/deep", "nest"), (oak.GetString("DbPath"), oak.GetNodeList("items")[0].GetString("name")));
    }

    /// <summary>
    /// The place is that of the nearest thing to blame: column 3 is the key "format_version",
    /// column 68 the value "voronio", and column 1 the object that lacks "gen_root_item".
    /// </summary>
    [Theory]
    [InlineData("{ \"gen_root_item\": ", "old.json(1,")]
    [InlineData("""{ "IsDbPath": true, "items": [{ "name": "a/b" }] }""", "a node can't be called 'a/b'")]
    [InlineData("{}", "no description of a location")]
    [InlineData("""{ "format_version": 9 }""", "old.json(1,3): error: the format version 9 is newer than 7")]
    [InlineData(LostLandmark, "did you mean 'pond'?")]
    [InlineData("""{ "format_version": 7 }""", "old.json(1,1): error: \"gen_root_item\" is missing")]
    [InlineData("""{ "format_version": 7, "gen_root_item": { "components": [{ "type": "voronio" }] } }""", "(1,68): error: gen_root_item: no GenNodeComponent of type 'voronio'; did you mean 'voronoi'?")]
    [InlineData("""{ "format_version": 7, "gen_root_item": { "name": "pond", "is_sphere": 3 } }""", "error: pond: 'is_sphere' is true or false, not 3")]
    [InlineData("""{ "IsDbPath": true, "items": [{ "name": "pond", "components": [{ "type": "lake" }] }] }""", "pond: no GenNodeComponent of type 'lake'")]
    public void AMistakeIsToldWithItsPlaceAndNothingIsWritten(string text, string message)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var (good, bad, target) = (Path.Combine(folder, "good.json"), Path.Combine(folder, "old.json"), Path.Combine(folder, "new"));
        File.WriteAllText(good, Oldest);
        File.WriteAllText(bad, text);

        var problems = new List<ContentProblem>();
        // With a problem there is no partial result: the converter returns no files.
        Assert.Empty(LocationFormatConverter.Convert("old.json", text, problems));
        Assert.Contains(message, Assert.Single(problems).ToString());
        // The good file comes first and still isn't written, because the bad one fails the whole
        // run.
        Assert.Equal(CommandLine.Failed, CommandLine.Run(["convert", good, bad, target]));
        Assert.False(Directory.Exists(target));
        // The good file alone goes through, so the failure before was due to the bad one. A second
        // run into the same folder fails, which keeps earlier results from being overwritten.
        Assert.Equal(0, CommandLine.Run(["convert", good, target]));
        Assert.Equal(CommandLine.Failed, CommandLine.Run(["convert", good, target]));
    }
}
