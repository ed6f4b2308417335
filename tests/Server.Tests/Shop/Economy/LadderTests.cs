/*
 * Plays seasons of the cave ladder through the server's commands and checks groups, places,
 * divisions, prizes and which runs count. RunAsync starts a run, moves the test clock and hands
 * the id and start time to EndAsync, which reports the kills; GetCaveAsync then reads the ladder
 * as that player sees it. The players of a test share one clock, so the order of runs and day
 * steps matters. One further test checks which preset the arena picks.
 */
using Murvel.Server.Core;
using Murvel.Shared.Data;
using Murvel.Worlds;

namespace Murvel.Server.Tests.Shop;

public sealed class LadderTests
{
    [Fact]
    public async Task ASeasonRanksPromotesAndRelegates()
    {
        await using var test = await TestEconomy.StartAsync();
        var players = await Task.WhenAll(Enumerable.Range(0, 12).Select(_ => test.JoinAsync()));
        var dabbler = await test.JoinAsync();

        // Three at a time move up, until all are in the second division.
        foreach (var three in players.Chunk(3))
        {
            foreach (var player in three)
                await RunAsync(test, player, kills: 15);
            // The day ends the season, which moves these three up before the next three play.
            test.Time.Advance(TimeSpan.FromDays(1));
        }

        await players[0].SaveAsync("""{"name":"Zoë \"Z\"","character":{"mob_level":44},"achievements":{"shared_achievements":{"far":{"stage":2}}}}""");
        // Kills fall from 30 to 19, so a player's expected place is his index plus one.
        foreach (var (index, player) in players.Index())
            await RunAsync(test, player, kills: 30 - index);
        // A weaker second run must change neither the leader's place nor his 600 points.
        await RunAsync(test, players[0], kills: 16);
        await RunAsync(test, dabbler, kills: 1);

        // players[4] made 26 kills, behind the four with 30 to 27, hence place 5 of 12.
        var season = await GetCaveAsync(players[4]);
        Assert.Equal((2, 12, 5), (season.Division, season.Members.Count, season.MyScore.Place));
        Assert.Equal(("Zoë \"Z\"", 44, 600), (season.Members[0].Name, season.Members[0].Level, season.Members[0].Score));
        Assert.Equal(2, season.Members[0].Achievements["far"].Stage);
        // With a single kill the dabbler is shown no members, and he isn't among the twelve above
        // either.
        Assert.Empty((await GetCaveAsync(dabbler)).Members);

        // Nine days pass, yet nobody moves by more than one division: the first three go up, the
        // last three down and the six between stay.
        test.Time.Advance(TimeSpan.FromDays(9));
        var next = await Task.WhenAll(players.Select(GetCaveAsync));
        Assert.Equal([3, 3, 3, 2, 2, 2, 2, 2, 2, 1, 1, 1], next.Select(ladder => ladder.Division));

        // One kill is too little to stay in the third division, so a day later he is back in the
        // second.
        await RunAsync(test, players[0], kills: 1);
        test.Time.Advance(TimeSpan.FromDays(1));
        Assert.Equal(2, (await GetCaveAsync(players[0])).Division);
    }

    [Fact]
    public async Task AFullGroupTakesNobodyMore()
    {
        var design = TestContent.Load("""{ "ladder_seasons": { "spirit_cave": { "group_size": 2 } } }""");
        await using var test = await TestEconomy.StartAsync(options => options with { Design = design });
        var players = await Task.WhenAll(Enumerable.Range(0, 5).Select(_ => test.JoinAsync()));
        // They run one after another, so the groups fill in order: two, two, and the fifth player
        // alone.
        foreach (var player in players)
            await RunAsync(test, player, kills: 15);

        var ladders = await Task.WhenAll(players.Select(GetCaveAsync));
        Assert.Equal([2, 2, 2, 2, 1], ladders.Select(ladder => ladder.Members.Count));
    }

