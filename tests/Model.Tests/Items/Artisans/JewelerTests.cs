/*
 * Crafts rings at the jeweler of a test world and checks which pieces the slots take, what comes
 * out, and what rerolling costs. Slot 0 holds the result and slots 1 to 3 the pieces, which must
 * go in from slot 1 onward. The theory that varies the bonus chance swaps `_test` for a new world,
 * and reloads happen between steps, so the jeweler, its slots and new rings are all reached
 * through the current `_test`.
 */
using Murvel.Model.Items;

namespace Murvel.Model.Tests.Items;

public class JewelerTests
{
    private TestWorld _test = WithBonusChance(0);

    /// <summary>
    /// Looked up on every access, because a reference kept from before `Reload` or a swap of
    /// `_test` could point at the old world.
    /// </summary>
    private JewelerModel Jeweler => _test.World.RingsJeweler;

    private List<IInventoryCell> Slots => Jeweler.Inventories.InventoryParts[0].Cells;

    /// <summary>
    /// With a chance of 0, three rings of level 2 give level 3; with 1 they give level 4, which for
    /// `mur_ring_1` also means becoming `mur_ring_2`. Old rings are converted and keep their level.
    /// </summary>
    [Theory]
    [InlineData("mur_ring_1", 2, 0, "mur_ring_1", 3)]
    [InlineData("mur_ring_1", 2, 1, "mur_ring_2", 4)]
    [InlineData("mur_ring_old", 2, 0, "mur_ring_1", 2)]
    [InlineData("mur_ring_2", 5, 1, "mur_ring_2", 6)]
    public void ThreePiecesMakeOneWithAReloadAtEveryStep(string id, int level, int bonusChance, string resultId, int resultLevel)
    {
        _test = WithBonusChance(bonusChance);
        for (int slot = 1; slot <= 3; slot++)
        {
            // Crafting with zero, one or two pieces must change nothing, or the last `Craft` would
            // not find all three.
            Jeweler.Craft();
            Assert.True(Jeweler.CanDrop(Ring(id, level), Slots[slot]));
            Slots[slot].Add(Ring(id, level));
            _test.Reload();
        }

        Jeweler.Craft();
        _test.Reload();

        Assert.Equal((resultId, resultLevel), (Jeweler.GetResultStack()?.Id, Jeweler.GetResultCellStat()));
        // The pieces are used up, and the waiting result is not counted here, though it blocks new
        // pieces.
        Assert.Equal(0, Jeweler.GetNonEmptyCellsCount());
        Assert.False(Jeweler.CanDrop(Ring(id, level), Slots[1]));
        Assert.False(_test.World.AmuletsJeweler.HasResult());
    }

    [Theory]
    [InlineData("mur_ring_1", 2, 2, true)]
    [InlineData("mur_ring_2", 2, 3, true)]
    [InlineData("mur_ring_1", 3, 2, false)]
    [InlineData("mur_ring_old", 2, 2, false)]
    [InlineData("mur_amulet_1", 2, 2, false)]
    [InlineData("mur_ring_1", 2, 0, false)]
    public void FurtherPiecesMustMatchTheFirst(string id, int level, int slot, bool accepted)
    {
        Slots[1].Add(Ring("mur_ring_1", 2));

        Assert.Equal(accepted, Jeweler.CanDrop(Ring(id, level), Slots[slot]));
    }

    /// <summary>
    /// Level 5 is accepted above, so 6 is the first level that is too high, and 0 is too low.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(6, 1)]
    [InlineData(2, 2)]
    public void TheFirstPieceNeedsALevelThatCanRiseAndTheFirstSlot(int level, int slot) =>
        Assert.False(Jeweler.CanDrop(Ring("mur_ring_2", level), Slots[slot]));

    [Fact]
    public void RerollsKeepTheLevelGetDearerAndRunOut()
    {
        Slots[1..].ForEach(slot => slot.Add(Ring("mur_ring_1", 1)));
        Jeweler.Craft();

        var prices = new List<int>();
        while (Jeweler.IsRerollAvailable())
        {
            prices.Add(Jeweler.GetRerollPrice().Price);
            Jeweler.Reroll();
            _test.Reload();
            // Sorting makes it irrelevant which of the two stats a reroll picks: one holds level 2
            // and the other 0.
            Assert.Equal([0, 2], Jeweler.Description.Stats.Select(statId => Jeweler.GetResultStack()?.GetStat(statId)).Order());
        }

        Assert.Equal([3, 5, 10], prices);
        // Taking the result out and crafting anew makes rerolls available again.
        Slots[0].Remove();
        Slots[1..].ForEach(slot => slot.Add(Ring("mur_ring_1", 1)));
        Jeweler.Craft();
        Assert.True(Jeweler.IsRerollAvailable());
    }

    // The fixed stat is larger than any level, and must never be taken for one.
    private static TestWorld WithBonusChance(int chance) => new($$"""
        {
          "jeweler": { "rings_jeweler": { "upgrade_bonus_chances": [{{chance}}], "convert_bonus_chances": [{{chance}}] } },
          "inventory_stack_stats": { "mur_ring_1": { "armor": { "default": 50 } } }
        }
        """);

    private IInventoryStack Ring(string id, int level)
    {
        var ring = _test.NewStack(id);
        ring.SetStat("strength", level);
        return ring;
    }
}
