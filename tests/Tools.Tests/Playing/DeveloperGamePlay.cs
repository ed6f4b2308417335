using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Tests.Playing;

internal static class DeveloperGamePlay
{
    /// <summary>Plays the steps, of which the last closes the game; skips the test where there is no display.</summary>
    public static void Play(this DeveloperGame developerGame, Func<GameManager, IEnumerator> steps, DevelopmentSettings? settings = null)
    {
        Exception? failure = null;
        var development = settings ?? new DevelopmentSettings();
        development = development with { SkipTutorial = true, AddPanels = game => game.Run(EndOnFailure(game, steps(game), error => failure = error)) };
        try
        {
            developerGame.Run(development);
        }
        catch (NoDisplayException error)
        {
            Assert.Skip(error.Message);
        }

        Assert.Null(failure);
    }

    /// <summary>Waits until the location is there, and closes what greets the player.</summary>
    public static IEnumerator UntilPlaying(this GameManager game)
    {
        while (game.BattleController is not { IsPlaying: true })
            yield return null;
        yield return Wait.RealSeconds(2);
        game.DialogsManager.CloseAllDialogs();
        yield return Wait.RealSeconds(1);
    }

    /// <summary>A routine ends with its error, but the game would go on for ever.</summary>
    private static IEnumerator EndOnFailure(GameManager game, IEnumerator steps, Action<Exception> fail)
    {
        while (true)
        {
            try
            {
                if (!steps.MoveNext())
                    break;
            }
            catch (Exception error)
            {
                fail(error);
                game.CloseApp();
                break;
            }

            yield return steps.Current;
        }
    }
}
