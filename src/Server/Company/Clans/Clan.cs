/*
 * Reads a clan's row from clan_infos into a snapshot, Info, and changes the clan through SQL
 * within the caller's ClanWork. Info is not refreshed by these changes, while Members and
 * DescribeMembers query the table again at each call. Methods that change the clan write first and
 * then push messages to the members, so the messages describe the new state and reach those who
 * are members by then. When a member leaves, the grounds are settled first, then the row goes, and
 * then the clan gets a new leader or ends.
 */
using Microsoft.Data.Sqlite;
using Murvel.Server.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.Building;
using ClanIconData = Murvel.Shared.Network.Clans.ClanIconData;
using ClanInfoData = Murvel.Shared.Network.Clans.ClanInfoData;
using ClanMemberData = Murvel.Shared.Network.Clans.ClanMemberData;
using ClanPersonData = Murvel.Shared.Network.Clans.ClanPersonData;

namespace Murvel.Server.Company;

/// <summary>A clan, for the length of one transaction.</summary>
/// <param name="info">As clients get to see it.</param>
public sealed class Clan(ClanWork work, ClanInfoData info)
{
    private const int SecondsPerWeek = 7 * 24 * 3600;

    /// <summary>Of a clan's score and a member's part in it. Clients count in 32 bits.</summary>
    private const int MostPoints = 1_000_000_000;

    public string Id => Info.ClanUid!;

    public ClanInfoData Info { get; } = info;

    /// <summary>
    /// Judged by the counts at the time of reading; a member added later in the same transaction
    /// doesn't show here.
    /// </summary>
    public bool IsFull => Info.MembersCount >= Info.MaxMembersCount;

    /// <summary>Those who joined first come first.</summary>
    public List<ClanMember> Members => ClanMember.List(work.Sql, Id);

    /// <summary>
    /// Throws unless exactly one member leads, so it can't be asked between the removal of a leader
    /// and MakeLeader.
    /// </summary>
    public ClanMember Leader => Members.Single(member => member.IsLeader);

    /// <summary>
    /// Whole weeks since the Unix epoch, which was a Thursday: a new week starts on Thursday at
    /// midnight UTC.
    /// </summary>
    private int Week => (int)(work.Player.Now / SecondsPerWeek);

    public static Clan? Find(ClanWork work, string id) =>
        work.Sql.Query($"SELECT * FROM clan_infos WHERE id = {id}", row => Read(work, row)).SingleOrDefault();

    /// <summary>The best first.</summary>
    /// <param name="language">Empty for any.</param>
    /// <param name="name">A part of it, in any case.</param>
    public static List<Clan> Search(ClanWork work, string language, string name, bool includeFull, int limit) => work.Sql.Query(
        $"""
        SELECT * FROM clan_infos
        WHERE ({language} = '' OR language = {language}) AND instr(name_key, {KeyOf(name)}) > 0 AND ({includeFull} OR members < size)
        ORDER BY score DESC, id LIMIT {limit}
        """,
        row => Read(work, row));

    public static bool IsTaken(ClanWork work, string name) => work.Sql.Value<bool>($"SELECT 1 FROM clans WHERE name_key = {KeyOf(name)}");

    /// <summary>Names that differ only in the case of their letters are the same.</summary>
    public static string KeyOf(string name) => name.ToUpperInvariant();

    /// <summary>
    /// Goes to those who are members at the moment of the call. Without an exception the acting
    /// player gets the message too.
    /// </summary>
    public void PushToAll(object message, string? exceptMemberUid = null)
    {
        foreach (var member in Members.Where(member => member.MemberUid != exceptMemberUid))
            work.Push(member.MemberUid, message);
    }

    public ClanMemberData DescribeMember(string memberUid) => DescribeMembers().Single(member => member.MemberUid == memberUid);

