using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Server.Tests.Company;

public sealed class RaidTests : IAsyncLifetime
{
    /// <summary>Even a new clan is worth a raid.</summary>
    private const string Design = """{ "buildings": { "clan_hq_1": { "matchmaking_points": 5 }, "clan_hq_0": { "matchmaking_points": 5 } } }""";

    private TestClans _test = null!;

    public async ValueTask InitializeAsync() => _test = await TestClans.StartAsync(Design);

    public ValueTask DisposeAsync() => _test.DisposeAsync();

    [Fact]
    public void ALonePlayerRaidsACopyOfTheOwnGroundsOnceAndIsPaid()
    {
        var ann = _test.Enter("ann").Hear<AssaultChanged>().Hear<AssaultFinished>();
        ann.Found("The Rooks");
        var start = ann.Ask<StartAssaultRequest, StartAssaultResponse>(new());
        Assert.Equal((true, 1), (start.Success, start.AssaultsLimitInfo!.DailyAssaultsCount));
        var raid = ann.Next<AssaultChanged>().Assault!;
        Assert.NotEqual("The Rooks", raid.ClanInfo!.ClanName);
        Assert.NotEmpty(raid.Location!.Buildings!);

        Assert.True(Enter(ann, raid.Id).Success);
        Assert.False(Enter(ann, raid.Id).Success);
        var report = new ApplyAssaultChangesRequest { AssaultId = raid.Id, Attacker = new() { IsKilled = true }, Defenders = [] };
        ann.Ask<ApplyAssaultChangesRequest, SuccessResponse>(report);
        ann.Ask<ApplyAssaultChangesRequest, SuccessResponse>(report);
        Assert.True(Assert.Single(ann.Next<AssaultChanged>().Assault!.Location!.Attackers!).Value.IsKilled);

        _test.Time.Advance(TimeSpan.FromDays(2));
        Assert.Empty(ann.Ask<ClanPvPStateRequest, ClanPvPStateResponse>(new()).State!.ActiveAssaults!);
        Assert.Equal(5, Assert.Single(ann.Next<AssaultFinished>().AssaultRecord!.StolenResources!).Value);
    }

    [Fact]
    public void ADayHasItsLimitAndTheRaidedClanItsRevenge()
    {
        var ann = _test.Enter("ann").Hear<AssaultChanged>();
        ann.Found("The Rooks");
        var bob = _test.Enter("bob");
        bob.Found("The Gulls");
        Assert.True(ann.Ask<StartAssaultRequest, StartAssaultResponse>(new()).Success);
        var raid = ann.Next<AssaultChanged>().Assault!;
        Assert.Equal("The Gulls", raid.ClanInfo!.ClanName);
        Enter(ann, raid.Id);
        ann.Ask<ApplyAssaultChangesRequest, SuccessResponse>(new() { AssaultId = raid.Id });
        while (ann.Ask<StartAssaultRequest, StartAssaultResponse>(new()) is { Success: true })
        {
        }

        _test.Time.Advance(TimeSpan.FromHours(25));
        Assert.True(ann.Ask<StartAssaultRequest, StartAssaultResponse>(new()).Success);

        var revenge = Assert.Single(bob.Ask<ClanPvPStateRequest, ClanPvPStateResponse>(new()).State!.ActiveAssaults!);
        Assert.Equal((true, "The Rooks"), (revenge.AssaultInfo!.IsRevenge, revenge.ClanInfo!.ClanName));
    }

    private static EnterAssaultResponse Enter(ClanPlayer player, string? raid) =>
        player.Ask<EnterAssaultRequest, EnterAssaultResponse>(new() { AssaultId = raid });
}
