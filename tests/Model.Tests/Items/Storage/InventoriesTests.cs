/*
 * Checks how an inventory adds, takes, moves, drags, packs, sorts and splits stacks, and which
 * events it raises. Most tests write the cells before and after as short text: Chest fills an
 * owner's cells from it, the test calls one operation, and Show turns the result back into text
 * for comparison. Broken cells appear in many rows, because they may give a stack away but not
 * receive one.
 */
using Murvel.Model.Items;
using static Murvel.Model.Tests.Items.ItemIds;

namespace Murvel.Model.Tests.Items;

public class InventoriesTests
{
    /// <summary>
    /// xUnit creates the class anew for each case, so no case sees the cells of another.
    /// </summary>
    private readonly TestWorld _test = new();

    /// <summary>
    /// A herb stack holds 20. In the first row 5 of the 10 herbs go to the first cell, 2 to the
    /// third, and the last 3 to the first empty cell. The amount left doesn't tell success for a
    /// sword, which reports 1 whether it landed or not, so the return value is checked too.
    /// </summary>
    [Theory]
    [InlineData("h15 - h18 - -", "h10", "h20 h3 h20 - -", true, 0)]
    [InlineData("h15 t1 t1 t1 t1", "h10", "h20 t1 t1 t1 t1", false, 5)]
    [InlineData("!h15 !- - - -", "h10", "!h15 !- h10 - -", true, 0)]
    [InlineData("s1 - - - -", "s1", "s1 s1 - - -", true, 1)]
    [InlineData("s1 t1 t1 t1 t1", "s1", "s1 t1 t1 t1 t1", false, 1)]
    public void AddingFillsStacksBeforeEmptyCells(string before, string added, string after, bool fits, int left)
    {
        var chest = Chest(before);
        var stack = Stack(added);

        Assert.Equal(fits, chest.Add(stack));
        Assert.Equal((after, left), (Show(chest), stack.GetAmount()));
    }

    /// <summary>
    /// Taking 7 empties the first cell of 5 and takes 2 from the broken one. Asking for 12 yields
    /// the 10 there are, and a negative amount takes nothing. Just the stacks taken whole end up in
    /// the list.
    /// </summary>
    [Theory]
    [InlineData(7, "- t1 !h3 - -", 7, 1)]
    [InlineData(12, "- t1 !- - -", 10, 2)]
    [InlineData(-3, "h5 t1 !h5 - -", 0, 0)]
    public void TakingEmptiesTheEarliestCellsBrokenOrNot(int amount, string after, int taken, int wholeStacks)
    {
        var chest = Chest("h5 t1 !h5 - -");
        var removed = new List<IInventoryStack>();

        Assert.Equal(taken, chest.RemoveStackAmount(Herb, amount, removed));
        Assert.Equal((after, wholeStacks), (Show(chest), removed.Count));
    }

    /// <summary>
    /// A source cell is emptied before the next is touched: 25 herbs are 20 from the first and 5
    /// from the second. What the target has no room for stays in the source.
    /// </summary>
    [Theory]
    [InlineData(Herb, 25, "h15 t1 t1 t1 t1", 5, "h15 h20 s1 - -")]
    [InlineData(Herb, 25, "- - - - -", 25, "- h15 s1 - -")]
    [InlineData(Sword, 1, "t1 t1 t1 t1 t1", 0, "h20 h20 s1 - -")]
    [InlineData(Sword, 0, "- - - - -", 0, "h20 h20 s1 - -")]
    public void MovingLeavesBehindWhatTheOtherOwnerCannotTake(string id, int amount, string target, int moved, string after)
    {
        // The second key gives a second owner; the same key would return the same chest.
        var (from, to) = (Chest("h20 h20 s1 - -"), Chest(target, "other"));
        int before = to.StackAmount(id);

        Assert.Equal(moved, from.MoveStackAmount(id, amount, to));
        Assert.Equal((after, before + moved), (Show(from), to.StackAmount(id)));
    }

