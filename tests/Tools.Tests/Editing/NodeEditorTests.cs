/*
 * Tests NodeEditor without a window, on a copy of the content in a temporary folder that the tests
 * may write to. The usual course is to open a node by name, change its objects, call Change to
 * record a step for undo, and Save, which returns problems instead of throwing. The results are
 * then checked by opening the node again, by comparing the files, or by generating a location from
 * the copy and from the untouched content. Problems of opening go to the list that is passed in.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Stages;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;
using Murvel.Tools.Browsing;
using Murvel.Tools.Editing;
using Murvel.Worlds;

namespace Murvel.Tools.Tests.Editing;

/// <summary>Opening nodes of a copy of the content, changing them and saving them.</summary>
public sealed class NodeEditorTests
{
    /// <summary>
    /// Unlike the temporary folder around it, this one doesn't exist until the constructor copies
    /// files into it.
    /// </summary>
    private readonly string _folder = Path.Combine(Directory.CreateTempSubdirectory().FullName, "content");
    private readonly Stage _stage = new(GameContent.Open());
    private readonly List<ContentProblem> _problems = [];

    /// <summary>
    /// Copies just the design tables and the texts, since these are what the tests read and write
    /// in the copy; the stage opens the content for itself. xUnit runs this before each test, so no
    /// test sees the changes of another.
    /// </summary>
    public NodeEditorTests()
    {
        foreach (var part in (string[])[AuthoredContent.DesignFolder, AuthoredContent.TextsFolder])
        {
            foreach (var file in Directory.GetFiles(Path.Combine(TestContent.Folder, part), "*", SearchOption.AllDirectories))
            {
                // The path relative to the content is kept, because the tests look for files by
                // folder.
                var copy = Path.Combine(_folder, Path.GetRelativePath(TestContent.Folder, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
        }
    }

    private string Layouts => Path.Combine(_folder, AuthoredContent.DesignFolder, "places", "layouts");

    [Fact]
    public void ASiteMovesFromItsListIntoAFileOfItsOwn()
    {
        var editor = NodeEditor.Open(_stage, _folder, "arena", _problems)!;
        var board = editor.Root.Owner.Down<ReferenceGenNodeDescrView>().Single(view => view.TargetNode == "scoreboard");
        board.Transform.LocalPosition += new Vector3(1, 0, 0);
        // Moving the object alone isn't a step of the editor; Change records it.
        editor.Change();
        Assert.False(editor.IsSaved);
        Assert.Empty(editor.Save());

        Assert.True(editor.IsSaved);
        Assert.True(File.Exists(Path.Combine(Layouts, "location_gen_nodes.arena.json")));
        // The node has to leave the list when it gets its own file, or it would be defined twice.
        Assert.DoesNotContain("\"name\": \"arena\"", File.ReadAllText(Path.Combine(Layouts, "_special.json")));
        // The untouched content, with the scoreboard moved by one along X, must equal what the
        // copy generates. This shows that the move arrived and that nothing else changed.
        Assert.Equal(ItemsOfArena(TestContent.References).Select(item => item.Id == "fixture_scoreboard" ? (item.Id, item.At + Vector3.UnitX) : item), ItemsOfArena(Reload()));

        // The second round starts from the node's own file instead of the list, here with a
        // deletion.
        editor = NodeEditor.Open(_stage, _folder, "arena", _problems)!;
        editor.Selected = editor.Root.Owner.Children[0];
        editor.Delete();
        editor.Change();
        Assert.Empty(editor.Save());
        Assert.Equal(editor.Root.Owner.Children.Count, NodeEditor.Open(_stage, _folder, "arena", _problems)!.Root.Owner.Children.Count);
    }

    [Fact]
    public void ASiteWithAnotherNameIsSavedBesideTheOldOne()
    {
        var editor = NodeEditor.Open(_stage, _folder, "clan_corner", _problems)!;
        // A new name makes Save write a second node and leave the first, so both can be opened
        // afterwards.
        editor.Root.Owner.Name = "clan_nook";
        Assert.Empty(editor.Save());
        Assert.NotNull(NodeEditor.Open(_stage, _folder, "clan_corner", _problems));
        Assert.NotNull(NodeEditor.Open(_stage, _folder, "clan_nook", _problems));
    }

    [Fact]
    public void ADuplicatedLandmarkSharesNothingWithTheFirst()
    {
        var editor = NodeEditor.Open(_stage, _folder, "forest_regions", _problems)!;
        var landmark = editor.Root.Owner.Down<VoronoiLandmarkDescrView>()[0];
        editor.Selected = landmark.Owner;
        editor.Duplicate();
        var copy = editor.Selected.Get<VoronoiLandmarkDescrView>()!;
        // Changes the list of the copy; if the two shared it, the first landmark would no longer
        // be empty below.
        copy.ConstProperties.Add(new ConstPropertyResult("depth", "2"));
        Assert.Equal((landmark.Owner.Name, landmark.Owner.Children[0].Name), (copy.Owner.Name, copy.Owner.Children[0].Name));
        Assert.Empty(landmark.ConstProperties);

        // Of a second table nothing would be saved.
        editor.Selected = editor.Root.Owner.Down<LandmarkTableDescrView>()[0].Owner;
        Assert.Throws<InvalidOperationException>(editor.Duplicate);
    }

    [Fact]
    public void OnlyTheEditorLoadsExampleLocations()
    {
        const string Location = "\"${row.id}__v${version}\": {";
        var file = Path.Combine(Layouts, "locations.json");
        // Marks the locations as examples by adding a key at the start of their row. If that text
        // isn't in the file, Replace changes nothing and the next assertion fails.
        File.WriteAllText(file, File.ReadAllText(file).Replace(Location, Location + " \"example\": true,", StringComparison.Ordinal));

        // The editor lays out an example, while loading the same tables the ordinary way throws.
        Assert.True(NodeEditor.Open(_stage, _folder, "arena", _problems)!.Lay().IsExample);
        Assert.Contains("out of Editor", Assert.ThrowsAny<Exception>(Reload).Message);
    }

    /// <summary>
    /// Null keeps the name: 'raid_1' can't be saved even unchanged, because it is made together
    /// with others and has no entry of its own to replace. An empty name, one with a slash and one
    /// that is taken are refused too.
    /// </summary>
    [Theory]
    [InlineData("arena", "new/arena", "a node can't be called 'new/arena'")]
    [InlineData("arena", "", "a node can't be called ''")]
    [InlineData("clan_corner", "clan", "there is another node 'clan' already")]
    [InlineData("raid_1", null, "is made together with others here")]
    public void WhatCantBeSavedIsToldAndNothingIsWritten(string name, string? newName, string message)
    {
        // Taken before the editor opens, so that a write at any point up to the end would show.
        var before = Written();
        var editor = NodeEditor.Open(_stage, _folder, name, _problems)!;
        editor.Root.Owner.Name = newName ?? name;
        Assert.Contains(message, editor.Save()[0].ToString());
        Assert.Equal(before, Written());
    }

    [Fact]
    public void AChangeThatCantBeSavedYetIsNotForgottenAndCanBeTakenBack()
    {
        var editor = NodeEditor.Open(_stage, _folder, "arena", _problems)!;
        var board = editor.Selected = editor.Root.Owner.Children[0];
        // A negative scale can't be written, so Change throws. The object keeps the scale
        // nevertheless, and the editor must go on counting as unsaved, or the change could be lost
        // unnoticed.
        board.Transform.LocalScale = new Vector3(-1, 1, 1);
        Assert.Throws<FormatException>(editor.Change);
        Assert.False(editor.IsSaved);

        // Goes back to the last state that could be recorded, here the one that was opened.
        editor.Undo();
        Assert.Equal(Vector3.One, editor.Selected.Transform.LocalScale);
        Assert.True(editor.IsSaved);
    }

    [Fact]
    public void ANodeThatWouldContainItselfIsRefused()
    {
        var before = Written();
        var editor = NodeEditor.Open(_stage, _folder, "clan_corner", _problems)!;
        // The node 'clan' leads to 'clan_corner', so naming it here closes a circle.
        editor.AddReference("clan");
        // The same mistake is thrown by Lay but returned by Save, which leaves the files as they
        // were.
        Assert.Contains("the node 'clan_corner' contains itself", Assert.Throws<FormatException>(() => editor.Lay()).Message);
        Assert.Contains(editor.Save(), problem => problem.ToString().Contains("contains itself"));
        Assert.Equal(before, Written());
    }

    [Fact]
    public void AnUnknownNodeIsToldWithASuggestion()
    {
        // A name that isn't found gives null and one problem, not an exception.
        Assert.Null(NodeEditor.Open(_stage, _folder, "arean", _problems));
        Assert.Contains("did you mean 'arena'?", Assert.Single(_problems).ToString());
    }

    [Fact]
    public void AllNodesAreFoundInFoldersThatAnAuthorCanChange()
    {
        var editor = NodeEditor.Open(_stage, _folder, "clan_corner", _problems)!;
        var written = editor.Text();
        Assert.Contains("arena", editor.Folders["special"]);
        // When the name is unknown, Open on an existing editor returns false and keeps the node
        // that is open, as the unchanged text shows.
        Assert.False(editor.Open("arean", []));
        Assert.Equal(written, editor.Text());

        Assert.True(editor.Open("arena", _problems));
        editor.Folder = "places/fights";
        editor.Change();
        Assert.Empty(editor.Save());
        // A new editor, opened on a different node, has to get the folder from what was saved.
        // Folders covers all nodes, not just the open one.
        editor = NodeEditor.Open(_stage, _folder, "clan_corner", _problems)!;
        Assert.Equal(["arena"], editor.Folders["places/fights"]);
        Assert.True(editor.Open("arena", _problems));
        Assert.Equal("places/fights", editor.Folder);
    }

    [Fact]
    public void ANodeWithSomethingThatTheEditorWouldLoseIsRefused()
    {
        // The views have no place for "mood", so saving would drop it; the node is refused when
        // opened. Column 48 is where that key begins.
        File.WriteAllText(Path.Combine(Layouts, "location_gen_nodes.novel.json"), """{ "novel": { "name": "novel", "size": "2,2,2", "mood": 1 } }""");
        Assert.Null(NodeEditor.Open(_stage, _folder, "novel", _problems));
        Assert.Contains("(1,48): error: the editor doesn't know 'mood'", Assert.Single(_problems).ToString());
    }

    [Fact]
    public void ATilePatternMayHaveTextsAlone()
    {
        File.WriteAllText(
            Path.Combine(Layouts, "location_gen_nodes.novel.json"),
            """{ "novel": { "name": "novel", "tiles_match_width": 1, "TilesMatchStr": ["w !onF"], "rotations": 1 } }""");
        // The file gives the pattern as text alone. The editor keeps the text and adds the numbers
        // it works out from it, 1 and 3 in this case.
        var saved = JSONUtil.ReadJsonText(NodeEditor.Open(_stage, _folder, "novel", _problems)!.Text()).GetNode("novel");
        Assert.Equal(["w !onF"], saved.GetStringList("TilesMatchStr"));
        Assert.Equal([1, 3], [.. saved.GetIntList("tiles_match"), .. saved.GetIntList("tiles_match_mask")]);
    }

    [Fact]
    public void ANewNodeIsNamedAfterItsItemUntilSomebodyNamesIt()
    {
        var editor = NodeEditor.Open(_stage, _folder, "clan_corner", _problems)!;
        editor.AddNode();
        editor.AddComponent(typeof(GenItemDescrView));
        var item = editor.Selected.Get<GenItemDescrView>()!;
        // Type and id together make the name, joined by two underscores, as in "Resource__well".
        item.ItemType = ItemType.Resource;
        item.ItemId = "well";
        Assert.Equal("Resource__well", item.Owner.Name);

        // From here on the name is the author's, and a new id no longer replaces it.
        item.Owner.Name = "old well";
        item.ItemId = "dry_well";
        Assert.Equal("old well", item.Owner.Name);
    }

    [Fact]
    public void ChangesCanBeTakenBack()
    {
        var editor = NodeEditor.Open(_stage, _folder, "clan_corner", _problems)!;
        var text = editor.Text();
        // Each change is followed by Change and so makes one step of its own: two steps to undo,
        // and two to redo.
        editor.AddReference("lantern");
        editor.Change();
        editor.Duplicate();
        editor.Change();
        var changed = editor.Text();

        editor.Undo();
        editor.Undo();
        Assert.Equal(text, editor.Text());
        editor.Redo();
        editor.Redo();
        Assert.Equal(changed, editor.Text());
    }

    /// <summary>
    /// Generates the location whose root node is 'arena', with a fixed seed so that two calls can
    /// be compared. The result is narrowed to fixtures and walls; other items aren't compared.
    /// </summary>
    private static IEnumerable<(string Id, Vector3 At)> ItemsOfArena(References references)
    {
        var conditions = new GenConditionValues();
        conditions.SetSeed(1);
        var location = references.LocationsHistories.Values.Select(history => history.LastVersionLocation!).Single(location => location.GenRootNode?.Name == "arena");
        return location.Generate(conditions, references).Result.ItemsList.Select(item => (item.GenItem.ItemId, item.Postion))
            .Where(item => item.ItemId.StartsWith("fixture") || item.ItemId.StartsWith("wall"));
    }

    /// <summary>
    /// Reads the copy from disk as the game's tables, past the editor. Problems that reading merely
    /// collected are thrown at the end, so bad content can't go unnoticed.
    /// </summary>
    private References Reload()
    {
        var content = new AuthoredContent(_folder);
        var references = References.Load(content.ReadTables());
        content.ThrowProblems();
        return references;
    }

    /// <summary>
    /// Sums up the files of the layouts folder, sorted so that two calls agree. .NET seeds the hash
    /// codes of strings anew in each process, so the result is good for comparing within one test,
    /// not for keeping.
    /// </summary>
    private string Written() => string.Join('\n', Directory.GetFiles(Layouts).Order().Select(file => $"{file} {File.ReadAllText(file).GetHashCode()}"));
}
