/*
 * Checks the attacking player's side of clan assaults: who may enter, how long an assault is kept,
 * which finished records stay, how the enemy's base is built from server data, and what a replay
 * records. The tests hand server-style data to the player's ClanPvP model or to a ClanPvPMerger
 * and then read the model, the built location or the recorded text. Time comes from the test
 * clock, which is set by hand.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Replay;
using Murvel.Shared.Replay.Views;
using Wire = Murvel.Shared.Network.Clans.Building;

namespace Murvel.Model.Tests.Company;

public sealed class AssaultTests
{
    private const string Target = "mur_loc_special_clan_base";

    private readonly ClanGrounds _grounds = new();

    private TestWorld Test => _grounds.Test;

    private ClanPvPModel PvP => Test.Player.ClanPvP;

    [Theory]
    [InlineData("", "", false, CheckEnterAssaultState.NewMember)]
    [InlineData("me", "me", true, CheckEnterAssaultState.AlreadyAttacked)]
    [InlineData("me", "other", true, CheckEnterAssaultState.AttackInProgress)]
    [InlineData("me", "other", false, CheckEnterAssaultState.Ok)]
    public void EachMemberAttacksOnceAndAlone(string allowed, string finished, bool inProgress, CheckEnterAssaultState expected)
    {
        Test.World.Clans.SetMyClan(new ClanModel(new ClanInfoData(), Test.World, playerUid: "me"));
        // In the "me", "me" case an attack is also in progress, yet the answer is AlreadyAttacked:
        // the player's own finished attack outranks the attack of somebody else.
        var assault = Assault();
        (assault.AssaultInfo!.ActiveAttackers, assault.AssaultInfo.IsAttackInProgress) = ([allowed], inProgress);
        assault.Location = new LocationPvPData { Attackers = { ["0"] = ClanGrounds.Member(finished) } };
        PvP.OnAssaultUpdated(assault);

        Assert.Equal(expected, PvP.CheckEnterAssault(Target));
        Assert.Equal(CheckEnterAssaultState.AssaultNotFound, PvP.CheckEnterAssault("mur_loc_special_arena"));
    }

    [Fact]
    public void AnAssaultKeepsWhatOnlyThePlayerKnowsUntilItsTimeIsOver()
    {
        var events = new List<string>();
        PvP.OnLocationAdded += _ => events.Add("added");
        PvP.OnLocationChanged += _ => events.Add("changed");
        PvP.OnLocationRemoved += _ => events.Add("removed");
        // The flag is set on the object that the update returns. The next update brings new data
        // without it, so the model has to carry it over.
        PvP.OnAssaultUpdated(Assault()).IsPlayerDied = true;
        Assert.True(PvP.OnAssaultUpdated(Assault()).IsPlayerDied);

        Test.Clock.Now = PvP.GetAssaultEndTs(Target);
        PvP.UpdateTimer();
        // The end moment itself still belongs to the assault; one second later the timer removes
        // it.
        Assert.True(PvP.IsAssaultBaseActive(Target));
        Test.Clock.Now++;
        PvP.UpdateTimer();

        // A new assault raises added and then changed, a repeated one just changed, and the
        // removal is again followed by changed. The timer call at the exact end raises nothing.
        Assert.Equal(["added", "changed", "changed", "removed", "changed"], events);
    }

    [Fact]
    public void TheTenLatestRecordsStay()
    {
        // Eleven records arrive out of order. The one with the earliest end time, a1, is dropped
        // although a5 was stored before it, so age goes by AssaultEndTs and not by arrival.
        foreach (var end in (int[])[5, 1, 9, 2, 3, 4, 6, 7, 8, 10, 11])
            PvP.SetAssaultFinished($"a{end}", new AssaultRecordPvPData { Id = $"a{end}", AssaultEndTs = end, StolenResources = [new("gold", end)] });
        Test.Reload();

        Assert.Null(PvP.TryGetAssaultRecord("a1"));
        Assert.Equal(2, PvP.TryGetAssaultRecord("a2")!.StolenResources["gold"]);
    }

    [Fact]
    public void TheEnemysBaseIsBuiltWithItsDefendersAndOneCorpseForEachWhoFell()
    {
        var fallen = ClanGrounds.Member("fallen");
        fallen.IsKilled = true;
        var hall = new BuildingPvPData
        {
            Index = "1", Id = "hall_1", X = 8, Y = 9, IsDragboxStolen = true,
            Modules = { ["left"] = "library_3", ["roof"] = "library_1" },
            DefenceSlots = { ["a"] = new() { Character = ClanGrounds.Member("guard") } },
        };
        var state = new LocationPvPData { Buildings = { ["1"] = hall }, Attackers = { ["0"] = fallen, ["1"] = ClanGrounds.Member("alive") } };

        // The same state is merged twice, each time by a new merger, with the hall moved from 8 to
        // 12 in between. The hall must move instead of being built again, and the fallen attacker
        // must not leave a second corpse.
        new ClanPvPMerger(_grounds.Location, Test.World).MergeServerState(state);
        hall.X = 12;
        new ClanPvPMerger(_grounds.Location, Test.World).MergeServerState(state);

        var built = _grounds["1"];
        Assert.Equal("1:hall_1@12,9", _grounds.Plan);
        Assert.Equal(("library_3", "guard", true), (built.Modules["left"].Description.Id, built.DefenceSlots["a"].MemberUid, built.IsDragboxStolen));
        // Assert.Single fails on none as well as on two, so it also proves that the attacker who
        // is alive leaves no body.
        var corpse = Assert.Single(_grounds.Location.Characters.GetValues(), character => !string.IsNullOrEmpty(character.MemberUid));
        Assert.True(corpse.IsDead && corpse.Equip.GetStack(ClanGrounds.Axe) is not null);
    }

    [Fact]
    public void AReplayHoldsTheFightWithoutItsSmallSteps()
    {
        var (replay, fighter) = (Test.Player.Replay, Test.Player.Character);
        fighter.Equip.ClearCells();
        replay.StartRecordingAssault(Test.Clock, new AssaultData { Id = "a" });
        var recorder = replay.AssaultRecorder!;
        // Written before the fighter has been spawned in the recording, so it is left out: no
        // death appears among the expected records.
        recorder.WriteCharacterDead(fighter);
        recorder.WriteCharacterSpawn(fighter);
        recorder.WriteStartReplay();
        foreach (var (seconds, x) in ((double, float)[])[(0.03, 4), (0.03, 6), (0.03, 8)])
        {
            // x=6 comes 0.03 seconds after the recorded x=4 and is dropped along with its time
            // record. x=8 comes 0.06 seconds after it and is kept.
            Test.Clock.Now += seconds;
            fighter.Position = new Vector3(x, 0, 0);
            recorder.WriteCharacterPosition(fighter);
        }

        recorder.WriteCharacterHit(fighter, new HitParams { Damage = 5 });

        var (_, text) = replay.StopRecordingAssault();
        using var player = new ReplayPlayer(text, ReplayRecorderModel.ScrambleAddend, "a", ReplayRecorderModel.ScrambleModulus);
        // The query is lazy and is read by the assertion below, which is still inside the lifetime
        // of the player declared with using.
        var records = player.ReadAllReplay().Select(view => view switch
        {
            CharacterPositionReplayView at => $"x={at.Position.X}",
            CharacterHitReplayView hit => $"hit {hit.DamagePenetrated} by {hit.AttackerInstanceId}",
            _ => view.GetType().Name.Replace("ReplayView", ""),
        });
        // The hit was given no attacker, which reads back as -1.
        Assert.Equal(["Assault", "Character", "Start", "Time", "x=4", "Time", "x=8", "hit 5 by -1"], records);
        Assert.Null(replay.AssaultRecorder);
    }

    /// <summary>
    /// The start is the clock's present time, so calls made without moving the clock describe the
    /// same assault in separate objects.
    /// </summary>
    private AssaultPvPData Assault() => new() { Id = "a", AssaultInfo = new AssaultInfo { AssaultStartTs = Test.Clock.Now } };
}
