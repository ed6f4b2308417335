using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Panels;

/// <summary>All objects of the running scene, with the fields of their components to look into and to change, and their commands.</summary>
public sealed class ObjectsPanel : IDebugPanel
{
    private readonly Stage _stage;
    private readonly ObjectTree _tree = new();
    private readonly ObjectFields _fields;
    private string _error = "";

    public ObjectsPanel(Stage stage) => (_stage, _fields) = (stage, new ObjectFields(Try));

    public string Name => "objects";

    public void Draw(PanelGui gui)
    {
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
            foreach (var component in node.Components.ToList())
                _fields.DrawComponent(gui, component);
            ObjectFields.DrawTitle(gui, "Below it");
        }

        _tree.Draw(gui, _tree.Selected?.Children ?? _stage.Scenes.Loaded.SelectMany(static scene => scene.Roots));
    }

    private void Try(Action change)
    {
        try
        {
            change();
            _error = "";
        }
        catch (Exception error)
        {
            _error = error.Message;
        }
    }
}
