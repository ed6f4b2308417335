using System.Reflection;
using Murvel.Platform.Objects;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>
/// Stands for a piece of a location's description in the editor's scene. It reads itself from a node when it is made, and writes itself
/// into a fresh one. A child that is switched off is left out, with all below it.
/// </summary>
public abstract class DescrView : Component
{
    /// <summary>By which nodes name this class; empty for one that has no name.</summary>
    protected string TypeKey => GetType().GetCustomAttribute<TypeKeyAttribute>(inherit: false)?.Keys[^1] ?? "";

    protected EditorServices Services => EditorServices.Of(Stage);

    public virtual void Load(RawNode node) => DescrKeys.Load(this, node);

    public virtual void Save(RawNode node)
    {
        if (TypeKey.Length > 0)
            node["type"] = TypeKey;
        DescrKeys.Save(this, node);
    }

    /// <summary>Draws what can be seen of it at any time.</summary>
    public virtual void DrawGizmos(Gizmos gizmos)
    {
    }

    public void DrawRedirected(Gizmos gizmos)
    {
        if (Services.GizmosSettings.Selected == Owner)
            DrawSelectedSelf(gizmos);
    }

    /// <summary>Draws what can be seen of it while its object, or a primitive below that, is selected.</summary>
    protected virtual void DrawSelectedSelf(Gizmos gizmos)
    {
    }

    /// <summary>Makes a child that a node describes, behind those that are there. Null for no node.</summary>
    public T? LoadChild<T>(RawNode? node)
        where T : DescrView =>
        node is null ? null : Services.ViewFactory.Create<T>(new SceneObject(Stage, "", Owner), node);

    protected void LoadComponent<T>(RawNode node, string key)
        where T : DescrView
    {
        if (node.GetNode(key, noFail: true) is { } child)
            Services.ViewFactory.Create<T>(Owner, child);
    }

    protected void LoadComponents<T>(RawNode node, string key)
        where T : DescrView =>
        node.GetNodeList(key).ForEach(child => Services.ViewFactory.Create<T>(Owner, child));

    /// <summary>The children stand in the order of the list, before any that were there already.</summary>
    protected void LoadChildren<T>(RawNode node, string key)
        where T : DescrView
    {
        var index = 0;
        foreach (var child in node.GetNodeList(key))
            LoadChild<T>(child)!.Owner.Index = index++;
    }

    protected void SaveComponent<T>(RawNode node, string key)
        where T : DescrView =>
        SaveFirst(node, key, Owner.GetAll<T>());

    protected void SaveComponents<T>(RawNode node, string key)
        where T : DescrView =>
        SaveAll(node, key, Owner.GetAll<T>());

    protected void SaveChild<T>(RawNode node, string key)
        where T : DescrView =>
        SaveFirst(node, key, ActiveChildren<T>());

    protected void SaveChildren<T>(RawNode node, string key)
        where T : DescrView =>
        SaveAll(node, key, ActiveChildren<T>());

    /// <summary>The first component of a kind on each child that is on.</summary>
    protected IEnumerable<T> ActiveChildren<T>()
        where T : class =>
        Owner.Children.Where(static child => child.ActiveSelf).Select(static child => child.Get<T>()).OfType<T>();

    private static RawNode Written(DescrView view)
    {
        var node = new RawNode();
        view.Save(node);
        return node;
    }

    private static void SaveFirst(RawNode node, string key, IEnumerable<DescrView> views)
    {
        if (views.FirstOrDefault() is { } view)
            node[key] = Written(view);
    }

    private static void SaveAll(RawNode node, string key, IEnumerable<DescrView> views)
    {
        var saved = new RawList(views.Select(Written));
        if (saved.Count > 0)
            node[key] = saved;
    }
}
