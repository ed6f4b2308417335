using System.Collections;
using System.Numerics;
using System.Reflection;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Shared.Checks;
using Murvel.Tools.Panels;

namespace Murvel.Tools.Editing;

/// <summary>The name and place of the chosen object, the fields and commands of its components, and what can be added.</summary>
internal sealed class NodeFields(EditorWindow window)
{
    private const int LongestList = 14;

    private static readonly Color Title = Color.Parse("#f5b04a");

    private readonly Dictionary<Component, (List<ComponentField> Fields, List<MethodInfo> Commands)> _known = [];
    private string _search = "";

    private NodeEditor Editor => window.Editor;

    public void Draw(PanelGui gui)
    {
        var node = Editor.Selected;
        DrawObject(gui, node);
        foreach (var component in node.Components.ToList())
            DrawComponent(gui, component);
        DrawAdditions(gui, node);
    }

    public void DrawComponent(PanelGui gui, Component component)
    {
        var (fields, commands) = Know(component);
        using (new GUIColorScope(gui, Title))
            gui.Label(component.GetType().Name.Replace("DescrView", ""));
        foreach (var field in fields)
        {
            if (!IsHidden(component, field))
                DrawField(gui, field);
        }

        foreach (var command in commands)
        {
            if (gui.Button(command.Name))
                window.Try(() => command.Invoke(component, BindingFlags.DoNotWrapExceptions, binder: null, parameters: null, culture: null));
        }

        if (component is GenNodeComponentDescrView && gui.Button("remove"))
            window.Try(component.DestroyNow);
    }

    /// <summary>Patterns of cells belong to tiles, and few nodes are any.</summary>
    private static bool IsHidden(Component component, ComponentField field) =>
        field.Name == nameof(Component.Enabled)
        || (component is GenNodeDescrView { TilesMatchWidth: <= 0 } && field.Name is not nameof(GenNodeDescrView.TilesMatchWidth)
            && typeof(GenNodeDescrView).GetProperty(field.Name)?.IsDefined(typeof(DescrKeyAttribute)) == false);

    private void DrawObject(PanelGui gui, SceneObject node)
    {
        var (transform, name) = (node.Transform, gui.Field("name", node.Name));
        if (name != node.Name)
            window.Try(() => node.Name = name);
        DrawPlace(gui, "position", transform.LocalPosition, value => transform.LocalPosition = value);
        DrawPlace(gui, "rotation", transform.LocalEuler, value => transform.LocalEuler = value);
        DrawPlace(gui, "scale", transform.LocalScale, value => transform.LocalScale = value);
        if (node == Editor.Root.Owner)
            return;

        var isOn = gui.Toggle("on", node.ActiveSelf);
        if (isOn != node.ActiveSelf)
            window.Try(() => node.SetActive(isOn));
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

    private void DrawPlace(PanelGui gui, string name, Vector3 value, Action<Vector3> set)
    {
        var (before, text) = (FieldTexts.Write(value), gui.Field(name, FieldTexts.Write(value)));
        if (text != before)
            window.Try(() => set((Vector3)Know(Editor.Root).Fields[0].Read(typeof(Vector3), text)!));
    }

    private void DrawField(PanelGui gui, ComponentField field)
    {
        if (field.Value is IList list)
            DrawList(gui, field, list);
        else if (field.Value is bool isOn)
        {
            var wanted = gui.Toggle(field.Name, isOn);
            if (wanted != isOn)
                window.Try(() => field.Value = wanted);
        }
        else
        {
            var (before, text) = (FieldTexts.Write(field.Value), gui.Field(field.Name, FieldTexts.Write(field.Value)));
            if (text != before)
                window.Try(() => field.Value = FieldTexts.Read(field, field.Type, text));
        }
    }

    /// <summary>An entry that is emptied leaves the list.</summary>
    private void DrawList(PanelGui gui, ComponentField field, IList list)
    {
        var type = field.Type.GenericTypeArguments[0];
        for (var i = 0; i < list.Count; i++)
        {
            var (index, before) = (i, FieldTexts.Write(list[i]));
            var text = gui.Field($"{field.Name} {i + 1}", before);
            if (text == before)
                continue;
            window.Try(() =>
            {
                if (text.Length == 0)
                    list.RemoveAt(index);
                else
                    list[index] = FieldTexts.Read(field, type, text);
            });
            break;
        }

        if (gui.Button($"{field.Name}: add"))
            window.Try(() => list.Add(FieldTexts.Empty(type)));
    }

    private void DrawAdditions(PanelGui gui, SceneObject node)
    {
        if (node.Get<BaseGenNodeDescrView>() is null && node.Get<VoronoiLandmarkDescrView>() is null)
            return;

        using (new GUIColorScope(gui, Title))
            gui.Label("Add");
        _search = gui.Field("search", _search, live: true);
        foreach (var (name, type) in Editor.MissingComponents().Where(part => part.Name.Contains(_search)).Take(_search.Length > 0 ? LongestList : 0))
        {
            if (gui.Line($"component {name}"))
                window.Try(() => Editor.AddComponent(type));
        }

        foreach (var name in Editor.References.GenNodesDatabase.GetGenNodeNamesForEditor().Where(name => name.Contains(_search)).Take(LongestList))
        {
            if (gui.Line($"reference {name}"))
                window.Try(() => Editor.AddReference(name));
        }

        if (gui.Button("empty node"))
            window.Try(Editor.AddNode);
    }

    private (List<ComponentField> Fields, List<MethodInfo> Commands) Know(Component component)
    {
        if (!_known.TryGetValue(component, out var known))
        {
            known = (ComponentField.Of(component).FindAll(static field => !field.IsReference),
                [.. component.GetType().GetMethods().Where(static method => method.IsDefined(typeof(EditorCommandAttribute)))]);
            _known.Add(component, known);
        }

        return known;
    }
}
