using Murvel.Server.Core;
using Murvel.Server.Shop;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;

namespace Murvel.Server.Company;

/// <summary>The clans with their members and grounds. What one transaction tells the members leaves before that of the next.</summary>
public sealed class ClanStore(Database database, DesignData design, ChatRooms rooms, TimeProvider time)
{
    public ClanConnections Connections { get; } = new();

    /// <summary>The player's clan goes on without them, if they have one, and nothing comes between that and the end of their account.</summary>
    /// <param name="forget">Ends the account.</param>
    public Task EndAccountAsync(string uid, Action<Sql> forget) => RunAsync(uid, work =>
    {
        if (work.Self is { } self)
            work.FindClan(self.ClanId)!.RemoveMember(self, MemberLeaveReason.Voluntarily);
        forget(work.Sql);
        return true;
    });

    /// <summary>A player who is kept out of the game leaves their clan, if they have one: as its leader they would hold it up.</summary>
    public Task ExpelAsync(string uid) => RunAsync(uid, work =>
    {
        if (work.Self is { } self)
            work.FindClan(self.ClanId)!.RemoveMember(self, MemberLeaveReason.Banned);
        return true;
    });

    /// <summary>Keeps a player off the grounds of clans, or lets them in again.</summary>
    public Task SetOffGroundsAsync(string uid, bool isOff) => RunAsync(uid, work =>
    {
        work.Push(work.MemberUid, new ClanPermissionChanged { IsDenied = isOff });
        return work.Sql.Execute($"UPDATE accounts SET is_off_grounds = {isOff} WHERE uid = {uid}");
    });

    /// <summary>One transaction: if the work throws, none of it has happened and nobody hears of it.</summary>
    /// <param name="person">The player, if they are connected.</param>
    /// <param name="committed">Gets the result before anybody is told of the next transaction's, so it has to be quick.</param>
    public async Task<T> RunAsync<T>(string uid, Func<ClanWork, T> work, ClanPersonData? person = null, Action<T>? committed = null)
    {
        var references = await design.LoadAsync();
        var done = await database.RunAsync(
            sql =>
            {
                var player = new PlayerAccount(sql, uid, time.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0, references);
                if (person is not null && !player.Exists)
                    throw new ClanRefusal(ResponseCode.ClientNotAuthorized, "the account has ended");

                var clanWork = new ClanWork(player, person, Connections);
                return (Result: work(clanWork), clanWork.Messages, clanWork.Posts);
            },
            done =>
            {
                committed?.Invoke(done.Result);
                Connections.Push(done.Messages);
                foreach (var (channel, frame, members) in done.Posts)
                    rooms.SendTo(channel, frame, members);
            });
        return done.Result;
    }
}
