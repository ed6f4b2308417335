/*
 * Puts up the kinds of decor in SceneryPanel one after another and checks that each new one
 * removes the one before, then does the same run with two ways of drawing a trail. TryAll presses
 * the buttons by their labels and writes one line per step into _seen, which the test compares in
 * order once the game has closed. In the first nine lines "False" means that the former decor is
 * gone.
 */
using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Ui;
using Murvel.Tools.Panels;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Tests.Playing;

/// <summary>Decor that only developers can put up; this needs a screen, be it a virtual one.</summary>
[Collection("window")]
public sealed class SceneryPanelTests
{
    private static readonly string? Pictures = Environment.GetEnvironmentVariable("MURVEL_PICTURES");

    private readonly List<string> _seen = [];

    [Fact]
    public void EachKindTakesThePlaceOfTheLast()
    {
        using var developerGame = new DeveloperGame();
        developerGame.Play(game => TryAll(game));

        Assert.Equal(
            [
                "fold False", "hopper False", "lockup False", "pageant False", "pond False", "rope False", "swell False",
                "thumper False", "updraught False", "True True", "True False",
            ],
            _seen);
    }

    private IEnumerator TryAll(GameManager game)
    {
        var panel = new SceneryPanel(game);
        var host = RuntimeCheatsHost.Create(game.Stage, [panel], panel);
        yield return game.UntilPlaying();
        foreach (var kind in (string[])["fold", "hopper", "lockup", "pageant", "pond", "rope", "swell", "thumper", "updraught"])
        {
            // Remembered before the press: a change of Shown tells that the new decor is up, and
            // the old one can then be asked whether it is still alive.
            var last = panel.Shown;
            host.Owner.Down<Button>().Find(line => line.Owner.Down<Text>().Exists(label => label.Value == kind))!.OnSubmit();
            while (panel.Shown == last)
                yield return null;
            yield return Wait.RealSeconds(1);
            _seen.Add($"{kind} {last.Alive()}");
            if (Pictures is null)
                continue;
            // The panel is closed for the picture and must be open again before the next kind,
            // whose button is searched for under the host.
            host.Open(null);
            (game.Stage.Display as GameWindow)!.TakeScreenshot(Path.Combine(Pictures, $"scenery {kind}.png"));
            yield return Wait.RealSeconds(0.5f);
            host.Open(panel);
            yield return null;
        }

        foreach (var line in (string[])["trail beside the way", "nothing but the trail's prints"])
        {
            host.Owner.Down<Button>().Find(button => button.Owner.Down<Text>().Exists(label => label.Value == line))!.OnSubmit();
            yield return Wait.RealSeconds(2);
            var trail = game.BattleController!.LocationController.Owner.Down<TrailmarkController>().Single();
            // Up to 40 waits of half a second, so 20 seconds at most, ending as soon as there are
            // more than 5 prints.
            for (var left = 40; left > 0 && trail.Owner.Down<FootPrint>().Count <= 5; left--)
                yield return Wait.RealSeconds(0.5f); // A slow computer draws them later.
            // The first word tells whether there are more than 5 prints, the second whether any
            // line is drawn. Beside the way both are expected, "True True"; with nothing but
            // prints it is "True False".
            _seen.Add($"{trail.Owner.Down<FootPrint>().Count > 5} {trail.Owner.Down<LineRenderer>().Exists(static shown => shown.Enabled)}");
        }
        game.CloseApp();
    }
}
