/*
 * Covers the stack itself: amounts, merging, stats, durability, augmentations, and what becomes of
 * its saved record. A design adds a `blade` and a `gem` with round numbers, so that expected
 * values can be worked out by hand. Several tests start from a data record instead of a new stack,
 * because loading corrects that record and the inventory goes on saving through it.
 */
using Murvel.Model.Items;
using Murvel.Shared.Data;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Items;

public class StackTests
{
    private const string Design = """
        {
          "inventory_stacks": {
            "blade": { "version": "1.0.0", "type": "durability" },
            "gem": { "version": "1.0.0", "type": "single" }
          },
          "inventory_stack_stats": {
            "blade": {
              "damage": { "1": 10, "5": 20, "per_level_after_max": 2, "fluct_min": 0, "fluct_max": 0.2 },
              "max_durability": { "default": 100 }
            },
            "gem": { "damage": { "default": 3 }, "max_durability": { "default": 50 }, "armor": { "default": 7 } }
          }
        }
        """;

    private readonly TestWorld _test = new(Design);

    /// <summary>
    /// The stack starts at 15 of 20. Adding 10 leaves 5 over, and taking 30 leaves -15 unmet. The
    /// case of `int.MaxValue` would overflow if the sum were formed first, and a change of 0 must
    /// raise no event.
    /// </summary>
    [Theory]
    [InlineData(10, 20, 5)]
    [InlineData(-30, 0, -15)]
    [InlineData(int.MaxValue, 20, int.MaxValue - 5)]
    [InlineData(0, 15, 0)]
    public void AnAmountStaysInItsRangeAndTheRestComesBack(int diff, int amount, int rest)
    {
        var stack = _test.NewStack(Herb, 15);
        int events = 0;
        stack.AmountChanged += (_, _, _) => events++;

        Assert.Equal(rest, stack.ChangeAmount(diff));
        Assert.Equal((amount, diff == 0 ? 0 : 1), (stack.GetAmount(), events));
    }

    /// <summary>
    /// Five of the 8 herbs fill the target to 20 and 3 stay behind in the source. Even goods that
    /// were only partly moved decide whether the target remains loot.
    /// </summary>
    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void AMergedStackIsLootOnlyIfBothWere(bool targetIsLoot, bool sourceIsLoot, bool expected)
    {
        var (target, source) = (_test.NewStack(Herb, 15), _test.NewStack(Herb, 8));
        (target.IsLoot, source.IsLoot) = (targetIsLoot, sourceIsLoot);

        target.Merge(source);

        Assert.Equal((20, 3, expected), (target.GetAmount(), source.GetAmount(), target.IsLoot));
    }

    /// <summary>
    /// Damage moves in steps, not along a line: level 4 still uses the 10 of level 1. A spread of
    /// -1, 0 and 1 stands for 0, 10 and 20 percent more, so level 4 gives 11 and level 5 gives 24.
    /// Level 8 is three past the last entry: 20 + 3 × 2 = 26.
    /// </summary>
    [Theory]
    [InlineData(1, -1, 10)]
    [InlineData(4, 0, 11)]
    [InlineData(5, 1, 24)]
    [InlineData(8, -1, 26)]
    public void AStatFollowsLevelAndSpread(int level, float fluct, float expected)
    {
        var blade = _test.NewStack("blade");
        Assert.Equal(1, blade.GetLevel());

        blade.SetLevel(level);
        blade.SetFluct("damage", fluct);

        Assert.Equal(expected, blade.GetStat("damage"), 1e-4);
    }

    /// <summary>
    /// Corruption of 0.25 lowers the maximum from 100 to 75, and the share applies to that. Half is
    /// 37.5 and becomes 38; 0.004 is 0.3 and becomes 1, so an item with a little left does not load
    /// as broken.
    /// </summary>
    [Theory]
    [InlineData(0.5, 38)]
    [InlineData(0.004, 1)]
    [InlineData(0, 0)]
    public void DurabilityIsAShareOfTheCorruptedMaximum(double share, int points)
    {
        var data = new DurabilityInventoryStackData { Id = "blade", Durability = share, Corruption = 0.25 };
        var blade = (DurabilityInventoryStack)InventoryCell.CreateInventoryStackFromData(data, _test.World);

        Assert.Equal((75, points, points == 0), (blade.MaxDurability, blade.Durability, blade.IsBroken));
    }

