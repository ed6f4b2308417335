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

    private readonly SocketGate _gate = new("presence", options, stopping);
    private readonly MultiplayerCommandsRegistry _registry = new();
    private readonly Dictionary<int, PresencePlayer> _players = [];
    private int _lastId;

    public async Task AcceptAsync(HttpContext context)
    {
        PresencePlayer? player = null;
        await _gate.RunAsync(context, _registry, async (visit, message, nonce) =>
        {
            if (!HasFittingTexts(message))
                throw new InvalidDataException("A text is too long.");

            if (player is not null)
                Receive(player, message);
            else if (message is ComRequestLogin login && nonce is { } awaited && (player = await LoginAsync(visit, login, awaited)) is not null)
                visit.Admit();
        });
        if (player is not null)
            Leave(player);
    }

    public void Dispose() => _gate.Dispose();

    private static bool HasFittingTexts(object message) => message switch
    {
        ComRequestLogin login => Fits(login.Name, LongestName) && Fits(login.Clan, LongestName) && Fits(login.LocationId, AccountStore.LongestName),
        ComUserInfo info => Fits(info.Name, LongestName) && Fits(info.Clan, LongestName),
        ComSpeak speak => Fits(speak.Replica, LongestSpeech),
        _ => true,
    };

    private static bool Fits(string? text, int longest) => text is null || text.Length <= longest;

    private async Task<PresencePlayer?> LoginAsync(SocketVisit visit, ComRequestLogin login, uint nonce)
    {
        if (await accounts.OpenAsync(login.Uid ?? string.Empty, login.Auth ?? string.Empty, visit.Caller) is not { } account)
        {
            visit.Socket.Fail(nonce, ResponseCode.ClientNotAuthorized, "access denied");
            return null;
        }

        var player = new PresencePlayer(visit.Socket, Interlocked.Increment(ref _lastId), login, account);
        visit.Socket.Answer(nonce, new ComAnswerLogin { Result = true, UidHash = player.Id });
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
