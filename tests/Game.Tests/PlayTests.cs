/*
 * The test runs the real program twice on one temporary data folder and judges it by its log and
 * its save. The first run accepts the terms, plays the opening and quits by the button; the second
 * must know the player again and end properly when its terminal closes. Each save is read only
 * after the game that wrote it has exited.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using Murvel.Tests;

namespace Murvel.Game.Tests;

public sealed class PlayTests : IDisposable
{
    private const string Loaded = "Application load time";

    /// <summary>Where a new player wakes.</summary>
    private static readonly Vector2 Wreck = new(-29, 6.5f);

    /// <summary>
    /// xUnit makes a new instance for each test, so each gets a folder of its own, which `Dispose`
    /// deletes.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel-play").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void ANewPlayerAcceptsTheTermsPlaysTheFirstMinutesAndComesBack()
    {
        Assert.SkipWhen(string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")), "There is no display.");
        Assert.SkipUnless(PrivateScreen.IsPossible, "Xvfb or xdotool isn't installed.");
        var (acceptTerms, quit) = WindowPlan.Draw();

        using (var first = new PlayedGame(_folder))
        {
            first.WaitFor("ShowLicenseDialog");
            first.ClickFor(acceptTerms, "Async \"show_license_dialog\"");
            PlayTheFirstMinutes(first);
            first.Quit(quit);
            Assert.DoesNotContain(" ERROR ", first.Log);
        }

        var newcomer = ReadSave();
        var place = newcomer.Character.Position;
        // `Wreck` holds X and Z, so height doesn't count. More than one metre away proves that the
        // steps were saved.
        Assert.True(Vector2.Distance(new(place.X, place.Z), Wreck) > 1, $"The player is still at {place}.");
        using (var second = new PlayedGame(_folder))
        {
            second.WaitFor(Loaded);
            second.CloseTerminal();
            // `PlayedGame` deletes the old log when it starts, so these checks see the second run
            // alone.
            Assert.Contains("Application quit", second.Log);
            Assert.DoesNotContain("mur_intro_first_video", second.Log);
            // The player's credentials and id mustn't be written to the log.
            Assert.DoesNotContain(newcomer.Auth!, second.Log);
            Assert.DoesNotContain(newcomer.Uid!, second.Log);
        }

        var returned = ReadSave();
        Assert.Equal((newcomer.Name.Value, newcomer.IdUser, newcomer.Uid), (returned.Name.Value, returned.IdUser, returned.Uid));
        // Two launches in the same profile show that the second run loaded the save and wrote it
        // again.
        Assert.Equal((1, 2), (newcomer.LaunchesCount, returned.LaunchesCount));
    }

    /// <summary>The video, the look, Mrs Fairly's greeting, some steps, and the first thing picked up.</summary>
    private static void PlayTheFirstMinutes(PlayedGame game)
    {
        game.WaitFor("Quest: completed mur_intro_first_video");
        // The key is pressed anew in each round until the line appears, so the exact moment when
        // the dialog opens doesn't matter.
        game.PressFor("Quest: completed mur_intro_customisation_dialog", ("y", 0.5));
        game.PressFor("Conversation: finished mur_quest_story_t1_intro_opening", ("Return", 0.5));

        // Away from the wreck, until something that needs no tool is the nearest.
        game.PressFor("Quest: subject_completed mur_quest_story_t1_intro_subject_use_1", ("d", 1.5), ("e", 3));
    }

    private PlayerData ReadSave()
    {
        // This opens the folder with the game's own save code, so the test needs no knowledge of
        // file names.
        using var saves = new LocalSaveSystem(new SaveFolder(_folder), new Log());
        saves.Init();
        return JsonToData.Deserealize<ProfileData>(saves.SearchLastSaveData(out _)).Player;
    }
}
