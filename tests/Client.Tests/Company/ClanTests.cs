/*
 * These tests follow the life of a clan through its windows and managers: founding, searching,
 * asking to join, accepting, throwing out, renaming and leaving. Two of them run two game sessions
 * side by side, where a change made by one player has to reach the other through the server. The
 * local function Both keeps both sessions moving until a condition holds. The last test cuts the
 * connection and checks that a failed building order does not block the grounds afterwards.
 */
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Input;
using Murvel.Platform.Ui;
using Murvel.Shared.Authoring;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans;
using ClanIconData = Murvel.Shared.Data.ClanIconData;

namespace Murvel.Client.Tests.Company;

public sealed class ClanTests
{
    [Fact]
    public void TwoPlayersShareAClanUntilOneIsThrownOut()
    {
        using var anna = PlaySession.InMidGame(world => world.Player.SetPlayerName("Anna"));
        // Ben is set beside Anna's session, which lets him find her clan. He has a seed of his own
        // and is not drawn, so the pictures are hers.
        using var ben = PlaySession.InMidGame(world => world.Player.SetPlayerName("Ben"), new() { Beside = anna, Seed = 77, Draws = false });
        var (hers, his) = (anna.Game.ClanManager, ben.Game.ClanManager);

        anna.FoundClan();
        ben.OpenClans().UntilDone(() => his.Clans.Count == 1);
        Assert.Equal("Cloudbreakers", his.Clans[0].ClanName);

        // The keys go from the field on to what it found.
        var search = ben.Pass(0.5).All<SearchClanPanel>()[0].Owner;
        ben.Click(search.Down<InputField>()[0]).Type("Cloud").Press(Key.Enter)
            .UntilDone(() => ben.Stage.Ui.Selected is { } found && found.IsWithin(search) && found.Get<InputField>() is null);

        // The join model appears once his request is under way. Anna has to learn of it
        // separately, hence the wait for both that follows.
        ben.Pass(0.5).Click("joinButton").UntilDone(() => his.JoinModel is not null);
        Both(() => hers.Candidates.Count == 1);
        Assert.Equal("Ben", hers.Candidates[0].Name);

        anna.Ask(done => hers.AcceptJoinRequest(hers.Candidates[0].RequestId, done, null));
        // Both managers keep their own picture of the clan, so both have to reach two members
        // before either is checked.
        Both(() => his.MyClan?.MembersCount == 2 && hers.MyClan!.MembersCount == 2);
        Assert.Equal((PlayerClanState.InClan, ClanRole.Member), (ben.Player.Clan.State, ben.Player.Clan.PlayerRole));

        PlayerProfileModel? profile = null;
        // The answer comes through a callback: it stores the profile first and then calls done,
        // which ends the waiting. That order is why the profile can be read below.
        anna.Ask(done => new PlayerProfileManager(anna.Game.ServerLine, anna.World).GetProfile(his.MyClan!.PlayerUid, found =>
        {
            profile = found;
            done();
        }));
        Assert.Equal("Cloudbreakers", profile!.ClanInfo.Name);

        ben.ExpectError("failed with error:"); // He still asks for the clan's grounds, and later for a name that is taken.
        anna.Ask(done => hers.KickMember(his.MyClan!.PlayerUid, done, null));
        // Ben loses his clan, while Anna keeps hers with herself as its only member.
        Both(() => his.MyClan is null && hers.MyClan!.MembersCount == 1);
        Assert.Equal(PlayerClanState.NoClan, ben.Player.Clan.State);
        Assert.True(ben.Pass(0.5).Shows("removed you from"));

        // A name that is taken: the player hears of it, and pays nothing.
        ben.GiveDonuts(500).FoundClan("Tea at Four").OpenClans().All<ClanTabsController>()[0].SelectTab(ClanTabType.SearchClan);
        // The button only exists once the clan's own panel has been filled, and that takes a few
        // frames after the window opens.
        ben.UntilDone(() => ben.All<Button>().Exists(static button => button.Owner.Name == "editClanButton")).Pass(0.5).Click("editClanButton").Pass(0.5);
        ben.Click("clanNameButton").Window<RenameDialogController>();
        ben.Find("inputText").Get<InputField>()!.Value = "Cloudbreakers";
        // Counted after the new clan was paid for, so that only the failed renaming could change
        // it.
        var donuts = ben.Player.Donut.Amount;
        ben.Click("confirmButton").Pass(0.5);
        ben.Click("createButton").UntilDone(() => ben.Shows("There is a clan called"));
        // The old name and the same number of donuts show that a refusal neither renames nor
        // costs.
        Assert.Equal(("Tea at Four", donuts), (his.MyClan!.ClanName, ben.Player.Donut.Amount));

        // Anna's UntilDone moves only her own game. So Ben's frames are run within the check, and
        // Anna's scope is entered again afterwards, because the condition and her next frame
        // belong to her game.
        void Both(Func<bool> condition) => anna.UntilDone(() =>
        {
            ben.Frames();
            anna.Game.Scope.Enter();
            return condition();
        });
    }

