/*
 * Keeps requests to join in clan_requests, where a lapsed one may remain but is passed over by
 * each query here. Withdraw and Decline both delete the request and differ in whom they tell: the
 * clan's leader or the candidate.
 */
using Microsoft.Data.Sqlite;
using Murvel.Server.Core;
using Murvel.Shared.Network.Clans;

namespace Murvel.Server.Company;

/// <summary>A player's open request to join a clan. A player has one at most.</summary>
/// <param name="EndTs">When it lapses, in seconds since the Unix epoch.</param>
public sealed record ClanRequest(string Uid, string Id, string ClanId, double EndTs, ClanPersonData Person)
{
    public string MemberUid { get; } = Account.PublicUidOf(Uid);

    /// <summary>
    /// A request whose end_ts equals the present moment has already lapsed.
    /// </summary>
    public static ClanRequest? FindOf(ClanWork work, string uid) =>
        work.Sql.Query($"SELECT * FROM clan_requests WHERE uid = {uid} AND end_ts > {work.Player.Now}", Read).SingleOrDefault();

    public static ClanRequest? Find(ClanWork work, string? id) =>
        work.Sql.Query($"SELECT * FROM clan_requests WHERE id = {id} AND end_ts > {work.Player.Now}", Read).SingleOrDefault();

    /// <summary>Those that lapse first come first.</summary>
    public static List<ClanRequest> List(ClanWork work, string clanId) =>
        work.Sql.Query($"SELECT * FROM clan_requests WHERE clan_id = {clanId} AND end_ts > {work.Player.Now} ORDER BY end_ts", Read);

    /// <summary>One that has lapsed makes room.</summary>
    public void Add(ClanWork work) => work.Sql.Execute(
        $"INSERT OR REPLACE INTO clan_requests VALUES ({Uid}, {Id}, {ClanId}, {EndTs}, {Person.UserName}, {Person.Level}, {Person.IsVip})");

    /// <summary>
    /// Deletes by player rather than by request id, so it removes whatever request the player has
    /// now.
    /// </summary>
    public void Remove(ClanWork work) => work.Sql.Execute($"DELETE FROM clan_requests WHERE uid = {Uid}");

    /// <summary>
    /// Needs the clan and its leader to exist still. Clan.End keeps to this by deleting a clan's
    /// requests before the clan itself.
    /// </summary>
    public void Withdraw(ClanWork work)
    {
        Remove(work);
        work.Push(work.FindClan(ClanId)!.Leader.MemberUid, new JoinWithdrawn { RequestId = Id });
    }

    public void Decline(ClanWork work)
    {
        Remove(work);
        work.Push(MemberUid, new JoinDeclined { RequestId = Id });
    }

    public ClanCandidateData Describe() => new() { JoinRequestId = Id, Person = Person };

    public JoinClanResponse Answer() => new() { RequestId = Id, EndTs = EndTs };

    /// <summary>
    /// Reads by position, in the order in which Add writes the values; a change to the table's
    /// columns must be followed in both.
    /// </summary>
    private static ClanRequest Read(SqliteDataReader row) => new(
        row.GetString(0), row.GetString(1), row.GetString(2), row.GetDouble(3),
        new ClanPersonData { UserName = row.GetString(4), Level = row.GetInt32(5), IsVip = row.GetBoolean(6) });
}
