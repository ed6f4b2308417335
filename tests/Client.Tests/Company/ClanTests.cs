using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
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
        using var ben = PlaySession.InMidGame(world => world.Player.SetPlayerName("Ben"), new() { Beside = anna, Seed = 77, Draws = false });
        var (hers, his) = (anna.Game.ClanManager, ben.Game.ClanManager);

        anna.FoundClan();
        ben.OpenClans().UntilDone(() => his.Clans.Count == 1);
        Assert.Equal("Cloudbreakers", his.Clans[0].ClanName);

        ben.Pass(0.5).Click("joinButton").UntilDone(() => his.JoinModel is not null);
        Both(() => hers.Candidates.Count == 1);
        Assert.Equal("Ben", hers.Candidates[0].Name);

        anna.Ask(done => hers.AcceptJoinRequest(hers.Candidates[0].RequestId, done, null));
        Both(() => his.MyClan?.MembersCount == 2 && hers.MyClan!.MembersCount == 2);
        Assert.Equal((PlayerClanState.InClan, ClanRole.Member), (ben.Player.Clan.State, ben.Player.Clan.PlayerRole));

        PlayerProfileModel? profile = null;
        anna.Ask(done => new PlayerProfileManager(anna.Game.ServerLine, anna.World).GetProfile(his.MyClan!.PlayerUid, found =>
        {
            profile = found;
            done();
        }));
        Assert.Equal("Cloudbreakers", profile!.ClanInfo.Name);

        anna.Ask(done => hers.KickMember(his.MyClan!.PlayerUid, done, null));
        Both(() => his.MyClan is null && hers.MyClan!.MembersCount == 1);
        Assert.Equal(PlayerClanState.NoClan, ben.Player.Clan.State);

        void Both(Func<bool> condition) => anna.UntilDone(() =>
        {
            ben.Frames();
            anna.Game.Scope.Enter();
            return condition();
        });
    }

    /// <summary>The player sees the clan without asking for it.</summary>
    [Fact]
    public void WhoeverCrashesWhileFoundingAClanHasItAndPaysForIt()
    {
        using var play = PlaySession.InMidGame();
        play.GiveDonuts(500).Restart();
        var donuts = play.Player.Donut.Amount;
        play.OpenClans().Game.ClanManager.CreateClan(new("Cloudbreakers", "", "en", new ClanIconData()), null, null);
        play.Frames();
        Thread.Sleep(500); // The server answers, but the game has ended.
        play.Crash().UntilDone(() => play.Game.ClanManager.MyClan is not null);
        Assert.Equal((donuts - 100, PlayerClanState.InClan), (play.Player.Donut.Amount, play.Player.Clan.State));

        play.Restart().UntilDone(() => play.Game.ClanManager.MyClan is not null);
        Assert.Equal(donuts - 100, play.Player.Donut.Amount);
    }
}
