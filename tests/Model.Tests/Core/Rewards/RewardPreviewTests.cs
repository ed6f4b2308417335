/*
 * Checks the previews that RewardInfo builds from reward rules, without awarding anything. Show
 * turns a preview into one line of text, which the tests compare with the expected text. The first
 * theory expects a rebuild to change nothing; the second switches VIP off and on between rebuilds
 * to see which requirements are asked again.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Tests.Core;

public class RewardPreviewTests
{
    private const string Energy = """{ "type": "static_resource", "resource": "energy", "amount": 100 }""";
    private const string Axe = """{ "type": "inventory_stack", "inventory_stack_id": "mur_tools_axe_1" }""";
    private const string Donuts = """{ "type": "donut", "coin_id": "earn_coin_soft_5" }""";
    /// <summary>
    /// A bare property without braces, to be spliced into the object of a rule.
    /// </summary>
    private const string IfVip = """ "requirement": { "type": "is_vip_active" } """;

    /// <summary>
    /// The first supply leaves out its count and is shown as 1. The second goes to the inbox, which
    /// Show marks.
    /// </summary>
    private readonly TestWorld _test = new("""
        {
          "resources": { "vip": { "type": "static_resource" } },
          "stack_collections": { "test": { "supplies": [
            { "probability": 0.01, "items": [{ "inventory_stack_id": "mur_tools_axe_1" }] },
            { "items": [{ "inventory_stack_id": "mur_tools_murdice_1", "count": [3], "shop_inbox": true }] },
          ] } },
        }
        """);

    /// <summary>
    /// A preview lists what is possible, not what is likely: a weight shows both its branches, and
    /// a probability of 0.01 shows its reward like a certain one. Empty rewards add no entry, and
    /// some rules give an empty text altogether.
    /// </summary>
    [Theory]
    [InlineData($$"""{ "type": "composite", "rewards": [{{Energy}}, { "type": "empty" }, {{Axe}}] }""", "100 energy, 1 mur_tools_axe_1")]
    [InlineData($$"""
        { "type": "weight", "rewards": [{ "weight": 1, {{IfVip}}, "reward": {{Donuts}} }, { "weight": 9, "reward": {{Energy}} }] }
        """, "5 donut, 100 energy")]
    [InlineData("""{ "type": "probability", "probability": 0.01, "reward": { "type": "experience", "amount": 7 } }""", "7 experience")]
    [InlineData("""{ "type": "stack_collection", "stack_collection_id": "supplies" }""",
        "1 mur_tools_axe_1, 3 mur_tools_murdice_1 (inbox)")]
    [InlineData("""{ "type": "shop_inbox_fixed", "stack": "mur_tools_axe_1", "amount": 2 }""", "2 mur_tools_axe_1 (inbox)")]
    [InlineData("""{ "type": "cooldown_static_resource", "resource": "vip", "period": 3600 }""", "3600 s vip")]
    [InlineData("""{ "type": "static_resource", "resource": "ads_count", "amount": 1 }""", "")]
    [InlineData("""{ "type": "external", "reward_id": "unlock_forest_and_foothill" }""", "")]
    public void ShowsAllThatCanBeGivenAndTheSameAfterARebuild(string json, string shown)
    {
        var preview = RewardInfo.Create(_test.Rule<IReward>(json), _test.World);
        Assert.Equal(shown, Show(preview));
        preview.RebuildRewardInfo();
        Assert.Equal(shown, Show(preview));
    }

    /// <summary>
    /// The last two values are the text with VIP active at creation and the text after a rebuild
    /// without VIP. A late requirement shows nothing at first even though VIP is active, because it
    /// waits for a rebuild.
    /// </summary>
    [Theory]
    [InlineData($$"""{ "type": "requirement", {{IfVip}}, "reward": {{Donuts}} }""", "5 donut", "")]
    [InlineData($$"""{ "type": "late_requirement", {{IfVip}}, "reward": {{Donuts}} }""", "", "")]
    [InlineData($$"""{ "type": "requirement_else", {{IfVip}}, "reward": {{Donuts}}, "else_reward": {{Energy}} }""",
        "5 donut", "100 energy")]
    public void ARequirementIsCheckedAgainByEachRebuild(string json, string atFirst, string whenFailing)
    {
        _test.SetVip(100);
        // Wrapped in a composite, so the rebuild has to reach a nested rule. The empty second
        // reward adds no text and keeps the composite from having only one reward, which is logged
        // as an error.
        var preview = RewardInfo.Create(
            _test.Rule<IReward>($$"""{ "type": "composite", "rewards": [{{json}}, { "type": "empty" }] }"""), _test.World);
        // Only the late requirement reports that it needs a rebuild, which the word "late" in the
        // JSON tells apart.
        Assert.Equal((atFirst, json.Contains("late")), (Show(preview), preview.IsRebuildRewardNeeded()));
        _test.SetVip(0);
        preview.RebuildRewardInfo();
        Assert.Equal(whenFailing, Show(preview));
        _test.SetVip(100);
        // With VIP back, all three cases show the donuts, including the late one that was blank at
        // creation.
        preview.RebuildRewardInfo();
        Assert.Equal("5 donut", Show(preview));
    }

    private static string Show(IRewardInfo preview) =>
        string.Join(", ", preview.GetInfo().Select(entry => $"{entry.GetFormattedAmount()} {entry.Id}{(entry.IsInbox ? " (inbox)" : "")}"));
}
