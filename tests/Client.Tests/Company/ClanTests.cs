using Murvel.Model.Characters;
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
}
