/*
 * Checks what members may do on the clan's grounds and in the clan itself: placing and finishing
 * buildings, sharing gold, leaving, removing others and sending bad input. Each test begins with
 * Ann as leader and Bob as member, both connected to a fresh server. Requests go through
 * ClanPlayer, where Ask expects an answer and Refuse a refusal, and the test's clock is moved by
 * hand where time matters. BuildAsync completes a tier by letting both players bring their share
 * in saves.
 */
using Murvel.Model.Company;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Worlds;

namespace Murvel.Server.Tests.Company;

public sealed class GroundsTests : IAsyncLifetime
{
    private const string Hall = ClanBuilderDescription.HqIndex;

    private TestClans _test = null!;
    private ClanPlayer _ann = null!;
    private ClanPlayer _bob = null!;
    private string _clan = "";

    public async ValueTask InitializeAsync()
    {
        _test = await TestClans.StartAsync();
        _ann = _test.Enter("ann").Hear<BuildingState>().Hear<RoleChanged>();
        _clan = _ann.Found("The Rooks").ClanUid!;
        // Bob listens before he is taken in, so he hears of all buildings placed later.
        _bob = _test.Enter("bob").Hear<BuildingState>().Hear<MemberLeft>();
        _ann.TakeIn(_bob);
    }

    public ValueTask DisposeAsync() => _test.DisposeAsync();

    [Fact]
    public async Task TheLeaderPlacesAndTheOthersSeeIt()
    {
        Assert.Equal(ResponseCode.AccessDenied, _ann.Refuse(Mine("m"))); // So early in the story nobody can.
        // Even an empty save tells the server that Ann is far enough in the story; the request
        // refused above is granted further down.
        await _ann.SaveAsync(1);
        Assert.Equal(ResponseCode.AccessDenied, _bob.Refuse(Mine("m")));
        Assert.Equal(ResponseCode.BuildingPositionError, _ann.Refuse(new BuildRequest { BuildingIndex = "m", BuildingId = "clan_gold_mine_0", X = 22, Y = 22 }));
        Assert.Equal("m", _ann.Ask<BuildRequest, BuildingState>(Mine("m")).Index);
        // The pattern keeps the message in a variable so that both values come from the same one;
        // a second Next would wait for another message.
        Assert.Equal(("m", "clan_gold_mine_0"), (_bob.Next<BuildingState>() is var seen ? seen.Index : null, seen.Id));

        // Whoever asks for a building that was refused gets all there are, and so can remove it.
        var state = _ann.Ask<StateRequest, StateResponse>(new() { BuildingIndexes = ["ghost"] });
        // The two buildings are the hall and the new mine.
        Assert.Equal((true, 2), (state.IsFullState, state.Buildings!.Count()));
        Assert.False(_ann.Ask<StateRequest, StateResponse>(new() { BuildingIndexes = ["m"] }).IsFullState);
    }

    [Fact]
    public async Task TheHallIsBuiltTogetherAndItsGoldIsShared()
    {
        // The hall comes first; the mine is placed and finished only after it.
        await BuildAsync(Hall);
        _ann.Ask<BuildRequest, BuildingState>(Mine("m"));
        await BuildAsync("m");
        Assert.Equal(ResponseCode.AccessDenied, _bob.Refuse(new UpgradeBuildingRequest { BuildingIndex = "m" }));

        _test.Time.Advance(TimeSpan.FromDays(1));
        _ann.Connect();
        _bob.Connect();
        var taken = _ann.Ask<GetGoldRequest, GetGoldResponse>(new() { BuildingIndex = Hall, SlotId = "safe" }).ReceivedGold;
        Assert.InRange(taken, 10, 12);
        // Read from the account itself, so the answer to Ann and her wallet have to agree.
        Assert.Equal(taken, await GoldOf("ann"));
        // The first request emptied her share, and the clock has stood still since.
        Assert.Equal(0, _ann.Ask<GetGoldRequest, GetGoldResponse>(new() { BuildingIndex = Hall, SlotId = "safe" }).ReceivedGold);

        // Bob's share goes with him.
        _bob.Ask<LeaveClanRequest, SuccessResponse>(new());
        // Bob never asked for gold. Leaving pays out his share, which is as large as Ann's.
        Assert.Equal(taken, await GoldOf("bob"));
    }

    [Fact]
    public void TheOldestMemberInheritsAndTheLastOneEndsTheClan()
    {
        _ann.Ask<LeaveClanRequest, SuccessResponse>(new());
        Assert.Equal([ClanRole.Leader], _bob.Connect().Info.Members!.Select(member => member.Role));
        // With Bob gone the clan has no members. The search finds nothing, and the name can be
        // used again for a clan with another id.
        _bob.Ask<LeaveClanRequest, SuccessResponse>(new());
        Assert.Empty(_ann.Ask<SearchRequest, SearchResponse>(new() { IncludeFullClans = true }).Clans!);
        Assert.NotEqual(_clan, _ann.Found("The Rooks").ClanUid);
    }