    /// <summary>
    /// Like items merge up to the full stack and leave the rest behind, unlike items swap. A stack
    /// may leave a broken cell for an empty one, but a swap is refused there, since it would put
    /// the other stack into the broken cell.
    /// </summary>
    [Theory]
    [InlineData("h5 h18 - - -", "h3 h20 - - -")]
    [InlineData("h2 h18 - - -", "- h20 - - -")]
    [InlineData("h5 t7 - - -", "t7 h5 - - -")]
    [InlineData("!h5 - - - -", "!- h5 - - -")]
    [InlineData("h5 !- - - -", null)]
    [InlineData("!h5 t7 - - -", null)]
    [InlineData("- t7 - - -", null)]
    public void DraggingTheFirstCellOntoTheSecond(string before, string? after)
    {
        var chest = Chest(before);
        var cells = chest.InventoryParts[0].Cells;

        Assert.Equal(after is not null, chest.CheckDragItemTo(cells[0], cells[1]));
        // Called even where the check said no: the drag has to refuse by itself and leave the
        // cells as they were.
        chest.DragItemTo(null, cells[0], chest, cells[1], moveRemainingAmount: false);
        Assert.Equal(after ?? before, Show(chest));
    }

    [Fact]
    public void ASwapIsAnnouncedOnlyWhenBothStacksHaveLanded()
    {
        var chest = Chest("h5 t7 - - -");
        var cells = chest.InventoryParts[0].Cells;
        var events = new List<string>();
        chest.InventoryStackRemoved += stack => events.Add($"-{stack.GetAmount()}");
        chest.InventoryStackAdded += stack => events.Add($"+{stack.GetAmount()}");
        chest.InventoryChanged += _ => events.Add("changed");

        chest.DragItemTo(null, cells[0], chest, cells[1], moveRemainingAmount: false);

        // Both removals come before the first addition, so a listener to additions finds both
        // stacks in their new cells. The chest is source and target at once here, and additions
        // and change are expected twice.
        Assert.Equal(["-5", "-7", "+7", "+5", "changed", "+7", "+5", "changed"], events);
    }

    /// <summary>
    /// The first handler unsubscribes itself while the event is being raised. The second must still
    /// be called, exactly once.
    /// </summary>
    [Fact]
    public void AListenerThatLeavesDoesNotCostTheNextItsTurn()
    {
        var chest = Chest("- - - - -");
        int calls = 0;
        chest.InventoryChanged += Leave;
        chest.InventoryChanged += _ => calls++;

        chest.CallInventoriesChanged();

        Assert.Equal(1, calls);
        void Leave(IInventories inventories) => inventories.InventoryChanged -= Leave;
    }

    /// <summary>
    /// The last number is the count of occupied cells after full packing, whatever cellsNeeded
    /// says. In the third row full packing would leave 2, but with one cell needed Compact stops as
    /// soon as one is free. With 0 it packs everything.
    /// </summary>
    [Theory]
    [InlineData("h7 h20 h5 t9 -", 0, "h12 h20 - t9 -", 3)]
    [InlineData("h15 h15 h15 s1 s1", 0, "h20 h20 h5 s1 s1", 5)]
    [InlineData("t1 t1 h1 h1 h1", 1, "t1 t1 h2 h1 -", 2)]
    [InlineData("!h5 h10 - - -", 0, "!- h15 - - -", 1)]
    public void CompactingPoursTheLastStacksIntoTheFirst(string before, int cellsNeeded, string after, int packed)
    {
        var chest = Chest(before);
        // Asked before Compact, so it must count without moving anything; otherwise the third row
        // would end up packed too far.
        Assert.Equal(packed, chest.CompactCellsCount());

        chest.Compact(cellsNeeded);

        Assert.Equal(after, Show(chest));
    }

    /// <summary>
    /// The tonic in the broken cell keeps its place while the others are sorted around it.
    /// Descending order also turns round the amounts of one item, h9 before h2, but the quest item
    /// stays in front. The result is false when nothing had to move.
    /// </summary>
    [Fact]
    public void SortingFollowsTheItemTableWithQuestItemsFirst()
    {
        var chest = Chest("h9 !t1 s1 h2 q1");

        Assert.True(chest.Sort(desc: false));
        Assert.Equal("q1 !t1 s1 h2 h9", Show(chest));
        Assert.False(chest.Sort(desc: false));
        Assert.True(chest.Sort(desc: true));
        Assert.Equal("q1 !t1 h9 h2 s1", Show(chest));
    }

