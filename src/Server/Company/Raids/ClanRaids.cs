/*
 * Runs the raids that a clan makes on others, from finding an opponent to sharing out the gold.
 * Open reads the clan's running raids from the raids table and ends those that are over before a
 * request works with them. The methods change these raids in memory through AssaultRules, write
 * them back as text and push the news to the clan. When a raid ends its state becomes NULL but its
 * row stays, since daily limits and replays still need it. The end of a raid may also start a
 * revenge raid for the other clan.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Company;
using Murvel.Server.Challenges;
using Murvel.Server.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;
using ClanInfoData = Murvel.Shared.Network.Clans.ClanInfoData;

namespace Murvel.Server.Company;

/// <summary>The raids of a clan on others, for the length of one transaction. Those whose time is over end when they are next looked at.</summary>
public sealed class ClanRaids
{
    /// <summary>Seconds for which the replays of a raid can be watched.</summary>
    private const double ReplayTime = 14 * 24 * 3600;

    /// <summary>Of whom one has grounds that can be read.</summary>
    private const int MostOpponents = 5;

    private readonly ClanWork _work;
    private readonly Clan _clan;
    private readonly AssaultRules _rules;
    /// <summary>
    /// The raids that have a state, oldest first. Add and End keep the list in step with the table,
    /// but a change within a raid is lost after the request unless Store writes it.
    /// </summary>
    private readonly List<ClanRaidData> _active = [];

    private ClanRaids(ClanWork work, Clan clan)
    {
        (_work, _clan, _rules) = (work, clan, new AssaultRules(work.Player.References, work.Player.Now));
        foreach (var (id, state) in work.Sql.Query(
            $"SELECT id, state FROM raids WHERE clan_id = {clan.Id} AND state IS NOT NULL ORDER BY start_ts",
            static row => (row.GetString(0), row.GetString(1))))
        {
            // A state that can't be read is set to NULL, so the raid is not tried again at the
            // next load, though its row remains.
            if (SavedState.TryRead(state, JsonToData.DeserealizeText<ClanRaidData>) is { } raid)
                _active.Add(raid);
            else
                Forget(id);
        }
    }

    private ClanPvPAssaultDescription Design => _work.Player.References.ClanPvPDescription.Assault;

    private LadderScoresDescription Scores => _work.Player.References.LadderScores;

    /// <summary>
    /// Ended raids count too, because Forget keeps their rows, but revenge raids do not. Each read
    /// runs the query again, so callers keep the result in a local.
    /// </summary>
    private AssaultsLimitInfo Limit => _rules.GetLimit(_work.Sql.Value<int>(
        $"SELECT count(*) FROM raids WHERE clan_id = {_clan.Id} AND revenge = 0 AND start_ts > {_rules.DayStart}"));

    /// <summary>As many as a clan may begin, whatever clans the player was in today.</summary>
    private bool HasRaidedEnough => _rules.GetLimit(_work.Sql.Value<int>(
        $"SELECT count(*) FROM raid_days WHERE uid = {_work.Player.Uid} AND start_ts > {_rules.DayStart}")).DailyLimitReached;

    public static ClanRaids Open(ClanWork work, Clan clan)
    {
        var raids = new ClanRaids(work, clan);
        // ToList copies the matches first, because End removes raids from the list that is being
        // walked.
        foreach (var raid in raids._active.Where(raids._rules.IsOver).ToList())
            raids.End(raid);
        return raids;
    }

    public ClanPvPInfoData Describe()
    {
        var limit = Limit;
        return new()
        {
            ActiveAssaults = _active.ConvertAll(Describe),
            IsPvPEnabled = true,
            IsMatchmakingDailyLimitReached = limit.DailyLimitReached,
            AssaultsLimitInfo = limit,
            PvPMatchmakingState = limit.DailyLimitReached ? ClanPvPMatchmakingState.DailyLimitReached : ClanPvPMatchmakingState.Ok,
        };
    }

    /// <summary>Finds an opponent of about the same strength. Where there is none, the clan tries itself on a copy of its own grounds.</summary>
    public StartAssaultResponse Start()
    {
        var limit = Limit;
        var answer = new StartAssaultResponse { IsPvPEnabled = true };
        // The player's own count can stop a raid even when the clan has some left. It comes from
        // raid_days, which Enter fills, so starting a raid without entering it uses up the clan's
        // count alone.
        limit.DailyLimitReached |= HasRaidedEnough;
        if (!limit.DailyLimitReached && _rules.FindFreeSlot(_active, isRevenge: false) is { } slot)
        {
            // The pattern matches only when FindOpponent gives a pair, so null leads to the copy.
            answer.AssaultId = FindOpponent() is var (enemy, grounds) ? Start(slot, isRevenge: false, enemy, grounds) : StartOnCopy(slot);
            // Read again after the insert, so that the clan and the caller get a limit that counts
            // the new raid.
            limit = Limit;
            _clan.PushToAll(new AssaultStarted
            {
                AssaultId = answer.AssaultId, IsMatchmakingDailyLimitReached = limit.DailyLimitReached, AssaultsLimitInfo = limit,
            });
            answer.Success = true;
        }

        answer.IsMatchmakingDailyLimitReached = limit.DailyLimitReached;
        answer.AssaultsLimitInfo = limit;
        answer.PvPMatchmakingState = limit.DailyLimitReached ? ClanPvPMatchmakingState.DailyLimitReached : ClanPvPMatchmakingState.Ok;
        return answer;
    }

    public EnterAssaultResponse Enter(string? raidId)
    {
        var raid = Find(raidId);
        // Only a raid begun today that is no revenge costs the player one of the day's raids. One
        // begun exactly at DayStart belongs to the day before, as in the queries.
        var isOfToday = raid is { IsRevenge: false } && raid.AssaultStartTs > _rules.DayStart;
        // The rules are asked last, so they never see an unknown raid or a player whose day is
        // used up.
        var isEntered = raid is not null && !(isOfToday && HasRaidedEnough) && _rules.Enter(raid, _work.MemberUid) == CheckEnterAssaultState.Ok;
        if (isEntered)
        {
            Store(raid!);
            // SaveReplayCommand looks for this row before it accepts a replay.
            _work.Sql.Execute($"INSERT INTO raid_attackers VALUES ({raidId}, {_work.Player.Uid})");
            // Rows from before today no longer count in HasRaidedEnough, so they can go.
            _work.Sql.Execute($"DELETE FROM raid_days WHERE uid = {_work.Player.Uid} AND start_ts <= {_rules.DayStart}");
            if (isOfToday)
                _work.Sql.Execute($"INSERT INTO raid_days VALUES ({_work.Player.Uid}, {raidId}, {raid!.AssaultStartTs})");
            _clan.PushToAll(new AssaultEntered { AssaultId = raidId }, exceptMemberUid: _work.MemberUid);
        }

        return new EnterAssaultResponse
        {
            AssaultId = raidId,
            Success = isEntered,
            PvPMatchmakingState = isEntered ? ClanPvPMatchmakingState.Ok : ClanPvPMatchmakingState.Unavailable,
        };
    }

    /// <summary>A second report of the same attack changes nothing, and neither does one that comes too late: the game may forget both.</summary>
    public void Report(ApplyAssaultChangesRequest report)
    {
        if (Find(report.AssaultId) is not { Location: var location } raid)
            return;

        // A null key would make the lookup throw, hence the fallback. When no building is found,
        // target is null and no safe is scored.
        var target = location.Buildings.GetValueOrDefault(report.StolenDragboxBuildingIndex ?? "");
        // Both are taken before Merge changes the raid, because the score below is the difference
        // between before and after.
        var (hadSafe, standing) = (target is { IsDragboxStolen: false }, CountStanding(location));
        if (!_rules.Merge(raid, report, _work.MemberUid, _clan.DescribeMember(_work.MemberUid).UserName))
            return;

        if (AssaultRules.IsExhausted(raid, MemberUids))
            End(raid);
        else
            Change(raid);
        // The safe counts only if this report took it: it was there before and is gone now.
        var robbed = hadSafe && target!.IsDragboxStolen ? target : null;
        // With 5 defenders standing before and 3 after, and the safe taken, the score is RaidSafe
        // plus 2 times RaidDefender.
        Score((robbed is null ? 0 : Scores.RaidSafe) + (standing - CountStanding(location)) * Scores.RaidDefender);
        new RaidNews(_work).Add(raid, _clan, location.Attackers[_work.MemberUid], robbed, EnemyOf(raid));
    }

    public void Leave(string? raidId)
    {
        if (Find(raidId) is not { IsAttackInProgress: true } raid)
            return;

        _rules.Leave(raid, _work.MemberUid);
        // Nothing is stored or pushed unless this member's leaving clears the flag.
        if (!raid.IsAttackInProgress)
            Change(raid);
    }

    /// <summary>An id that nobody has used.</summary>
    private static string NewId() => Guid.NewGuid().ToString("N")[..16];

    /// <summary>
    /// The list pattern asks for a MemberUid of at least one character, so empty slots and
    /// characters without a member do not count.
    /// </summary>
    private static int CountStanding(LocationPvPData grounds) => grounds.Buildings.Values.SelectMany(static building => building.DefenceSlots.Values)
        .Count(static slot => slot.Character is { MemberUid: [_, ..], IsKilled: false });

    private static string Write(ClanRaidData raid) => DataUtil.DataToJsonStr(DataToJsonGen.SerializeClanRaidData, raid);

    private void Score(int points)
    {
        var self = _clan.DescribeMember(_work.MemberUid);
        Ladder.Find(_work.Player, _work.Player.References.LadderSystem.ClanLadderViewId).Add(points, new LadderPerson(self.UserName ?? "", self.Level, []));
    }

    /// <summary>None for a copy of the clan's own grounds, and for a clan that has ended.</summary>
    private string? EnemyOf(ClanRaidData raid) => _work.FindClan(raid.ClanInfo.ClanUid)?.Id;

    /// <summary>
    /// Null for an unknown id, and also for a raid that has ended, even one that Open ended a
    /// moment ago in the same request.
    /// </summary>
    private ClanRaidData? Find(string? id) => _active.Find(raid => raid.Id == id);

    /// <summary>
    /// Walks at most five clans, the closest in strength first, and takes the first that still
    /// exists and has grounds. ListOpponents leaves out clans that this one is already raiding.
    /// </summary>
    private (Clan Enemy, ClanGrounds Grounds)? FindOpponent()
    {
        foreach (var enemy in ListOpponents().Select(_work.FindClan).OfType<Clan>())
        {
            if (ClanGrounds.Find(_work, enemy) is { } grounds)
                return (enemy, grounds);
        }

        return null;
    }

    /// <summary>The most alike first.</summary>
    private List<string> ListOpponents() => _work.Sql.Query(
        $"""
        SELECT clan_id FROM clan_strengths
        WHERE clan_id <> {_clan.Id} AND strength > 0
          AND clan_id NOT IN (SELECT enemy_id FROM raids WHERE clan_id = {_clan.Id} AND enemy_id IS NOT NULL AND state IS NOT NULL)
        ORDER BY abs(strength - (SELECT strength FROM clan_strengths WHERE clan_id = {_clan.Id})), random() LIMIT {MostOpponents}
        """,
        static row => row.GetString(0));

    private string Start(int slot, bool isRevenge, Clan enemy, ClanGrounds grounds)
    {
        return Add(_rules.Create(NewId(), slot, isRevenge, enemy.Info, grounds.State, MemberUids, Random.Shared), enemy.Id);
    }

    /// <summary>
    /// The made-up enemy has a random name, the clan's own figures and no ClanUid. Since enemyId is
    /// null as well, no other clan gets news, revenge or access to the replays.
    /// </summary>
    private string StartOnCopy(int slot)
    {
        var names = _work.Player.References.Names;
        var own = _clan.Info;
        var enemy = new ClanInfoData
        {
            ClanName = names[Random.Shared.Next(names.Count)], Language = own.Language, IconData = own.IconData, ClanDivision = own.ClanDivision,
            Score = own.Score, GoldIncome = own.GoldIncome, MembersCount = own.MembersCount, MaxMembersCount = own.MaxMembersCount,
        };
        var grounds = ClanGrounds.Open(_work, _clan).State;
        return Add(_rules.Create(NewId(), slot, isRevenge: false, enemy, grounds, MemberUids, Random.Shared, Design.GoldForOwnCopy), enemyId: null);
    }

    private IEnumerable<string> MemberUids => _clan.Members.Select(static member => member.MemberUid);

    private string Add(ClanRaidData raid, string? enemyId)
    {
        // Removes ended raids that began more than 14 days, or 1,209,600 seconds, ago. A raid that
        // still has its state is spared, however old.
        _work.Sql.Execute($"DELETE FROM raids WHERE state IS NULL AND start_ts < {_work.Player.Now - ReplayTime}");
        _active.Add(raid);
        // The values go in by position, so their order must match the columns of the table.
        _work.Sql.Execute($"INSERT INTO raids VALUES ({raid.Id}, {_clan.Id}, {enemyId}, {raid.IsRevenge}, {raid.AssaultStartTs}, {Write(raid)})");
        _clan.PushToAll(new AssaultChanged { Assault = Describe(raid) });
        return raid.Id!;
    }

    private AssaultPvPData Describe(ClanRaidData raid)
    {
        // The rules work the flag out anew for each message, and it is set on the raid itself too.
        raid.IsAttackInProgress = _rules.IsAttackInProgress(raid);
        return raid.ToMessage();
    }

    /// <summary>
    /// Raids are read from the table again for each request, so this is what carries a change over
    /// to the next one.
    /// </summary>
    private void Store(ClanRaidData raid) => _work.Sql.Execute($"UPDATE raids SET state = {Write(raid)} WHERE id = {raid.Id}");

    private void Change(ClanRaidData raid)
    {
        Store(raid);
        _clan.PushToAll(new AssaultChanged { Assault = Describe(raid) });
    }

    /// <summary>Its gold goes to those who attacked, and the clan that was raided gets its revenge.</summary>
    private void End(ClanRaidData raid)
    {
        _active.Remove(raid);
        Forget(raid.Id!);
        _clan.PushToAll(new AssaultFinished { AssaultRecord = _rules.End(raid) });
        // Attackers who have since left the clan get nothing, and the whole reward is split among
        // those still in it.
        var attackers = _clan.Members.FindAll(member => raid.Location.Attackers.ContainsKey(member.MemberUid));
        // The shares add up to the whole reward, with the odd coins going to the first in the
        // list. For 10 gold and three attackers they are 12 / 3 = 4, 11 / 3 = 3 and 10 / 3 = 3.
        // With no attackers the loop does not run, so nothing is divided by zero.
        for (var i = 0; i < attackers.Count; i++)
            ClanGrounds.Pay(_work.Player with { Uid = attackers[i].Uid }, (raid.GrantedGoldReward + attackers.Count - 1 - i) / attackers.Count);

        // A revenge raid brings no further revenge, or two clans could strike back at each other
        // without end.
        if (!raid.IsRevenge && attackers.Count > 0 && _work.FindClan(raid.ClanInfo.ClanUid) is { } enemy)
        {
            // This uses the constructor and not Open, so the enemy's own overdue raids are left
            // alone and one ending can't set off a chain of others.
            var raids = new ClanRaids(_work, enemy);
            // The roles are swapped: the new raid belongs to the clan that was raided, and this
            // clan's grounds are its target. Without a free slot or grounds the revenge is
            // dropped, as the ended raid is not looked at again.
            if (raids._rules.FindFreeSlot(raids._active, isRevenge: true) is { } slot && ClanGrounds.Find(_work, _clan) is { } grounds)
                raids.Start(slot, isRevenge: true, _clan, grounds);
        }
    }

    /// <summary>Its replays stay for a while.</summary>
    private void Forget(string id) => _work.Sql.Execute($"UPDATE raids SET state = NULL WHERE id = {id}");
}
