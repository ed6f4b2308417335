/*
 * Checks what gold buys and what brings it: prices, refusals, rewards, VIP time, the trader and
 * purchases waiting for a save. Each test starts its own TestEconomy, joins players with a known
 * amount of gold and sends commands through TestPlayer. Most then compare the gold left, which
 * GetGoldAsync also checks against the ledger. Repeating a command under the same id is the
 * recurring theme, as a repeat must not charge or pay again. The last test does it all with many
 * players at once.
 */
using System.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Tests.Shop;

public sealed class WalletTests
{
    [Theory]
    [InlineData("afk_resources_x", "17", "")]
    [InlineData("mastery_ability", "a_5_6", """{"mastery_ability_id":"ABILITY","current_level":"5","next_level":"6"}""")]
    [InlineData("pet_rank_up", "pet_1_2", """{"rarity":"common","current_rank_id":"1","next_rank_id":"2"}""")]
    [InlineData("battlepass_levelup", "buy_battlepass_levelup_3_1_season_battlepass", """{"base_level":"3","levelups":"1"}""")]
    [InlineData("arena_restart", "0_17", """{"restart":"0"}""")]
    [InlineData("customization", "buy_customization_2", "")]
    public async Task APriceIsChargedOnceAndOnlyToThoseWhoHaveIt(string entityType, string id, string parameters)
    {
        await using var test = await TestEconomy.StartAsync();
        var (rich, poor) = (await test.JoinAsync(1000), await test.JoinAsync());
        // The ability's id comes from the design and can't stand in an attribute, so ABILITY holds
        // its place; the other rows are left unchanged.
        parameters = parameters.Replace("ABILITY", TestEconomy.Design.MasteryAbilities.Keys.First());

        Assert.Equal("not enough gold", await poor.SpendAsync(entityType, id, parameters));
        Assert.Equal("ok", await rich.SpendAsync(entityType, id, parameters));
        // Taken after the first payment, so that the repeat, answered "exists", can be shown to
        // cost nothing more.
        var left = await rich.GetGoldAsync();
        Assert.Equal("exists", await rich.SpendAsync(entityType, id, parameters));
        Assert.Equal((0, left), (await poor.GetGoldAsync(), await rich.GetGoldAsync()));
    }

    /// <summary>
    /// Each row breaks one thing: an unknown type, an empty id, a route that doesn't exist, a step
    /// from rank 1 to 3, a negative restart, or parameters that aren't JSON. The 1000 gold must
    /// stay whole.
    /// </summary>
    [Theory]
    [InlineData("castle", "1", "", "missing")]
    [InlineData("afk_resources_x", "", "", "no field transaction_id")]
    [InlineData("teleport", "nowhere_17", """{"by_ad":"true"}""", "missing")]
    [InlineData("pet_rank_up", "1", """{"rarity":"common","current_rank_id":"1","next_rank_id":"3"}""", "missing")]
    [InlineData("arena_restart", "1", """{"restart":"-1"}""", "bad field restart")]
    [InlineData("shop_pack", "1", "[", "bad field params")]
    public async Task WhatHasNoPriceIsRefused(string entityType, string id, string parameters, string error)
    {
        await using var test = await TestEconomy.StartAsync();
        var player = await test.JoinAsync(1000);
        Assert.Equal(error, await player.SpendAsync(entityType, id, parameters));
        Assert.Equal(1000, await player.GetGoldAsync());
    }

    [Fact]
    public async Task TheSameLevelsCostGoldAgainInTheNextSeason()
    {
        await using var test = await TestEconomy.StartAsync();
        var player = await test.JoinAsync(1000);
        // The clock moves on three days after each round, into another season. The transaction id
        // stays the same, yet the second round is charged too instead of being answered with
        // "exists".
        for (var season = 0; season < 2; season++, test.Time.Advance(TimeSpan.FromDays(3)))
            Assert.Equal("ok",
                await player.SpendAsync("battlepass_levelup", "buy_battlepass_levelup_3_1_season_battlepass", """{"levelups":"1"}"""));

        Assert.Equal(1000 - 2 * TestEconomy.Design.ShopV2BattlepassLevelup["1"].Coins, await player.GetGoldAsync());
    }

