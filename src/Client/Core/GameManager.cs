using Murvel.Client.Core.ExternalResources;
using Murvel.Client.Core.Localization;
using Murvel.Client.Server;
using Murvel.Model.Core;
using Murvel.Model.Time;
using Murvel.Platform.Stages;

namespace Murvel.Client.Core;

/// <summary>
/// The client's root: it owns all managers for as long as the game runs, lays out its start as a graph of steps, and turns each
/// frame into the client's order of work.
/// </summary>
public sealed partial class GameManager : Component
{
    /// <summary>For code that has no reference to it.</summary>
    public static GameManager Instance { get; private set; } = null!;

    /// <summary>New at each start.</summary>
    public string LaunchGuid { get; } = Guid.NewGuid().ToString("N");

    public GameSettings Settings { get; private set; } = null!;

    public GameLobby Lobby { get; } = new();

    public AsyncDataUpdater AsyncDataUpdater { get; } = new();

    public RequestManager RequestManager { get; private set; } = null!;

    public CryptoManager CryptoManager { get; private set; } = null!;

    public AuthenticationManager AuthenticationManager { get; private set; } = null!;

    public BuiltinResources Resources { get; private set; } = null!;

    /// <summary>None between two games.</summary>
    public Player? Player { get; private set; }

    /// <summary>None between two games.</summary>
    public Engine? Engine { get; private set; }

    /// <summary>Starts the game on a stage.</summary>
    public static GameManager Create(Stage stage, GameSettings settings)
    {
        var root = new SceneObject(stage, "Game");
        stage.Scenes.Keep(root);
        var game = root.Add<GameManager>(game => game.Settings = settings);
        game.Begin();
        return game;
    }

    private void Begin()
    {
        Instance = this;
        _mainThread = new MainThreadQueue(Stage.Log);
        Resources = new BuiltinResources(Settings.ContentFolder);
        RequestManager = Owner.Add<RequestManager>();
        CryptoManager = Owner.Add<CryptoManager>();
        AuthenticationManager = Owner.Add<AuthenticationManager>();
        CreateInterface();
    }
}
