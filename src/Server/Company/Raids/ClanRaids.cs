using Murvel.Model.Company;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Company;

/// <summary>The raids of a clan on others, for the length of one transaction. Those whose time is over end when they are next looked at.</summary>
public sealed class ClanRaids
{
    /// <summary>Seconds for which the replays of a raid can be watched.</summary>
    private const double ReplayTime = 14 * 24 * 3600;

    private readonly ClanWork _work;
    private readonly Clan _clan;
    private readonly AssaultRules _rules;
    private readonly List<MockAssaultData> _active;

    private ClanRaids(ClanWork work, Clan clan)
    {
        (_work, _clan, _rules) = (work, clan, new AssaultRules(work.Player.References, work.Player.Now));
        _active = work.Sql.Query(
            $"SELECT state FROM raids WHERE clan_id = {clan.Id} AND state IS NOT NULL ORDER BY start_ts",
            static row => new MockAssaultData(JSONUtil.ReadJsonUnwrap(row.GetString(0))));
    }

    private ClanPvPAssaultDescription Design => _work.Player.References.ClanPvPDescription.Assault;

    private MockAssaultLimitInfo Limit => _rules.GetLimit(_work.Sql.Value<int>(
        $"SELECT count(*) FROM raids WHERE clan_id = {_clan.Id} AND revenge = 0 AND start_ts > {_rules.DayStart}"));