    [Fact]
    public void SplittingMovesTheSmallerHalf()
    {
        var chest = Chest("h5 q4 t1 - -");
        var cells = chest.InventoryParts[0].Cells;

        // Four fuses can't be split, nor can a single tonic or an empty cell. Of 5 herbs, 3 stay
        // and 2 go to the first empty cell.
        Assert.Equal([true, false, false, false, false], cells.Select(chest.CheckSplit));
        chest.Split(cells[0]);
        Assert.Equal("h3 q4 t1 h2 -", Show(chest));
    }

    [Fact]
    public void AFreeCellCanBeSoughtInTheOtherParts()
    {
        var chest = Chest("t1 !- - - -");
        chest.AddInventory(null, chest.InventoryParts[0].Description);

        // The broken cell at index 1 is empty but skipped. Excluding part 0 then leads to the
        // first cell of the added part.
        Assert.Same(chest.InventoryParts[0].Cells[2], chest.GetFreeCell(Stack("t1")));
        Assert.Same(chest.InventoryParts[1].Cells[0], chest.FindEmptyCell(Stack("t1"), excludeInventoryIndex: 0));
    }

    /// <summary>
    /// Herbs have 8 places in the first cell and 20 in one empty cell, which makes 28, while the
    /// tonics need the other empty cell. The 29th herb would need that cell as well, although
    /// either item alone would fit.
    /// </summary>
    [Fact]
    public void TwoItemsNeverCountOnTheSameEmptyCell()
    {
        var chest = Chest("h12 t20 t20 - -");

        Assert.True(chest.CanAddAll(Amounts(28, 20)));
        Assert.False(chest.CanAddAll(Amounts(29, 20)));
        Dictionary<InventoryStackDescription, int> Amounts(int herbs, int tonics) =>
            new() { [_test.Item(Herb)] = herbs, [_test.Item(Tonic)] = tonics };
    }

    [Fact]
    public void AnOwnerThatIsNoCharacterLoadsOnePart()
    {
        // Announced before the steps that may log it.
        ExpectedLog.Error("Too many inventory parts");
        _test.Chest().AddInventory(null, _test.References.Inventories["character"]);

        _test.Reload();

        Assert.Equal(5, _test.Chest().CellsCount());
    }

    /// <summary>
    /// Read in both directions: Stack goes from letter to id, Show from id to letter. The ids must
    /// therefore differ, and Show throws for an item that has no letter.
    /// </summary>
    private static readonly Dictionary<char, string> _ids = new() { ['h'] = Herb, ['t'] = Tonic, ['s'] = Sword, ['q'] = Fuse };

    private IInventoryStack Stack(string text) => _test.NewStack(_ids[text[0]], int.Parse(text[1..]));

    /// <summary>Cells are written as an item's letter and its amount, "-" when empty, and with "!" before them when broken.</summary>
    private IInventories Chest(string cells, string key = "chest")
    {
        var chest = _test.Chest(key);
        // Zip stops at the shorter side, so a text with too few cells leaves the remaining ones
        // untouched.
        foreach (var (cell, text) in chest.Cells.Zip(cells.Split(' ')))
        {
            cell.IsBroken = text[0] == '!';
            // Looks at the last character, because an empty broken cell is written "!-". The stack
            // goes straight into the cell instead of through the chest's Add, which would pass
            // over a broken one.
            if (text[^1] != '-')
                cell.Add(Stack(text.TrimStart('!')));
        }

        return chest;
    }

    private static string Show(IInventories chest) => string.Join(' ', chest.Cells.Select(cell =>
        (cell.IsBroken ? "!" : "") + (cell.Stack is { } stack ? $"{_ids.First(id => id.Value == stack.Id).Key}{stack.GetAmount()}" : "-")));
}
