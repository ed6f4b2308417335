/*
 * Moves backpacks, tonics and a quest item between the bag, the worn equipment and a chest, and
 * checks that nothing is lost when the number of cells changes. The bag consists of the player's
 * pockets plus the cells of the worn backpack, 30 for the small one and 45 for the large. Amounts
 * are therefore counted from `_pockets`, so that a test fills the bag exactly to the edge.
 */
using Murvel.Model.Characters;
using Murvel.Model.Items;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Items;

public class BackpackTests
{
    private const string Small = "mur_backpack_1_common";
    private const string Large = "mur_backpack_3_common";

    private readonly TestWorld _test = TestWorld.EmptyHanded();
    private readonly int _pockets;

    /// <summary>
    /// Measured before any backpack is worn, so it counts the pockets alone.
    /// </summary>
    public BackpackTests() => _pockets = _test.Bag.CellsCount();

    private CharacterModel Character => _test.Player.Character;

    private IInventoryCell BackpackCell => Character.Equip.Cells.First(cell => cell.CheckTag("backpack"));

    /// <summary>
    /// The backpack taken off needs a cell of its own. Going from large to small, 29 packed swords
    /// and the large backpack fill the 30 cells exactly, while 30 swords would need a 31st and the
    /// swap is refused.
    /// </summary>
    [Theory]
    [InlineData(Small, Large, 29, true)]
    [InlineData(Large, Small, 29, true)]
    [InlineData(Large, Small, 30, false)]
    public void SwappingBackpacksLosesNothingOrIsRefused(string worn, string other, int packed, bool allowed)
    {
        var swords = _pockets + packed;
        _test.Wear(worn);
        _test.Give(Sword, swords);
        _test.Give(other);
        var cell = _test.Bag.Cells.First(cell => cell.Stack?.Id == other);

        Assert.Equal(allowed, TryDrag(_test.Bag, cell, Character.Equip, BackpackCell));
        _test.Reload();

        Assert.Equal((swords, allowed ? other : worn), (_test.Bag.StackAmount(Sword), BackpackCell.Stack?.Id));
        Assert.Equal(1, _test.Bag.StackAmount(allowed ? worn : other));
    }

    /// <summary>
    /// With room for 2, the 15 wood merge into one pocket cell and the backpack takes the other.
    /// With room for 1, the wood uses it up and the backpack has to stay on.
    /// </summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(1, false)]
    public void ABackpackComesOffOnlyIfThePackedItemsLeaveACellForIt(int room, bool allowed)
    {
        var swords = _pockets - room;
        _test.Wear(Small);
        _test.Give(Sword, swords);
        // Filled cell by cell so that the wood lies in five stacks, which fit into the pockets
        // only once they are merged.
        foreach (var cell in _test.Bag.Cells.Where(cell => cell.IsEmpty()).Take(5))
            cell.Add(_test.NewStack(Wood, 3));

        Assert.Equal(allowed, TryDrag(Character.Equip, BackpackCell, _test.Bag, _test.Bag.Cells.Last()));
        Assert.Equal((swords, 15, allowed ? _pockets : _pockets + 30), (_test.Bag.StackAmount(Sword), _test.Bag.StackAmount(Wood), _test.Bag.CellsCount()));
    }

    [Fact]
    public void ItemsKeepTheirPlacesAndTheSecondQuickCellIsEmptied()
    {
        _test.Wear(Large);
        _test.Bag.InventoryParts[1].Cells[7].Add(_test.NewStack(Wood, 3));
        Character.EquipCells.SecondQuickCell?.Add(_test.NewStack(Tonic, 4));
        _test.Chest().Add(_test.NewStack(Small));

        Assert.True(TryDrag(_test.Chest(), _test.Chest().Cells.First(), Character.Equip, BackpackCell));

        // Wood stays in the same cell of the backpack's part, and the four tonics from the second
        // quick cell move into the bag.
        Assert.Equal((Wood, 4), (_test.Bag.InventoryParts[1].Cells[7].Stack?.Id, _test.Bag.StackAmount(Tonic)));
        _test.Player.EquipHistory.GetBestBackpackCellsCount(out int cells, out _);
        // The history keeps the large backpack's 45, although the small one is now worn.
        Assert.Equal(45, cells);
    }

    [Fact]
    public void WhatIsTooMuchForOneQuickCellGoesOnToTheOther()
    {
        _test.Wear(Large);
        _test.Wear(Tonic, 18);
        _test.Give(Tonic, 5);

        // Two of the five tonics fill the first quick cell from 18 to 20, and the other three go
        // to the second.
        Assert.True(Character.EquipItem(Tonic));
        Assert.Equal((23, 0), (Character.Equip.StackAmount(Tonic), _test.Bag.StackAmount(Tonic)));
    }

    [Fact]
    public void ATornBackpackKeepsItsItemsButTakesNoMore()
    {
        var backpack = (DurabilityInventoryStack)_test.Wear(Small);
        _test.Give(Sword, _pockets + 2);
        backpack.ChangeDurability(-backpack.Durability);
        _test.Reload();

        // Only the pockets count as available, yet the two swords beyond them survive both the
        // tear and the reload.
        Assert.Equal((_pockets, _pockets + 2), (_test.Bag.AvailableCellsCount(), _test.Bag.StackAmount(Sword)));
        Assert.False(_test.Bag.Add(_test.NewStack(Wood)));

        (BackpackCell.Stack as DurabilityInventoryStack)?.ChangeDurability(1);
        // One point of durability is enough to open the cells again. The backpack is fetched from
        // its cell for this, since `backpack` dates from before the reload.
        Assert.True(_test.Bag.Add(_test.NewStack(Wood)));
    }

    [Fact]
    public void AQuestItemStaysWithThePlayer()
    {
        _test.Give(Fuse);
        var cell = _test.Bag.Cells.First();

        Assert.False(_test.Bag.CheckDragItemTo(cell, _test.Chest().Cells.First()));
        Assert.True(_test.Bag.CheckDragItemTo(cell, _test.Bag.Cells.Last()));
    }

    /// <summary>
    /// Drags only if the check permits it and returns the answer of the check, not of the drag, so
    /// callers must compare contents afterwards.
    /// </summary>
    private bool TryDrag(IInventories from, IInventoryCell fromCell, IInventories to, IInventoryCell toCell)
    {
        bool allowed = from.CheckDragItemTo(fromCell, toCell);
        if (allowed)
            from.DragItemTo(Character, fromCell, to, toCell, moveRemainingAmount: false);
        return allowed;
    }
}
