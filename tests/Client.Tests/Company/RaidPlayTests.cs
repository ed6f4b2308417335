/*
 * Plays clan raids and the clan contest's badge from the player's side, each test in a session of
 * its own that starts in mid-game. Steps through the world and its windows go through the session,
 * while searches for a raid call the raid manager directly and the outcome is read from the
 * player's model. The long test is one chain: the search opens a gate, the gate leads to the raid,
 * the stolen safe yields gold, and the finished raid leaves a chat message that opens its replay.
 * Its steps can't be reordered, since each waits for a state the one before brought about.
 */
using Murvel.Client.Company;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Company;

public sealed class RaidPlayTests
{
    [Fact]
    public void ALonePlayerRaidsAndWatchesTheReplay()
    {
        using var play = PlaySession.InMidGame(options: new() { Chat = true });
        play.FoundClan();
        var (raids, model) = (play.Game.ClanPvPManager, play.Player.ClanPvP);
        play.UntilDone(() => raids.IsPvPInited).Travel("home_to_clan").RaiseClanBuilding("hq");
        // No exit may lead to an assault base yet, so the gate found further down must come from
        // the search.
        Assert.DoesNotContain(play.All<LocationRouteDecorController>(), exit => model.IsAssaultBase(exit.Route!.Location.Id));

        play.Game.Scope.Enter();
        raids.RequestStartAssault();
        play.UntilDone(() => model.GetActiveAssaults().Count == 1).Pass(1);
        play.Game.DialogsManager.CloseAllDialogs();
        var assault = model.GetActiveAssaults()[0];
        play.Frames(2).Picture("raid gate");

        var visits = new List<Dictionary<string, string>>();
        // Listening starts before the gate is used, so that the events of entering are caught. The
        // fields are copied, and later changes to the sender's dictionary don't reach the list.
        play.Game.AnalyticsManager.Channel.EventSent += (_, fields) => visits.Add(new(fields));

        // The gate has opened, and bears their name.
        var gate = play.All<LocationRouteDecorController>().Single(exit => model.IsAssaultBase(exit.Route!.Location.Id));
        Assert.True(play.Shows(assault.ClanInfo!.ClanName.Value!));
        play.StandAt(gate).Press(Key.E).UntilDone(() => play.Game.BattleController is { Location.IsEnemyClanBase: true, Inited: true });
        play.UntilPlaying().Pass(3).Picture("raid");
        Assert.NotEmpty(play.Battle.Location.Buildings.Get<ClanBuildingModel>());
        Assert.NotNull(play.Player.Replay.AssaultRecorder);

        // A safe that is carried out of the gate is theirs.
        play.StandAt(play.Nearest<LocationDragboxController>()).Press(Key.E).UntilDone(() => play.Battle.PlayerCharacter.HandledDragbox is not null);
        // Read with the safe already in hand but still inside, so the gain checked later can only
        // come from carrying it out.
        var gold = play.GoldOnServer;
        play.Pass(1).Picture("raid safe");
        Assert.True(play.Shows("Put down"));
        // The raid must be over and its replay no longer waiting to be saved before the results
        // are read. The assault taken from the list earlier is still held, and can be examined
        // after the list is empty.
        play.Travel("raid_1_to_clan").UntilDone(() => model.GetActiveAssaults().Count == 0 && play.Player.Replay.GetSaveRequests().Count == 0);
        Assert.NotNull(assault.DragboxStealBuildingIndex);
        var starts = visits.FindAll(static visit => visit.ContainsKey("weapons_start") && visit.ContainsKey("wave"));
        // Repeated events with the same round and wave count once, but a second pair, such as
        // round 0 and wave 2, would fail.
        Assert.Equal(("0", "1"), Assert.Single(starts.Select(static visit => (visit["round"], visit["wave"])).Distinct()));
        Assert.Equal((gold + 5, 5), (play.GoldOnServer, raids.TotalStolenGold));

        // The clan's channel tells of it, and leads to the replay.
        play.UntilDone(() => play.Battle.ChatManager.GetChannels<ClanPvpChatChannelViewState>().Count == 1);
        play.Press(Key.Digit0).Window<ChatDialog>();
        play.Click("assaultToggle").UntilDone(() => play.All<ChatMessageController>().Count > 0).Pass(1).Picture("raid chat");
        play.Click(play.All<ChatMessageController>()[0]);
        play.UntilDone(() => play.All<ClanPvPReplayCharacterController>().Count > 0);
        play.Pass(1).Picture("raid replay");
        Assert.Contains(play.All<ClanPvPReplayCharacterController>(), icon => icon.Name == play.Player.Name);

        // It was a copy of these very grounds.
        play.Click("placeButton").Pass(1).Picture("raid place");
        Assert.True(play.Battle.ReplayController.ReplayMode);
        play.Press(Key.Escape).Window<ClanPvPReplayDialog>();
        Assert.False(play.Battle.ReplayController.ReplayMode);
    }

    /// <summary>Another member may have been quicker.</summary>
    [Fact]
    public void ASearchForWhichThereIsNoPlaceLeftIsPaidBack()
    {
        using var play = PlaySession.InMidGame();
        var raids = play.FoundClan().Game.ClanPvPManager;
        play.ExpectError("Failed to start assault");
        Search();
        Search();
        // Read after two searches have taken their places, so that only the third can change the
        // balance. It must end higher by this price, with still two assaults.
        var (donuts, price) = (play.Player.Donut.Amount, raids.GetCurrentAssaultPrice().Price.Price);
        Search();
        Assert.Equal((donuts + price, 2), (play.Player.Donut.Amount, play.Player.ClanPvP.GetActiveAssaults().Count));
        Assert.True(play.Pass(0.5).Shows("Here are your donuts"));

        // Returns once the request has been answered, whether or not it led to an assault; the
        // checks after it can therefore read the final balance.
        void Search()
        {
            play.Game.Scope.Enter();
            raids.RequestStartAssault();
            play.UntilDone(() => !raids.IsStartAssaultRequestInProgress);
        }
    }

    [Fact]
    public void TheContestOfClansHasItsBadgeOnTheGrounds()
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan();
        Assert.Empty(play.All<GlobalMapClanChallengePvPBadgeController>());
        play.Travel("home_to_clan");
        play.Click(play.All<GlobalMapClanChallengePvPBadgeController>()[0].Owner.Get<Button>()!).Window<ClanPvPChallengeDialog>();
    }
}
