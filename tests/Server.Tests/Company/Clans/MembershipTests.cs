/*
 * Follows players into and out of clans: founding, searching, joining, and who leads when the
 * leader leaves, is banned or ends the account. Each test has its own server and lets several
 * ClanPlayer objects act in turn, checking both the answers and what the other members are told.
 * Tests about ended accounts move the clock by 31 days, past the month that such an account still
 * lives.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;
using ClanIconData = Murvel.Shared.Network.Clans.ClanIconData;

namespace Murvel.Server.Tests.Company;

public sealed class MembershipTests : IAsyncLifetime
{
    private TestClans _test = null!;

    public async ValueTask InitializeAsync() => _test = await TestClans.StartAsync();

    public ValueTask DisposeAsync() => _test.DisposeAsync();

    [Fact]
    public void PlayersFoundAClanFindItAndJoin()
    {
        var ann = _test.Enter("ann").Hear<NewJoinClanCandidate>().Hear<OnlineChanged>();
        Assert.Null(ann.Info.ClanInfo);
        var clan = ann.Found("The Rooks");
        Assert.Equal(("ann", 1), (clan.LeaderName, clan.MembersCount));

        var bob = _test.Enter("bob").Hear<JoinAccepted>();
        // The name differs only in case from Ann's clan and still counts as taken. The search
        // below ignores case as well and finds part of a name.
        Assert.Equal(ClanCreationResult.Duplicate,
            bob.Ask<CreateClanRequest, CreateClanResponse>(new() { Name = "the rooks", Language = "en", IconData = new() }).Result);
        var found = bob.Ask<SearchRequest, SearchResponse>(new() { Query = "rook" }).Clans!;
        Assert.Equal([clan.ClanUid], found.Select(each => each.ClanUid));
        var request = bob.Ask<JoinClanRequest, JoinClanResponse>(new() { ClanId = clan.ClanUid });

        var candidate = ann.Next<NewJoinClanCandidate>().CandidateData!;
        // Level 20 is what Connect sends at login.
        Assert.Equal((request.RequestId, "bob", 20), (candidate.JoinRequestId, candidate.Person!.UserName, candidate.Person.Level));
        Assert.Equal("bob", ann.Ask<AcceptJoinRequest, AcceptJoinResponse>(new() { RequestId = request.RequestId }).Member!.UserName);
        Assert.Equal(["ann", "bob"], bob.Next<JoinAccepted>().Members!.Select(member => member.UserName));

        bob.Client.Disconnect();
        // Next takes the oldest message of its kind, so an earlier OnlineChanged, such as one
        // about Bob's joining, would fail this.
        Assert.False(ann.Next<OnlineChanged>().IsOnline);
        Assert.Equal([ClanRole.Leader, ClanRole.Member], bob.Connect().Info.Members!.Select(member => member.Role));
    }

    [Fact]
    public void TheHeirOfAClanHearsOfOpenRequests()
    {
        var (ann, bob, eve) = (_test.Enter("ann"), _test.Enter("bob").Hear<RoleChanged>().Hear<NewJoinClanCandidate>(), _test.Enter("eve"));
        var clan = ann.Found("The Rooks").ClanUid;
        ann.TakeIn(bob);
        // Eve asks while Ann still leads, so Bob can learn of it only by becoming leader.
        var open = eve.Ask<JoinClanRequest, JoinClanResponse>(new() { ClanId = clan });

        ann.Ask<LeaveClanRequest, SuccessResponse>(new());
        bob.Next<RoleChanged>();
        bob.Ask<SearchRequest, SearchResponse>(new()); // What he was told before has arrived then.

        // TryHear doesn't wait, so a missing message fails at once instead of holding up the test.
        Assert.Equal(open.RequestId, bob.TryHear<NewJoinClanCandidate>()?.CandidateData!.JoinRequestId);
    }

    [Fact]
    public async Task AClanGoesOnWhenItsLeadersAccountEnds()
    {
        var (ann, bob) = (_test.Enter("ann"), _test.Enter("bob"));
        ann.Found("The Rooks");
        ann.TakeIn(bob);

        await ann.EndAccountAsync();
        _test.Time.Advance(TimeSpan.FromDays(31));
        // The new server has only the data folder to go by, and must still show Bob as the leader.
        await _test.RestartAsync();
        Assert.Equal([("bob", ClanRole.Leader)], bob.Connect().Info.Members!.Select(member => (member.UserName, member.Role)));
    }

    [Fact]
    public async Task AClanGoesOnWhenItsLeaderIsKeptOutOfTheGame()
    {
        var (ann, bob) = (_test.Enter("ann"), _test.Enter("bob").Hear<MemberLeft>().Hear<RoleChanged>());
        ann.Found("The Rooks");
        ann.TakeIn(bob);

        // The operator names the account, while members are told the public id, hence Name here
        // and MemberUid below.
        await _test.TellAsync("ban", ("uid", ann.Name));
        Assert.Equal((ann.MemberUid, MemberLeaveReason.Banned), (bob.Next<MemberLeft>() is var left ? left.MemberUid : null, left.Reason));
        Assert.Equal((bob.MemberUid, ClanRole.Leader), (bob.Next<RoleChanged>() is var change ? change.MemberUid : null, change.Role));
    }

    [Fact]
    public async Task AnAccountThatEndsTakesItsConnectionAlong()
    {
        var (ann, eve) = (_test.Enter("ann"), _test.Enter("eve"));
        ann.Found("The Rooks");
        await eve.EndAccountAsync();
        _test.Time.Advance(TimeSpan.FromDays(31));
        // Eve got her token when she ended the account, so this command is refused for the account
        // and not for a missing session.
        Assert.Equal("user removed", (string?)(await eve.CommandAsync("get_wallets_state", null))["error"]);
        // Disposing the test fails on anything logged, so what the ended account has caused up to
        // here is dropped.
        _test.Failures.Clear();

        // Eve's socket dates from before the end. Either a lost connection or a refusal will do,
        // as long as no clan comes of it.
        Assert.ThrowsAny<Exception>(() => eve.Found("The Gulls"));
        Assert.Equal(["The Rooks"], ann.Ask<SearchRequest, SearchResponse>(new()).Clans!.Select(clan => clan.ClanName));
    }
}
