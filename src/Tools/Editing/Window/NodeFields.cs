/*
 * Draws the panel for the selected object: its name and place, its commands, its components and a
 * searchable list of additions. ObjectFields draws the fields and asks IsHidden which to leave
 * out, while this class adds the buttons that change the tree through the editor. Changes run
 * through window.Try, so a failing one is handled there.
 */
using System.Collections;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Tools.Helpers;
using Murvel.Tools.Panels;

namespace Murvel.Tools.Editing;

/// <summary>The chosen object with its components, and what can be added to it.</summary>
internal sealed class NodeFields(EditorWindow window)
{
    private const int LongestList = 14;

    private string _search = "";
    private bool _showsAll;

    /// <summary>
    /// Made once and kept, so what it has learned about components by reflection lasts from one
    /// drawing to the next.
    /// </summary>
    public ObjectFields Fields => field ??= new ObjectFields(window.Try) { IsHidden = IsHidden };

    private NodeEditor Editor => window.Editor;

    public void Draw(PanelGui gui)
    {
        var node = Editor.Selected;
        Fields.DrawObject(gui, node);
        if (node != Editor.Root.Owner)
            DrawCommands(gui, node);
        // The loop runs over a copy because the remove button destroys a component while the loop
        // is still going.
        foreach (var component in node.Components.ToList())
        {
            Fields.DrawComponent(gui, component);
            if (component is GenNodeComponentDescrView or BuildingParamsDescrView or SceneHelper && gui.Button("remove"))
                window.Try(component.DestroyNow);
        }

        _showsAll = gui.Toggle("all fields", _showsAll);
        DrawAdditions(gui, node);
    }

    /// <summary>What all nodes and all layers can have, few do. Nor are many nodes tiles, to which patterns of cells belong.</summary>
    private bool IsHidden(Component component, ComponentField field)
    {
        // A field without a public property of the same name cannot be judged below, so it is
        // shown.
        if (_showsAll || component.GetType().GetProperty(field.Name) is not { } property)
            return false;
        // A property declared by an abstract base hides only while its value is null, "", false or
        // an empty collection. Any other hides only on a node whose TilesMatchWidth is 0 or less,
        // and then only without a DescrKey attribute.
        return property.DeclaringType is { IsAbstract: true } ? field.Value is null or "" or false or ICollection { Count: 0 }
            : component is GenNodeDescrView { TilesMatchWidth: <= 0 } && !property.IsDefined(typeof(DescrKeyAttribute), inherit: true);
    }

    private void DrawCommands(PanelGui gui, SceneObject node)
    {
        using (gui.Row())
        {
            if (gui.Button("up"))
                window.Try(() => node.Index--);
            if (gui.Button("down"))
                window.Try(() => node.Index++);
            if (gui.Button("duplicate"))
                window.Try(Editor.Duplicate);
            if (gui.Button("delete"))
                window.Try(Editor.Delete);
        }
    }

    private void DrawAdditions(PanelGui gui, SceneObject node)
    {
        if (node.Get<BaseGenNodeDescrView>() is null && node.Get<VoronoiLandmarkDescrView>() is null)
            return;

        ObjectFields.DrawTitle(gui, "Add");
        _search = gui.Field("search", _search, live: true);
        // Components are listed only once something is typed, as Take(0) yields none for an empty
        // search; the node names below appear even then. Upper and lower case must match.
        foreach (var (name, type) in Editor.MissingComponents().Where(part => part.Name.Contains(_search)).Take(_search.Length > 0 ? LongestList : 0))
        {
            if (gui.Line($"component {name}"))
                window.Try(() => Editor.AddComponent(type));
        }

        foreach (var name in Editor.References.GenNodesDatabase.GetGenNodeNamesForEditor().Where(name => name.Contains(_search)).Take(LongestList))
        {
            if (gui.Line(name))
                window.Try(() => Editor.AddReference(name));
        }

        if (gui.Button("empty node"))
            window.Try(Editor.AddNode);
    }
}