    /// <summary>
    /// Rows aren't rewritten when a week ends, so the stored numbers are read by their age. A row
    /// of week 100 with commitment 30 and last_commitment 20 gives 30 and 20 in week 100, 0 and 30
    /// in week 101, and 0 and 0 from week 102 on.
    /// </summary>
    public List<ClanMemberData> DescribeMembers() => work.Sql.Query(
        $"""
        SELECT uid, name, level, is_vip, role, message, location, join_ts, week, commitment, last_commitment
        FROM clan_members WHERE clan_id = {Id} ORDER BY join_ts, rowid
        """,
        row =>
        {
            var (memberUid, weeksAgo) = (Account.PublicUidOf(row.GetString(0)), Week - row.GetInt32(8));
            return new ClanMemberData
            {
                MemberUid = memberUid,
                PublicUid = memberUid,
                UserName = row.GetString(1),
                Level = row.GetInt32(2),
                IsVip = row.GetBoolean(3),
                Role = (ClanRole)row.GetInt32(4),
                PersonalMessage = row.GetString(5),
                LocationID = row.GetString(6),
                JoinTs = row.GetDouble(7),
                Commitment = weeksAgo == 0 ? row.GetInt32(9) : 0,
                CommitmentForLastWeek = weeksAgo switch { 0 => row.GetInt32(10), 1 => row.GetInt32(9), _ => 0 },
                IsOnline = work.Connections.IsOnline(memberUid),
            };
        });

    /// <summary>
    /// Only writes the row: whether the clan has room is for the caller to check, and nobody is
    /// told.
    /// </summary>
    public static void AddMember(ClanWork work, string clanId, string uid, ClanRole role, ClanPersonData person) => work.Sql.Execute($"""
        INSERT INTO clan_members (uid, clan_id, role, name, level, is_vip, join_ts)
        VALUES ({uid}, {clanId}, {(int)role}, {person.UserName}, {person.Level}, {person.IsVip}, {work.Player.Now})
        """);

    /// <summary>Their gold goes with them. After the leader the oldest member leads, and after the last one the clan ends.</summary>
    public void RemoveMember(ClanMember member, MemberLeaveReason reason)
    {
        // Must come before the row is deleted, because opening the grounds works the mine for the
        // members still listed. If the grounds can't be read, the member leaves without this step
        // and gets no gold from it.
        if (ClanGrounds.Find(work, this) is { } grounds)
        {
            grounds.Dismiss(member);
            grounds.Store();
        }

        // PushToAll below no longer reaches the one who left, so they are told here, unless they
        // chose to go.
        if (reason != MemberLeaveReason.Voluntarily)
            work.Push(member.MemberUid, new MemberLeft { MemberUid = member.MemberUid, Reason = reason });

        work.Sql.Execute($"DELETE FROM clan_members WHERE uid = {member.Uid}");
        // Queried again after the deletion, so the first entry is the longest-standing of those
        // who remain.
        if (Members is not [var heir, ..])
        {
            End();
            return;
        }

        PushToAll(new MemberLeft { MemberUid = member.MemberUid, Reason = reason });
        if (member.IsLeader)
            MakeLeader(heir);
    }

