/*
 * Runs the connections over which players see each other. AcceptAsync hands each connection to the
 * gate and handles its messages: the first successful login makes a PresencePlayer, and from then
 * on messages go to the rooms, which all connections share. Clan, division and VIP badge come from
 * the server's own data, not from the client. When the connection ends, the player leaves the
 * room.
 */
using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Presence;

namespace Murvel.Server.Company;

/// <summary>Shows players who are in the same location to each other.</summary>
public sealed class PresenceServer : IDisposable
{
    /// <summary>That may wait for one client, however many a room holds.</summary>
    private const int MostAppearances = 500;

    private static readonly MultiplayerCommandsRegistry Registry = new();

    /// <summary>Whoever comes into a full room hears of everybody there at once.</summary>
    private readonly SocketGate _gate;
    private readonly PresenceRooms _rooms;
    private readonly LoginPace _pace = new();
    private readonly AccountStore _accounts;
    private readonly EconomyStore _players;
    private int _lastId;

    public PresenceServer(
        AccountStore accounts, EconomyStore players, GameServerOptions options, SocketMemory memory, IHostApplicationLifetime lifetime)
    {
        (_accounts, _players, _rooms) = (accounts, players, new PresenceRooms(options.RoomSize));
        // The backlog has to hold the appearances of a whole room: 100 places make 1,228,800
        // bytes, and from 500 on it stays at 6,144,000.
        _gate = new SocketGate(
            "presence", options, memory, lifetime.ApplicationStopping,
            Math.Min(options.RoomSize, MostAppearances) * PresenceRules.LargestAppearance);
        // Ends the connection of an account that is shut out while it is playing.
        accounts.ShutOut += _rooms.Dismiss;
    }

    public async Task AcceptAsync(HttpContext context)
    {
        // Null until a login succeeds, so a refused client may try again on the same connection.
        // The handler sets it, and the code after the gate reads it.
        PresencePlayer? player = null;
        await _gate.RunAsync(context, Registry, async (visit, message, nonce) =>
        {
            if (!PresenceRules.IsSensible(message))
                throw new InvalidDataException("Other players couldn't be shown this.");

            // Before login only a login request that carries a nonce has an effect, as the answer
            // needs the nonce; the rest is dropped.
            if (player is not null)
            {
                // The client's clan and division are overwritten before the others get the
                // message.
                if (message is ComUserInfo info)
                    (info.Clan, info.ClanDivision, _) = await FindBadgesAsync(player.Uid);
                _rooms.Receive(player, message);
            }
            else if (message is ComRequestLogin login && nonce is { } awaited && (player = await LoginAsync(visit, login, awaited)) is not null)
                visit.Admit();
        });
        // Reached after a failed connection, too, since the gate logs the failure and doesn't pass
        // it on. For a player whose place a newer connection took, it changes nothing.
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
        if (await _accounts.OpenToPlayAsync(login.Uid ?? string.Empty, login.Auth ?? string.Empty, visit.Caller) is not { } account)
            return Refuse(ResponseCode.ClientNotAuthorized, "access denied");

        // A location without a comma, or none at all, is open to everybody. Otherwise the part
        // after the last comma is the clan's id: "yard,7" lets in only members of clan 7.
        if (!await IsOpenToAsync(login.LocationId, account.Uid))
            return Refuse(ResponseCode.AccessDenied, "members only");

        // Asked only after the key was accepted, so nobody without it gets as far as the account's
        // pace.
        if (!_pace.MayEnter(account.Uid))
            return Refuse(ResponseCode.ClientDenied, "too many logins");

        (login.Clan, login.ClanDivision, var isVip) = await FindBadgesAsync(account.Uid);
        // Shown only if the client asks for it and the account has it: true and false give false,
        // as do false and true.
        login.IsVip &= isVip; // Some don't want to show it.
        // The player copies the login's values when it is made, so the badges must be in place by
        // now. Logins run side by side, hence the interlocked count, which starts at 1.
        var player = new PresencePlayer(visit.Socket, Interlocked.Increment(ref _lastId), login, account);
        if (!_rooms.TryEnter(player))
            return Refuse(ResponseCode.ClientDenied, "the room is full");

        visit.Socket.Answer(nonce, new ComAnswerLogin { Result = true, UidHash = player.Id });
        return player;

        // The null keeps the connection without a player and not admitted, so the gate's time
        // limit for logging in goes on running.
        PresencePlayer? Refuse(ResponseCode code, string reason)
        {
            visit.Socket.Fail(nonce, code, reason);
            return null;
        }
    }

    /// <summary>What others see of a player's clan and ticket. Nobody bears a name or a badge that isn't theirs.</summary>
    private Task<(string? Clan, int Division, bool IsVip)> FindBadgesAsync(string uid) => _players.RunAsync(uid, player =>
    {
        // Without a clan the query has no row, and the default gives a null name and score 0,
        // hence division 0. It expects one clan at most: two rows would throw.
        var (name, score) = player.Sql.Query(
            $"SELECT clans.name, score FROM clans JOIN clan_members ON clan_id = id WHERE uid = {uid}",
            row => ((string?)row.GetString(0), row.GetInt32(1))).SingleOrDefault();
        return (name, name is null ? 0 : player.References.ClanSystemDescription.Score.GetDivision(score), player.Vips.IsActive);
    });

    /// <summary>A clan's grounds are named with the clan, and only its members meet there.</summary>
    private async ValueTask<bool> IsOpenToAsync(string? room, string uid) =>
        room?.Split(',') is not [_, .., var clan] || await _players.RunAsync(uid, player => ClanMember.Find(player.Sql, uid)?.ClanId == clan);
}
