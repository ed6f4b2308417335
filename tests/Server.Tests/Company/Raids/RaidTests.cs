/*
 * Plays clan raids from start to report against a running server and checks what both sides get:
 * pay, a revenge, ladder points and a replay. A raid goes through a fixed order:
 * StartAssaultRequest, then the AssaultChanged message that brings its id, then Enter, then
 * ApplyAssaultChangesRequest, which ends it. Who is raided depends on which clans exist at the
 * start, so the order in which tests found them matters. Time moves only by _test.Time.Advance
 * where a test needs another day.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Tests.Company;

public sealed class RaidTests : IAsyncLifetime
{
    /// <summary>Even a new clan is worth a raid.</summary>
    private const string Design = """
        { "buildings": { "clan_hq_1": { "matchmaking_points": 5 }, "clan_hq_0": { "matchmaking_points": 5, "dragbox_id": "survey_safe" } } }
        """;

    /// <summary>
    /// xUnit makes a new instance of the class for each test and awaits InitializeAsync first, so
    /// each test has its own server and clans.
    /// </summary>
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
        // No other clan has been founded, so the opponent is one the server makes up, under
        // another name and with buildings.
        Assert.NotEqual("The Rooks", raid.ClanInfo!.ClanName);
        Assert.NotEmpty(raid.Location!.Buildings!);

        Assert.True(Enter(ann, raid.Id).Success);
        Assert.False(Enter(ann, raid.Id).Success);
        var report = new ApplyAssaultChangesRequest { AssaultId = raid.Id, Attacker = new() { IsKilled = true }, Defenders = [] };
        ann.Ask<ApplyAssaultChangesRequest, SuccessResponse>(report);
        // The same report is sent twice on purpose. The second must not end the raid again, which
        // the last line checks: one AssaultFinished was taken by Next, and no other may follow.
        ann.Ask<ApplyAssaultChangesRequest, SuccessResponse>(report);

        // Nobody else could go.
        var record = ann.Next<AssaultFinished>().AssaultRecord!;
        Assert.Equal((true, 5), (Assert.Single(record.CharacterDamage!).Value.IsKilled, Assert.Single(record.StolenResources!).Value));
        Assert.Empty(ann.Ask<ClanPvPStateRequest, ClanPvPStateResponse>(new()).State!.ActiveAssaults!);
        Assert.Null(ann.TryHear<AssaultFinished>());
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
        // Bob's clan never started a raid. This one was given to it because Ann's raid on it
        // ended.
        var revenge = Assert.Single(bob.Ask<ClanPvPStateRequest, ClanPvPStateResponse>(new()).State!.ActiveAssaults!);
        Assert.Equal((true, "The Rooks"), (revenge.AssaultInfo!.IsRevenge, revenge.ClanInfo!.ClanName));
        Assert.True(Enter(bob, revenge.Id).Success);
        bob.Ask<ApplyAssaultChangesRequest, SuccessResponse>(new() { AssaultId = revenge.Id });
        // A revenge must not earn a revenge in turn, or two clans could go on raiding each other
        // past any limit.
        Assert.Empty(ann.Ask<ClanPvPStateRequest, ClanPvPStateResponse>(new()).State!.ActiveAssaults!);

        // Uses up what is left of the day's raids without entering them. The loop ends only when
        // the server refuses.
        while (ann.Ask<StartAssaultRequest, StartAssaultResponse>(new()) is { Success: true })
        {
        }

        _test.Time.Advance(TimeSpan.FromHours(25));
        Assert.True(ann.Ask<StartAssaultRequest, StartAssaultResponse>(new()).Success);
    }

    [Fact]
    public async Task EachSafeThatIsCarriedOffCountsInTheClansLadder()
    {
        var ann = _test.Enter("ann").Hear<AssaultChanged>();
        ann.Found("The Rooks");
        // The score must add up over the rounds: 100 after the first safe, 200 after the second.
        for (var i = 1; i <= 2; i++)
        {
            ann.Ask<StartAssaultRequest, StartAssaultResponse>(new());
            var raid = ann.Next<AssaultChanged>().Assault!;
            Assert.True(Enter(ann, raid.Id).Success);
            // The report names the safe by its key among the raid's buildings, not by its id. In
            // the design only clan_hq_0 has a dragbox_id, so the building to find is the one whose
            // id starts with clan_hq.
            var safe = raid.Location!.Buildings!.First(static building => building.Value.Id!.StartsWith("clan_hq")).Key;
            ann.Ask<ApplyAssaultChangesRequest, SuccessResponse>(new() { AssaultId = raid.Id, StolenDragboxBuildingIndex = safe });

            var ladders = (JsonArray)(await ann.CommandAsync("get_ladders", null))["data"]!;
            var ladder = ladders.Select(static one => RecordJson.Read<LadderData>(one!.ToJsonString())).Single(one => one.Config.LadderName == "clan");
            Assert.Equal((100 * i, 1, "ann"), (ladder.MyScore.Score, ladder.MyScore.Place, ladder.Members[0].Name));
        }
    }

    [Fact]
    public async Task AReplayIsKeptOnceAndOnlyForTheTwoClans()
    {
        var (ann, bob, eve) = (_test.Enter("ann").Hear<AssaultChanged>(), _test.Enter("bob"), _test.Enter("eve"));
        // Bob's clan has to exist before the raid starts, so that it is the one raided. Eve founds
        // hers only afterwards and thus belongs to neither side.
        bob.Found("The Gulls");
        ann.Found("The Rooks");
        ann.Ask<StartAssaultRequest, StartAssaultResponse>(new());
        var raid = ann.Next<AssaultChanged>().Assault!.Id!;
        eve.Found("The Magpies");
        byte[] replay = [1, 2, 3];
        // Ann has started the raid but not entered it, which isn't enough to save a replay.
        Assert.False(await Upload(ann, replay));
        Assert.True(Enter(ann, raid).Success);

        Assert.False(await Upload(bob, replay));
        // From here each upload is wrong in a single way: 3 bytes declared as 4, a checksum that
        // doesn't match, and a size one byte above 1024 * 1024.
        Assert.False(await Upload(ann, replay, length: 4));
        Assert.False(await Upload(ann, replay, checksum: 5));
        Assert.False(await Upload(ann, new byte[(1024 * 1024) + 1]));
        Assert.True(await Upload(ann, replay));
        // A second replay for the same raid is answered with ok but not kept: the list still has
        // one entry, and Bob gets the bytes of the first.
        Assert.True(await Upload(ann, [4]));

        var id = Assert.Single(await List(ann))!;
        Assert.Equal((string?)id, (string?)Assert.Single(await List(bob)));
        Assert.Empty(await List(eve));
        Assert.Equal(Convert.ToBase64String(replay), (string?)(await bob.CommandAsync("get_replay", null, ("replay_id", id)))["replay_data"]);
        Assert.Null((await eve.CommandAsync("get_replay", null, ("replay_id", id)))["replay_data"]);
        // Five refused uploads and Eve's request for a replay that isn't hers make six.
        Assert.Equal(6, _test.Failures.Count);
        _test.Failures.Clear();

        // Length and checksum are worked out from the data unless a test passes its own, so a
        // correct upload needs neither.
        async Task<bool> Upload(ClanPlayer player, byte[] data, int? length = null, int? checksum = null) => (string?)(await player.CommandAsync(
            "save_replay", data, ("key", raid), ("length", length ?? data.Length), ("checksum", checksum ?? BinaryHash.Hash(data))))["result"] == "ok";

        async Task<JsonArray> List(ClanPlayer player) => (JsonArray)(await player.CommandAsync("get_replay_list", null, ("key", raid)))["replay_ids"]!;
    }

    private static EnterAssaultResponse Enter(ClanPlayer player, string? raid) =>
        player.Ask<EnterAssaultRequest, EnterAssaultResponse>(new() { AssaultId = raid });
}