    /// <summary>
    /// A level may run a little ahead of the save: 32 is paid with 30 saved, but not with 5. Level
    /// 5000 pays nothing even though the save claims it, and neither does a season that hasn't
    /// begun.
    /// </summary>
    [Theory]
    [InlineData("season_2027_1", 5, 5, 25)]
    [InlineData("season_2027_1", 32, 30, 25)]
    [InlineData("season_2027_1", 32, 5, 0)]
    [InlineData("season_2027_1", 5000, 5000, 0)]
    [InlineData("season_2027_2", 5, 5, 0)]
    public async Task AMilestonePaysOnceItsSeasonHasBegunAndTheSaveHasComeNearIt(string season, int level, int savedLevel, int gold)
    {
        await using var test = await TestEconomy.StartAsync(options => options with { IsAlone = true });
        var player = await test.JoinAsync();
        // The spaces between the last braces are needed: without them they would run into the }}
        // that closes the inserted level.
        await player.SaveAsync($$"""
            {"battlepasses":{"battlepass_cyclics":{"season_battlepass":{"battlepass":{"variant_id":"{{season}}","level":{{savedLevel}} } } } } }
            """);
        var claim = $$"""
            {"battlepass_id":"season_battlepass","variant_id":"{{season}}","level":"{{level}}","tier":"TIER","reward_line_id":"free"}
            """;
        // Which tiers hold gold is read from the design, so that the claims don't miss the one
        // that pays.
        var tiers = TestEconomy.Design.BattlepassLevelRewards["season"].Rewards.Where(reward => reward.Reward.HasGold)
            .Select(reward => reward.Tier);
        foreach (var tier in tiers.Distinct())
            await player.SendAsync("get_battlepass_level_reward", ("rewards_list", $"[{claim},{claim}]".Replace("TIER", tier)));

        Assert.Equal(gold, await player.GetGoldAsync());
    }

    [Fact]
    public async Task ATeleportCostsItsRouteOrAnAdvertNowAndThen()
    {
        await using var test = await TestEconomy.StartAsync();
        var player = await test.JoinAsync(100);

        Assert.Equal("ok", await player.SpendAsync("teleport", "forest_teleport_1", """{"by_ad":"true"}"""));
        // The clock hasn't moved since the first advert, so a second one is too early, while
        // paying is still possible. Only that third trip costs the route's 7 gold, which leaves
        // 93.
        Assert.Equal("too early", await player.SpendAsync("teleport", "forest_teleport_2", """{"by_ad":"true"}"""));
        Assert.Equal("ok", await player.SpendAsync("teleport", "forest_teleport_3", """{"by_ad":"false"}"""));
        Assert.Equal(93, await player.GetGoldAsync());
    }

    [Fact]
    public async Task ADailyPackPaysOnceADay()
    {
        await using var test = await TestEconomy.StartAsync();
        var player = await test.JoinAsync();
        // The hours are added before each claim: twice on the first day, then once a day later.
        // Two of the three pay 6 gold, which makes 12.
        foreach (var (hours, result) in ((int, string)[])[(0, "ok"), (0, "exists"), (24, "ok")])
        {
            test.Time.Advance(TimeSpan.FromHours(hours));
            Assert.Equal(result, (string?)(await player.SendAsync("get_wallet_reward", ("reward_id", "test_daily")))["result"]);
        }

        Assert.Equal(12, await player.GetGoldAsync());
    }

    [Fact]
    public async Task EachPackOfVipTimeAddsToTheLast()
    {
        await using var test = await TestEconomy.StartAsync();
        var player = await test.JoinAsync(70);
        // Of 70 gold, "a" takes 30, its repeat nothing and "b" another 30; the 10 left are too few
        // for "c". The two packs paid for give 100 seconds each, and the second adds to the end of
        // the first, hence 200.
        foreach (var id in (string[])["a", "a", "b", "c"])
            await player.SendAsync("gold_exchange", ("shop_item_id", "test_vip"), ("transaction_id", id));

        Assert.Equal(test.Now + 200, (double)(await player.SendAsync("sync_vip"))["data"]![0]!["end_ts"]!);
        Assert.Equal(10, await player.GetGoldAsync());
    }