    [Fact]
    public void FractionsOfWearAddUpAndCorruptionHasALimit()
    {
        var blade = _test.NewWorn("blade");
        // Three times 0.3 is less than a whole point, so the visible durability stays at 100.
        for (int i = 0; i < 3; i++)
            blade.ChangeDurability(-1, 0.3);
        Assert.Equal(100, blade.Durability);

        blade.ChangeDurability(-1, 0.3);
        // The fourth makes 1.2: one point is taken, and the other 0.2 is kept in millionths.
        Assert.Equal((99, -200_000), (blade.Durability, blade.MicroDurability));
        // Only one point is missing, so 4 of the 5 come back.
        Assert.Equal(4, blade.ChangeDurability(5));

        blade.Corrupt(0.5);
        blade.Corrupt(0.5);
        // Two corruptions of one half do not destroy the blade; 25 of its 100 points remain.
        Assert.Equal(25, blade.Durability);
    }

    [Fact]
    public void AugmentationsAddTheirStatsAndSurviveAReload()
    {
        var blade = _test.NewWorn("blade");
        // The lowest spread adds nothing, which fixes the damage at 10 instead of a random value.
        blade.SetFluct("damage", -1);
        blade.AddAugmentation(_test.NewStack("gem"));
        blade.ChangeDurability(-30);
        _test.Chest().Add(blade);

        _test.Reload();

        var loaded = Assert.IsType<DurabilityInventoryStack>(_test.Chest().GetStack("blade"));
        Assert.True(loaded.LooksEqual(blade));
        // The gem adds 3 damage and 50 maximum durability. Current durability rose along with the
        // maximum to 150 before the 30 were taken off.
        Assert.Equal((13f, 120, 150), (loaded.GetStat("damage"), loaded.Durability, loaded.MaxDurability));
        Assert.Equal(blade.InstanceId, loaded.InstanceId);
        // Stats that blade and gem share are listed once, and the gem's own armour comes last.
        Assert.Equal(["damage", "max_durability", "item_level", "armor"], loaded.GetStats());

        loaded.RemoveAugmentation(loaded.GetAugmentations()[0]);
        Assert.Equal((100, false), (loaded.MaxDurability, loaded.HasStat("armor")));
        // The saved record must lose the gem too, or the next load would bring it back.
        Assert.Empty(loaded.GetData().Augmentations);
    }

    [Fact]
    public void LoadingDropsWhatTheItemTypeNoLongerHas()
    {
        var data = new InventoryStackData
        {
            Id = Ring,
            Stats = { ["strength"] = 99, ["luck"] = 1 },
            Flucts = { ["strength"] = 0.5f },
            Augmentations = [new InventoryStackData { Id = "retired" }],
        };

        // The result is ignored on purpose: creating the stack corrects the record in place, and
        // that is what the test reads. Strength drops from 99 to 3, and the unknown stat, the
        // spread and the unknown augmentation disappear.
        InventoryCell.CreateInventoryStackFromData(data, _test.World);

        Assert.Equal(new Dictionary<string, float> { ["strength"] = 3 }, data.Stats);
        Assert.Empty(data.Flucts);
        Assert.Empty(data.Augmentations);
    }

    [Fact]
    public void ARecordOfAnotherKindIsCarriedOverAndSavedFromThenOn()
    {
        // This record is of the plain kind and has no amount, although herbs are counted.
        var saved = new InventoryData { Id = "mur_inventory_loot_5", Cells = { ["0"] = new() { Stack = new() { Id = Herb } } } };
        var chest = new Inventories([saved], _test.World);

        chest.Add(_test.NewStack(Herb, 4));

        // The plain record counted as one herb, and four more make 5. The cell of the saved
        // inventory must now hold the new kind of record, or the amount would not be saved.
        Assert.Equal(5, Assert.IsType<LimitedInventoryStackData>(saved.Cells["0"].Stack).Amount);
    }

    [Theory]
    [InlineData(-1, "rough")]
    [InlineData(0, "sound")]
    [InlineData(0.5, "fine")]
    [InlineData(1, "masterwork")]
    public void TheSpreadEarnsARating(float fluct, string rating)
    {
        var sword = _test.NewWorn(Sword);
        // Gives all stats the same spread, so the rating does not depend on how they are weighed
        // against each other.
        sword.GetStats().ForEach(statId => sword.SetFluct(statId, fluct));

        Assert.Equal(rating, sword.Rating?.Id);
        // A clone has to carry the spread along, since its rating follows from it.
        Assert.Equal(rating, ((DurabilityInventoryStack)sword.Clone()).Rating?.Id);
    }

    [Fact]
    public void ReadingAStatAllocatesNothing()
    {
        var blade = _test.NewStack("blade");
        blade.AddAugmentation(_test.NewStack("gem"));
        var chest = _test.Chest();
        chest.Add(blade);

        // Everything is built beforehand, so only the reads are measured: a stat with an
        // augmentation, a sum over the chest, and the count of an item that is not there.
        Assert.Equal(0, Garbage.Of(() => _ = blade.GetStat("damage") + chest.GetStatAmount("armor") + chest.StackAmount(Wood)));
    }
}
