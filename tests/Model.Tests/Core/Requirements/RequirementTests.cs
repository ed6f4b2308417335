/*
 * Checks the requirements that gate content, most of them built from JSON and asked through
 * TestWorld.Holds. A table of rules is tried on a new player; further tests change the account,
 * clock, location or resources and ask again, often on both sides of a limit. The last two look at
 * the code around the rules: a check must not allocate memory, and an UnlockModel must respect its
 * requirement and seal.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Core;

public class RequirementTests
{
    /// <summary>
    /// The salt "test" is the key under which the player's group is looked up, and variant_b takes
    /// group 1 only.
    /// </summary>
    private const string Design = """
        {
          "resources": { "tokens": { "type": "static_resource" }, "visits": { "type": "expiring_resource", "period": 3600 } },
          "requirements": { "never": { "type": "false" } },
          "ab_variations": { "variant_b": { "salt": "test", "groups": [1], "exit_policy": "free" } },
        }
        """;

    /// <summary>Checking it throws.</summary>
    private const string Broken = """{ "type": "resource", "resource": "missing" }""";

    private readonly TestWorld _test = new(Design);

    /// <summary>
    /// Broken stands last in "and" and "or" to prove that they stop at the first deciding child.
    /// Limits are inclusive: 100 energy satisfies 100, and an interval that starts and ends at the
    /// current second holds. Equality tolerates 0.00005 but not 0.0002. A level range without
    /// level_max does not hold even at level 1.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": "and" }""", true)]
    [InlineData("""{ "type": "or" }""", false)]
    [InlineData($$"""{ "type": "and", "requirements": [{ "type": "true" }, { "type": "false" }, {{Broken}}] }""", false)]
    [InlineData($$"""{ "type": "or", "requirements": [{ "type": "false" }, { "type": "true" }, {{Broken}}] }""", true)]
    [InlineData("""{ "type": "not", "requirement": { "type": "external", "requirement_id": "never" } }""", true)]
    [InlineData("""{ "type": "greater", "first": #2, "second": #2 }""", false)]
    [InlineData("""{ "type": "greater", "first": #3, "second": #2 }""", true)]
    [InlineData("""{ "type": "operation", "operation": { "type": "lesser" }, "first": #1, "second": #2 }""", true)]
    [InlineData("""{ "type": "operation", "operation": { "type": "lesser" }, "first": #2, "second": #2 }""", false)]
    [InlineData("""{ "type": "operation", "operation": { "type": "equal" }, "first": #1.00005, "second": #1 }""", true)]
    [InlineData("""{ "type": "operation", "operation": { "type": "equal" }, "first": #1.0002, "second": #1 }""", false)]
    [InlineData("""{ "type": "level", "level": 1 }""", true)]
    [InlineData("""{ "type": "level", "level": 2 }""", false)]
    [InlineData("""{ "type": "level_range", "level_min": 1, "level_max": 1 }""", true)]
    [InlineData("""{ "type": "level_range", "level_min": 1 }""", false)]
    [InlineData("""{ "type": "bp_level", "level": 2 }""", false)]
    [InlineData("""{ "type": "resource", "resource": "energy", "amount": 100 }""", true)]
    [InlineData("""{ "type": "resource", "resource": "energy", "amount": 101 }""", false)]
    [InlineData("""{ "type": "resource_equals", "resource": "energy", "amount": 99 }""", false)]
    [InlineData("""{ "type": "resource_equals", "resource": "energy", "amount": 100 }""", true)]
    [InlineData("""{ "type": "ts_interval", "ts_start": 1799064000, "ts_end": 1799064000 }""", true)]
    [InlineData("""{ "type": "ts_interval", "ts_start": 1799064001, "ts_end": 1899064000 }""", false)]
    [InlineData("""{ "type": "first_enter_elapsed_time", "time": 1 }""", false)]
    [InlineData("""{ "type": "platform", "platform": "linux" }""", true)]
    [InlineData("""{ "type": "platform", "platform": "android" }""", false)]
    [InlineData("""{ "type": "quality", "level": "low" }""", true)]
    [InlineData("""{ "type": "quality", "level": "medium" }""", false)]
    [InlineData("""{ "type": "day_time", "state": "day" }""", true)]
    [InlineData("""{ "type": "day_time", "state": "Night" }""", false)]
    [InlineData("""{ "type": "day_time" }""", false)]
    [InlineData("""{ "type": "ad_enable", "placement_id": "any" }""", true)]
    [InlineData("""{ "type": "player_is_payer" }""", false)]
    public void OfANewPlayer(string json, bool expected) => Assert.Equal(expected, _test.Holds(RuleText.Expand(json)));

    [Fact]
    public void FollowsTheAccount()
    {
        string[] rules =
        [
            """{ "type": "is_vip_active" }""", """{ "type": "vip_bought_once" }""", """{ "type": "preregister_reward_granted" }""",
            """{ "type": "payer_quantile", "quantiles": ["q1", "q2"] }""",
            """{ "type": "ab_test_active", "ab_variation_id": "variant_b" }""",
            """{ "type": "first_enter_elapsed_time", "time": 60 }""",
        ];
        // None may hold beforehand, or the final check would prove nothing about the changes
        // between.
        Assert.DoesNotContain(rules, rule => _test.Holds(rule));
        _test.SetVip(600);
        _test.Player.Vips.Global.Time!.SetWasBoughtOnce();
        _test.World.Preregister.ApplyGrant();
        _test.PersonalConfig.PayerQuantile = "q2";
        // The key matches the variation's salt and the group is in its list; both are needed for
        // the variation to be active.
        _test.PersonalConfig.AbGroups["test"] = new AbGroupData { Group = 1 };
        // The 60 seconds away satisfy the elapsed-time rule exactly, while the 600 seconds of VIP
        // time have not yet run out.
        _test.Reload(secondsAway: 60);
        Assert.All(rules, rule => Assert.True(_test.Holds(rule)));
    }

    [Fact]
    public void ACooldownRunsOutAfterItsPeriod()
    {
        // Holds when no cooldown is running, which includes a resource that never had one.
        const string Over = """{ "type": "cooldown_resource", "resource": "tokens" }""";
        Assert.True(_test.Holds(Over));
        _test.Award("""{ "type": "cooldown_static_resource", "resource": "tokens", "period": 3600 }""");
        // At exactly 3600 seconds the cooldown still counts as running; it is over one second
        // later.
        _test.Clock.Now += 3600;
        Assert.False(_test.Holds(Over));
        _test.Clock.Now++;
        Assert.True(_test.Holds(Over));
    }

    [Theory]
    [InlineData("reached_tier_2", true)]
    [InlineData("reached_tier_3", false)]
    public void APlaceIsAskedForTheRulesThatItWasMadeUnder(string requirementId, bool expected)
    {
        // The rule looks in this stored list and does not evaluate the requirement for the player,
        // so only the listed id holds.
        _test.Location.GenConditions.SetRequirements(["reached_tier_2"]);
        Assert.Equal(expected, _test.Holds($$"""{ "type": "location_gen_context", "requirement_id": "{{requirementId}}" }"""));
    }

    /// <summary>
    /// The amount to be added must fit under the maximum: 7 + 3 = 10 fits, 8 + 3 = 11 does not.
    /// </summary>
    [Theory]
    [InlineData(7, true)]
    [InlineData(8, false)]
    public void AnExpiringCounterNeedsRoom(int visits, bool expected)
    {
        _test.Player.Resources["visits"].Amount = visits;
        Assert.Equal(expected, _test.Holds("""{ "type": "expiring_resource", "resource": "visits", "amount": 3, "max_amount": 10 }"""));
    }

    [Fact]
    public void CheckingAllocatesNothing()
    {
        // The children are chosen so that none cuts the check short: "not" passes, "or" has to go
        // on past the missing VIP to the level, and the maximum of 1 and 100 energy is compared
        // with 5.
        var requirement = _test.Rule<IRequirement>(RuleText.Expand("""
            { "type": "and", "requirements": [
              { "type": "not", "requirement": { "type": "external", "requirement_id": "reached_tier_2" } },
              { "type": "or", "requirements": [{ "type": "is_vip_active" }, { "type": "level", "level": 1 }] },
              { "type": "greater", "first": { "type": "max", "amounts": [#1, { "type": "resource", "resource": "energy" }] },
                "second": #5 }] }
            """));
        // This first check also does the one-time work, such as compiling the methods, which may
        // allocate; only the second is measured.
        Assert.True(requirement.Check(_test.Player, _test.World));
        // The counter covers this thread only, so tests running in parallel do not disturb it.
        var before = GC.GetAllocatedBytesForCurrentThread();
        requirement.Check(_test.Player, _test.World);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>
    /// A seal wins even over a requirement that holds; without one the requirement decides.
    /// </summary>
    [Theory]
    [InlineData(false, "true", true)]
    [InlineData(false, "false", false)]
    [InlineData(true, "true", false)]
    public void ALockOpensUnlessSealedOrRefused(bool isSealed, string requirement, bool opens)
    {
        var description = new UnlockDescription(2, _test.Rule<IRequirement>($$"""{ "type": "{{requirement}}" }"""));
        var model = new UnlockModel(description, unlocked: false, isSealed, _test.World);
        List<bool> announced = [];
        // Subscribed before Unlock, so that a refused attempt would show up if it announced
        // anything.
        model.OnChanged += announced.Add;
        model.Unlock(_test.Player);
        Assert.Equal(opens, model.State);
        model.Lock();
        // Lock announces false even when the model was never open, so a refused unlock leaves one
        // entry and not an empty list.
        Assert.Equal(opens ? [true, false] : [false], announced);
    }
}
