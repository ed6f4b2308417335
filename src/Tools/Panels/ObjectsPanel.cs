/*
 * Lists the roots of the loaded scenes until an object is selected, then shows its fields, its
 * components and the objects below it. The tree holds the selection, which both Draw and the
 * helper lines read. ObjectFields is given Try, which keeps the message of a failed change for
 * Draw to show.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Tools.Drawing;
using Murvel.Tools.Editing;
using Murvel.Tools.Helpers;

namespace Murvel.Tools.Panels;

/// <summary>All objects of the running scene, with the fields of their components to look into and to change, and their commands.</summary>
public sealed class ObjectsPanel : IDebugPanel
{
    private readonly Stage _stage;
    private readonly ObjectTree _tree = new();
    private readonly ObjectFields _fields;
    private string _error = "";
    private DebugDrawerGlRenderer? _renderer;
    private DebugDrawerGl? _lines;

    public ObjectsPanel(Stage stage) => (_stage, _fields) = (stage, new ObjectFields(Try));

    public string Name => "objects";

    public void Draw(PanelGui gui)
    {
        // The game may destroy the object between two drawings, so the selection is dropped before
        // anything reads it.
        if (_tree.Selected is { IsDestroyed: true })
            _tree.Selected = null;
        if (_tree.Selected is { } node)
        {
            if (gui.Button("back"))
            {
                _tree.Selected = null;
                return;
            }

            if (_error.Length > 0)
                gui.Label(_error);
            gui.Label(node.Path);
            _fields.DrawObject(gui, node);
            // Loops over a copy, because a change or command run while drawing may add or remove
            // components.
            foreach (var component in node.Components.ToList())
                _fields.DrawComponent(gui, component);
            DrawHelpers(gui, node);
            ObjectFields.DrawTitle(gui, "Below it");
        }

        _tree.Draw(gui, _tree.Selected?.Children ?? _stage.Scenes.Loaded.SelectMany(static scene => scene.Roots));
    }

    public void Close()
    {
        if (_renderer.Alive() && _lines is not null)
            _renderer.RemoveDrawer(_lines);
        // Cleared so that a later drawing can attach lines again.
        _renderer = null;
    }

    private void DrawHelpers(PanelGui gui, SceneObject node)
    {
        ObjectFields.DrawTitle(gui, "Add");
        // Offers only helpers that the object lacks; a component of a derived type counts as
        // present.
        foreach (var type in SceneHelper.Kinds.Where(type => !node.Components.Any(type.IsInstanceOfType)))
        {
            if (gui.Line(type.Name))
                node.Add((Component)Activator.CreateInstance(type)!);
        }

        // The lines go with their scene.
        if (_renderer.Alive() || node.Get<SceneHelper>() is null)
            return;
        _renderer = DebugDrawerGlRenderer.Of(_stage);
        _lines = _renderer.AddDrawer(lines =>
        {
            // Looks up the selection each time it runs, so one drawer follows it from object to
            // object and draws nothing when there is none.
            foreach (var helper in _tree.Selected?.GetAll<SceneHelper>() ?? [])
                helper.DrawGizmos(lines);
        });
    }

    private void Try(Action change)
    {
        try
        {
            // Only a change that runs through clears the last message; one that throws replaces
            // it.
            change();
            _error = "";
        }
        catch (Exception error)
        {
            _error = error.Message;
        }
    }
}
