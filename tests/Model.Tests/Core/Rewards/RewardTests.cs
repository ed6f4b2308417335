/*
 * Covers how reward rules resolve, what they pay, what is logged for pointless ones and what the
 * content checker reports for broken ones. Most tests turn JSON into a rule, award it through the
 * test world and then compare the result or the player's resources. The design adds three plain
 * resources with one reward each, so a composite result can be read as a string of letters such as
 * "bac". The checker and merge tests need no world state: they work on designs and result objects
 * alone.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Tests.Core;

public class RewardTests
{
    /// <summary>
    /// The "$for" entries are templates: each makes one resource or reward for a, b and c, for
    /// example "give_a", which pays 1 of "a". The jar is capped at 100.
    /// </summary>
    private const string Design = """
        {
          "resources": {
            "${id}": { "$for": { "id": ["a", "b", "c"] }, "type": "static_resource" },
            "jar": { "type": "limited_resource", "max_amount": 100 },
          },
          "coin_types": { "ticket": {} },
          "coin_definitions": { "ten_tickets": { "type": "virtual", "coin_type_id": "ticket", "amount": 10 } },
          "rewards": {
            "give_${id}": { "$for": { "id": ["a", "b", "c"] }, "type": "static_resource", "resource": "${id}", "amount": 1 },
          },
        }
        """;

    private const string A = """{ "type": "external", "reward_id": "give_a" }""";
    private const string B = """{ "type": "external", "reward_id": "give_b" }""";
    private const string C = """{ "type": "external", "reward_id": "give_c" }""";
    /// <summary>
    /// Holds for a new player, while the next one fails; the theory below relies on both. They are
    /// bare properties to be spliced into a rule.
    /// </summary>
    private const string Yes = """ "requirement": { "type": "level", "level": 1 } """;
    private const string No = """ "requirement_id": "reached_tier_2" """;

    private readonly TestWorld _test = new(Design);

    /// <summary>
    /// Nested composites are flattened in order, so [[b, a], c] gives "bac". The selection takes
    /// the first entry whose requirement holds: the first entry is passed over although its else
    /// branch would give a, the second gives b, and the third isn't reached.
    /// </summary>
    [Theory]
    [InlineData($$"""{ "type": "composite", "rewards": [{ "type": "composite", "rewards": [{{B}}, {{A}}] }, {{C}}] }""", "bac")]
    [InlineData($$"""{ "type": "requirement", {{Yes}}, "reward": {{A}} }""", "a")]
    [InlineData($$"""{ "type": "late_requirement", {{No}}, "reward": {{A}} }""", "")]
    [InlineData($$"""{ "type": "requirement_else", {{No}}, "reward": {{A}}, "else_reward": {{B}} }""", "b")]
    [InlineData($$"""
        { "type": "selection", "rewards": [
          { "type": "requirement_else", {{No}}, "reward": {{A}}, "else_reward": {{A}} },
          { "type": "requirement", {{Yes}}, "reward": {{B}} },
          { "type": "requirement", {{Yes}}, "reward": {{C}} }] }
        """, "b")]
    [InlineData($$"""{ "type": "weight", "rewards": [{ "weight": 1, "requirement": { "type": "false" }, "reward": {{A}} }] }""", "")]
    public void ResolvesToItsLeavesInOrder(string json, string leaves)
    {
        var result = _test.Award(json);
        // When nothing is left to pay, the result is one shared empty instance for its type, so
        // the check is for the same object and not just an equal one.
        if (leaves.Length == 0)
            Assert.Same(EmptyRewardResult.Instance(result.Type), result);
        else
            Assert.Equal(leaves,
                string.Concat(((CompositeRewardResult)result).RewardResults.Select(leaf => ((StaticResourceRewardResult)leaf).ResourceId)));
    }

    [Fact]
    public void ANestedRewardPaysExactlyItsCalculatedLeaves()
    {
        var reward = _test.Rule<IReward>($$"""
            { "type": "composite", "rewards": [
              { "type": "probability", "probability": 0.3, "reward": {{A}} },
              { "type": "weight", "rewards": [{ "weight": 1, "reward": {{B}} }, { "weight": 3, "reward": {{C}} }] }] }
            """);
        // Calculating draws the chances but pays nothing, which the next line checks. The draws
        // are kept in a list, so that what is awarded later is exactly what was counted.
        var leaves = Enumerable.Range(0, 2000).SelectMany(_ => reward.CalculateRewards(_test.Player, _test.World)).ToList();
        Assert.Equal(0, Amount("a") + Amount("b") + Amount("c"));
        leaves.ForEach(leaf => leaf.Award(_test.Player, _test.World));
        // Each leaf pays 1, so the number of leaves for a resource must equal its amount.
        Assert.All(
            leaves.Cast<StaticResourceReward>().CountBy(leaf => leaf.Resource), count => Assert.Equal(count.Value, Amount(count.Key)));
        // Of 2000 draws, a is expected 0.3 * 2000 = 600 times and b 1/4 * 2000 = 500 times. The
        // margin of 80 is about four standard deviations (roughly 20 each), so a chance failure is
        // rare.
        Assert.InRange(Amount("a"), 520, 680);
        Assert.InRange(Amount("b"), 420, 580);
        // A weight picks exactly one branch per draw, so b and c together have no margin.
        Assert.Equal(2000, Amount("b") + Amount("c"));
    }

    /// <summary>
    /// All start from 98: adding 5 would give 103 and stops at the cap of 100, setting gives 3 and
    /// clearing gives 0. Adding 0.5 keeps the fraction, and the empty reward leaves 98 as it is.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": "resource", "resource": "jar", "amount": 5 }""", 100)]
    [InlineData("""{ "type": "set_resource", "resource": "jar", "amount": 3 }""", 3)]
    [InlineData("""{ "type": "clear_counter_static_resource", "resource": "jar" }""", 0)]
    [InlineData("""{ "type": "static_resource_amount", "resource": "jar", "amount": #0.5 }""", 98.5)]
    [InlineData("""{ "type": "empty" }""", 98)]
    public void WritesAResourceByItsOwnRules(string json, double expected)
    {
        _test.Player.Resources["jar"].Amount = 98;
        _test.Award(RuleText.Expand(json));
        Assert.Equal(expected, Amount("jar"));
    }

    [Fact]
    public void NotifiesOnlyOfTheFirstGain()
    {
        bool Award() => ((StaticResourceWithNotifyRewardResult)_test.Award(
            """{ "type": "static_resource_with_notify", "resource": "a", "amount": 5 }""")).ShowNotify;
        // Tuple items are evaluated from left to right, so both awards have run before the amount
        // is read: 5 + 5 = 10.
        Assert.Equal((true, false, 10), (Award(), Award(), Amount("a")));
    }

    [Fact]
    public void CoinsGoThroughTheirWallets()
    {
        // Read before the award, because the check is for a gain of 100 and not for a fixed total.
        var donuts = _test.Player.Donut.Amount;
        var result = (StaticResourceRewardResult)_test.Award("""{ "type": "donut", "coin_id": "earn_coin_soft_100" }""");
        _test.Award("""{ "type": "coin", "coin_id": "ten_tickets", "sender": "quest", "receiver": "player" }""");
        Assert.Equal(("donut", 100, donuts + 100), (result.ResourceId, result.Amount, _test.Player.Donut.Amount));
        // A virtual coin lands in the wallet of its coin type, "ticket", and not under the id of
        // its definition.
        Assert.Equal(10, _test.Player.PlayerTransactionsModel.GetWallet("ticket").Balance);
    }

    [Fact]
    public void RefillsEnergyAndDemandsASave()
    {
        _test.Player.Energy.Amount -= 60;
        _test.Award(
            """{ "type": "composite", "rewards": [{ "type": "full_energy" }, { "type": "save_trigger", "save_setup": "shop" }] }""");
        Assert.Equal(100, _test.Player.Energy.Amount);
        Assert.Contains("shop", _test.Profile.Player.DemandingSave.Order.SaveSetups);
    }

    [Theory]
    [InlineData("""{ "type": "composite" }""", "have no rewards")]
    [InlineData($$"""{ "type": "composite", "rewards": [{{A}}] }""", "have only one reward")]
    [InlineData($$"""{ "type": "probability", "probability": 1, "reward": {{A}} }""", "have probability 1")]
    [InlineData($$"""{ "type": "weight", "rewards": [{ "reward": {{A}} }] }""", "impossible reward")]
    [InlineData($$"""{ "type": "requirement", "requirement": { "type": "true" }, "reward": {{A}} }""", "have true requirement")]
    [InlineData($$"""{ "type": "requirement_else", {{No}}, "reward": {{A}}, "else_reward": { "type": "empty" } }""", "empty else reward")]
    public void APointlessRewardIsLoggedAndWorks(string json, string logged)
    {
        // The expected error is announced before the award that logs it. The award must still go
        // through without an exception.
        ExpectedLog.Error(logged);
        _test.Award(json);
    }

    /// <summary>
    /// Each design breaks one thing, and the second value is a piece of the message expected for
    /// it. The circles are the shortest possible: x refers to itself.
    /// </summary>
    [Theory]
    [InlineData("""{ "rewards": { "x": { "type": "external", "reward_id": "x" } } }""", "lead in a circle")]
    [InlineData("""{ "amounts": { "x": { "type": "sum", "amounts": [{ "type": "external", "amount_id": "x" }] } } }""", "lead in a circle")]
    [InlineData("""{ "rewards": { "x": { "type": "resource", "resource": "donut", "amount": 1 } } }""", "premium currency")]
    [InlineData("""{ "rewards": { "x": { "type": "save_trigger", "save_setup": "shopp" } } }""", "shopp")]
    [InlineData("""{ "coin_definitions": { "x": { "type": "donut", "amount": -5 } } }""", "must be 'soft'")]
    [InlineData("""{ "player_levels": { "7": "$remove" } }""", "no level 7")]
    [InlineData("""{ "analytic_counters": { "x": { "barset_id": "map_events_last_week", "controlled_manually": true } } }""",
        "more than one")]
    public void TheCheckerFindsWhatWouldFailInPlay(string design, string told) =>
        Assert.Contains(TestContent.Check(design), problem => problem.ToString().Contains(told));

    [Fact]
    public void ResultsMergeOnlyWithTheirLike()
    {
        // Passes one dictionary as both Stats and Flucts. If a merge added both into that same
        // object, damage would come to 5 + 10 + 10 = 25 instead of the 15 expected of each.
        static ShopInboxRewardResult Inbox(string item, int amount, Dictionary<string, float> stats) => new(
            "shop_inbox_fixed", item, amount, stats, stats);
        var sum = Inbox("axe", 2, new() { ["damage"] = 5 });
        sum.Merge(Inbox("axe", 1, new() { ["damage"] = 10, ["speed"] = 1 }));
        // A different item is refused before anything is added: the amount is still 2 + 1 = 3
        // afterwards.
        Assert.Throws<ArgumentException>(() => sum.Merge(Inbox("bow", 1, [])));
        Assert.Equal((3, 15, 1, 15), (sum.Amount, sum.Stats["damage"], sum.Stats["speed"], sum.Flucts["damage"]));

        var energy = new StaticResourceRewardResult("resource", "energy", 2);
        energy.Merge(new StaticResourceRewardResult("resource", "energy", 3));
        Assert.Throws<ArgumentException>(() => energy.Merge(new StaticResourceRewardResult("resource", "gold", 1)));
        Assert.Equal(5, energy.Amount);
    }

    private double Amount(string resource) => _test.Player.Resources[resource].Amount;
}
