/*
 * Draws three extra side buttons for the fullscreen window that is open, and opens their dialogs
 * when clicked. The models are made once, at the first draw with such a window, and kept in
 * _models. Each draw binds them again to the window's contexts before asking whether they are
 * visible, and Close hides them.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Panels;

/// <summary>Kinds of buttons beside fullscreen windows that the game's own windows do without, tried out on the one that is open.</summary>
public sealed class WindowButtonsPanel(GameManager game) : IDebugPanel
{
    private readonly List<RightPanelButtonModel> _models = [];

    public string Name => "buttons";

    public void Draw(PanelGui gui)
    {
        // Needs a host, its context manager and a current context; if one is null, only the hint
        // is drawn.
        if (game.DialogsManager.FullscreenDialogHost is not { ContextManager: { Current: { } current } contexts } host)
        {
            gui.Label("Open the backpack.");
            return;
        }

        if (gui.Button("blink"))
            host.SetRightPanelBlink(current.DialogId);
        if (_models.Count == 0)
            _models.AddRange([Make("combat_pet_info", "pet_console"), Make("incubator", "incubator"), Make("quests", "battlepass")]);
        foreach (var model in _models)
        {
            // Repeated at each draw because another window may have been opened since, with other
            // contexts. Visibility and context are read only afterwards.
            model.Init(game, contexts);
            model.Setup();
            if (!model.IsVisible)
                gui.Label($"{model.Description.Id}: not here");
            else if (gui.Button(model.Description.Id) && model.GetContext() is { } context)
            {
                // The context has to carry the button's dialog id before it is shown.
                context.DialogId = model.GetDialogId();
                game.DialogsManager.ShowFullscreenDialog(context);
            }
        }
    }

    public void Close() => _models.ForEach(static model => model.Hide());

    /// <summary>A tab, as those in the design data are.</summary>
    private static RightPanelButtonModel Make(string kind, string dialogId)
    {
        // With two dollar signs, single braces are plain JSON and only double ones insert a value.
        var record = (RawNode)JSONUtil.ParseJsonText($$"""{ "type": "default", "button_type": "{{kind}}", "dialog_id": "{{dialogId}}", "is_left": true }""")!;
        return RightPanelButtonFactory.Create(new RightPanelButtonDescription(kind, record));
    }
}
