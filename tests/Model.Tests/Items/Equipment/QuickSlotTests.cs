/*
 * Drinks from a quick cell until nothing is left and checks what refills it from the bag. The
 * local `Drink` uses up one item and returns the id of whatever lies in the cell afterwards, or
 * null.
 */
using Murvel.Model.Items;

namespace Murvel.Model.Tests.Items;

public class QuickSlotTests
{
    private readonly TestWorld _test = TestWorld.EmptyHanded();

    [Fact]
    public void TheLastTonicIsFollowedByMoreOfTheSameAndThenByThoseOfAnotherTier()
    {
        var hero = _test.Player.Character;
        var cell = hero.EquipCells.QuickCell!;
        cell.Add(_test.NewStack("mur_consumable_heal_tonic_2"));
        _test.Give("mur_consumable_heal_bandage_2", 5);
        _test.Give("mur_consumable_heal_tonic_1", 3);
        _test.Give("mur_consumable_heal_tonic_2");

        Assert.Equal("mur_consumable_heal_tonic_2", Drink());
        Assert.Equal("mur_consumable_heal_tonic_1", Drink());
        // The whole stack of three moved over, so two more drinks leave one tonic and the last
        // empties the cell. The five bandages stay in the bag.
        Assert.Equal((3, 0), (cell.Stack!.GetAmount(), _test.Bag.StackAmount("mur_consumable_heal_tonic_1")));
        Drink();
        Drink();
        Assert.Null(Drink());

        string? Drink()
        {
            new ItemUse(hero, hero.Equip, cell, cell.Stack!).Eat(slot: null, _test.World);
            return cell.Stack?.Id;
        }
    }
}
