/*
 * Runs one MessageSocket for each connection and relays messages between players. A connection
 * first logs in, which gives it a PresencePlayer with an id, and then spawns, which puts it into
 * the dictionary and makes it visible. From then on, messages that the player's Apply accepts go
 * to the others in the location, until the connection ends and Leave tells them. The connections
 * share the dictionary, and its lock also covers spawning and applying.
 */
using Murvel.Server.Storage;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Presence;

namespace Murvel.Server.Sockets;

/// <summary>Shows players who are in the same location to each other.</summary>
/// <param name="stopping">Ends all connections: the server doesn't stop while one is open.</param>
public sealed class PresenceServer(AccountStore accounts, Action<string> log, CancellationToken stopping)
{
    private readonly MultiplayerCommandsRegistry _registry = new();
    /// <summary>
    /// Holds spawned players only, by id; touched only under its own lock.
    /// </summary>
    private readonly Dictionary<int, PresencePlayer> _players = [];
    /// <summary>
    /// Logins run outside the lock, hence the interlocked increment; the first id is 1.
    /// </summary>
    private int _lastId;

    public async Task AcceptAsync(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }

        using var webSocket = await context.WebSockets.AcceptWebSocketAsync(context.WebSockets.WebSocketRequestedProtocols.FirstOrDefault());
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted, stopping);
        var socket = new MessageSocket(webSocket, _registry);
        PresencePlayer? player = null;
        try
        {
            await socket.RunAsync(Handle, stop.Token);
        }
        catch (Exception e)
        {
            log($"presence: a connection failed, {e.GetType().Name}\n{e.StackTrace}");
        }
        finally
        {
            if (player is not null)
                Leave(player);
        }

        void Handle(object message, uint? nonce)
        {
            // A refused login leaves the player null, so the client may try again on the same
            // connection. Before a login succeeds, other messages are dropped.
            if (message is ComRequestLogin login && nonce is { } awaited && player is null)
                player = Login(socket, login, awaited);
            else if (player is not null)
                Receive(player, message);
        }
    }

    private PresencePlayer? Login(MessageSocket socket, ComRequestLogin login, uint nonce)
    {
        // Missing fields become empty strings, which Open refuses. An unknown uid with a key is
        // let in as a new account.
        if (accounts.Open(login.Uid ?? string.Empty, login.Auth ?? string.Empty) is not { } account)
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
                // Both sides learn of each other here: with two others present, the newcomer gets
                // two appearances and each of them gets one.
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
            // A player who logged in but never spawned isn't in the dictionary, and nobody has to
            // hear that they left.
            if (!_players.Remove(player.Id))
                return;

            foreach (var other in Others(player))
                other.Socket.Push(new ComAnswerDisconnect { UidHash = player.Id });
        }
    }

    /// <summary>
    /// Evaluated lazily, so it has to be enumerated while the lock is held.
    /// </summary>
    private IEnumerable<PresencePlayer> Others(PresencePlayer player) =>
        _players.Values.Where(other => other != player && other.Location == player.Location);
}
