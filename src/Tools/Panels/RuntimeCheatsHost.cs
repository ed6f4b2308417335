/*
 * Hosts a list of debug panels on a canvas of its own and draws the open one on each update.
 * Create builds the canvas, loads the host and wires the button; Open is the one place where the
 * open panel changes, and it keeps _open, _gui and the visible side in step. OnUpdate draws the
 * tabs first, switches if another was pressed, and then draws the panel.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Tools.Panels;

/// <summary>Shows panels over the game: a button opens and closes the side on which they stand, and tabs choose one.</summary>
public sealed class RuntimeCheatsHost : Component
{
    [Authored] private Button _openButton = null!;
    [Authored] private SceneObject _side = null!;
    [Authored] private SceneObject _tabs = null!;
    [Authored] private ScrollView _lines = null!;

    private const int TabsInRow = 4;

    /// <summary>Makes the brown of a button orange.</summary>
    private static readonly Color Chosen = new(2.4f, 1.6f, 0.6f);

    private List<IDebugPanel> _panels = [];
    private IDebugPanel? _open;
    private PanelGui _tabsGui = null!;
    private PanelGui? _gui;

    public bool IsOpen => _open is not null;

    /// <param name="open">The one that is open at first.</param>
    public static RuntimeCheatsHost Create(Stage stage, List<IDebugPanel> panels, IDebugPanel? open)
    {
        var canvas = Canvas.Create(stage, "Panels", sortOrder: 30000);
        stage.Scenes.Keep(canvas.Owner);
        var host = stage.Assets.Load<SceneObject>("panels/Host")!.Copy(canvas.Owner).Get<RuntimeCheatsHost>()!;
        host._panels = panels;
        host._tabsGui = new PanelGui(stage.Assets, host._tabs);
        // Opening by the button starts at the first panel, whichever was open before, so the list
        // must not be empty when it is clicked.
        host._openButton.Clicked += () => host.Open(host._open is not null ? null : panels[0]);
        host.Open(open);
        return host;
    }

    /// <summary>
    /// The old panel is closed and its gui ended before a new gui is made over the same content.
    /// Null closes the side.
    /// </summary>
    public void Open(IDebugPanel? panel)
    {
        _open?.Close();
        _open = panel;
        _side.SetActive(panel is not null);
        _gui?.End();
        _gui = panel is null ? null : new PanelGui(Stage.Assets, _lines.Content!.Owner);
    }

    /// <summary>
    /// Create places the host below its canvas, so destroying the parent takes both away.
    /// </summary>
    public void Remove() => Owner.Parent!.Destroy();

    protected override void OnUpdate()
    {
        if (_open is null || _gui is null)
            return;

        // A press on the tab already open is ignored; otherwise that panel would be closed and its
        // gui made anew.
        if (DrawTabs() is { } chosen && chosen != _open)
            Open(chosen);
        _open.Draw(_gui);
        _gui.End();
    }

    /// <returns>The panel whose tab was pressed.</returns>
    private IDebugPanel? DrawTabs()
    {
        IDebugPanel? pressed = null;
        // Nine panels give rows of four, four and one.
        for (var i = 0; i < _panels.Count; i += TabsInRow)
        {
            using var row = _tabsGui.Row();
            foreach (var panel in _panels.Skip(i).Take(TabsInRow))
            {
                using (new GUIBgColorScope(_tabsGui, panel == _open ? Chosen : Color.White))
                    pressed = _tabsGui.Button(panel.Name) ? panel : pressed;
            }
        }

        _tabsGui.End();
        return pressed;
    }
}
