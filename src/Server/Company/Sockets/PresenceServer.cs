using Murvel.Server.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Presence;

namespace Murvel.Server.Company;

/// <summary>Shows players who are in the same location to each other.</summary>
/// <param name="stopping">Ends all connections: the server doesn't stop while one is open.</param>
public sealed class PresenceServer(
    AccountStore accounts, Database database, GameServerOptions options, SocketMemory memory, CancellationToken stopping) : IDisposable
{
    /// <summary>That may wait for one client, however many a room holds.</summary>
    private const int MostAppearances = 500;

    private static readonly MultiplayerCommandsRegistry Registry = new();

    /// <summary>Whoever comes into a full room hears of everybody there at once.</summary>
    private readonly SocketGate _gate =
        new("presence", options, memory, stopping, Math.Min(options.RoomSize, MostAppearances) * PresenceRules.LargestAppearance);
    private readonly PresenceRooms _rooms = new(options.RoomSize);
    private readonly LoginPace _pace = new();
    private int _lastId;

    public async Task AcceptAsync(HttpContext context)
    {
        PresencePlayer? player = null;
        await _gate.RunAsync(context, Registry, async (visit, message, nonce) =>
        {
            if (!PresenceRules.IsSensible(message))
                throw new InvalidDataException("Other players couldn't be shown this.");

            if (player is not null)
            {
                if (message is ComUserInfo info)
                    info.Clan = await FindClanNameAsync(player.Uid);
                _rooms.Receive(player, message);
            }
            else if (message is ComRequestLogin login && nonce is { } awaited && (player = await LoginAsync(visit, login, awaited)) is not null)
                visit.Admit();
        });
        if (player is not null)
            _rooms.Leave(player);
    }

    public void Dispose()
    {
        _gate.Dispose();
        _pace.Dispose();
    }

    private async Task<PresencePlayer?> LoginAsync(SocketVisit visit, ComRequestLogin login, uint nonce)
    {
        if (await accounts.OpenToPlayAsync(login.Uid ?? string.Empty, login.Auth ?? string.Empty, visit.Caller) is not { } account)
            return Refuse(ResponseCode.ClientNotAuthorized, "access denied");

        if (!await IsOpenToAsync(login.LocationId, account.Uid))
            return Refuse(ResponseCode.AccessDenied, "members only");

        if (!_pace.MayEnter(account.Uid))
            return Refuse(ResponseCode.ClientDenied, "too many logins");

        login.Clan = await FindClanNameAsync(account.Uid);
        var player = new PresencePlayer(visit.Socket, Interlocked.Increment(ref _lastId), login, account);
        if (!_rooms.TryEnter(player))
            return Refuse(ResponseCode.ClientDenied, "the room is full");

        visit.Socket.Answer(nonce, new ComAnswerLogin { Result = true, UidHash = player.Id });
        return player;

        PresencePlayer? Refuse(ResponseCode code, string reason)
        {
            visit.Socket.Fail(nonce, code, reason);
            return null;
        }
    }

    /// <summary>Nobody bears the name of a clan that isn't theirs.</summary>
    private Task<string?> FindClanNameAsync(string uid) =>
        database.RunAsync(sql => sql.Value<string>($"SELECT clans.name FROM clans JOIN clan_members ON clan_id = id WHERE uid = {uid}"));

    /// <summary>A clan's grounds are named with the clan, and only its members meet there.</summary>
    private async ValueTask<bool> IsOpenToAsync(string? room, string uid) =>
        room?.Split(',') is not [_, .., var clan] || await database.RunAsync(sql => ClanMember.Find(sql, uid)?.ClanId == clan);
}
