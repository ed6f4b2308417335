using Microsoft.Data.Sqlite;
using Murvel.Server.Core;
using Murvel.Shared.Data;

namespace Murvel.Server.Company;

/// <summary>A player in a clan.</summary>
/// <param name="KickTs">When the leader last removed somebody, in seconds since the Unix epoch.</param>
public sealed record ClanMember(string Uid, string ClanId, ClanRole Role, double KickTs)
{
    /// <summary>By which the others know the player.</summary>
    public string MemberUid { get; } = Account.PublicUidOf(Uid);

    public bool IsLeader => Role == ClanRole.Leader;

    public static ClanMember? Find(Sql sql, string uid) =>
        sql.Query($"SELECT uid, clan_id, role, kick_ts FROM clan_members WHERE uid = {uid}", Read).SingleOrDefault();

    /// <summary>Those who joined first come first.</summary>
    public static List<ClanMember> List(Sql sql, string clanId) =>
        sql.Query($"SELECT uid, clan_id, role, kick_ts FROM clan_members WHERE clan_id = {clanId} ORDER BY join_ts, rowid", Read);

    private static ClanMember Read(SqliteDataReader row) => new(row.GetString(0), row.GetString(1), (ClanRole)row.GetInt32(2), row.GetDouble(3));
}
