/*
 * Ties an owner's inventory parts to their saved records and passes their events on. AttachPart
 * and RemoveInventory subscribe and unsubscribe the same three part events, so a detached part no
 * longer reports here. A change in a cell reaches its part, then OnPartChanged, then
 * CallInventoriesChanged, which calls the listeners unless an exchange is running. _data and
 * InventoryParts have to keep the same order and length, so parts are added and removed through
 * the methods here.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Items;

/// <summary>The parts of one owner over its saved list: part i is built over record i.</summary>
public sealed partial class Inventories : IInventories
{
    /// <summary>
    /// A plain list instead of a delegate, because CallInventoriesChanged must notice listeners
    /// that come or go during the calls.
    /// </summary>
    private readonly List<InventoriesChangedHandler> _changedHandlers = [];
    private readonly List<InventoryData> _data;
    private readonly World _world;

    /// <summary>Holds back <see cref="InventoryChanged"/> while two stacks are in the air.</summary>
    private bool _isExchange;

    public Inventories(List<InventoryData> data, World world)
        : this(data, null, world)
    {
    }

    public Inventories(List<InventoryData> data, CharacterModel? character, World world)
    {
        _data = data;
        _world = world;
        // Only a character may have several parts. For any other owner the surplus records are
        // deleted from the saved list itself.
        if (character is null && data.Count > 1)
        {
            GameLog.Error($"Too many inventory parts. inventory {data[0].Id}");
            data.RemoveRange(1, data.Count - 1);
        }

        foreach (var record in data)
            AttachPart(new Inventory(character, world.References.Inventories[record.Id], record, world));
    }

    public event InventoriesChangedHandler? InventoryChanged
    {
        add
        {
            if (value is not null)
                _changedHandlers.Add(value);
        }
        remove
        {
            if (value is not null)
                _changedHandlers.Remove(value);
        }
    }

    public event InventoriesAddInventoryHandler? InventoryAdded;
    public event InventoriesRemoveInventoryHandler? InventoryRemoved;
    public event Action<IInventoryStack>? InventoryStackAdded;
    public event Action<IInventoryStack>? InventoryStackRemoved;

    public List<IInventory> InventoryParts { get; } = [];

    /// <summary>
    /// Each read starts a new walk over the current parts, in their order.
    /// </summary>
    public CellWalk Cells => new(InventoryParts);

    public void AddInventory(CharacterModel? character, InventoryDescription description)
    {
        var record = new InventoryData();
        // Built before either list is touched, so an exception here leaves both as they were. The
        // constructor also writes the id into the new record.
        var part = new Inventory(character, description, record, _world);
        _data.Add(record);
        AttachPart(part);
        CallInventoryAdded(part);
        CallInventoriesChanged();
    }

    /// <summary>
    /// When strict, an index past the end throws; otherwise it is ignored, though the change is
    /// still announced. A negative index throws in both cases.
    /// </summary>
    public void RemoveInventory(int index, bool strict)
    {
        if (strict || index < InventoryParts.Count)
        {
            var part = InventoryParts[index];
            part.Changed -= OnPartChanged;
            part.InventoryCellStackAdded -= OnCellStackAdded;
            part.InventoryCellStackRemoved -= OnCellStackRemoved;
            InventoryParts.RemoveAt(index);
            // Listeners find the part gone from InventoryParts, while its record leaves the saved
            // list only after they return.
            CallInventoryRemoved(part);
            _data.RemoveAt(index);
        }

        CallInventoriesChanged();
    }

    public void SetTakeOnly(bool takeOnly)
    {
        foreach (var cell in Cells)
            cell.IsTakeOnly = takeOnly;
    }

    public void SetPutOnly(bool isPutOnly)
    {
        foreach (var cell in Cells)
            cell.IsPutOnly = isPutOnly;
    }

    public void ClearCells()
    {
        foreach (var cell in Cells)
            cell.Remove();
        CallInventoriesChanged();
    }

    /// <summary>
    /// Only this event is held back during an exchange; the events for added and removed stacks
    /// still go out.
    /// </summary>
    public void CallInventoriesChanged()
    {
        if (_isExchange)
            return;

        // By position, so that a listener added meanwhile is called too.
        for (int i = 0; i < _changedHandlers.Count; i++)
        {
            // Suppose A, B and C listen and A unsubscribes while it is called. B then sits at
            // position 0, so i steps back to -1 and the loop's increment returns to B.
            var handler = _changedHandlers[i];
            handler(this);

            // A listener that has unsubscribed must not make the next one lose its turn.
            if (i < _changedHandlers.Count && !ReferenceEquals(_changedHandlers[i], handler) && !_changedHandlers.Contains(handler))
                i--;
        }
    }

    public void CallInventoryAdded(IInventory part) => InventoryAdded?.Invoke(this, part);

    public void CallInventoryRemoved(IInventory part) => InventoryRemoved?.Invoke(this, part);

    public void CallStackAdded(IInventoryStack stack) => InventoryStackAdded?.Invoke(stack);

    public void CallStackRemoved(IInventoryStack stack) => InventoryStackRemoved?.Invoke(stack);

    /// <summary>
    /// Raises no event, so the constructor can use it for saved parts. Any subscription added here
    /// needs its counterpart in RemoveInventory.
    /// </summary>
    private void AttachPart(IInventory part)
    {
        InventoryParts.Add(part);
        part.Changed += OnPartChanged;
        part.InventoryCellStackAdded += OnCellStackAdded;
        part.InventoryCellStackRemoved += OnCellStackRemoved;
    }

    private void OnPartChanged(IInventory part) => CallInventoriesChanged();

    private void OnCellStackAdded(IInventory part, IInventoryCell cell, IInventoryStack stack) => CallStackAdded(stack);

    private void OnCellStackRemoved(IInventory part, IInventoryCell cell, IInventoryStack stack) => CallStackRemoved(stack);
}
