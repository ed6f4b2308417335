using System.Net;
using System.Net.Sockets;
using Murvel.Model.Core;
using Murvel.Server;
using Murvel.Server.Core;

namespace Murvel.Game;

/// <summary>
/// The server that the game brings along. It starts on other cores while the window opens. The game's requests wait for that and reach
/// it without a connection; those to other servers take the network.
/// </summary>
public sealed class OwnServer : DelegatingHandler
{
    private readonly Task<GameServer> _start;

    public OwnServer(string folder, string packages)
        : base(new SocketsHttpHandler())
    {
        // The game asks for all addresses before the ports are open.
        var (socket, chat) = (Bind(), Bind());
        Address = new Uri($"http://{socket.LocalEndPoint}/");
        var options = new GameServerOptions
        {
            DataFolder = folder, PackagesFolder = packages, BoundSockets = [socket, chat], Port = Address.Port, ChatPort = ((IPEndPoint)chat.LocalEndPoint!).Port,
        };
        var design = new DesignData(options);
        Design = design.LoadAsync();
        _start = Task.Run(async () =>
        {
            var server = await GameServer.CreateAsync(options with { SharedDesign = design });
            _ = WarmUpAsync(server);
            return server;
        });
        Opening = Task.Run(async () => await (await _start).OpenAsync());
    }

    /// <summary>Known from the beginning, though nobody answers yet.</summary>
    public Uri Address { get; }

    public Task<References> Design { get; }

    /// <summary>Ends when websockets and other programs can connect, too.</summary>
    public Task Opening { get; }

    private static Socket Bind()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return socket;
    }

    /// <summary>The first request takes long, whatever it asks. The game's own may come later.</summary>
    private async Task WarmUpAsync(GameServer server)
    {
        using var direct = new HttpMessageInvoker(server.Handler, disposeHandler: false);
        using var request = new HttpRequestMessage(HttpMethod.Get, new Uri(Address, "ping"));
        using var answer = await direct.SendAsync(request, CancellationToken.None);
    }

    /// <summary>After the game's last request.</summary>
    public async Task CloseAsync()
    {
        await Opening.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing); // The game has told what went wrong.
        if (_start.IsCompletedSuccessfully)
            await _start.Result.DisposeAsync();
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        if (request.RequestUri?.Authority != Address.Authority)
            return await base.SendAsync(request, cancellationToken);

        // A slow start isn't a bad network: it has no limit.
        using var direct = new HttpMessageInvoker((await _start).Handler, disposeHandler: false);
        return await direct.SendAsync(request, cancellationToken);
    }
}