    [Fact]
    public void OnlyTheLeaderRemovesMembersAndNotTooManyAtOnce()
    {
        var eve = _test.Enter("eve").Hear<MemberLeft>();
        _ann.TakeIn(eve);
        Assert.Equal(ResponseCode.AccessDenied, _bob.Refuse(new KickMemberRequest { MemberUid = eve.MemberUid }));
        // A leader can't remove herself this way; she has to leave.
        Assert.Equal(ResponseCode.AccessDenied, _ann.Refuse(new KickMemberRequest { MemberUid = _ann.MemberUid }));
        _ann.Ask<KickMemberRequest, SuccessResponse>(new() { MemberUid = eve.MemberUid });
        Assert.Equal((eve.MemberUid, MemberLeaveReason.Kicked), (eve.Next<MemberLeft>() is var left ? left.MemberUid : null, left.Reason));
        // The same request succeeds below once the cooldown has passed, so only the time since
        // Eve's removal stands in its way.
        Assert.Equal(ResponseCode.AccessDenied, _ann.Refuse(new KickMemberRequest { MemberUid = _bob.MemberUid }));
        _test.Time.Advance(TimeSpan.FromSeconds(TestContent.References.ClanSystemDescription.KickCooldown));
        _ann.Ask<KickMemberRequest, SuccessResponse>(new() { MemberUid = _bob.MemberUid });
        Assert.Null(eve.Connect().Info.ClanInfo);
    }

    /// <summary>What would break the windows of others, or is none of the sender's business.</summary>
    [Fact]
    public void BadInputIsRefused()
    {
        object[] requests =
        [
            new ClanIconChanged { Icon = new() { FlagId = 99 } }, new ClanIconChanged { Icon = new() { EmblemId = -1 } }, new ClanIconChanged(),
            new ClanNameChangeRequest { Name = "  a " }, new ClanNameChangeRequest { Name = new string('a', 21) }, new ClanNameChangeRequest { Name = "a\nb c" },
            new ClanWelcomeMessageChanged { Message = new string('a', 501) }, new ClanLanguageChanged { Language = "<b>" },
            new GetGoldRequest(), new BuildRequest(), new JoinClanRequest { ClanId = _clan }, new AssignDefenderRequest(), new TestClanMessage(),
        ];
        // With dynamic, the type argument of Refuse is the real type of each request; with object,
        // all would be sent as object.
        foreach (dynamic request in requests)
            Assert.Equal(ResponseCode.AccessDenied, _ann.Refuse(request));
        // The name itself is fine, but Bob isn't the leader.
        Assert.Equal(ResponseCode.AccessDenied, _bob.Refuse(new ClanNameChangeRequest { Name = "Bob's" }));

        // Bob names Ann's id, yet the text ends up with him: the server goes by who sends it. Ann
        // comes first in the list and stays without a message.
        _bob.Ask<PersonalMessageChanged, SuccessResponse>(new() { MemberUid = _ann.MemberUid, Message = "I am Ann" });
        Assert.Equal(["", "I am Ann"], _ann.Connect().Info.Members!.Select(member => member.PersonalMessage));
    }

    private static BuildRequest Mine(string index) => new() { BuildingIndex = index, BuildingId = "clan_gold_mine_0", X = 2, Y = 2 };

    private async Task<int> GoldOf(string name) => await _test.Server.Economy.RunAsync(name, account => account.Wallet.Gold);

    /// <summary>Ann and Bob each bring a half, and Bob finishes the tier.</summary>
    private async Task BuildAsync(string index)
    {
        // The price is that of the building's present id, so the state is read first.
        var building = _ann.Ask<StateRequest, StateResponse>(new()).Buildings!.Single(each => each.Key == index).Value;
        var price = TestContent.References.Buildings[building.Id!].Collection!.Collections;
        // Integer division rounds down, and Bob brings the rest below. Of 5 pieces Ann brings 2
        // and Bob 5 - 2 = 3, so odd amounts are complete too.
        await _ann.SaveAsync(1, [.. price.Select((item, i) => Bring(i, item.Key, item.Value / 2))]);
        // Half of the price isn't enough, whoever asks.
        Assert.Equal(ResponseCode.AccessDenied, _bob.Refuse(new UpgradeBuildingRequest { BuildingIndex = index }));
        await _bob.SaveAsync(1, [.. price.Select((item, i) => Bring(i, item.Key, item.Value - item.Value / 2))]);
        // Bob isn't the leader, but with everything brought he may finish the tier.
        _bob.Ask<UpgradeBuildingRequest, BuildingState>(new() { BuildingIndex = index });

        // Numbers start at 0 for each building. They don't clash, because a number that comes
        // again for another building is another request.
        ClanPlayer.Brought Bring(int number, string item, int amount) => new(number, _clan, index, item, amount);
    }
}
