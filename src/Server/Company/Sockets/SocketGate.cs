using Murvel.Shared.Network;

namespace Murvel.Server.Company;

/// <summary>Lets message connections in: so many in all, and few of one caller that haven't logged in.</summary>
/// <param name="stopping">Ends all connections: the server doesn't stop while one is open.</param>
/// <param name="largestBacklog">Bytes that may wait for one client.</param>
public sealed class SocketGate(
    string name, GameServerOptions options, SocketMemory memory, CancellationToken stopping, int largestBacklog = 4 * 1024 * 1024)
    : IDisposable
{
    private readonly SocketPlaces _places = new(options);

    /// <summary>Hands every message of a caller to the handler, until the connection ends.</summary>
    public async Task RunAsync(HttpContext context, UshortBasedCommandRegistry registry, Func<SocketVisit, object, uint?, ValueTask> handle)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }

        var caller = context.Connection.RemoteIpAddress;
        using var place = _places.TryTake(caller);
        if (place is null)
        {
            context.Response.StatusCode = StatusCodes.Status429TooManyRequests;
            return;
        }

        using var webSocket = await context.WebSockets.AcceptWebSocketAsync(context.WebSockets.WebSocketRequestedProtocols.FirstOrDefault());
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted, stopping);
        stop.CancelAfter(options.LoginTime);
        var visit = new SocketVisit(new MessageSocket(webSocket, registry, largestBacklog, memory), caller, () =>
        {
            stop.CancelAfter(Timeout.InfiniteTimeSpan);
            place.Admit();
        });
        try
        {
            await visit.Socket.RunAsync((message, nonce) => handle(visit, message, nonce), stop.Token);
        }
        catch (Exception e)
        {
            options.Log($"{name}: a connection failed, {e.GetType().Name}\n{e.StackTrace}");
        }
    }

    public void Dispose() => _places.Dispose();
}
