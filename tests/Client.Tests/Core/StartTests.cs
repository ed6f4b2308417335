using Murvel.Client.Server;
using Murvel.Platform.Assets;
using Murvel.Server;

namespace Murvel.Client.Tests.Core;

[Collection(nameof(WholeGame))]
public sealed class StartTests : IAsyncLifetime
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel-start").FullName;
    private GameServer _server = null!;

    public async ValueTask InitializeAsync() => _server = await GameServer.StartAsync(new GameServerOptions
    {
        DataFolder = Path.Combine(_folder, "server"),
        PackagesFolder = Path.Combine(Content.FindFolder()!, "Resources", "ExternalResources"),
    });

    public async ValueTask DisposeAsync()
    {
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void ANewPlayerIsFoundAgain()
    {
        string name, uid;
        using (var first = Start().AcceptTerms().UntilLoaded())
            (name, uid) = (first.Game.Player!.Name, first.Game.PlayerUid);

        using var second = Start().UntilLoaded();
        Assert.Equal((name, uid), (second.Game.Player!.Name, second.Game.PlayerUid));
    }

    private StartedGame Start() => new(_server.Address, Path.Combine(_folder, "data"));
}
