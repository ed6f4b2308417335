using System.Numerics;
using System.Reflection;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Serialization;
using Murvel.Tools.Helpers;

namespace Murvel.Tools.Editing;

/// <content>What somebody can do to the nodes, and take back.</content>
public sealed partial class NodeEditor
{
    /// <summary>What a node is called before it has an item or somebody has named it.</summary>
    public const string NewNodeName = "node";

    private readonly Stack<string> _undone = [];
    private readonly Stack<string> _before = [];
    private string _now = "";

    /// <summary>The scene holds something that can't be saved, such as an entry of a list that is still empty.</summary>
    private bool _isUnfinished;

    /// <summary>Another number after each change.</summary>
    public int Version { get; private set; }

    /// <summary>The object whose fields are shown, and to which things are added.</summary>
    public SceneObject Selected { get; set; } = null!;

    /// <summary>Where new things are put.</summary>
    public Vector3 Hand { get; set; }

    /// <summary>Where the chosen object is in its location; null if that is up to the generator, or if only a part of the location is open.</summary>
    public Vector3? PlaceInLocation()
    {
        var isPlaced = Selected != Root.Owner && Home.GenRootNode?.Name == _name;
        for (var node = Selected; isPlaced && node != Root.Owner; node = node.Parent!)
            isPlaced = node.Get<PlaceGenLayerChildDescrView>() is not null;
        return isPlaced ? Selected.Transform.Position : null;
    }

    /// <summary>Notes that something was changed, so that it can be taken back.</summary>
    /// <exception cref="FormatException">It can't be saved like this.</exception>
    public void Change()
    {
        Refresh();
        _isUnfinished = true;
        var text = Text();
        _isUnfinished = false;
        if (text == _now)
            return;
        _before.Push(_now);
        _undone.Clear();
        _now = text;
    }

    /// <summary>Has everything that follows from the nodes be made anew.</summary>
    public void Refresh()
    {
        Version++;
        _folders = null;
    }

    public void Undo()
    {
        if (_isUnfinished)
            Show(_now);
        else
            Step(_before, _undone);
    }

    public void Redo() => Step(_undone, _before);

    public void AddNode() => AddChild(new RawNode { ["name"] = NewNodeName, ["write_in_object_grid"] = true });

    public void AddReference(string name) => AddChild(new RawNode { ["type"] = "reference", ["name"] = name, ["target_node"] = name });

    public void AddComponent(Type type) => Selected.Add((Component)Activator.CreateInstance(type)!);

    /// <summary>The kinds of components that the chosen object may still get, by their names in nodes, and what helps with its children.</summary>
    public IEnumerable<(string Name, Type Type)> MissingComponents()
    {
        var factory = EditorServices.Of(_stage).ViewFactory;
        var families = Selected.Get<BuildingGenItemDescrView>() is null
            ? factory.VariantsOf(typeof(GenNodeComponentDescrView))
            : factory.VariantsOf(typeof(GenNodeComponentDescrView)).Concat(factory.VariantsOf(typeof(BuildingParamsDescrView)));
        return families.Where(entry => !Selected.Components.Any(part => KindOf(part.GetType()) == KindOf(entry.Value)))
            .Select(static entry => (entry.Key, entry.Value))
            .Append((nameof(ObjectRandomizer), typeof(ObjectRandomizer)));
    }

    public void Duplicate()
    {
        if (Selected == Root.Owner)
            throw new InvalidOperationException("The node itself has no room for another beside it.");
        if (Selected.Get<LandmarkTableDescrView>() is not null)
            throw new InvalidOperationException("A layer has one table of landmarks: duplicate the groups in it.");

        var copy = Selected.Get<DescrView>() is { } view ? Copy(view) : Selected.Copy(Selected.Parent);

        copy.Index = Selected.Index + 1;
        copy.Transform.Position += new Vector3(2, 0, 0);
        Selected = copy;
    }

    public void Delete()
    {
        if (Selected == Root.Owner)
            throw new InvalidOperationException("The node itself can't be deleted here.");

        var gone = Selected;
        Selected = gone.Parent!;
        gone.DestroyNow();
    }

    /// <summary>By way of what is saved, so that the two share nothing.</summary>
    private static SceneObject Copy(DescrView view)
    {
        var (saved, copy) = (new RawNode(), (DescrView)Activator.CreateInstance(view.GetType())!);
        view.Save(saved);
        new SceneObject(view.Stage, "", view.Owner.Parent).Add(copy);
        copy.Load(saved);
        return copy.Owner;
    }

    /// <summary>An object has one item, one layer and one setting for its parent's layer at most.</summary>
    private static Type KindOf(Type type)
    {
        foreach (var kind in (Type[])[typeof(GenItemDescrView), typeof(GenLayerDescrView), typeof(GenLayerChildDescrView), typeof(BuildingParamsDescrView)])
        {
            if (type.IsAssignableTo(kind))
                return kind;
        }

        return type;
    }

    /// <summary>Below the chosen node, if that lays out children, or else beside it.</summary>
    private void AddChild(RawNode node)
    {
        var parent = Selected;
        while (parent != Root.Owner && parent.Get<GenLayerDescrView>() is null && parent.Get<VoronoiLandmarkDescrView>() is null)
            parent = parent.Parent!;

        var child = parent.Get<DescrView>()!.LoadChild<BaseGenNodeDescrView>(node)!.Owner;
        if (parent.Get<GenLayerDescrView>() is { } layer)
            layer.AddLayerChildComponent(child);
        if (child.Get<PlaceGenLayerChildDescrView>() is not null)
            child.Transform.Position = GroundHand.Rounded(Hand);
        Selected = child;
    }

    private void Step(Stack<string> from, Stack<string> to)
    {
        if (!from.TryPop(out var text))
            return;

        to.Push(_now);
        Show(text);
    }

    private void Show(string text)
    {
        (_now, _isUnfinished) = (text, false);
        var path = new Stack<int>();
        for (var at = Selected; at != Root.Owner; at = at.Parent!)
            path.Push(at.Index);

        _database.Load(JSONUtil.ReadJsonText(text));
        Selected = Root.Owner;
        while (path.TryPop(out var index) && index < Selected.Children.Count)
            Selected = Selected.Children[index];
        Refresh();
    }
}
