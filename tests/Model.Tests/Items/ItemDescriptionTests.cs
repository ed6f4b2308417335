/*
 * Checks the descriptions of items as loaded from the game's content, along with the rules that
 * read them. Some tests walk the real items to catch content that is incomplete or out of balance;
 * others lay a small design over it to reach a single case. `TestContent` supplies the references,
 * and a `TestWorld` is built only where stacks must be created.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Items;

public class ItemDescriptionTests
{
    [Fact]
    public void EveryItemCanBeMadeAndWornOnesAreWhole()
    {
        var test = new TestWorld();
        foreach (var item in test.References.InventoryStacks.Values)
        {
            var stack = item.CreateStack(test.World);
            Assert.Equal(1, stack.GetAmount());
            // Applies to durability items only: a new one must be neither broken nor due for
            // removal. Other stacks pass.
            Assert.False(stack is DurabilityInventoryStack worn && (worn.IsBroken || worn.ShouldBeRemoved), item.Id);
            Assert.All(stack.GetStats(), statId => Assert.Contains(statId, test.References.Stats.Keys));
            // A button text needs a use behaviour behind it, unless it ends in `_equip`.
            Assert.True(item.UseBehaviourButtonText.Length == 0 || item.UseBehaviour is not null || item.UseBehaviourButtonText.EndsWith("_equip"), item.Id);
        }
    }

    [Theory]
    [InlineData("mur_weapon_melee_sword_{0}_common", "damage")]
    [InlineData("mur_weapon_range_rifle_{0}_common", "damage")]
    [InlineData("mur_armor_body_{0}_common", "armor")]
    [InlineData("mur_armor_boots_{0}_common", "max_durability")]
    public void TheWorstOfATierBeatsTheBestOfTheOneBefore(string family, string statId)
    {
        var stats =
            Enumerable.Range(1, 4).Select(tier => TestContent.References.InventoryStacks[string.Format(family, tier)].Stats[statId]);

        // Zipping the list with itself shifted by one compares tiers 1 and 2, 2 and 3, 3 and 4.
        // The highest roll of the lower tier must stay strictly below the lowest of the higher.
        Assert.All(stats.Zip(stats.Skip(1)), pair =>
            Assert.True(pair.First.GetClampedLevelValueMax(0) < pair.Second.GetClampedLevelValueMin(0)));
    }

    [Theory]
    [InlineData("damage")]
    [InlineData("max_durability")]
    public void TheFirstCutlassBeatsTheSpearThatIsFound(string statId)
    {
        var items = TestContent.References.InventoryStacks;
        var (spear, cutlass) = (items["mur_weapon_melee_spear_1_common"].Stats[statId], items["mur_weapon_melee_sword_1_common"].Stats[statId]);

        Assert.True(spear.GetClampedLevelValue(0, 0) < cutlass.GetClampedLevelValue(0, 0));
    }

    [Theory]
    [InlineData("mur_weapon_melee_sword_1_common", "damage")]
    [InlineData("mur_armor_hat_1_common", "armor")]
    public void GearOfAHigherLevelIsBetter(string id, string statId)
    {
        var stack = new TestWorld().NewStack(id);
        // Dividing by the stat's minimum gives a factor, so damage and armour can share one
        // expected list.
        float[] values = [.. new[] { 0, 1, 2, 3 }.Select(level =>
        {
            stack.SetLevel(level);
            return stack.GetStat(statId) / stack.GetDescription().Stats[statId].Min;
        })];

        // Levels 0 and 1 both give the base value, and each of the next two adds a tenth of it.
        // Rounding hides the float error.
        Assert.Equal([1, 1, 1.1, 1.2], values.Select(value => Math.Round(value, 4)));
    }

    /// <summary>
    /// A missing condition lets everything through, but an empty id list lets nothing through. With
    /// both present the sword must pass both: being listed does not help it past the armour filter.
    /// </summary>
    [Theory]
    [InlineData("{}", true)]
    [InlineData("""{ "stack_ids": [] }""", false)]
    [InlineData("""{ "stack_filter_id": "any_weapon" }""", true)]
    [InlineData("""{ "stack_filter_id": "season_gear_2" }""", false)]
    [InlineData($$"""{ "stack_filter_id": "any_armor", "stack_ids": ["{{Sword}}"] }""", false)]
    [InlineData($$"""{ "stack_filter_id": "any_weapon", "stack_ids": ["{{Sword}}"] }""", true)]
    public void AnItemMustPassBothTheListAndTheFilter(string json, bool passes)
    {
        var references = TestContent.References;
        var filter = new InventoryStackFilterMultiDescription(JSONUtil.ReadJsonUnwrap(json), references);

        Assert.Equal(passes, filter.Check(references.InventoryStacks[Sword]));
    }

    [Fact]
    public void AnItemWearsItsDisguiseUntilTheStoryReachesIt()
    {
        var item = TestContent.Load($$"""
            { "inventory_stacks": { "{{Sword}}": { "dynamic_view": { "min_bp_level": 10, "rarity": "EPIC", "hide_source_wb": true } } } }
            """).InventoryStacks[Sword];

        // At level 9 the view sets the tier to 0, the rarity to Epic and hides the source. The
        // name stays the item's own, since the view gives none.
        Assert.Equal((0, Rarity.Epic, item.Name, true), (item.GetTier(9), item.GetRarity(9), item.GetName(9), item.ShouldHideSourceWb(9)));
        // Level 10 itself already shows the real item, so `min_bp_level` is inclusive.
        Assert.Equal((1, Rarity.Common, false), (item.GetTier(10), item.GetRarity(10), item.ShouldHideSourceWb(10)));
    }

    /// <summary>
    /// Every design breaks one rule: a maximum amount on a sword, an unknown cell type, a
    /// collection that links to itself, 21 herbs where a stack holds 20, a shot interval of 0, and
    /// a missing price for a rarity. The checker may report further problems; one message must
    /// contain the given words.
    /// </summary>
    [Theory]
    [InlineData($$"""{ "inventory_stacks": { "{{Sword}}": { "max_amount": 5 } } }""", "only items of the type 'limited' stack")]
    [InlineData("""{ "inventories": { "character": { "cell_description": { "type": "magic" } } } }""", "Unknown InventoryCell type")]
    [InlineData("""{ "stack_collections": { "x": { "loop": [{ "items": [{ "stack_collection_id": "loop" }] }] } } }""", "loop > loop")]
    [InlineData(
        $$"""{ "stack_collections": { "x": { "a": [{ "items": [{ "inventory_stack_id": "{{Herb}}", "count": [21] }] }] } } }""",
        "holds 20")]
    [InlineData("""{ "weapon_combo_attacks": { "pistol_burst": { "shot_interval": 0 } } }""", "Invalid shot_interval")]
    [InlineData("""{ "gunsmith": { "price_amount": { "epic": "$remove" } } }""", "Epic")]
    public void TheCheckerTellsOfContentThatWouldLoseItemsOrHang(string design, string message) =>
        Assert.Contains(TestContent.Check(design), problem => problem.Message.Contains(message));
}
