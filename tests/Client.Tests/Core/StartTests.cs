/*
 * Starts the whole client against a real GameServer on this computer and checks how loading ends:
 * in a running game, in a message or in quitting. Each test has its own folder, with the server's
 * data and the client's Data side by side, and simulates trouble by editing files, changing the
 * server's State or scripting Road.Troubles. Start may be called several times in a test; each
 * game is disposed before the next, which then finds what the earlier one left in Data. ShowsUp
 * and StaysClosed check a start that is held up, and Play runs frames.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Assets;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;
using Murvel.Server;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

public sealed class StartTests : IAsyncLifetime
{
    private static readonly string Packages = PlayContent.Packages;

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel-start").FullName;
    private GameServer _server = null!;

    /// <summary>
    /// The client's own folder, apart from the server's, so that a test can move or delete one and
    /// leave the other.
    /// </summary>
    private string Data => Path.Combine(_folder, "data");

    public async ValueTask InitializeAsync()
    {
        _server = await GameServer.StartAsync(new GameServerOptions { DataFolder = Path.Combine(_folder, "server"), PackagesFolder = Packages });
        Directory.CreateDirectory(Data);
        // Needs the folder from the line before. Without it every start would stop at the terms,
        // so the test about the terms takes the file away again.
        AcceptTerms();
    }

    public async ValueTask DisposeAsync()
    {
        // The server is stopped before the folder that holds its data is deleted.
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void ANewPlayerAcceptsTheTermsAndIsFoundAgain()
    {
        // Undoes what InitializeAsync wrote, so that this start is the first one.
        File.Delete(Path.Combine(Data, "preferences.json"));
        string name, uid;
        using (var first = Start())
        {
            var terms = first.Game.DialogsManager.Get<LicenseDialogController>()!;
            first.Until(() => terms.IsShow);
            // Inactive texts are searched as well, since the terms needn't be on a visible part of
            // the window.
            Assert.Contains(terms.Owner.Down<Text>(inactive: true), static text => text.Value.Contains("Murvel is a game."));
            Assert.DoesNotContain("get_config", string.Join(' ', first.Road.Sent)); // Nobody is contacted before.
            first.Click<LicenseDialogController>("confirmButton").UntilLoaded();
            (name, uid) = (first.Game.Player!.Name, first.Game.PlayerUid);
        }

        using var second = Start().UntilLoaded();
        Assert.Equal((name, uid), (second.Game.Player!.Name, second.Game.PlayerUid));
        // Neither the account's id nor its secret may get into the log, even in a start that goes
        // well.
        Assert.DoesNotContain(second.Log, line => line.Contains(uid) || line.Contains(second.Game.PlayerAuth) || line.Contains("Error:"));
    }

    [Fact]
    public void WithoutAConnectionThePlayerCanTryAgain()
    {
        using var game = Start();
        game.Road.Troubles = _ => new Trouble(TroubleKind.Away);
        ShowsUp(game, "ui_connection_lost_dialog_text");
        Assert.Equal(14, game.Road.Sent.Count); // Seven times the server, then as often the document that stands in.

        game.Road.Troubles = _ => null;
        // The network is back before the click, so the retry itself has to succeed; nothing else
        // restarts the loading.
        game.Click<SystemMessageDialog>("secondButton").UntilLoaded();
    }

    [Theory]
    [InlineData("get_session_token")]
    [InlineData("get_personal_config")]
    [InlineData("get_meta")]
    public void AStepThatGetsNoAnswerCanBeTriedAgain(string command)
    {
        using var game = Start();
        // Only this one request fails, so the start gets as far as that step and has to go on from
        // there.
        game.Road.Troubles = sent => sent == command ? new Trouble(TroubleKind.Away) : null;
        ShowsUp(game, "ui_connection_lost_dialog_text");
        game.Road.Troubles = _ => null;
        game.Click<SystemMessageDialog>("secondButton").UntilLoaded();
    }

    [Fact]
    public void OneAnswerServesAllThatWaitsForIt()
    {
        using var game = Start();
        // Two steps fail side by side, but there is one message and one button for both.
        game.Road.Troubles = sent => sent is "get_meta" or "get_personal_config" ? new Trouble(TroubleKind.Away) : null;
        ShowsUp(game, "ui_connection_lost_dialog_text");
        game.Until(() => game.Road.Sent.ToArray().Count(sent => sent == "get_personal_config") == 6);
        // The sixth request has only been sent at this point; this second lets its failure arrive,
        // so that the click finds both steps waiting.
        Play(game, seconds: 1);
        game.Road.Troubles = _ => null;
        game.Click<SystemMessageDialog>("secondButton").UntilLoaded();
    }

    [Fact]
    public void AServerThatIsAwayDuringItsMaintenanceIsWaitedFor()
    {
        _server.State.Maintenance = true;
        using var game = Start();
        ShowsUp(game, "ui_maintenance_dialog_text");
        // The game has already been told of the maintenance, so losing the server now must not
        // turn into another end of the start.
        game.Road.Troubles = _ => new Trouble(TroubleKind.Away);
        StaysClosed(game);
        StaysClosed(game);
        _server.State.Maintenance = false;
        game.Road.Troubles = _ => null;
        // No button is pressed: the game has to notice by itself that the server is back.
        game.UntilLoaded();
        Assert.False(game.Message.IsShow);
    }

    [Fact]
    public void ABuildThatIsTooOldStops()
    {
        // This build is now below the oldest one allowed. The message is the same as for an
        // optional update, but the game stays closed behind it.
        _server.State.OldestBuild = AppVersion.BuildNumber + 1;
        using var game = Start();
        ShowsUp(game, "ui_update_game_dialog_message");
        StaysClosed(game);
    }

    [Fact]
    public void AnUpdateCanBeSkipped()
    {
        // Only the newest build is raised, so this one is still allowed and the second button
        // skips the update.
        _server.State.NewestBuild = AppVersion.BuildNumber + 1;
        using var game = Start();
        ShowsUp(game, "ui_update_game_dialog_message");
        game.Click<SystemMessageDialog>("secondButton").UntilLoaded();
    }

    [Fact]
    public void TheGameGoesOnWhenTheMaintenanceIsOver()
    {
        _server.State.Maintenance = true;
        using var game = Start();
        ShowsUp(game, "ui_maintenance_dialog_text");
        // Shows that the message holds the start up while the maintenance lasts, before it is
        // lifted.
        StaysClosed(game);
        _server.State.Maintenance = false;
        game.UntilLoaded();
        Assert.False(game.Message.IsShow);
    }

    [Fact]
    public void ADiskThatCannotBeWrittenStopsTheStart()
    {
        // A folder under this name keeps a file of the same name from being written.
        Directory.CreateDirectory(Path.Combine(Data, "fs_test.lock"));
        using var game = Start();
        // The text must name the folder, so that the player knows which place can't be written.
        game.Until(() => game.Game.IsSystemMessageShown && game.Message.Owner.Down<Text>().Any(text => text.Value.Contains(Data)));
        StaysClosed(game);
        game.Click<SystemMessageDialog>("confirmButton");
        Assert.True(game.HasQuit);
    }

    [Fact]
    public void ASaveOfANewerBuildIsLeftAlone()
    {
        // Loading and closing is enough to leave saves that bear the higher version; the body has
        // nothing to do.
        using (Start(settings => settings with { BuildVersion = "9.0.0" }).UntilLoaded())
        {
        }

        // ToList reads the bytes now. Left lazy, the query would run only at the comparison and
        // compare the files with themselves.
        var saves = Directory.GetFiles(Data, "*.sdat").Order().Select(File.ReadAllBytes).ToList();
        using var game = Start();
        ShowsUp(game, "ui_update_game_dialog_message");
        StaysClosed(game);
        Assert.Equal(saves, Directory.GetFiles(Data, "*.sdat").Order().Select(File.ReadAllBytes));
    }

    [Fact]
    public async Task ADamagedPackageIsReplacedByTheServers()
    {
        // Both packages have to come from the server. Only the sum is checked, so the failure
        // message doesn't tell which one was missing or asked for twice.
        using (var game = Start(settings => settings with { ContentFolder = DamagedContent() }).UntilLoaded())
            Assert.Equal(2, game.Road.Sent.Count(sent => sent == "references.bytes") + game.Road.Sent.Count(sent => sent == "localization_strings.bytes"));

        // What was downloaded serves the next start, even without the content servers.
        using (var game = Start(settings => settings with { ContentFolder = DamagedContent() }, sent => sent == $"{AppVersion.BuildNumber}" || sent == "references.bytes"))
            game.UntilLoaded();

        await _server.DisposeAsync();
        // The same data, but no PackagesFolder this time. Start takes the address from _server
        // anew, so it needn't be the same as before.
        _server = await GameServer.StartAsync(new GameServerOptions { DataFolder = Path.Combine(_folder, "server") });
        // The earlier download would otherwise serve this start too, as it just did.
        File.Delete(Path.Combine(Data, "references.cache"));
        using var stuck = Start(settings => settings with { ContentFolder = DamagedContent() });
        ShowsUp(stuck, "ui_loading_error_description_internal");
        StaysClosed(stuck);
    }

    [Fact]
    public void TheServersProgressReplacesAnOlderOne()
    {
        using (Start().UntilLoaded())
        {
        }

        var old = Path.Combine(_folder, "old");
        // The first state is set aside as "old" and the game goes on with a copy, so that the
        // device can later be put back to it.
        Directory.Move(Data, old);
        Copy(old, Data);
        long revision;
        using (var game = Start().UntilLoaded())
        {
            Play(game, seconds: 8);
            // Pausing saves, as eight seconds are long enough since the last save.
            game.Stage.Notify(ApplicationEvent.Paused);
            revision = game.Game.Player!.LastSaveRevision;
            Assert.InRange(revision, 5, 10);
        }

        Directory.Delete(Data, recursive: true);
        // The device now has the older state while the server knows the newer revision, so the
        // server's must win.
        Directory.Move(old, Data);
        using var returned = Start().UntilLoaded();
        // A revision is the playing time in whole seconds: one saved at 8.3 seconds has revision
        // 8. The cast drops the fraction, and little enough time has passed since the load for the
        // numbers to agree.
        Assert.Equal(revision, (long)returned.Game.Player!.PlayingTimeTs);
        Assert.Contains("set_restore", returned.Road.Sent);
        Assert.False(returned.Message.IsShow);
    }

    [Fact]
    public void TheRunningGameCanBeReplacedByAnotherSave()
    {
        using var game = Start().UntilLoaded();
        var (clock, player) = (game.Game.TsNow, game.Game.Player);
        var pending = false;
        // Belongs to the game that is about to be replaced and must not run in the new one.
        game.Game.DeferredCall(0.5f, () => pending = true);

        var save = game.Game.CryptoManager.LocalSaveSystem.SearchLastSaveData(out _);
        // The new name tells the loaded save from the player who is already there.
        save.GetNode("player")["name"] = "Ann";
        game.Game.ReloadProgress(save);
        game.Game.ReloadProgress([]); // Comes too late.
        game.Until(() => game.Game.Player is { Name: "Ann" } && game.Game.BattleController is { IsPlaying: true });

        Assert.NotSame(player, game.Game.Player);
        // The player is made anew, but the clock is kept, so whoever holds it needn't be told.
        Assert.Same(clock, game.Game.TsNow);
        Play(game, seconds: 1);
        // A second has passed, twice the delay, so the call was dropped and isn't just late.
        Assert.False(pending);
        Assert.True(game.Game.Player!.PlayingTimeTs > 0);
        Assert.False(game.Message.IsShow);
    }

    /// <summary>Whatever happens to the saves on this computer, it is the same player who comes back.</summary>
    [Theory]
    [InlineData("the newest is no profile")]
    [InlineData("all are damaged")]
    [InlineData("all are gone")]
    public void TheSamePlayerComesBackAfter(string damage)
    {
        string name, uid;
        using (var game = Start().UntilLoaded())
        {
            // On a slow computer the only older save is from before the first step.
            for (var times = 0; times < 2; times++)
            {
                Play(game, seconds: 8);
                game.Stage.Notify(ApplicationEvent.Paused);
                // Without this the second round would add no playing time, since a paused game
                // stands still.
                game.Stage.Notify(ApplicationEvent.Resumed);
            }

            (name, uid) = (game.Game.Player!.Name, game.Game.PlayerUid);
        }

        // Sorted by the time of writing, so that the last one is the newest.
        var saves = Directory.GetFiles(Data, "*.sdat").OrderBy(File.GetLastWriteTimeUtc).ToList();
        switch (damage)
        {
            case "the newest is no profile":
                // Proper JSON with the wrong types: it can be parsed, and fails only when a
                // profile is made of it.
                File.WriteAllText(saves[^1], """{"player":{"data_version":{"build_version":[]},"character":17}}""");
                File.Delete(Path.Combine(Data, "asn.fdat")); // And its checksum isn't known.
                File.Delete(Path.Combine(Data, "asn2.fdat"));
                break;
            case "all are damaged":
                saves.ForEach(save => File.WriteAllText(save, "?"));
                break;
            default:
                saves.ForEach(File.Delete);
                break;
        }

        using var returned = Start().UntilLoaded();
        Assert.Equal((name, uid), (returned.Game.Player!.Name, returned.Game.PlayerUid));
        // The name alone could come back with an empty progress; the playing time shows that the
        // progress did too.
        Assert.True(returned.Game.Player.PlayingTimeTs > 0);
        Assert.False(returned.Message.IsShow);
    }

    [Fact]
    public void AProgressWhoseAccountHasEndedIsResetButCanBeBroughtBack()
    {
        string uid;
        using (var game = Start().UntilLoaded())
            uid = game.Game.PlayerUid;

        using (var game = Start())
        {
            // The server answers, but says that the account is gone. The game then quits without
            // any click.
            game.Road.Troubles = sent => sent == "get_meta" ? Trouble.Reply("""{"error":"user removed"}""") : null;
            game.Until(() => game.HasQuit);
        }

        // The reset took the acceptance of the terms along, so they have to be accepted again
        // before a new account is made.
        using (var game = Start().AcceptTerms().UntilLoaded())
            Assert.NotEqual(uid, game.Game.PlayerUid);

        // Single also checks that one reset leaves exactly one folder.
        var removed = Directory.GetDirectories(Path.Combine(Data, "removed")).Single();
        Copy(removed, Data);
        using var returned = Start().UntilLoaded();
        Assert.Equal(uid, returned.Game.PlayerUid);
    }

    [Fact]
    public void AResetBeginsANewProgress()
    {
        string uid;
        using (var game = Start().UntilLoaded())
        {
            uid = game.Game.PlayerUid;
            game.Game.ResetProgressAndQuit();
            Assert.True(game.HasQuit);
        }

        using var fresh = Start();
        fresh.AcceptTerms().UntilLoaded();
        Assert.NotEqual(uid, fresh.Game.PlayerUid);
    }

    /// <summary>
    /// Two seconds after the last save a pause adds none; after six it does.
    /// </summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(6, true)]
    public void APausedGameIsSavedUnlessThatWasDoneJustNow(int secondsOfPlay, bool isSaved)
    {
        using var game = Start().UntilLoaded();
        // Otherwise the save of the arrival could fall into the measured time and be taken for
        // that of the pause.
        game.Until(() => game.Game.Player!.LastSaveRevision > 0); // The arrival is saved.
        Play(game, secondsOfPlay);
        var revision = game.Game.Player!.LastSaveRevision;
        game.Stage.Notify(ApplicationEvent.Paused);
        var playingTime = game.Game.Player.PlayingTimeTs;
        Assert.Equal(isSaved, game.Game.Player.LastSaveRevision > revision);
        // The frames go on during the pause, so only the game's own rule keeps the playing time
        // still.
        Play(game, seconds: 2);
        Assert.Equal(playingTime, game.Game.Player.PlayingTimeTs);

        game.Stage.Notify(ApplicationEvent.Resumed);
        game.Until(() => game.Game.Player.PlayingTimeTs > playingTime); // As soon as the server has told the time.
    }

    [Fact]
    public void TheBackKeyAsksBeforeTheGameQuits()
    {
        using var game = Start().UntilLoaded();
        // The first press opens the question, the second closes it, and the third opens it again
        // for the click on confirm.
        PressBack();
        Assert.True(game.Message.IsShow);
        PressBack();
        Assert.False(game.Message.IsShow);
        PressBack();
        game.Click<SystemMessageDialog>("confirmButton");
        Assert.True(game.HasQuit);

        void PressBack()
        {
            // Pressing and releasing get a frame each, so that the game sees both.
            foreach (var down in (bool[])[true, false])
            {
                game.Stage.Input.Feed(Key.Escape, down);
                game.Stage.Frame(1.0 / 30);
            }
        }
    }

    [Fact]
    public void WorkCanWaitUntilNoWindowIsOpen()
    {
        using var game = Start().UntilLoaded();
        var calls = 0;
        game.Game.WhenNoDialogsOnScreenCall(() => calls++, holder: null, period: 0.5f);
        // With no window open the call is made at once, without a frame in between.
        Assert.Equal(1, calls);

        game.Message.ShowCloseApp();
        game.Game.WhenNoDialogsOnScreenCall(() => calls++, holder: null, period: 0.5f);
        // Stopped while it waits, so it must not run when the window closes: the count ends at 2,
        // not 3.
        game.Game.WhenNoDialogsOnScreenCall(() => calls++, holder: null, period: 0.5f).Stop();
        Play(game, seconds: 2);
        Assert.Equal(1, calls);
        game.Message.Hide();
        Play(game, seconds: 1);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void AnExpiredSessionStopsEverything()
    {
        using var game = Start().UntilLoaded();
        game.Game.SetSessionExpired(null);
        // Closing the dialogs must not take this message away, or the player could go on without a
        // session.
        game.Game.DialogsManager.CloseAllDialogs();
        Assert.True(game.Message.IsShow);
        var playingTime = game.Game.Player!.PlayingTimeTs;
        Play(game, seconds: 1);
        Assert.Equal(playingTime, game.Game.Player!.PlayingTimeTs);
    }

    /// <summary>
    /// Seconds of game time, not real ones: 8 seconds are 240 frames, run as fast as the computer
    /// can. Replies from the server may therefore need more frames than their real delay suggests.
    /// </summary>
    private static void Play(StartedGame game, int seconds)
    {
        for (var frame = 0; frame < seconds * 30; frame++)
            game.Stage.Frame(1.0 / 30);
    }

    /// <summary>
    /// Compares the term and not the displayed text, so the language doesn't matter.
    /// </summary>
    private static void ShowsUp(StartedGame game, string term) => game.Until(
        () => game.Game.IsSystemMessageShown && game.Message.Owner.Down<Text>().Any(text => text.Term == term));

    /// <summary>Seconds later the game still isn't loaded.</summary>
    private static void StaysClosed(StartedGame game)
    {
        // Checking the message as well tells a start that is held up on purpose from one that
        // merely takes long.
        Play(game, seconds: 4);
        Assert.False(game.Game.LoadCompleted);
        Assert.True(game.Message.IsShow);
    }

    /// <summary>
    /// Takes subfolders along and overwrites files of the same name; other files in the target
    /// stay.
    /// </summary>
    private static void Copy(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
    }

    private void AcceptTerms() => File.WriteAllText(Path.Combine(Data, "preferences.json"), """{ "license": 1 }""");

    /// <summary>The game's content with packages that can't be read.</summary>
    private string DamagedContent()
    {
        var content = Path.Combine(_folder, "content");
        // Works on a copy, so the real content isn't harmed. A second call copies it again and
        // damages it again.
        Copy(Path.Combine(Content.FindFolder()!, "Resources"), Path.Combine(content, "Resources"));
        foreach (var package in Directory.GetFiles(Path.Combine(content, "Resources", "ExternalResources"), "*.bytes"))
            File.WriteAllBytes(package, new byte[100]);
        return content;
    }

    /// <summary>
    /// Each start uses the same Data and the server's current address. The failures of isAway are
    /// set only once the game exists, since they belong to its Road.
    /// </summary>
    private StartedGame Start(Func<GameSettings, GameSettings>? change = null, Func<string, bool>? isAway = null)
    {
        var game = new StartedGame(_server.Address, Data, change);
        if (isAway is not null)
            game.Road.Troubles = sent => isAway(sent) ? new Trouble(TroubleKind.Away) : null;
        return game;
    }
}
