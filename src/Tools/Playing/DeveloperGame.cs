using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Playing;
using Murvel.Server;
using Murvel.Tools.Browsing;
using Murvel.Worlds;

namespace Murvel.Tools.Playing;

/// <summary>The real game in a window, played from the middle of the story. Its progress is gone when it ends.</summary>
public sealed class DeveloperGame : IDisposable
{
    /// <summary>Free ground at home.</summary>
    public static readonly Vector3 Clearing = new(43, 0, 6);

    private readonly string _folder = Directory.CreateTempSubdirectory("murvel-play").FullName;

    /// <summary>The way that the player has come; none: they are at home.</summary>
    public string? Route { get; init; }

    /// <summary>The first lessons aren't over yet.</summary>
    public bool IsInFirstLessons { get; init; }

    /// <summary>It begins on the map of the island, at that place.</summary>
    public bool IsOnWorldMap { get; init; }

    /// <summary>A fixture that is laid over the design data.</summary>
    public string? Extras { get; init; }

    public DeveloperServices Services { get; init; } = new();

    /// <summary>The developer can sign in, with an account that belongs to another progress, of a player at the beginning. Else no login succeeds.</summary>
    public bool HasOtherProgress { get; init; }

    private string? Tables => IsOnWorldMap ? WorldMapDesign.Tables : Extras;

    /// <summary>None: the game reads its package.</summary>
    private References? Design => Tables is { } tables ? TestContent.Load(tables) : null;

    /// <summary>A way to a location, which goes by its id or by the name of its layout.</summary>
    public static string? FindRoute(string location) => TestContent.References.NavigationMapRoutes.Values
        .FirstOrDefault(route => route.GetTargetLocation().Id == location || route.GetTargetLocation().LastVersionLocation?.GenRootNode?.Name == location)?.Id;

    /// <param name="development">What is switched on beside the usual.</param>
    /// <returns>The game, which has ended.</returns>
    public GameManager Run(DevelopmentSettings development, WindowOptions? window = null)
    {
        Prepare();
        var output = Console.Out;
        var server = Task.Run(() => GameServer.StartAsync(Services.Serve(new GameServerOptions
        {
            DataFolder = Path.Combine(_folder, "server"),
            PackagesFolder = PlayContent.Packages,
            ChatPort = 0,
            Design = Design,
        }))).GetAwaiter().GetResult();
        try
        {
            var stage = new Stage(GameContent.Open(), new Folders(_folder));
            stage.BehaviorWatch = new BehaviorWatch(stage.Log);
            stage.Preferences.Set(SocialService.KeyBindingAutoResolution, 0); // The developer signs in by hand.
            using var screen = new GameWindow(stage, window ?? new WindowOptions { SmoothEdges = false });
            var game = GameManager.Create(stage, Services.Provide(new GameSettings
            {
                Servers = MasterServerConfig.ForServer(server.Address),
                ContentFolder = TestContent.Folder,
                Design = Design,
                Logs = new LogSettings(SystemConsole: true),
                Development = development with
                {
                    WorldMap = IsOnWorldMap,
                    TestSignIn = HasOtherProgress ? static () => new TestSignIn() : static () => new LocalSocialService(),
                },
                Quit = screen.Quit,
            }, stage));
            screen.Run();
            return game;
        }
        finally
        {
            Console.SetOut(output); // The game has taken it into its log.
            Task.Run(async () => await server.DisposeAsync()).GetAwaiter().GetResult();
        }
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>Plays a moment without a window, so that the folder holds a save, and the server the account that belongs to it.</summary>
    private void Prepare()
    {
        var now = DateTimeOffset.UtcNow.ToUnixTimeSeconds() - 60;
        var world = MidGame.Create(Tables, new TestClock { StartTs = now, Now = now });
        if (Route is not null)
            world.Travel(Route);
        world.World.Tutorial.HardTutorialComplete &= !IsInFirstLessons;
        var options = new PlayOptions { From = world, Folder = _folder, Draws = false, Server = Services.Serve };
        if (IsOnWorldMap)
            world.World.GlobalMapMovement.Events.SpawnEvents();
        using var play = new PlaySession(IsOnWorldMap ? PlaySession.WithWorldMap(options) : options);
        if (IsOnWorldMap)
            play.OpenWorldMap();
        if (HasOtherProgress)
        {
            // Its start links the account, as that of a phone does.
            using var other = new PlaySession(new PlayOptions
            {
                Beside = play, From = new TestWorld(), Draws = false,
                Settings = static settings => settings with { Development = settings.Development with { TestSignIn = static () => new TestSignIn() } },
            });
        }
    }
}
