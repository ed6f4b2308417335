/*
 * Checks how worn items change the character's stats and that taking them off or breaking them
 * undoes it. Some kinds of equip effect add up across items, while for others the last item put on
 * replaces the value. `Snapshot` turns the affected stats into one string, so that before and
 * after can be compared as a whole. Tests that redefine how armour works build their own world;
 * the others share `_test`.
 */
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Shared.Selection;

namespace Murvel.Model.Tests.Items;

public class WornStatsTests
{
    private readonly TestWorld _test = TestWorld.EmptyHanded();

    private CharacterModel Character => _test.Player.Character;

    /// <summary>
    /// The hat gives 25 and the body armour 45. With `stat` the later one counts alone, with the
    /// tier kind they make 70.
    /// </summary>
    [Theory]
    [InlineData("stat", 45)]
    [InlineData("location_tier_damage_absorb", 25 + 45)]
    public void OfALikeStatTheLastItemCountsUnlessItsKindAddsUp(string kind, float both)
    {
        var test = TestWorld.EmptyHanded(
            $$"""{ "stats": { "armor": { "equip": { "type": "{{kind}}", "location_tier": "2" } } } }""");
        var hat = test.Wear("mur_armor_hat_1_common");
        test.Wear("mur_armor_body_2_common");
        test.Reload();
        Assert.Equal(both, GetArmor());

        test.Character.Equip.RemoveStackAmount(hat.Id, 1);
        // Under `stat`, taking off the hat clears the value even though the body armour is still
        // worn. Under the adding kind only the hat's 25 goes.
        Assert.Equal(kind == "stat" ? 0 : 45, GetArmor());

        float GetArmor()
        {
            var stats = test.Character.Stats;
            return kind == "stat" ? stats.Armor.Amount : stats.LocationTierDamageAbsorb.GetAmount("2");
        }
    }

    [Fact]
    public void NothingThatIsWornTogetherTakesTheOthersStats()
    {
        // Fights ask each piece for its armour; the wearer's own only tells that there is some.
        Type[] adding =
        [
            typeof(ElementResistanceStatEquipStatDescription), typeof(LocationTierDamageAbsorbEquipStatDescription),
            typeof(MoveSpeedIncrementStatEquipStatDescription),
        ];
        // Pairs every replacing stat with the places whose items can give it. Items for the same
        // place cannot be worn together, so after `Distinct` a stat may be left with one place
        // only.
        var worn =
            from item in _test.References.InventoryStacks.Values
            where item.EquipBehaviour is not null
            from cell in Character.Equip.Cells
            where cell.Check(item)
            from stat in item.Stats.Keys
            where stat != "armor" && _test.References.Stats[stat].Equip is { } equip && !adding.Contains(equip.GetType())
            select (stat, cell.Tag);

        // A stat that an item lists counts even at 0, in place of another item's.
        Assert.All(worn.Distinct().GroupBy(each => each.stat), places => Assert.Single(places));
    }

    [Fact]
    public void ProtectionForOneTierHoldsOnlyThereAndWhileItIsWorn()
    {
        var test = TestWorld.EmptyHanded(
            """{ "stats": { "armor": { "equip": { "type": "location_tier_damage_absorb", "location_tier": "2" } } } }""");
        var absorb = test.Character.Stats.LocationTierDamageAbsorb;

        var hat = test.Wear("mur_armor_hat_1_common");
        // The armour counts for tier 2 alone; a lookup for tier 1 finds 0.
        Assert.Equal((0, hat.GetStat("armor")), (absorb.GetAmount("1"), absorb.GetAmount("2")));

        test.Character.Equip.ClearCells();
        Assert.Equal(0, absorb.GetAmount("2"));
    }

    [Fact]
    public void AnItemGivesNothingWhileItIsBroken()
    {
        string bare = Snapshot();
        var boots = (DurabilityInventoryStack)_test.Wear("mur_armor_boots_4_common");
        string shod = Snapshot();
        Assert.NotEqual(bare, shod);

        // Breaking must take the stats away at once, while the boots are still worn.
        boots.ChangeDurability(-boots.Durability);
        Assert.Equal(bare, Snapshot());
        boots.ChangeDurability(3);
        // The second repair meets boots that already work and must not add their stats again.
        boots.ChangeDurability(3);
        Assert.Equal(shod, Snapshot());

        boots.ChangeDurability(-6);
        // The boots are broken at this point, so taking them off must not subtract their stats a
        // second time.
        Character.Equip.ClearCells();
        Assert.Equal(bare, Snapshot());
    }

    [Fact]
    public void WearIsToldToWhoeverShowsTheItemsCell()
    {
        _test.Wear("mur_armor_boots_4_common");
        var cell = Character.Equip.Cells.First(each => !each.IsEmpty());
        int told = 0;
        cell.Changed += _ => told++;

        EquipmentWear.Wear((DurabilityInventoryStack)cell.Stack!, 1, Character.Equip, Character, _test.World);

        // Exactly once: a missed event would leave the shown cell stale, and a second would mean
        // the change is reported twice.
        Assert.Equal(1, told);
    }

    [Fact]
    public void AllEquipmentPutOnAndTakenOffInAnyOrderLeavesTheStatsAsTheyWere()
    {
        string bare = Snapshot();
        // The fixed seed gives the same order on every run, so a failure can be repeated.
        var random = new Random(1);
        var gear = _test.References.InventoryStacks.Values.Where(item => item.IsEquipment()).ToList();
        foreach (var item in Enumerable.Repeat(gear, 5).SelectMany(items => random.Shuffle(items.ToList())))
        {
            var stack = item.CreateStack(_test.World);
            // Sets each stat to 2, so that none is 0 and an effect left behind can show up.
            stack.GetStats().ForEach(statId => stack.SetStat(statId, 2));
            var cell = Character.Equip.Cells.First(cell => cell.Check(item));
            // The first cell that fits may still hold gear from an earlier turn, so it is cleared
            // before the new stack goes in.
            cell.Remove(stack);
            cell.Add(stack);
        }

        // Makes sure the gear left some effect, without which the final comparison would prove
        // nothing.
        Assert.NotEqual(bare, Snapshot());
        random.Shuffle(Character.Equip.Cells.ToList()).ForEach(cell => cell.Remove());
        Assert.Equal(bare, Snapshot());
    }

    /// <summary>
    /// Compares printed values, so even a small rounding drift that shows in the digits counts as a
    /// difference. A stat that the character lacks prints as nothing, and the number of bag cells
    /// covers backpacks.
    /// </summary>
    private string Snapshot()
    {
        var stats = Character.Stats;
        return string.Join(' ', (object?[])
        [
            stats.Health.Maximum,
            stats.MoveSpeed.Amount,
            stats.ElementEffectiveness.Amount,
            _test.Bag.CellsCount(),
            .. _test.References.Stats.Keys.Select(id => $"{stats.GetDynamicStat(id)?.Amount}{stats.GetHardPointStat(id)?.Amount}"),
            .. _test.References.Elements.Values.Select(element =>
                (stats.ElementResistance.GetResistanceAmount(element), stats.ElementEffectiveness.GetModifierFromArmbandForPet(element))),
        ]);
    }
}