    /// <summary>Counts what the player has brought, for them and for the clan.</summary>
    public void AddCommitment(int items)
    {
        var score = work.Player.References.ClanSystemDescription.Score;
        // Multiplied as long, since the product may exceed 32 bits: 3,000,000 items at 1,000
        // points make 3,000,000,000, which is cut to 1,000,000,000.
        var points = Math.Min(MostPoints, (long)items * score.PointsPerItem);
        if (points <= 0)
            return;

        // Has to be asked before the update below, which sets the player's row to this week and
        // would make the answer always no.
        var isFirstOfWeek = !work.Sql.Value<bool>($"SELECT 1 FROM clan_members WHERE clan_id = {Id} AND week = {Week}");
        // SQLite evaluates each right-hand side against the old row, so week still means the week
        // last written. With 5 points, a row of week 100 holding 30 and 20 becomes 35 and 20 in
        // week 100, 5 and 30 in week 101, and 5 and 0 in week 102.
        work.Sql.Execute($"""
            UPDATE clan_members SET
              last_commitment = CASE week WHEN {Week} THEN last_commitment WHEN {Week - 1} THEN commitment ELSE 0 END,
              commitment = min({MostPoints}, {points} + CASE week WHEN {Week} THEN commitment ELSE 0 END),
              week = {Week}
            WHERE uid = {work.Player.Uid}
            """);
        work.Sql.Execute($"UPDATE clans SET score = min({MostPoints}, score + {points}) WHERE id = {Id}");
        var members = DescribeMembers();
        if (isFirstOfWeek)
        {
            // Those who are connected still see last week's as this week's.
            PushToAll(new BulkCommitmentChangedData
            {
                ByMemberUid = members.ToDictionary(
                    each => each.MemberUid!, each => new CommitmentData { Total = each.Commitment, ForLastWeek = each.CommitmentForLastWeek }),
            });
        }

        // The acting player must belong to this clan, or Single throws.
        var member = members.Single(member => member.MemberUid == work.MemberUid);
        PushToAll(new CommitmentChangedData { MemberUid = work.MemberUid, Total = member.Commitment, ForLastWeek = member.CommitmentForLastWeek });
        // Info.Score is still the score before the update, so the points are added and capped here
        // just as in the SQL. Members hear of the division only when it changes.
        if (score.GetDivision((int)Math.Min(MostPoints, Info.Score + points)) is var division && division != Info.ClanDivision)
            PushToAll(new ClanLadderDivisionChanged { Division = division });
    }

    /// <summary>
    /// Doesn't demote anybody: the former leader's row must be gone already. The heir is also sent
    /// the open requests, which the clan's leader deals with.
    /// </summary>
    private void MakeLeader(ClanMember heir)
    {
        work.Sql.Execute($"UPDATE clan_members SET role = {(int)ClanRole.Leader} WHERE uid = {heir.Uid}");
        PushToAll(new RoleChanged { MemberUid = heir.MemberUid, Role = ClanRole.Leader });
        foreach (var candidate in ClanRequest.List(work, Id))
            work.Push(heir.MemberUid, new NewJoinClanCandidate { CandidateData = candidate.Describe() });
    }

    private void End()
    {
        // Declining tells each candidate, but List leaves out lapsed requests; the next statement
        // deletes those as well.
        ClanRequest.List(work, Id).ForEach(candidate => candidate.Decline(work));
        work.Sql.Execute($"DELETE FROM clan_requests WHERE clan_id = {Id}");
        work.Sql.Execute($"DELETE FROM clan_grounds WHERE clan_id = {Id}");
        work.Sql.Execute($"DELETE FROM clans WHERE id = {Id}");
    }

    /// <summary>
    /// Finds columns by name, so their order in clan_infos doesn't matter. The division isn't
    /// stored but derived from the score at each reading.
    /// </summary>
    private static Clan Read(ClanWork work, SqliteDataReader row)
    {
        return new Clan(work, new ClanInfoData
        {
            ClanUid = Text("id"),
            ClanName = Text("name"),
            WelcomeMessage = Text("welcome_message"),
            Language = Text("language"),
            IconData = new ClanIconData
            {
                FlagId = Number("flag"), FlagColorId = Number("flag_color"), EmblemId = Number("emblem"), EmblemColorId = Number("emblem_color"),
            },
            Score = Number("score"),
            ClanDivision = work.Player.References.ClanSystemDescription.Score.GetDivision(Number("score")),
            GoldIncome = Number("gold_income"),
            MembersCount = Number("members"),
            MaxMembersCount = Number("size"),
            LeaderName = Text("leader"),
        });

        string Text(string column) => row.GetString(row.GetOrdinal(column));
        int Number(string column) => row.GetInt32(row.GetOrdinal(column));
    }
}
