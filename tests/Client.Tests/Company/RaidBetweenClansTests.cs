/*
 * Plays raids between two clans, from paying the informer to the news, the replay and the revenge.
 * The constructor prepares Bob's side, a hall that he guards with his own gear, and each test then
 * founds Ann's clan and starts the raid. Ann meets Bob's figure as a guard run by her own game,
 * while his session goes on beside hers. Raid states pass between the sessions through the server,
 * so the tests wait for them to arrive.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Company;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Platform.Input;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Tests.Company;

/// <summary>Ann's clan raids Bob's, each in a game of their own.</summary>
public sealed class RaidBetweenClansTests : IDisposable
{
    /// <summary>
    /// Ann's session comes first, because Bob's is attached to it. For the same reason Bob's is
    /// disposed first.
    /// </summary>
    private readonly PlaySession _ann = PlaySession.InMidGame(world => world.Player.SetPlayerName("Ann"), new() { Chat = true });
    private readonly PlaySession _bob;

    public RaidBetweenClansTests()
    {
        _bob = PlaySession.InMidGame(world => world.Player.SetPlayerName("Bob"), new() { Beside = _ann, Seed = 77, Draws = false });

        // Bob builds a hall with a safe, and guards it himself.
        _bob.FoundClan("The Rooks").Travel("home_to_clan").RaiseClanBuilding("hq");
        _bob.StandAt(_bob.Nearest<DefenceSlotController>()).Press(Key.E).Window<DefenceSlotDialog>();
        // The assignment has to show in the building's slot before any gear can be handed over.
        _bob.Click("assignButton").UntilDone(() => _bob.ClanBuilding("hq").DefenceSlots.Values.Any(static slot => slot.HasCharacter));
        foreach (var item in (string[])["mur_weapon_melee_sword_3_common", "mur_armor_body_3_common", "mur_consumable_secondary_pie_3"])
        {
            _bob.Bag.Add(_bob.NewStack(item));
            _bob.Pass(0.3).Click(_bob.CellWith(item)).Click("equipDefenceSlotButton").Pass(0.5);
            // The question comes up for some items only, so it is confirmed just when it is there.
            if (_bob.TopWindow is ShowMessageNotifyDialog)
                _bob.Click("confirmButton");
            // An item counts as handed over when no request is still open and Bob no longer
            // carries it. Going on earlier could mix two transfers.
            _bob.UntilDone(() => !_bob.Player.RequestStashSystem.IsAnyNotAcceptedRequestStash() && _bob.Carried(item) == 0);
        }

        _bob.Game.DialogsManager.CloseAllDialogs();
    }

    /// <summary>
    /// Searches anew at each use: the one character who isn't the player but has a member id. It
    /// throws if there are none or several, such as when a fallen raider lies there too.
    /// </summary>
    private GameCharacterController Guard => _ann.Battle.Characters.Values.Single(static view => view.Model is { IsPlayer: false, MemberUid.Length: > 0 });

    public void Dispose()
    {
        _bob.Dispose();
        _ann.Dispose();
    }

    [Fact]
    public void ADefenderFallsASafeIsGoneBothClansWatchHowAndOneTakesRevenge()
    {
        StartRaid();
        EnterRaid(_ann, "The Rooks");
        _ann.Picture("raid entered");
        var guard = Guard;
        Assert.Equal("Bob", guard.Model.Name);

        // One long press: another just after the last blow would lift the safe beside him.
        _ann.PutAt(guard.Model.Position).Down(Key.F);
        // At most 60 rounds of half a second, so 30 seconds of fighting. Whenever the guard gets
        // more than 3 away, Ann is put back beside him.
        for (var i = 0; i < 60 && !guard.Model.IsDead; i++)
        {
            if (!guard.Model.Position.IsInRangeXZ(_ann.Character.Position, 3))
                _ann.PutAt(guard.Model.Position);
            _ann.Pass(0.5);
            if (i == 3)
                _ann.Picture("raid fight");
        }

        _ann.Up(Key.F);
        Assert.True(guard.Model.IsDead);
        // Being the bearer of the safe is what the test waits for, as the raid is won by carrying
        // it out.
        _ann.StandAt(_ann.Nearest<LocationDragboxController>()).Press(Key.E).UntilDone(() => _ann.Battle.PlayerCharacter.HandledDragbox is not null);
        var gate = _ann.Exit("raid_1_to_clan").Transform.Position;
        // Walks to within 2 of the gate and then steers on through it. The empty steer afterwards
        // stops her, or she would keep walking in the new place.
        _ann.UntilArrived(play => play.WalkTo(gate, within: 2).Steer(gate - play.Character.Position)).Steer(default);
        // The raid must be closed and its replay sent off before either clan can watch it.
        _ann.UntilDone(() => _ann.Player.ClanPvP.GetActiveAssaults().Count == 0 && _ann.Player.Replay.GetSaveRequests().Count == 0);

        foreach (var play in (PlaySession[])[_bob, _ann])
        {
            ReadNews(play);
            play.Click(play.All<ChatMessageController>()[0]).Window<ClanPvPReplayDialog>();
            play.UntilDone(() => play.All<ClanPvPReplayCharacterController>().Count > 1).Click("speedButton").Click("speedButton").Click("speedButton").Pass(8);
            // Names are wrapped in noparse tags so that they can't act as markup, and the expected
            // text has to contain those tags.
            Assert.True(play.Picture("raid watched").Shows("Bob</noparse> falls to <noparse>Ann"));
            play.Game.DialogsManager.CloseAllDialogs();
        }

        // The lost raid gives Bob's clan one of its own, marked as revenge, and it must lead to
        // Ann's clan.
        _bob.UntilDone(() => _bob.Player.ClanPvP.GetActiveAssaults() is [{ IsRevenge: true }]);
        EnterRaid(_bob, "The Gulls");
    }

    [Fact]
    public void AGameThatIsKilledInARaidReportsItOnceAndGoesOnAtHome()
    {
        StartRaid();
        EnterRaid(_ann, "The Rooks");
        // The game is killed inside the raid and started again. The raid must then be closed
        // without Ann doing anything.
        _ann.Crash().UntilPlaying().UntilDone(() => _ann.Player.ClanPvP.GetActiveAssaults().Count == 0);
        _ann.UntilDone(() => !_ann.Battle.Location.IsEnemyClanBase).UntilPlaying();
        // No recorder may be left over from the raid that was broken off.
        Assert.Null(_ann.Player.Replay.AssaultRecorder);

        // Without a replay the news waits for a while.
        _ann.Crash().UntilPlaying().Skip(200);
        ReadNews(_ann);
        Assert.Single(_ann.All<ChatMessageController>());
    }

    [Fact]
    public void TheNightMakesTheGuardSleepyTheAlarmWakesHimAndInTheEndTheRaiderIsSentAway()
    {
        StartRaid();
        // The hour is set before she enters, so the guard is met at night, with at most 0.6 of his
        // usual range. At noon he has all of it again.
        _ann.AtHour(23);
        EnterRaid(_ann, "The Rooks");
        var (guard, rules) = (Guard, _ann.References.ClanPvPDescription);
        Assert.InRange(guard.Model.DefenceRange, 0, rules.DefenceSlot.DefenceRange * 0.6f);
        _ann.AtHour(12).Pass(1);
        Assert.Equal(rules.DefenceSlot.DefenceRange, guard.Model.DefenceRange, 0.01f);

        // The alarm of a hall that is guarded comes early. Whoever has seen the raider hears it from afar.
        var (post, gate) = (guard.Model.Position, _ann.Character.Position);
        // She stands 4 beyond his range for 3 seconds and goes back to the gate. He must not have
        // left his post by more than 1, so his later coming is due to the alarm alone.
        _ann.PutAt(post + (rules.DefenceSlot.DefenceRange + 4) * Vector3.UnitX).Pass(3).PutAt(gate).Pass(2);
        Assert.InRange((guard.Model.Position - post).Length(), 0, 1);
        _ann.Skip(rules.CounterAttack.StartTime).Until(() => _ann.Battle.ClanPvPController!.CounterAttack!.IsStarted);
        _ann.Until(() => guard.Model.Position.IsInRangeXZ(_ann.Character.Position, 4)).Picture("raid alarm");

        // Kept to compare with the battle after the session runs out: being sent away must build a
        // new one, not reuse the raid's.
        var raid = _ann.Battle;
        _ann.Skip(rules.Assault.AttackSessionDuration).UntilDone(() => _ann.Game.BattleController is { Location.IsEnemyClanBase: false }).UntilPlaying();
        Assert.NotSame(raid, _ann.Battle);
    }

    [Fact]
    public void WhoFallsStaysThereForTheNextMemberToFind()
    {
        using var eve = PlaySession.InMidGame(world => world.Player.SetPlayerName("Eve"), new() { Beside = _ann, Seed = 5, Draws = false });
        _ann.FoundClan("The Gulls");
        // Eve asks to join, and Ann has to accept before Eve has a clan. Both need it before the
        // raid starts, as Eve is to carry on with it.
        eve.OpenClans().Ask(done => eve.Game.ClanManager.JoinClan(_ann.Game.ClanManager.MyClan!.Uid, done, null));
        _ann.UntilDone(() => _ann.Game.ClanManager.Candidates.Count == 1).Ask(done => _ann.Game.ClanManager.AcceptJoinRequest(_ann.Game.ClanManager.Candidates[0].RequestId, done, null));
        eve.UntilDone(() => eve.Game.ClanManager.MyClan is not null).Game.DialogsManager.CloseAllDialogs();
        StartRaid();
        EnterRaid(_ann, "The Rooks");
        var guard = Guard.Model;
        // Arriving by teleport makes a character immortal for a while. That is switched off, or
        // the guard couldn't bring her down.
        _ann.PutAt(guard.Position).Character.Immortal.SetImmortalAfterTeleportation(false);
        _ann.HoldUntil(Key.F, () => guard.Stats.Health.Amount < guard.Stats.Health.Maximum); // One blow more might be his last.
        // With 1 health left the next hit is enough, which keeps the fight short and the guard
        // alive.
        _ann.Character.Stats.Health.Set(1);
        _ann.Until(() => _ann.Character.IsDead).Pass(3).Picture("raid lost");
        // The damage is noted after her fall, as the most that Eve may find on him.
        var left = guard.Stats.Health.Maximum - guard.Stats.Health.Amount;
        _ann.UntilArrived(play => play.Click(play.BattleUi.DeathScreenController.Container.ReviveButton));
        Assert.False(_ann.Battle.Location.IsEnemyClanBase);

        // Ann's attack is over but the raid isn't: it stays active with one finished member, which
        // is what lets Eve go in.
        eve.Travel("home_to_clan").UntilDone(() => eve.Player.ClanPvP.GetActiveAssaults() is [{ FinishAttackMemberUids.Count: 1 }]);
        EnterRaid(eve, "The Rooks");
        // Ann's body is found by the same test as the guard, so there are two fighters, one dead
        // and one alive.
        var fighters = eve.Battle.Location.Characters.GetValues().Where(static one => one is { IsPlayer: false, MemberUid.Length: > 0 }).ToList();
        Assert.Equal("Ann", Assert.Single(fighters, static one => one.IsDead).Name);
        var still = Assert.Single(fighters, static one => !one.IsDead);
        // He recovers a little while one raider goes and the other comes.
        Assert.InRange(still.Stats.Health.Maximum - still.Stats.Health.Amount, 1, left);
    }

    /// <summary>
    /// Opens the chat at its raid messages. The channel and then its messages may come late, so
    /// both are waited for.
    /// </summary>
    private static void ReadNews(PlaySession play)
    {
        play.UntilDone(() => play.Battle.ChatManager.GetChannels<ClanPvpChatChannelViewState>().Count == 1);
        play.Press(Key.Digit0).Window<ChatDialog>();
        play.Click("assaultToggle").UntilDone(() => play.All<ChatMessageController>().Count > 0).Pass(1).Picture("raid news");
    }

    /// <summary>By the gate that bears the enemy's name.</summary>
    private static void EnterRaid(PlaySession play, string enemy)
    {
        // Of the gates around, exactly one may lead to a raid. Single fails if there are none or
        // more.
        var gate = play.All<LocationRouteDecorController>().Single(exit => play.Player.ClanPvP.IsAssaultBase(exit.Route!.Location.Id));
        Assert.True(play.Pass(1).Shows(enemy));
        play.UntilArrived(raider => raider.StandAt(gate).Press(Key.E)).Pass(2);
    }

    /// <summary>Ann pays the informer.</summary>
    private void StartRaid()
    {
        // The clan must exist and the price be in hand before she goes to the informer. FoundClan
        // is called here although one test has founded the clan already.
        _ann.FoundClan("The Gulls").GiveDonuts(100).Travel("home_to_clan");
        _ann.StandAt(_ann.Nearest<InteractibleObjectController>(static thing => thing.ControllerTag == "clan_informer")).Press(Key.E);
        _ann.Window<ClanPvPInformerDialogController>();
        _ann.Picture("raid informer").Click("confirmButton").Window<ShowMessageNotifyDialog>();
        // The second click confirms the purchase. The raid must be listed as active before the
        // dialogs are closed, since callers go straight to its gate.
        _ann.Click("confirmButton").UntilDone(() => _ann.Player.ClanPvP.GetActiveAssaults().Count == 1).Pass(1).Game.DialogsManager.CloseAllDialogs();
    }
}
