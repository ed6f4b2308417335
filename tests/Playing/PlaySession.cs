using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Microsoft.Extensions.Time.Testing;
using Murvel.Client.Challenges;
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Client.Story;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Server;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;
using Murvel.Worlds;

namespace Murvel.Playing;

/// <summary>
/// The whole game with a server of its own, played by fed keys and clicks as fast as it runs. An error that the game logs ends the
/// play with a <see cref="PlayException"/>, unless it was announced by <see cref="ExpectError"/>.
/// </summary>
public sealed partial class PlaySession : IDisposable
{
    public const float FrameTime = 1f / 30;

    /// <summary>A busy computer needs longer than the longest wait for so many.</summary>
    private const int FewestFrames = 3600;

    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(150);

    private readonly string _folder;
    private readonly ConcurrentQueue<string> _errors = [];

    /// <summary>Skipped hours end the connections, whatever is being asked or sent.</summary>
    private readonly ConcurrentQueue<string> _expectedErrors = new(
        ["error:connection lost", "error:Connection aborted", "error:Request timeout", "The remote party closed the WebSocket connection"]);
    private readonly PlayOptions _options;
    private readonly References? _design;
    private readonly PlayClock _clock;
    private GameServer? _server;
    private PlayDisplay? _display;

    /// <summary>Starts the game and waits until it is loaded.</summary>
    public PlaySession(PlayOptions? options = null)
    {
        _options = options ??= new PlayOptions();
        if (options.ExpectedError is { } error)
            ExpectError(error);
        _folder = options.Folder ?? Directory.CreateTempSubdirectory("murvel-play").FullName;
        if (!options.Packed)
            PlayTrees.Require();
        _design = options.Packed ? null : options.From?.References ?? TestContent.Load(options.Design);
        _clock = options.Beside?._clock ?? new PlayClock(options.StartTs ?? options.From?.Clock.Now ?? TestClock.DefaultStart);
        if (options.Beside is null)
            StartServer();
        try
        {
            Launch(options.Save ?? options.From?.Save());
        }
        catch
        {
            _errors.Clear();
            Dispose();
            throw;
        }
    }

    /// <summary>A frame has been played, and the replies that it asked for have come.</summary>
    public event Action? FramePlayed;

    public event Action? FrameEnded;

    public Stage Stage { get; private set; } = null!;

    public GameManager Game { get; private set; } = null!;

    public PlayNetwork Network { get; private set; } = null!;

    public Uri ServerAddress => Server.Address;

    public ConcurrentQueue<string> Log { get; } = [];

    public bool HasQuit { get; private set; }

    public BattleController Battle => Game.BattleController!;

    public World World => Game.World!;

    public Player Player => Game.Player!;

    public CharacterModel Character => Player.Character;

    public References References => Game.References!;

    /// <summary>A game that goes on from <see cref="MidGame"/>.</summary>
    /// <param name="prepare">Changes that progress before the game loads it.</param>
    public static PlaySession InMidGame(Action<TestWorld>? prepare = null, PlayOptions? options = null) =>
        From(MidGame.Create(options?.Design), prepare, options);

    /// <summary>A game whose player has just arrived at home, without the tutorial.</summary>
    /// <param name="prepare">Changes that progress before the game loads it.</param>
    public static PlaySession AtHome(Action<TestWorld>? prepare = null, PlayOptions? options = null) =>
        From(new TestWorld(options?.Design), prepare, options);

    /// <summary>Errors that contain the text are allowed from now on.</summary>
    public void ExpectError(string text) => _expectedErrors.Enqueue(text);

    public GameServer Server => _options.Beside?.Server ?? _server!;

    private bool IsWaiting => Network.IsBusy || Game.RequestManager is { IsWaiting: true } || (_options.WaitsForSaves && Game.CryptoManager is { IsWriting: true });

    /// <summary>
    /// Runs frames. Each waits for the replies that are under way, so that a busy computer doesn't look like a bad network, and for the
    /// local save that is being written.
    /// </summary>
    public PlaySession Frames(int count = 1)
    {
        Game.Scope.Enter();
        for (var i = 0; i < count; i++)
        {
            Stage.Frame(FrameTime);
            FrameEnded?.Invoke();
            if (Game.LoadCompleted)
                _clock.Follow(Game.TsNow.Now);
            WaitForServer();
            ThrowErrors();
            FramePlayed?.Invoke();
        }

        return this;
    }

    public PlaySession Pass(double seconds) => Frames((int)Math.Ceiling(seconds / FrameTime - 1e-4));

