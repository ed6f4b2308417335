using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>A node of the content, opened in the editor's scene.</summary>
public sealed class NodeEditor
{
    private readonly string _folder;
    private readonly Stage _stage;
    private readonly RawNode _nodes;
    private readonly RawNode _locations;
    private readonly GenNodesDatabaseDescrView _database;

    private NodeEditor(Stage stage, string folder, RawNode tables, SceneObject scene)
    {
        (_stage, _folder) = (stage, folder);
        (_nodes, _locations) = (tables.GetNode(GenNodeFiles.Table), tables.GetNode("locations"));
        _database = scene.Down<GenNodesDatabaseDescrView>().Single();
        scene.Get<EditorServices>()!.References = References.Load(tables);
    }

    /// <summary>What saving the node again would write over.</summary>
    public string Saved { get; private set; } = "";

    public BaseGenNodeDescrView Root => _database.Owner.Children.SelectMany(static child => child.Down<BaseGenNodeDescrView>(inactive: true)).First();

    public References References => EditorServices.Of(_stage).References!;

    /// <param name="folder">The content.</param>
    /// <returns>Null, and problems more, if the content isn't in order or lacks the node.</returns>
    public static NodeEditor? Open(Stage stage, string folder, string name, List<ContentProblem> problems)
    {
        var content = new AuthoredContent(folder);
        var tables = content.ReadTables();
        if (content.Problems.Count > 0)
        {
            problems.AddRange(content.Problems);
            return null;
        }

        var nodes = tables.GetNode(GenNodeFiles.Table);
        if (nodes.GetValueOrDefault(name) is not RawNode node)
        {
            problems.Add(new ContentProblem(new Place(GenNodeFiles.Table), $"no node '{name}'{Spelling.Suggest(name, nodes.Keys)}"));
            return null;
        }

        var editor = new NodeEditor(stage, folder, tables, stage.Assets.Load<SceneObject>("editing/Scene")!.Copy());
        try
        {
            editor._database.Load(new RawNode { [name] = node });
            editor.Saved = editor.Text();
            return editor;
        }
        catch (DescrException error)
        {
            problems.Add(new ContentProblem(content.Origins.Of(error.Node)?.Place ?? new Place(name), error.Message));
            return null;
        }
    }

    /// <summary>The node's file as it would be written now.</summary>
    /// <exception cref="FormatException">Something in the scene can't be saved.</exception>
    public string Text()
    {
        var saved = new RawNode();
        _database.Save(saved);
        return GenNodeFiles.TextOf(Root.Owner.Name, saved.GetNode(Root.Owner.Name));
    }

    /// <summary>Lays the node out by itself, in the middle of a location that it belongs to.</summary>
    public LocationGenContext Generate(int seed)
    {
        _database.UpdateGenNodeDb(References.GenNodesDatabase, _nodes);
        if (References.GenNodesDatabase.FindLoop(Root.Owner.Name) is { } loop)
            throw new FormatException($"the node '{loop[0]}' contains itself: {string.Join(" > ", loop)}");

        var home = References.LocationsHistories.Values.SelectMany(static history => history.Locations.Values)
            .OrderByDescending(location => location.GenRootNode?.BFSGenNode().Exists(node => node.Name == Root.Owner.Name) == true).First();
        var frame = new RawNode();
        foreach (var (key, value) in _locations.GetNode(home.Id))
            frame.Add(key, value);
        frame["gen_root_item"] = new RawNode { ["type"] = "reference", ["target_node"] = Root.Owner.Name, ["name"] = Root.Owner.Name };

        var location = new LocationDescription(home.Id, home.LocationVersion, frame, References);
        var conditions = new GenConditionValues();
        conditions.SetSeed(LocationDescription.GetGenerationSeedVariant(seed));
        conditions.SetLocationConstProperties(location.ConstProperties);
        conditions.SetGeneratePlacers(generatePlacers: false, additionalNormalGeneration: false);
        return location.Generate(conditions, References, forTools: true);
    }

    /// <summary>
    /// Writes the node to a file of its own and takes it out of the list that had it, if the content is in order then. A node with another
    /// name than before is saved beside the old one.
    /// </summary>
    /// <returns>What is wrong; then nothing is written.</returns>
    public IReadOnlyList<ContentProblem> Save()
    {
        var name = Root.Owner.Name;
        var texts = new Dictionary<string, string>();
        try
        {
            GenNodeFiles.Check([name]);
            texts.Add(Path.Combine(_folder, AuthoredContent.DesignFolder, "places", "layouts", GenNodeFiles.FileOf(name)), Text());
        }
        catch (FormatException error)
        {
            return [new ContentProblem(new Place(name), error.Message)];
        }

        if (TakeOut(name, texts) is { } refusal)
            return [refusal];

        var content = new AuthoredContent(_folder, texts);
        var checker = new DesignChecker(content, content.ReadTables(), content.ReadTexts(), _stage.Assets.CheckAddress);
        if (checker.Problems.Count > 0)
            return checker.Problems;

        foreach (var (file, text) in texts)
            GenNodeFiles.Replace(file, text);
        Saved = texts.Values.First();
        _nodes[name] = JSONUtil.ReadJsonText(Saved).GetNode(name);
        return [];
    }

    /// <summary>Adds the text of the file that had the node, without it, unless that is the node's own file.</summary>
    private ContentProblem? TakeOut(string name, Dictionary<string, string> texts)
    {
        var file = texts.Keys.Single();
        var content = new AuthoredContent(_folder);
        var nodes = content.ReadTables().GetNode(GenNodeFiles.Table);
        var place = nodes.IndexOf(name) is >= 0 and var index ? content.Origins.Of(nodes.GetAt(index).Key) : null;
        var list = place is { } found ? Path.GetFullPath(Path.Combine(_folder, "..", found.File.Name)) : null;
        if (list == file && JSONUtil.ReadJsonText(File.ReadAllText(file)).Count == 1)
            return null;
        if (File.Exists(file))
            return new ContentProblem(new Place(content.NameOf(file)), $"the file holds other nodes: '{name}' needs another name");
        if (place is null)
            return null;

        if (WrittenEntry.Cut(File.ReadAllText(list!), place.Value.Offset) is not { } shortened)
            return new ContentProblem(place.Value.Place, $"'{name}' is made together with others here: give the node another name to save it");
        texts.Add(list!, shortened);
        return null;
    }
}
