/*
 * Draws loot from stack collections and checks which items come out, how many, and how often. A
 * small design supplies a linked collection and a weighted one for exact checks, while the chest
 * test uses the game's own collections. `Draw` makes the random lists; the first test instead asks
 * for all items at once, which involves no chance.
 */
using Murvel.Model.Items;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Items;

public class DropTests
{
    private const string Design = $$"""
        {
          "stack_collections": {
            "test": {
              "herbs": [{ "items": [{ "inventory_stack_id": "{{Herb}}", "count": [15] }] }],
              "linked": [
                { "items": [{ "stack_collection_id": "herbs", "count": [2, 5] }] },
                { "items": [{
                  "inventory_stack_id": "{{Axe}}", "durability": [0.5], "stats": { "max_durability": { "fluct_modifier": 0.1 } }
                }] },
                { "items": [{ "inventory_stack_id": "{{Wood}}", "shop_inbox": true }] }
              ],
              "chances": [
                { "probability": 0.5, "items": [{ "inventory_stack_id": "{{Wood}}", "weight": 3 }, { "inventory_stack_id": "{{Scrap}}" }] }
              ]
            }
          }
        }
        """;

    private readonly TestWorld _test = new(Design);

    [Fact]
    public void AllItemsFollowsEachLinkAsOftenAsItCanAndMerges()
    {
        var stacks = new List<IInventoryStack>();

        _test.References.StackCollections["linked"].QueryEvaluationToStackList(stacks, _test.World, merge: true, allItems: true);

        // The link is followed its maximum of 5 times, giving 5 × 15 = 75 herbs, merged into three
        // full stacks of 20 and one of 15. The wood marked `shop_inbox` is left out.
        Assert.Equal([(Axe, 1), (Herb, 20), (Herb, 20), (Herb, 20), (Herb, 15)], stacks.Select(stack => (stack.Id, stack.GetAmount())));
        var axe = Assert.IsType<DurabilityInventoryStack>(stacks[0]);
        Assert.Equal(0.1, axe.GetFluct("max_durability"), 1e-6);
        Assert.Equal(0.5, axe.NormalizedDurability, 0.01);
    }

    [Fact]
    public void SlotsDropByTheirProbabilityAndItemsByTheirWeight()
    {
        var drops = Draw("chances", 4000).SelectMany(stacks => stacks).CountBy(stack => stack.Id).ToDictionary();

        // Half of 4000 draws drop something, split 3 to 1 by weight, as scrap without a weight
        // counts as 1: about 1500 wood and 500 scrap. The bounds lie over three standard
        // deviations away.
        Assert.InRange(drops[Wood], 1400, 1600);
        Assert.InRange(drops[Scrap], 430, 570);
    }

    /// <summary>
    /// Stacks are not merged here, so the number of herb stacks equals how often the link was
    /// followed.
    /// </summary>
    [Fact]
    public void ALinkIsFollowedAnyNumberOfTimesInItsRange() =>
        Assert.Equal([2, 3, 4, 5], Draw("linked", 200).Select(stacks => stacks.Count(stack => stack.Id == Herb)).Distinct().Order());

    [Theory]
    [InlineData("common")]
    [InlineData("rare")]
    public void AChestIsNeverEmptyAndItsLootFits(string kind)
    {
        foreach (var stacks in Enumerable.Range(1, 4).SelectMany(tier => Draw($"mur_loot_{kind}_{tier}", 200)))
            Assert.InRange(stacks.Count, 2, 10);
    }

    /// <summary>
    /// Lazy: enumerating the result a second time would draw new loot, so callers go through it
    /// once.
    /// </summary>
    private IEnumerable<List<IInventoryStack>> Draw(string id, int times) => Enumerable.Range(0, times)
        .Select(_ => StackCollectionDescription.MakeStacksFromStackCollection(_test.References.StackCollections[id], _test.World));
}
