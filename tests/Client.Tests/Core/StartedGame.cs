/*
 * Boots the client without a window and lets a test push it forward frame by frame. The
 * constructor builds the stage first and then the game on it; after that, time passes for the game
 * when Until runs frames, and the waiting helpers and Click return the same instance so that calls
 * chain. The game's clock is a fake one that stands still, while the limit in Until is measured in
 * real time. Log lines gather in one queue, read both by AssertNoErrors and by the failure text of
 * Until.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Microsoft.Extensions.Time.Testing;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Core;

/// <summary>The whole game without a window. A test drives its frames.</summary>
public sealed class StartedGame : IDisposable
{
    private const float FrameTime = 1f / 30;

    public StartedGame(Uri server, string folder, Func<GameSettings, GameSettings>? change = null)
    {
        var content = Content.FindFolder();
        Stage = new Stage(new Content(content, typeof(GameManager).Assembly), new Folders(folder));
        // Subscribed before the game is created, so that messages of its start are kept too. The
        // level comes first in the line because AssertNoErrors matches on that prefix.
        Stage.Log.Written += (level, text, error) => Log.Enqueue($"{level}: {text} {error}");
        var settings = new GameSettings
        {
            Servers = MasterServerConfig.ForServer(server),
            ContentFolder = content,
            Language = Language.English,
            Network = Road,
            Time = new FakeTimeProvider(), // It stands still: a busy computer mustn't look like a bad network.
            Development = new DevelopmentSettings { SkipTutorial = true, Seed = 1 },
            Quit = () => HasQuit = true,
        };
        // The change receives the finished defaults and its result replaces them; without a change
        // the defaults are used.
        Game = GameManager.Create(Stage, change?.Invoke(settings) ?? settings);
    }

    public Stage Stage { get; }

    public GameManager Game { get; }

    public NetworkRoad Road { get; } = new();

    public ConcurrentQueue<string> Log { get; } = [];

    public bool HasQuit { get; private set; }

    public SystemMessageDialog Message => Game.SystemMessageDialog;

    /// <summary>Runs frames until something holds; fails when it doesn't within a while.</summary>
    public StartedGame Until(Func<bool> condition, int seconds = 600)
    {
        Game.Scope.Enter();
        var watch = Stopwatch.StartNew();
        // The condition is checked before the first frame, so one that holds already costs no
        // frame.
        while (!condition())
        {
            Assert.True(watch.Elapsed.TotalSeconds < seconds, "Not within the time. Log:\n" + string.Join("\n", Log.TakeLast(60)));
            Stage.Frame(FrameTime);
            Thread.Sleep(1); // Replies come on other threads.
        }

        return this;
    }

    public void AssertNoErrors()
    {
        var errors = Log.Where(line => line.StartsWith("Error")).ToList();
        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }

    public StartedGame AcceptTerms() => Until(() => Game.DialogsManager.Get<LicenseDialogController>()!.IsShow)
        .Click<LicenseDialogController>("confirmButton");

    public StartedGame UntilLoaded() => Until(() => Game is { LoadCompleted: true, BattleController.IsPlaying: true });

    public StartedGame Click<T>(string button) where T : DialogController
    {
        var window = Game.DialogsManager.Get<T>()!;
        // Inactive buttons are found as well, and Single fails when the name is missing or occurs
        // twice in the window.
        window.Owner.Down<Button>(inactive: true).Single(found => found.Owner.Name == button).OnSubmit();
        return this;
    }

    /// <summary>Closes the game as the window does.</summary>
    public void Dispose()
    {
        Game.Scope.Enter();
        // The quit notice has to go out while the game's objects still exist, so they are
        // destroyed after it.
        Stage.Notify(ApplicationEvent.Quit);
        Game.Owner.DestroyNow();
    }
}