    [Fact]
    public async Task TheTraderSellsHisStockAndHasMoreLater()
    {
        await using var test = await TestEconomy.StartAsync();
        var player = await test.JoinAsync(1000);
        var seed = await GetSeedAsync();

        // Buying "a" again succeeds without a new charge and without using up stock.
        Assert.Equal((true, true), (await BuyAsync("a", seed), await BuyAsync("a", seed)));
        // "b" takes the last piece, so "c" finds the slot sold out.
        Assert.Equal((true, false), (await BuyAsync("b", seed), await BuyAsync("c", seed)));
        // A seed that isn't the current one is refused. "d" isn't used up by that and works the
        // next day with the new seed.
        Assert.False(await BuyAsync("d", seed + 1));
        test.Time.Advance(TimeSpan.FromDays(1));
        Assert.True(await BuyAsync("d", await GetSeedAsync()));
        // Three purchases were paid at 20 each: "a" once, "b" and "d".
        Assert.Equal(1000 - 3 * 20, await player.GetGoldAsync());

        async Task<int> GetSeedAsync() => (int)(await player.SendAsync("get_user_state"))["traders"]![0]!["seed"]!;

        async Task<bool> BuyAsync(string id, int stock) => (bool)(await player.SendAsync(
            "trader_exchange", ("transaction_id", id), ("trader_id", "gold_post"), ("slot_id", "sells_1"), ("seed", stock)))["success"]!;
    }

    [Fact]
    public async Task APurchaseIsOfferedUntilASaveHoldsItsReceipt()
    {
        await using var test = await TestEconomy.StartAsync();
        var player = await test.JoinAsync();
        // The first record of an order is new; the second finds it there and gives false.
        Assert.True(await test.Server.Economy.RunAsync(player.Uid, account => account.Purchases.Record("order", "product", "")));
        Assert.False(await test.Server.Economy.RunAsync(player.Uid, account => account.Purchases.Record("order", "product", "")));

        await player.SendAsync("transactions_use");
        // A save that doesn't name the receipt leaves it on offer, even at a much later revision
        // and after transactions_use.
        await player.SaveAsync("{}", revision: 50);
        var receipt = Assert.Single((await player.SendAsync("transactions_unused_get"))["unused_transactions"]!["product"]!.AsArray());

        await player.SaveAsync($$"""{"deliveries":["{{receipt}}"]}""", revision: 51);
        var reply = await player.SendAsync("transactions_unused_get");
        Assert.Equal((0, 1), (reply["unused_transactions"]!.AsObject().Count, (int)reply["used_transactions_count"]!));
    }

    /// <summary>
    /// The long case is explicit, so it runs only when asked for.
    /// </summary>
    [Theory]
    [InlineData(20, 1)]
    [InlineData(1000, 60, Explicit = true)]
    public async Task ManyPlayersSaveAndSpendAtOnce(int count, int seconds)
    {
        const int start = 10_000_000;
        await using var test = await TestEconomy.StartAsync();
        // Each player starts with a different amount, so gold booked to the wrong account would
        // show.
        var players = await Task.WhenAll(Enumerable.Range(0, count).Select(index => test.JoinAsync(start + index)));
        // 20,000 random hex digits make each save large and hard to compress.
        var filling = Convert.ToHexString(System.Security.Cryptography.RandomNumberGenerator.GetBytes(10_000));
        // Must start before the players do, as PlayAsync reads it to know when to stop. It
        // measures real time; the server's clock stands still.
        var watch = Stopwatch.StartNew();
        var rounds = await Task.WhenAll(players.Select(PlayAsync));
        TestContext.Current.TestOutputHelper!.WriteLine(
            $"{rounds.Sum() / watch.Elapsed.TotalSeconds:F0} saves and as many payments a second");

        foreach (var (index, player) in players.Index())
        {
            // For player 3 after 5 rounds this is 10,000,003 less five times the price, so a
            // payment lost or taken twice would show.
            Assert.Equal(
                start + index - rounds[index] * TestEconomy.Design.AfkWelcomeBack.GoldPriceForX2Afk, await player.GetGoldAsync());
            var saved = JSONUtil.ReadJsonUnwrap(CryptoApi.DecompressBase64Alloc((string)(await player.SendAsync("get"))["data"]!, true));
            // The name holds the player's id and round, so a save that was mixed up or is out of
            // date would not match.
            Assert.Equal($"{player.Uid}/{rounds[index]}", saved.GetNode("player").GetString("name"));
        }

        async Task<int> PlayAsync(TestPlayer player)
        {
            var round = 0;
            // Plays at least one round, however late it starts. The round serves as transaction id
            // and as revision, so both are new each time.
            do
            {
                Assert.Equal("ok", await player.SpendAsync("afk_resources_x", $"{++round}"));
                Assert.Equal("ok",
                    (string?)(await player.SaveAsync($$"""{"name":"{{player.Uid}}/{{round}}","rest":"{{filling}}"}""", round))["result"]);
            }
            while (watch.Elapsed.TotalSeconds < seconds);
            return round;
        }
    }
}