    /// <summary>Plays until something holds, for at most so many seconds of the game.</summary>
    public PlaySession Until(
        Func<bool> condition, double seconds = 20, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var left = seconds; !condition(); left -= FrameTime)
        {
            if (left <= 0)
                throw Failure($"Not within {seconds} s: {what}");
            Frames();
        }

        return this;
    }

    /// <summary>
    /// Waits for work on other threads, such as loading or saving, which takes real time. The frames don't hurry, or a server that
    /// a busy computer holds up for a moment would seem to be silent for a minute.
    /// </summary>
    public PlaySession UntilDone(
        Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        var (watch, frames) = (Stopwatch.StartNew(), 0);
        for (; !condition(); Thread.Sleep(3))
        {
            if (frames++ > FewestFrames && watch.Elapsed > LongestWait)
                throw Failure($"Never: {what}");
            Frames();
        }

        return this;
    }

    /// <summary>Waits until a location is loaded and runs, as after a journey.</summary>
    public PlaySession UntilPlaying()
    {
        UntilDone(() => WaitsAtReport() || Game is
        {
            LoadCompleted: true, BattleController.IsPlaying: true, InitialLoadingScreen.IsShow: false, LocationScreen.IsShow: false,
        }).Frames();

        // Some articles open by themselves once the loading screen is gone.
        if (TopWindow is NewsDialog news)
            news.Hide();
        return this;
    }

    /// <summary>Moves the clocks of server and game ahead without playing the time between.</summary>
    public PlaySession Skip(double seconds)
    {
        var then = Math.Max(_clock.Now, Game.TsNow.Now) + seconds;
        _clock.Now += seconds;
        Game.RequestManager.ServerTimeRequester?.ScheduleUpdateNow();
        return UntilDone(() => Game.TsNow.Now >= then).Frames();
    }

    /// <summary>Puts the computer's clock, which the server reads, wrong by so many seconds in either direction.</summary>
    public PlaySession SetClockError(double seconds)
    {
        _clock.Error = seconds;
        return Pass(5);
    }

    /// <summary>Closes the game as its window does, and starts it again. Whatever was taken from the old one must not be used any more.</summary>
    public PlaySession Restart(double secondsAway = 0)
    {
        Close();
        _clock.Now += secondsAway + 1;
        Launch(save: null);
        return this;
    }

    /// <summary>Ends the game as a power cut does, without a last save, and starts it again.</summary>
    public PlaySession Crash()
    {
        Close(saves: false);
        Launch(save: null);
        return this;
    }

    /// <summary>For all games that share it. What is under way when it stops is lost.</summary>
    public PlaySession RestartServer()
    {
        if (_options.Beside is { } host)
        {
            host.RestartServer();
            return this;
        }

        var port = Server.Address.Port;
        StopServer();
        StartServer(port);
        return this;
    }

    public void Dispose()
    {
        Close();
        StopServer();
        if (_options.Folder is null)
            DeleteFolder();
        ThrowErrors();
    }

    private void DeleteFolder()
    {
        for (var patience = Stopwatch.StartNew(); ; Thread.Sleep(20))
        {
            try
            {
                Directory.Delete(_folder, recursive: true);
                return;
            }
            catch (IOException) when (patience.Elapsed.TotalSeconds < 10)
            {
                // A picture of the place is still being written.
            }
        }
    }

    private static PlaySession From(TestWorld world, Action<TestWorld>? prepare, PlayOptions? options)
    {
        prepare?.Invoke(world);
        // The day's first arrival has been paid.
        world.Player.Resources["daily_donuts"].Amount = world.Clock.Now + 1e8;
        return new PlaySession((options ?? new PlayOptions()) with { From = world });
    }

    private void StartServer(int port = 0)
    {
        var server = new GameServerOptions
        {
            DataFolder = Path.Combine(_folder, "server"),
            PackagesFolder = PlayContent.Packages,
            Design = _design,
            Port = port,
            Time = _clock,
            AcceptsTestPayments = true,
            ChatPort = _options.Chat ? 0 : null,
        };
        _server = Task.Run(() => GameServer.StartAsync(_options.Server?.Invoke(server) ?? server)).GetAwaiter().GetResult();
    }

    private void StopServer()
    {
        if (_server is { } server)
            Task.Run(async () => await server.DisposeAsync()).GetAwaiter().GetResult();
    }

    private void Launch(string? save)
    {
        var fixtures = _options.FixtureTemplates ? Path.GetFullPath("../tests/Fixtures/content", TestContent.Folder) : null;
        var content = new Content(TestContent.Folder, typeof(GameManager).Assembly) { ExtraFolder = fixtures };
        Stage = new Stage(content, new Folders(_folder));
        Stage.Log.Written += Note;
        Stage.Preferences.Set(LicenseDialog.License, 1);
        if (_options.Draws && _options.Beside?._display is null) // Two that wait for each other would wait for ever.
            _display = new PlayDisplay(Stage, _options.Width, _options.Height);
        Stage.Screen.Resize(_options.Width, _options.Height);
        (Network, HasQuit) = (new PlayNetwork(), false);
        var settings = new GameSettings
        {
            Servers = MasterServerConfig.ForServer(Server.Address) with { DeviceLogin = new("https://login.example/", "game", "token") },
            ContentFolder = TestContent.Folder,
            Language = _options.Language,
            Network = Network,
            Time = new FakeTimeProvider(), // It stands still: a request never takes too long.
            Design = _design,
            ServersDesign = _options.Packed ? Server.Design.LoadAsync() : null, // As in the game that runs its own server.
            Development = new DevelopmentSettings { SkipTutorial = !_options.Tutorial, Seed = _options.Seed, Repeatable = true },
            Quit = () => HasQuit = true,
        };
        Game = GameManager.Create(Stage, _options.Settings?.Invoke(settings) ?? settings);
        if (save is not null)
            Game.Lobby.ReloadData = JSONUtil.ReadJsonUnwrap(save);
        UntilDone(() => Game is { LoadCompleted: true, BattleController.IsPlaying: true } || IsOnWorldMap
            || TopWindow is VideoPlayerDialog or WelcomeBackDialog or RewardCalendarDialog or ShopV2ResultDialogController
                or ShowMessageWithBackgroundDialog or ShopV2ChainOfferDialog or PatchNoteDialogContoller or QuestionnaireDialog);
        if (_options.Intro && TopWindow is VideoPlayerDialog)
            return;
        if (_options.Tutorial && !Player.FirstTimeCustomizationApplied)
            Player.SetCustomizationApplied();
        (TopWindow as VideoPlayerDialog)?.Hide();
        if (IsOnWorldMap)
            Frames();
        else
            UntilPlaying();
    }

    /// <summary>
    /// The report of an absence or a raid, the calendar, notices of gifts, update notes, greetings, the day's chain of offers, a survey and the choice
    /// of the cave's first gift hold the location back until they are closed.
    /// </summary>
    private bool WaitsAtReport()
    {
        if (TopWindow is RewardCalendarDialog or CompensationDialog or ShowMessageWithBackgroundDialog or ShopV2ChainOfferDialog or PatchNoteDialogContoller
            or QuestionnaireDialog || (TopWindow is WelcomeBackDialog && !_options.Report)
            || (TopWindow is ShopV2OfferPackDialog && Game.BattleController is { IsPlaying: false }))
            TopWindow.Hide();
        return TopWindow is WelcomeBackDialog or ShopV2ResultDialogController or SpiritCaveAbilityChoiceDialog or InvasionCompleteDialog;
    }

    private void Close(bool saves = true)
    {
        if (Game.Alive())
        {
            Game.Scope.Enter();
            if (saves && Game.Player is not null && !Game.IsSessionExpired)
                Game.CryptoManager.SaveWithinExit();
            Stage.Notify(ApplicationEvent.Quit);
            Game.Owner.DestroyNow();
        }

        Stage.Log.Written -= Note;
        _display?.Dispose();
        _display = null;
    }

    private void WaitForServer()
    {
        for (var start = Stopwatch.GetTimestamp(); IsWaiting; Thread.Sleep(1))
        {
            if (Stopwatch.GetElapsedTime(start) > LongestWait)
                throw Failure("The server doesn't answer.");
        }
    }

    private void Note(LogLevel level, string text, Exception? error)
    {
        var line = $"{level}: {text} {error}";
        Log.Enqueue(line);
        if (level == LogLevel.Error && !_expectedErrors.Any(line.Contains))
            _errors.Enqueue(line);
    }

    private void ThrowErrors()
    {
        if (_errors.IsEmpty)
            return;

        var errors = string.Join('\n', _errors.Distinct().Take(5));
        _errors.Clear();
        throw new PlayException(errors);
    }

    private PlayException Failure(string text) => new($"""
        {text}
        The open window: {TopWindow?.DialogId ?? "none"}, the talk: {Game.BattleController?.BattleUiController?.Container?.ConversationController?.Current?.Id ?? "none"}
        The log ends:
        {string.Join('\n', Log.TakeLast(12))}
        """);
}
