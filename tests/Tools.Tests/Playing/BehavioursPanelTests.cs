/*
 * Plays the game in a window and works the panel of behaviours through its buttons. The test hands
 * Choose to the game as a routine, which opens the panel, picks an example and notes its outcome
 * in a field; the test reads that field after Play has returned.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Ui;
using Murvel.Tools.Panels;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Tests.Playing;

/// <summary>The page of behaviours as a developer uses it; this needs a screen, be it a virtual one.</summary>
[Collection("window")]
public sealed class BehavioursPanelTests
{
    private static readonly string? Pictures = Environment.GetEnvironmentVariable("MURVEL_PICTURES");

    private string _seen = "";

    [Fact]
    public void AnExampleIsChosenByTopicAndRunsToItsEnd()
    {
        using var developerGame = new DeveloperGame();
        developerGame.Play(game => Choose(game));

        Assert.Equal("friend or foe: Success", _seen);
    }

    /// <summary>
    /// Runs inside the game's loop, each yield giving the game time to go on. It has to end with
    /// CloseApp, which lets Play return.
    /// </summary>
    private IEnumerator Choose(GameManager game)
    {
        var panel = new BehavioursPanel(game);
        var host = RuntimeCheatsHost.Create(game.Stage, [panel], panel);
        yield return game.UntilPlaying();
        var battle = game.BattleController!;
        battle.TeleportController.InstantTeleport(
            battle.PlayerCharacter, game.PathfindingManager.SnapOnNavMesh(DeveloperGame.Clearing), lookAt: null, lookToTeleportDirection: false);
        yield return Wait.RealSeconds(1);
        // The topic comes first, then the example within it, with a second after each for the
        // panel to follow.
        foreach (var line in (string[])["people", "friend or foe"])
        {
            host.Owner.Down<Button>().Find(button => button.Owner.Down<Text>().Exists(label => label.Value == line))!.OnSubmit();
            yield return Wait.RealSeconds(1);
        }

        yield return Wait.RealSeconds(2.5f);
        // A picture is taken only if the environment variable names a folder.
        if (Pictures is not null)
            (game.Stage.Display as GameWindow)!.TakeScreenshot(Path.Combine(Pictures, "behaviours.png"));
        // Failure ends the loop too, so a failed example shows in the assertion instead of being
        // waited for forever.
        while (!_seen.EndsWith("Success") && !_seen.EndsWith("Failure"))
        {
            _seen = host.Owner.Down<Text>().Find(label => label.Value.StartsWith("friend or foe: "))!.Value;
            yield return null;
        }

        game.CloseApp();
    }
}
