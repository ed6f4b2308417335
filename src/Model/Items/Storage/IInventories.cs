using Murvel.Model.Characters;

namespace Murvel.Model.Items;

public delegate void InventoriesChangedHandler(IInventories inventories);

public delegate void InventoriesAddInventoryHandler(IInventories inventories, IInventory inventory);

public delegate void InventoriesRemoveInventoryHandler(IInventories inventories, IInventory inventory);

/// <summary>
/// All items of one owner, in one or more parts. Every operation goes through the parts and their cells in order and takes the
/// first cell that fits.
/// </summary>
public interface IInventories
{
    /// <summary>Raised several times by most operations.</summary>
    event InventoriesChangedHandler? InventoryChanged;

    event InventoriesAddInventoryHandler? InventoryAdded;
    event InventoriesRemoveInventoryHandler? InventoryRemoved;

    /// <summary>Also raised for stacks that only changed their place or were merged.</summary>
    event Action<IInventoryStack>? InventoryStackAdded;

    event Action<IInventoryStack>? InventoryStackRemoved;

    /// <summary>The player has the bag and, while wearing one, the backpack's cells.</summary>
    List<IInventory> InventoryParts { get; }

    CellWalk Cells { get; }

    void AddInventory(CharacterModel? character, InventoryDescription description);

    /// <summary>Drops a part with all it holds.</summary>
    /// <param name="strict">Whether an index beyond the last part is an error.</param>
    void RemoveInventory(int index, bool strict);

    void SetTakeOnly(bool takeOnly);
    void SetPutOnly(bool isPutOnly);
    void ClearCells();
    void CallInventoriesChanged();
    void CallStackAdded(IInventoryStack stack);

    /// <summary>The stacks of items with a tag, except those in the cells for <paramref name="ignoreTags"/>.</summary>
    IEnumerable<T> GetStacks<T>(string itemTag, List<string>? ignoreTags = null)
        where T : IInventoryStack;

    IEnumerable<IInventoryStack> GetAllStacks();

    /// <summary>Appends to the list.</summary>
    void GetAllStacksNoAlloc(List<IInventoryStack> output);

    IEnumerable<IInventoryStack> GetStacksWithStat(string statId, int statValue);
    IInventoryStack? GetStack(string stackId);
    IInventoryStack? GetStackFromCellWithTag(string tag);
    bool HasStackWithTag(string includeTagId, string? excludeTagId = null);

    /// <summary>The sum of a stat over the items with a tag, or over all without one.</summary>
    float GetStatAmount(string statId, string? tag = null);

    int StackAmount(string stackId);
    int StackAmount(InventoryStackFilterMultiDescription filter);
    int GetStacksAmount(InventoryStackFilterMultiDescription filter);

    /// <summary>The tags that the cells ask for, each once.</summary>
    List<string> BuilderPutAllHelperGetTagsFromInventories();

    bool IsEmpty();
    int CellsCount();

    /// <summary>Cells that are not broken.</summary>
    int AvailableCellsCount();

    /// <summary>Cells with a stack, broken ones included.</summary>
    int OccupiedCellsCount();

    /// <summary>Empty cells that are not broken.</summary>
    int EmptyCellsCount();

    /// <summary>Empty cells that are not broken and accept the item.</summary>
    int FreeCellsCount(InventoryStackDescription stack);

    IInventoryCell? GetFreeCell(IInventoryStack stack);

    /// <summary>The same, but not in one of the parts.</summary>
    IInventoryCell? FindEmptyCell(IInventoryStack stack, int excludeInventoryIndex);

    /// <summary>
    /// Fills up stored stacks and puts the rest into an empty cell. A counted stack is left with what didn't fit; any other is
    /// copied and stays as it is.
    /// </summary>
    /// <returns>Whether all of it was placed.</returns>
    bool Add(IInventoryStack stack);

    /// <summary>Whether all these amounts fit at once; false when there are none.</summary>
    bool CanAddAll(IReadOnlyDictionary<InventoryStackDescription, int>? stacks);

    int StackAmountFreeSpace(InventoryStackDescription stack);

    /// <summary>Room for an item, up to the needed amount. Empty cells count only if not reserved yet, and are then reserved.</summary>
    int StackAmountFreeSpace(int needAmount, InventoryStackDescription stack, List<IInventoryCell> reservedCells);

    /// <summary>Whether one stored stack can take the whole of this one.</summary>
    bool CheckMerge(IInventoryStack stack);

    /// <summary>The room in the first stored stack of the same item that has at least <paramref name="minimum"/>, or 0.</summary>
    int GetAvailableMerge(IInventoryStack stack, int minimum);

    /// <param name="removedStacks">Collects the stacks that were removed whole.</param>
    /// <returns>How many were taken.</returns>
    int RemoveStackAmount(string stackId, int amount, List<IInventoryStack>? removedStacks = null);

    /// <returns>How many were moved; what the other owner has no room for stays here.</returns>
    int MoveStackAmount(string stackId, int amount, IInventories toInventories);

    /// <summary>Puts copies of a stack, with the old amounts, in the place of an item; without one the item is just removed.</summary>
    void ReplaceAllStacks(string oldStackId, IInventoryStack? stackPrefab);

    /// <summary>Empties the cell that holds this very stack.</summary>
    void RemoveStack(IInventoryStack stack);

    bool CheckSplit(IInventoryCell? cell);

    /// <summary>Moves the smaller half of a stack into an empty cell.</summary>
    void Split(IInventoryCell? cell);

    bool CheckDragItemTo(IInventoryCell cellFrom, IInventoryCell cellTo);

    /// <summary>Merges or swaps the stacks of two cells, once <see cref="CheckDragItemTo"/> has allowed it.</summary>
    /// <param name="character">Whose backpack it is, if a worn one is involved.</param>
    /// <param name="moveRemainingAmount">What doesn't fit into the target stack goes anywhere into the other owner.</param>
    void DragItemTo(
        CharacterModel? character, IInventoryCell cellFrom, IInventories toInventories, IInventoryCell cellTo, bool moveRemainingAmount);

    /// <summary>Takes in the stacks of a backpack that is no longer worn.</summary>
    void FreeUpBackpack(CharacterModel character, IInventory backpackPart);

    /// <summary>Pours like stacks together, until that many cells were freed; 0 goes on to the end.</summary>
    void Compact(int freeCellsNeeded);

    /// <summary>How many cells the items would need if like stacks were poured together.</summary>
    int CompactCellsCount();

    /// <summary>Lays out the stacks of the unbroken cells anew, quest items first.</summary>
    /// <returns>Whether any stack moved.</returns>
    bool Sort(bool desc);
}