    [Fact]
    public async Task APrizeIsPaidOnceAndOnlyAfterItsSeason()
    {
        await using var test = await TestEconomy.StartAsync();
        var player = await test.JoinAsync();
        await RunAsync(test, player, kills: 15);
        var id = (await GetCaveAsync(player)).LadderId!;
        Assert.Equal("missing", (string?)(await player.SendAsync("use_ladder_reward", ("ladderId", id)))["error"]);

        test.Time.Advance(TimeSpan.FromDays(1));
        // Five claims race for the same prize; the 40 gold below is one payment, not five.
        await Task.WhenAll(Enumerable.Range(0, 5).Select(_ => player.SendAsync("use_ladder_reward", ("ladderId", id))));
        Assert.Equal(40, await player.GetGoldAsync());
    }

    [Fact]
    public async Task ARunCountsOnlyWhatWasThereToBeFoughtInItsSeason()
    {
        await using var test = await TestEconomy.StartAsync();
        var player = await test.JoinAsync();
        // EndAsync expects "ok" even here: a run that doesn't count is answered like any other,
        // and only the score shows that it was dropped.
        await EndAsync(player, "never started", test.Now, 30);
        var (id, startTs) = ((string)(await player.SendAsync("spirit_cave_challenge_start"))["challenge_id"]!, test.Now);
        // Carries the run over the end of its season, so it must not count in the new one.
        test.Time.Advance(TimeSpan.FromDays(1));
        await EndAsync(player, id, startTs, 30);
        await RunAsync(test, player, kills: 30, seconds: 1);
        Assert.Equal(0, (await GetCaveAsync(player)).MyScore.Score);

        await RunAsync(test, player, kills: 1000);
        // Too many kills in a run of normal length are cut down, not refused. At the rate of the
        // season test, 600 points for 30 kills, 1000 kills would bring 20000.
        Assert.InRange((await GetCaveAsync(player)).MyScore.Score, 120, 1000);
    }

    [Fact]
    public async Task TheArenaBeginsNearTheLevelOfTheSavedPlayer()
    {
        await using var test = await TestEconomy.StartAsync();
        var player = await test.JoinAsync();
        Assert.StartsWith("preset_common_", (string?)(await player.SendAsync("canyon_challenge_get_config"))["preset_id"]);

        await player.SaveAsync("""{"character":{"mob_level":78}}""");

        // The preset follows the level in the stored save, so the save has to come first.
        var start = await player.SendAsync("canyon_challenge_start");
        Assert.StartsWith("preset_strong_3_", (string?)start["preset_id"]);
        Assert.NotNull(start["challenge_id"]);
    }

    /// <summary>
    /// Moves the clock on for all players of the test. The start time must be read before that,
    /// because the end of the run reports it.
    /// </summary>
    private static async Task RunAsync(TestEconomy test, TestPlayer player, int kills, int seconds = 30)
    {
        var id = (string)(await player.SendAsync("spirit_cave_challenge_start"))["challenge_id"]!;
        var startTs = test.Now;
        test.Time.Advance(TimeSpan.FromSeconds(seconds));
        await EndAsync(player, id, startTs, kills);
    }

    /// <summary>
    /// Deals the kills out to rooms 0 to 2 in turn: 30 kills put ten in each, a single kill fills
    /// only room 0.
    /// </summary>
    private static async Task EndAsync(TestPlayer player, string id, double startTs, int kills)
    {
        var rooms = Enumerable.Range(0, kills).GroupBy(kill => kill % 3, _ => new LadderSpiritCaveChallengeKillStateData());
        var run = new LadderSpiritCaveChallengeStateData
        {
            ChallengeGuid = id,
            ChallengeStartTs = startTs,
            CompletedRooms =
                [.. rooms.Select(room => new LadderSpiritCaveChallengeRoomStateData { RoomNumber = room.Key, KillStates = [.. room] })],
        };
        Assert.Equal(
            "ok", (string?)(await player.SendAsync("spirit_cave_challenge_end", ("challenge_state", RecordJson.Write(run)!)))["result"]);
    }

    /// <summary>
    /// Takes the cave as the second entry of the reply, so it relies on the order in which the
    /// server lists its ladders.
    /// </summary>
    private static async Task<LadderData> GetCaveAsync(TestPlayer player) =>
        RecordJson.Read<LadderData>((await player.SendAsync("get_ladders"))["data"]![1]!.ToJsonString());
}
