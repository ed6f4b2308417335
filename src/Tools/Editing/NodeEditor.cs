using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>A node of the content, opened in the editor's scene.</summary>
public sealed partial class NodeEditor
{
    private readonly string _folder;
    private readonly Stage _stage;
    private readonly GenNodesDatabaseDescrView _database;
    private RawNode _nodes = [];
    private RawNode _locations = [];

    private NodeEditor(Stage stage, string folder, RawNode tables, SceneObject scene)
    {
        (_stage, _folder) = (stage, folder);
        _database = scene.Down<GenNodesDatabaseDescrView>().Single();
        Init(tables);
    }

    public BaseGenNodeDescrView Root => _database.Owner.Children.SelectMany(static child => child.Down<BaseGenNodeDescrView>(inactive: true)).First();

    public References References => EditorServices.Of(_stage).References!;

    /// <summary>The location in which the node is shown.</summary>
    public LocationDescription Home { get; private set; } = null!;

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
            foreach (var (holder, key) in LostKeys.Of(node, () => editor._database.Load(new RawNode { [name] = node })))
                problems.Add(new ContentProblem(content.Origins.Of(holder, key)?.Place ?? new Place(name), $"the editor doesn't know '{key}' and would lose it"));
            if (problems.Count > 0)
                return null;

            editor.Home = editor.FindHome(name);
            editor.Selected = editor.Root.Owner;
            (editor._name, editor._saved) = (name, editor.Text());
            editor._now = editor._saved;
            return editor;
        }
        catch (DescrException error)
        {
            problems.Add(new ContentProblem(content.Origins.Of(error.Node)?.Place ?? new Place(name), error.Message));
            return null;
        }
    }

    /// <summary>Reads again what surrounds the node, after it was changed elsewhere. The node stays as it is here.</summary>
    /// <exception cref="FormatException">The content isn't in order.</exception>
    public void ReInit()
    {
        var content = new AuthoredContent(_folder);
        var tables = content.ReadTables();
        if (content.Problems.Count > 0)
            throw new FormatException(content.Problems[0].ToString());

        Init(tables);
        Home = FindHome(_name);
        Refresh();
    }

    /// <summary>The node's file as it would be written now.</summary>
    /// <exception cref="FormatException">Something in the scene can't be saved.</exception>
    public string Text()
    {
        var saved = new RawNode();
        _database.Save(saved);
        return GenNodeFiles.TextOf(Root.Owner.Name, saved.GetNode(Root.Owner.Name));
    }

    private void Init(RawNode tables)
    {
        (_nodes, _locations) = (tables.GetNode(GenNodeFiles.Table), tables.GetNode("locations"));
        EditorServices.Of(_stage).References = References.Load(tables);
    }

    private LocationDescription FindHome(string name)
    {
        var locations = References.LocationsHistories.Values.Select(static history => history.LastVersionLocation).OfType<LocationDescription>().ToList();
        return locations.Find(location => location.GenRootNode?.BFSGenNode().Exists(node => node.Name == name) == true) ?? locations[0];
    }

    /// <summary>
    /// A location with the node in its middle, by itself: its own, or one that it belongs to. It can be generated beside what goes on here.
    /// </summary>
    /// <exception cref="FormatException">Something in the scene can't be saved, or the node contains itself.</exception>
    public LocationDescription Lay()
    {
        _database.UpdateGenNodeDb(References.GenNodesDatabase, _nodes);
        if (References.GenNodesDatabase.FindLoop(Root.Owner.Name) is { } loop)
            throw new FormatException($"the node '{loop[0]}' contains itself: {string.Join(" > ", loop)}");

        var frame = new RawNode();
        foreach (var (key, value) in _locations.GetNode($"{Home.Id}__v{Home.LocationVersion}"))
            frame.Add(key, value);
        frame["gen_root_item"] = new RawNode { ["type"] = "reference", ["target_node"] = Root.Owner.Name, ["name"] = Root.Owner.Name };
        return new LocationDescription(Home.Id, Home.LocationVersion, frame, References);
    }
}
