/*
 * Presses the buttons of SpareWindowsPanel in the order of its labels and checks that a dialog
 * shows after each. PressAll looks for a shown dialog anywhere on the stage, notes its type or
 * else the label that stayed silent, and closes it before the next press. The test reads both
 * collections after the game has closed.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Ui;
using Murvel.Tools.Panels;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Tests.Playing;

/// <summary>This needs a screen, be it a virtual one.</summary>
[Collection("window")]
public sealed class SpareWindowsPanelTests
{
    private readonly List<string> _silent = [];
    /// <summary>
    /// Holds type names, so two buttons that open the same kind of window count once. The test
    /// wants 13 different kinds, whatever the number of buttons.
    /// </summary>
    private readonly HashSet<string> _opened = [];

    [Fact]
    public void EachButtonOpensItsWindow()
    {
        using var developerGame = new DeveloperGame();
        developerGame.Play(game => PressAll(game));

        Assert.Empty(_silent);
        Assert.Equal(13, _opened.Count);
    }

    private IEnumerator PressAll(GameManager game)
    {
        var panel = new SpareWindowsPanel(game);
        var host = RuntimeCheatsHost.Create(game.Stage, [panel], panel);
        yield return game.UntilPlaying();

        foreach (string label in panel.Labels)
        {
            Button? button;
            while ((button = host.Owner.Down<Button>().Find(each => LabelOf(each) == label)) is null)
                yield return null;
            button.OnSubmit();
            yield return Wait.RealSeconds(0.7f);
            var open = game.Stage.Objects.Roots.SelectMany(static root => root.Down<ModalDialogController>()).FirstOrDefault(static dialog => dialog.IsShow);
            if (open is null)
                _silent.Add(label);
            else
                _opened.Add(open.GetType().Name);
            // Without this the window would still be shown after the next press and could hide
            // that the next button opens nothing.
            game.DialogsManager.CloseAllDialogs();
            yield return Wait.RealSeconds(0.7f);
        }

        game.CloseApp();
    }

    private static string? LabelOf(Button button) => button.Owner.Down<Text>().FirstOrDefault()?.Value;
}