    public static ClanRaids Open(ClanWork work, Clan clan)
    {
        var raids = new ClanRaids(work, clan);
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
            AssaultsLimitInfo = limit.ToData(),
            PvPMatchmakingState = limit.DailyLimitReached ? ClanPvPMatchmakingState.DailyLimitReached : ClanPvPMatchmakingState.Ok,
        };
    }

    /// <summary>Finds an opponent of about the same strength. Where there is none, the clan tries itself on a copy of its own grounds.</summary>
    public StartAssaultResponse Start()
    {
        var limit = Limit;
        var answer = new StartAssaultResponse { IsPvPEnabled = true };
        if (!limit.DailyLimitReached && _rules.FindFreeSlot(_active, isRevenge: false) is { } slot)
        {
            answer.AssaultId = FindOpponent() is { } enemy ? Start(slot, isRevenge: false, enemy) : StartOnCopy(slot);
            limit = Limit;
            _clan.PushToAll(new AssaultStarted
            {
                AssaultId = answer.AssaultId, IsMatchmakingDailyLimitReached = limit.DailyLimitReached, AssaultsLimitInfo = limit.ToData(),
            });
            answer.Success = true;
        }

        answer.IsMatchmakingDailyLimitReached = limit.DailyLimitReached;
        answer.AssaultsLimitInfo = limit.ToData();
        answer.PvPMatchmakingState = limit.DailyLimitReached ? ClanPvPMatchmakingState.DailyLimitReached : ClanPvPMatchmakingState.Ok;
        return answer;
    }

    public EnterAssaultResponse Enter(string? raidId)
    {
        var raid = Find(raidId);
        var isEntered = raid is not null && _rules.Enter(raid, _work.MemberUid) == CheckEnterAssaultState.Ok;
        if (isEntered)
        {
            Store(raid!);
            _work.Sql.Execute($"INSERT INTO raid_attackers VALUES ({raidId}, {_work.Player.Uid})");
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
        if (Find(report.AssaultId) is not { Location: { } location } raid)
            return;

        var target = location.Buildings.GetValueOrDefault(report.StolenDragboxBuildingIndex ?? "");
        var hadSafe = target is { IsDragboxStolen: false };
        if (!_rules.Merge(raid, report, _work.MemberUid, _clan.DescribeMember(_work.MemberUid).UserName))
            return;

        if (AssaultRules.IsExhausted(raid, MemberUids))
            End(raid);
        else
            Change(raid);
        var robbed = hadSafe && target!.IsDragboxStolen ? target : null;
        new RaidNews(_work).Add(raid, _clan, location.Attackers[_work.MemberUid], robbed, EnemyOf(raid));
    }

    public void Leave(string? raidId)
    {
        if (Find(raidId) is not { IsAttackInProgress: true } raid)
            return;

        _rules.Leave(raid, _work.MemberUid);
        if (!raid.IsAttackInProgress)
            Change(raid);
    }

    /// <summary>An id that nobody has used.</summary>
    private static string NewId() => Guid.NewGuid().ToString("N")[..16];

    private static string Write(MockAssaultData raid) => JSONUtil.ToJsonText(raid.ToJson(), minify: true);

    /// <summary>None for a copy of the clan's own grounds, and for a clan that has ended.</summary>
    private string? EnemyOf(MockAssaultData raid) => _work.FindClan(raid.ClanInfo?.ClanUid)?.Id;

    private MockAssaultData? Find(string? id) => _active.Find(raid => raid.Id == id);

    private string? FindOpponent() => _work.Sql.Query(
        $"""
        SELECT clan_id FROM clan_strengths
        WHERE clan_id <> {_clan.Id} AND strength > 0
          AND clan_id NOT IN (SELECT enemy_id FROM raids WHERE clan_id = {_clan.Id} AND enemy_id IS NOT NULL AND state IS NOT NULL)
        ORDER BY abs(strength - (SELECT strength FROM clan_strengths WHERE clan_id = {_clan.Id})), random() LIMIT 1
        """,
        static row => row.GetString(0)).SingleOrDefault();

    private string Start(int slot, bool isRevenge, string enemyId)
    {
        var enemy = _work.FindClan(enemyId)!;
        var location = _rules.CopyBase(ClanGrounds.Open(_work, enemy).State, Random.Shared);
        return Add(_rules.Create(NewId(), slot, isRevenge, new MockClanInfoData(enemy.Info), location, MemberUids), enemyId);
    }

    private string StartOnCopy(int slot)
    {
        var name = Design.OwnCopyNames[Random.Shared.Next(Design.OwnCopyNames.Count)];
        var enemy = new MockClanInfoData(_clan.Info) { ClanUid = "", ClanName = name, LeaderName = "", WelcomeMessage = "" };
        var location = _rules.CopyBase(ClanGrounds.Open(_work, _clan).State, Random.Shared);
        return Add(_rules.Create(NewId(), slot, isRevenge: false, enemy, location, MemberUids, Design.GoldForOwnCopy), enemyId: null);
    }

    private IEnumerable<string> MemberUids => _clan.Members.Select(static member => member.MemberUid);

    private string Add(MockAssaultData raid, string? enemyId)
    {
        _work.Sql.Execute($"DELETE FROM raids WHERE state IS NULL AND start_ts < {_work.Player.Now - ReplayTime}");
        _active.Add(raid);
        _work.Sql.Execute($"INSERT INTO raids VALUES ({raid.Id}, {_clan.Id}, {enemyId}, {raid.IsRevenge}, {raid.AssaultStartTs}, {Write(raid)})");
        _clan.PushToAll(new AssaultChanged { Assault = Describe(raid) });
        return raid.Id!;
    }

    private AssaultPvPData Describe(MockAssaultData raid)
    {
        raid.IsAttackInProgress = _rules.IsAttackInProgress(raid);
        return raid.ToData();
    }

    private void Store(MockAssaultData raid) => _work.Sql.Execute($"UPDATE raids SET state = {Write(raid)} WHERE id = {raid.Id}");

    private void Change(MockAssaultData raid)
    {
        Store(raid);
        _clan.PushToAll(new AssaultChanged { Assault = Describe(raid) });
    }

    /// <summary>Its gold goes to those who attacked, and the clan that was raided gets its revenge.</summary>
    private void End(MockAssaultData raid)
    {
        _active.Remove(raid);
        _work.Sql.Execute($"UPDATE raids SET state = NULL WHERE id = {raid.Id}");
        _clan.PushToAll(new AssaultFinished { AssaultRecord = _rules.End(raid).ToData() });
        var attackers = _clan.Members.FindAll(member => raid.Location?.Attackers.ContainsKey(member.MemberUid) == true);
        for (var i = 0; i < attackers.Count; i++)
            ClanGrounds.Pay(_work.Player with { Uid = attackers[i].Uid }, (raid.GrantedGoldReward + attackers.Count - 1 - i) / attackers.Count);

        if (!raid.IsRevenge && attackers.Count > 0 && _work.FindClan(raid.ClanInfo?.ClanUid) is { } enemy)
        {
            var raids = new ClanRaids(_work, enemy);
            if (raids._rules.FindFreeSlot(raids._active, isRevenge: true) is { } slot)
                raids.Start(slot, isRevenge: true, _clan.Id);
        }
    }
}
