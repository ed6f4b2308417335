/*
 * Draws nothing until a world is loaded; then it lists the report last asked for, the chosen tip
 * and a line for each tip that can be set by hand.
 */
using Murvel.Client.Core;

namespace Murvel.Tools.Panels;

/// <summary>What the base did during the last absence, in full, and which advice the window about it gives.</summary>
public sealed class AwayPanel(GameManager game) : IDebugPanel
{
    private string[] _report = [];

    public string Name => "away";

    public void Draw(PanelGui gui)
    {
        if (game is not { LoadCompleted: true, World: { } world })
            return;
        var afk = world.Player.Afk;
        // The text is built only on a click and kept in the field, so later draws repeat it
        // unchanged until the next click.
        if (gui.Button("report"))
            _report = afk.WelcomeBack.BuildDebugReportString().Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries);
        foreach (var line in _report)
            gui.Label(line);

        gui.Label($"advice: {afk.Wizard.ChosenTip?.Description.Id}");
        if (gui.Line("as it comes"))
            afk.Wizard.SetCheatTip(null);
        foreach (var tip in world.References.AfkWizardTips.Keys)
        {
            if (gui.Line(tip))
                afk.Wizard.SetCheatTip(tip);
        }
    }
}
