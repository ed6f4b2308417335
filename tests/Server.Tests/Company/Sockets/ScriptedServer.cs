/*
 * Hosts a real web server on the loopback address and runs a test's script on every websocket that
 * connects. StartAsync takes the script and returns once the server listens, after which clients
 * connect to Url. Within the script the static helpers send a frame, receive one or wait for the
 * client to leave. A connection lasts only as long as its script runs.
 */
using System.Net.WebSockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.Extensions.Logging;

namespace Murvel.Server.Tests.Company;

/// <summary>A websocket server that does to each connection what a test says, frame by frame.</summary>
public sealed class ScriptedServer : IAsyncDisposable
{
    private readonly WebApplication _application;

    private ScriptedServer(WebApplication application) => _application = application;

    public string Url => _application.Urls.First().Replace("http", "ws");

    public static async Task<ScriptedServer> StartAsync(Func<WebSocket, Task> script)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        var application = builder.Build();
        // Port 0 lets the system choose a free port. After the start Urls holds the real one, so
        // Url is of use only then.
        application.Urls.Add("http://127.0.0.1:0");
        application.UseWebSockets();
        application.Run(async context =>
        {
            // The client has to ask for exactly this subprotocol. Otherwise the assertion throws
            // before the handshake and the connection fails.
            Assert.Equal(["Tls"], context.WebSockets.WebSocketRequestedProtocols);
            using var socket = await context.WebSockets.AcceptWebSocketAsync("Tls");
            await script(socket);
        });
        await application.StartAsync();
        return new ScriptedServer(application);
    }

    public static async Task SendAsync(WebSocket socket, params byte[] frame) =>
        await socket.SendAsync(frame, WebSocketMessageType.Binary, endOfMessage: true, CancellationToken.None);

    public static async Task<byte[]> ReceiveAsync(WebSocket socket)
    {
        var buffer = new byte[10_000];
        // Receives once, so a message of more than 10,000 bytes would come back cut.
        var received = await socket.ReceiveAsync(buffer.AsMemory(), CancellationToken.None);
        return buffer[..received.Count];
    }

    /// <summary>Waits until the client ends the connection.</summary>
    public static async Task WaitForEndAsync(WebSocket socket)
    {
        // The state changes only when a receive meets the client's close frame, so whatever comes
        // before it is read and thrown away.
        while (socket.State == WebSocketState.Open)
            await socket.ReceiveAsync(new byte[100].AsMemory(), CancellationToken.None);

        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None);
    }

    public async ValueTask DisposeAsync()
    {
        // Scripts that still hold a connection get 100 milliseconds, so that they don't hold up
        // the end of the test.
        using var patience = new CancellationTokenSource(100);
        await _application.StopAsync(patience.Token);
        await _application.DisposeAsync();
    }
}
