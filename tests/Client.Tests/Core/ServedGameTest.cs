using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Server;

namespace Murvel.Client.Tests.Core;

/// <summary>Base of tests that play the whole game against a real server of their own.</summary>
public abstract class ServedGameTest : IAsyncLifetime
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel-game").FullName;

    protected GameServer Server { get; private set; } = null!;

    protected string Data => Path.Combine(_folder, "data");

    protected string ServerData => Path.Combine(_folder, "server");

    public async ValueTask InitializeAsync()
    {
        var packages = PlayContent.Packages;
        Server = await GameServer.StartAsync(Configure(new GameServerOptions { DataFolder = ServerData, PackagesFolder = packages }));
        Directory.CreateDirectory(Data);
    }

    public async ValueTask DisposeAsync()
    {
        await Server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected virtual GameServerOptions Configure(GameServerOptions options) => options;

    /// <summary>Starts the game on what the last start has left, and waits until it is loaded.</summary>
    protected StartedGame Play(Func<GameSettings, GameSettings>? change = null)
    {
        var isFirst = !File.Exists(Path.Combine(Data, "preferences.json"));
        var game = new StartedGame(Server.Address, Data, change);
        return (isFirst ? game.AcceptTerms() : game).UntilLoaded();
    }
}
