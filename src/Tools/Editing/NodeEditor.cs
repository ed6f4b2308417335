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
    private AuthoredContent _content;
    private ILookup<string, string>? _folders;

    private NodeEditor(Stage stage, string folder, AuthoredContent content, RawNode tables, SceneObject scene)
    {
        (_stage, _folder, _content) = (stage, folder, content);
        _database = scene.Down<GenNodesDatabaseDescrView>().Single();
        Init(tables);
    }

    public BaseGenNodeDescrView Root => _database.Owner.Children.SelectMany(static child => child.Down<BaseGenNodeDescrView>(inactive: true)).First();

    public References References => EditorServices.Of(_stage).References!;

    /// <summary>The names of all nodes, by the folder in which an author has put each, or else the file that has it.</summary>
    public ILookup<string, string> Folders => _folders ??= _nodes.Keys.Order(StringComparer.Ordinal).ToLookup(FolderOf);

    /// <summary>Where the node is found among the others.</summary>
    public string Folder
    {
        get => _database.GetDbPath(Root.Owner);
        set => Root.Owner.SetParent(_database.FindOrCreateDbPath(value), keepWorld: false);
    }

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

        var editor = new NodeEditor(stage, folder, content, tables, stage.Assets.Load<SceneObject>("editing/Scene")!.Copy());
        return editor.Open(name, problems) ? editor : null;
    }

    /// <summary>Shows another node in place of this one, whose unsaved changes are lost.</summary>
    /// <returns>False, and problems more, if there is none or the editor would lose a part of it; then this one stays.</returns>
    public bool Open(string name, List<ContentProblem> problems)
    {
        if (_nodes.GetValueOrDefault(name) is not RawNode node)
        {
            problems.Add(new ContentProblem(new Place(GenNodeFiles.Table), $"no node '{name}'{Spelling.Suggest(name, _nodes.Keys)}"));
            return false;
        }

        try
        {
            foreach (var (holder, key) in LostKeys.Of(node, () => _database.Load(new RawNode { [name] = node })))
                problems.Add(new ContentProblem(_content.Origins.Of(holder, key)?.Place ?? new Place(name), $"the editor doesn't know '{key}' and would lose it"));
        }
        catch (DescrException error)
        {
            problems.Add(new ContentProblem(_content.Origins.Of(error.Node)?.Place ?? new Place(name), error.Message));
        }

        if (problems.Count > 0)
        {
            if (_now.Length == 0)
                return false;
            _database.Load(JSONUtil.ReadJsonText(_now));
            Selected = Root.Owner;
            Refresh();
            return false;
        }

        Home = FindHome(name);
        Selected = Root.Owner;
        (_name, _saved) = (name, Text());
        _now = _saved;
        _before.Clear();
        _undone.Clear();
        Refresh();
        return true;
    }

    /// <summary>Reads again what surrounds the node, after it was changed elsewhere. The node stays as it is here.</summary>
    /// <exception cref="FormatException">The content isn't in order.</exception>
    public void ReInit()
    {
        var content = new AuthoredContent(_folder);
        var tables = content.ReadTables();
        if (content.Problems.Count > 0)
            throw new FormatException(content.Problems[0].ToString());

        _content = content;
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
        EditorServices.Of(_stage).References = References.Load(tables, isInLocationEditor: true);
    }

    private string FolderOf(string name)
    {
        var path = name == _name ? Folder : _nodes.GetNode(name).GetString("DbPath");
        if (path.Length == 0 && _nodes.IndexOf(name) is >= 0 and var index && _content.Origins.Of(_nodes.GetAt(index).Key) is { } place)
            path = Path.GetFileNameWithoutExtension(place.File.Name).Trim('_');
        return path;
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