    [Fact]
    public void TheLeaderCanChangeTheGreetingAgainAndAgain()
    {
        using var play = PlaySession.InMidGame();
        var clans = play.Game.ClanManager;
        play.FoundClan().OpenClans().UntilDone(() => play.All<MyClanPanel>().Count == 1).Pass(0.5);
        var greeting = play.Find("welcomeMessage").Down<InputField>()[0];
        // Twice, because the field must still take keys after the first greeting has been sent and
        // the keys have moved on.
        foreach (var text in (string[])["Mind the gulls.", "Bring a spoon."])
        {
            play.Click(greeting);
            // The old greeting is cleared first, as the typed text would otherwise be added to it.
            greeting.Value = "";
            play.Type(text).Press(Key.Enter).UntilDone(() => clans.MyClan!.WelcomeMessage == text).Pass(0.2);
            Assert.NotNull(play.Game.Stage.Ui.Selected?.Up<ClanPersonItemController>()); // Keys go on among the members.
        }
    }

    /// <summary>Both are on the grounds: what one does, the other sees at once.</summary>
    [Fact]
    public void MembersShareTheGroundsAndOnlyThey()
    {
        using var anna = PlaySession.InMidGame(world => world.Player.SetPlayerName("Anna"));
        using var ben = PlaySession.InMidGame(world => world.Player.SetPlayerName("Ben"), new() { Beside = anna, Seed = 77, Draws = false });
        var (hers, his) = (anna.Game.ClanManager, ben.Game.ClanManager);

        // Ben has no clan yet, so the gate shows him a notice instead of letting him through.
        ben.StandAt(ben.Exit("home_to_clan")).Press(Key.E).Pass(1).Picture("clan-gate");
        Assert.True(ben.Shows("Join one to go through"));
        anna.FoundClan();
        ben.OpenClans().UntilDone(() => his.Clans.Count == 1).Pass(0.5).Click("joinButton").UntilDone(() => his.JoinModel is not null);
        // The request is taken back and then made again. Waiting for the join model to vanish
        // keeps the second one from crossing the first.
        ben.Pass(0.5).Picture("clan-asked").Click("cancelJoinButton").UntilDone(() => his.JoinModel is null);
        // The button returns only when the window has noticed that no request is open.
        ben.UntilDone(() => ben.All<Button>().Exists(button => button.Owner.Name == "joinButton")).Pass(0.5).Click("joinButton");
        Both(() => hers.Candidates.Count == 1);
        Assert.Single(hers.NotificationController.Notifications); // Not of the request that was taken back.

        // Members and candidates share one kind of row, so the candidate's is found by its model.
        anna.OpenClans().Click(anna.All<ClanPersonItemController>().Find(row => row.Model?.PersonModel is ClanCandidateModel)!).Pass(0.5);
        anna.Picture("clan-candidate").Click("acceptButton");
        Both(() => his.MyClan?.MembersCount == 2 && hers.MyClan!.MembersCount == 2);
        Assert.True(anna.Pass(0.5).Picture("clan-two").Shows("2/3"));
        // Open dialogs would get in the way of the walk to the grounds.
        anna.Game.DialogsManager.CloseAllDialogs();
        ben.Pass(0.5).Game.DialogsManager.CloseAllDialogs();

        anna.Travel("home_to_clan");
        // Ben is an ordinary member and raises the hall himself. Anna is already there and does
        // nothing.
        ben.StandAt(ben.Exit("home_to_clan")).UntilArrived(play => play.Press(Key.E)).RaiseClanBuilding("hq");
        // Waits for the view on Anna's side and not only for her data, so the raised hall really
        // stands before her.
        Both(() => anna.All<ClanBuildingController>().Exists(view => view.ClanBuilding!.Description is { SubType: "hq", Tier: 1 }));
        anna.Pass(2).Picture("clan-seen");
        Assert.Equal((5, 5), (hers.MyClan!.MaxMembersCount, his.MyClan!.MaxMembersCount)); // The hall, and its bunks.

        anna.Ask(done => hers.LeaveClan(done, null));
        // Whoever leaves may not stay on the grounds: Anna is brought home, and the game has to be
        // playable there again.
        anna.UntilDone(() => anna.World.GlobalMapMovement.IsNearHomeLocation).UntilPlaying();
        // The clan outlives its founder, and the member who is left becomes its owner.
        Both(() => his.MyClan?.IsPlayerOwner() == true);

        // Ben's frames run inside Anna's waiting, and her scope is restored before the condition
        // is read.
        void Both(Func<bool> condition) => anna.UntilDone(() =>
        {
            ben.Frames();
            anna.Game.Scope.Enter();
            return condition();
        });
    }

    [Fact]
    public void WhatCouldNotBeBuiltOfflineKeepsNothingFromBeingBroughtLater()
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan().ExpectError("connection error");
        var (clans, grounds) = (play.Game.ClanManager, play.Game.ClanBuilderManager);
        clans.NetController.Disconnect();
        // The order below has to meet a line that is already down, so the test waits until the
        // disconnection has taken effect.
        play.UntilDone(() => !clans.NetController.IsConnected);
        grounds.GetOrCreateConsole().BuildBuilding(new(12, 12), 0, play.References.Buildings["clan_gold_mine_0"], allowPayFromInbox: false);
        // The order could not be sent, and the manager now waits to be brought in line with the
        // server.
        Assert.True(grounds.IsWaitingStateSync);

        clans.NetController.Connect();
        // Being signed in again is not enough: the wait for the server's state has to end as well,
        // or later orders would stay blocked.
        play.UntilDone(() => clans.IsAuthenticated && !grounds.IsWaitingStateSync);
    }
}
