using System.Net;
using System.Threading.RateLimiting;
using Murvel.Server.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Presence;

namespace Murvel.Server.Company;

/// <summary>Shows players who are in the same location to each other.</summary>
/// <param name="stopping">Ends all connections: the server doesn't stop while one is open.</param>
public sealed class PresenceServer(AccountStore accounts, GameServerOptions options, CancellationToken stopping) : IDisposable
{
    // Characters of what other players get to read.
    private const int LongestName = 64;
    private const int LongestSpeech = 500;

    private readonly ConcurrencyLimiter _sockets = new(new ConcurrencyLimiterOptions { PermitLimit = options.Sockets });

    private readonly PartitionedRateLimiter<IPAddress?> _waiting = PartitionedRateLimiter.Create((IPAddress? caller) =>
        RateLimitPartition.GetConcurrencyLimiter(Callers.NetworkOf(caller), _ => new() { PermitLimit = options.WaitingSockets }));

    private readonly MultiplayerCommandsRegistry _registry = new();
    private readonly Dictionary<int, PresencePlayer> _players = [];
    private int _lastId;

    public async Task AcceptAsync(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }

        var caller = context.Connection.RemoteIpAddress;
        using var place = _sockets.AttemptAcquire();
        using var waiting = _waiting.AttemptAcquire(caller);
        if (!place.IsAcquired || !waiting.IsAcquired)
        {
            context.Response.StatusCode = StatusCodes.Status429TooManyRequests;
            return;
        }

        using var webSocket = await context.WebSockets.AcceptWebSocketAsync(context.WebSockets.WebSocketRequestedProtocols.FirstOrDefault());
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted, stopping);
        stop.CancelAfter(options.LoginTime);
        var socket = new MessageSocket(webSocket, _registry);
        PresencePlayer? player = null;
        try
        {
            await socket.RunAsync(Handle, stop.Token);
        }
        catch (Exception e)
        {
            options.Log($"presence: a connection failed, {e.GetType().Name}\n{e.StackTrace}");
        }
        finally
        {
            if (player is not null)
                Leave(player);
        }

        async ValueTask Handle(object message, uint? nonce)
        {
            if (!HasFittingTexts(message))
                throw new InvalidDataException("A text is too long.");

            if (player is not null)
            {
                Receive(player, message);
            }
            else if (message is ComRequestLogin login && nonce is { } awaited && (player = await LoginAsync(socket, login, awaited, caller)) is not null)
            {
                stop.CancelAfter(Timeout.InfiniteTimeSpan);
                waiting.Dispose();
            }
        }
    }

    public void Dispose()
    {
        _sockets.Dispose();
        _waiting.Dispose();
    }

    private static bool HasFittingTexts(object message) => message switch
    {
        ComRequestLogin login => Fits(login.Name, LongestName) && Fits(login.Clan, LongestName) && Fits(login.LocationId, AccountStore.LongestName),
        ComUserInfo info => Fits(info.Name, LongestName) && Fits(info.Clan, LongestName),
        ComSpeak speak => Fits(speak.Replica, LongestSpeech),
        _ => true,
    };

    private static bool Fits(string? text, int longest) => text is null || text.Length <= longest;

    private async Task<PresencePlayer?> LoginAsync(MessageSocket socket, ComRequestLogin login, uint nonce, IPAddress? caller)
    {
        if (await accounts.OpenAsync(login.Uid ?? string.Empty, login.Auth ?? string.Empty, caller) is not { } account)
        {
            socket.Fail(nonce, ResponseCode.ClientNotAuthorized, "access denied");
            return null;
        }

        var player = new PresencePlayer(socket, Interlocked.Increment(ref _lastId), login, account);
        socket.Answer(nonce, new ComAnswerLogin { Result = true, UidHash = player.Id });
        return player;
    }

    private void Receive(PresencePlayer player, object message)
    {
        lock (_players)
        {
            if (message is ComRequestSpawn place && !player.IsSpawned)
            {
                player.Spawn(place);
                foreach (var other in Others(player))
                {
                    player.Socket.Push(other.Appearance);
                    other.Socket.Push(player.Appearance);
                }

                _players.Add(player.Id, player);
            }
            else if (player.IsSpawned && player.Apply(message))
            {
                foreach (var other in Others(player))
                    other.Socket.Push(message);
            }
        }
    }

    private void Leave(PresencePlayer player)
    {
        lock (_players)
        {
            if (!_players.Remove(player.Id))
                return;

            foreach (var other in Others(player))
                other.Socket.Push(new ComAnswerDisconnect { UidHash = player.Id });
        }
    }

    private IEnumerable<PresencePlayer> Others(PresencePlayer player) =>
        _players.Values.Where(other => other != player && other.Location == player.Location);
}
