using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Items;

/// <summary>
/// All that the player has at hand in one base: the inbox, the bag, the warehouses, the containers and the transport. Payments
/// draw on them in that order. A shortfall is no error, so callers count first.
/// </summary>
public sealed partial class StorageInventories
{
    private const ContainerType Chests = ContainerType.Default | ContainerType.StorageContainer;

    /// <summary>What pays once the bag and the warehouses have run out.</summary>
    private const ContainerType Stores = Chests | ContainerType.Wagon;

    private const ContainerType Refunds = ContainerType.StorageContainer | ContainerType.PlayerInventory | ContainerType.PlayerEquip;

    private const ContainerType Outputs = ContainerType.WorkbenchOutput | ContainerType.Warehouse;

    /// <summary>Containers of other kinds take no part.</summary>
    private static readonly ContainerType[] _orderOfPriority =
        [ContainerType.Storage, ContainerType.StorageContainer, ContainerType.Default, ContainerType.Wagon];

    private readonly World _world;
    private readonly LocationBuildings _buildings;
    private readonly List<ContainerBuildingModel> _containers = [];
    private Action? _changed;

    public StorageInventories(LocationBuildings buildings, World world)
    {
        _world = world;
        _buildings = buildings;
        Warehouses = new WarehousesModel(buildings, world);
        Warehouses.CellChanged += CallChanged;

        buildings.Added += _ => OnBuildingsChanged(removed: null);
        buildings.Removed += OnBuildingsChanged;
        ListContainers(removed: null);
    }

    /// <summary>Something changed in the bag, a warehouse, a container or the transport, or a container came or went.</summary>
    /// <remarks>The player's inventories are followed only while somebody listens: they would keep a discarded location alive.</remarks>
    public event Action? InventoriesChanged
    {
        add
        {
            if (_changed is null)
            {
                Bag.InventoryChanged += OnInventoriesChanged;
                _world.Player.Transport.Inventories.InventoryChanged += OnInventoriesChanged;
            }

            _changed += value;
        }

        remove
        {
            _changed -= value;
            if (_changed is not null)
                return;
            Bag.InventoryChanged -= OnInventoriesChanged;
            _world.Player.Transport.Inventories.InventoryChanged -= OnInventoriesChanged;
        }
    }

    public WarehousesModel Warehouses { get; }

    private IInventories Bag => _world.Player.Character.Inventories;

    /// <summary>How many the player can pay with, not counting the inbox.</summary>
    public int StackAmount(string stackId) => StackAmount(stackId, Stores | ContainerType.PlayerInventory | ContainerType.Warehouse);

    public int StackAmount(string stackId, ContainerType type)
    {
        int sum = Has(type, ContainerType.Warehouse) ? Warehouses.GetAmount(Item(stackId)) : 0;
        foreach (var holding in Holdings(type))
            sum += holding.StackAmount(stackId);
        return sum;
    }

    public int StackAmount(InventoryStackFilterMultiDescription filter)
    {
        int sum = Warehouses.GetAmount(filter);
        foreach (var holding in Holdings(Stores | ContainerType.PlayerInventory))
            sum += holding.StackAmount(filter);
        return sum;
    }

    /// <param name="removedStacks">Collects the stacks that were taken out of cells whole.</param>
    public void RemoveStackAmount(string stackId, int amount, bool allowPayFromInbox, List<IInventoryStack>? removedStacks = null)
    {
        amount = PayFromInbox(stackId, amount, allowPayFromInbox);
        if (amount > 0)
            Pay(stackId, amount - Bag.RemoveStackAmount(stackId, amount, removedStacks), Stores | ContainerType.Warehouse, removedStacks);
    }

    /// <summary>Pays from some kinds of holding only, as a workbench does that repeats a recipe by itself.</summary>
    public void RemoveStackAmountAutoRepeat(
        string stackId, int amount, ContainerType type, bool allowPayFromInbox, List<IInventoryStack>? removedStacks = null) =>
        Pay(stackId, PayFromInbox(stackId, amount, allowPayFromInbox), type, removedStacks);

    /// <summary>Moves items in the order of payment, but never out of the inbox.</summary>
    public void MoveStackAmount(string stackId, int amount, IInventories toInventories)
    {
        amount -= Bag.MoveStackAmount(stackId, amount, toInventories);
        MoveStackAmount(stackId, amount, Stores | ContainerType.Warehouse, toInventories);
    }

    public void MoveStackAmount(string stackId, int amount, ContainerType type, IInventories toInventories)
    {
        if (Has(type, ContainerType.Warehouse))
            amount = Warehouses.MoveAmount(Item(stackId), amount, toInventories);
        foreach (var holding in Holdings(type))
        {
            if (amount <= 0)
                break;
            amount -= holding.MoveStackAmount(stackId, amount, toInventories);
        }
    }

    /// <summary>Room for an item; the count stops once it reaches the need. Empty cells that are counted get reserved.</summary>
    public int StackAmountFreeSpace(InventoryStackDescription stack, ContainerType type, int needAmount, List<IInventoryCell> reservedCells)
    {
        int room = Has(type, ContainerType.Warehouse) ? Warehouses.GetFreeSpace(stack) : 0;
        foreach (var holding in Holdings(type))
        {
            if (room >= needAmount)
                break;
            room += holding.StackAmountFreeSpace(needAmount - room, stack, reservedCells);
        }

        return room;
    }

    public int StackAmountRefundSpace(InventoryStackDescription stack, int needAmount, List<IInventoryCell> reservedCells) =>
        StackAmountFreeSpace(stack, Refunds | ContainerType.Warehouse, needAmount, reservedCells);

    public bool CanAddOutput(InventoryStackDescription stackDescription, int needAmount, List<IInventoryCell> reservedCells) =>
        StackAmountFreeSpace(stackDescription, Outputs, needAmount, reservedCells) >= needAmount;

    /// <summary>Stores a stack in the warehouses, then in containers. It keeps what fits nowhere.</summary>
    /// <returns>Whether all of it was stored.</returns>
    public bool AddOutput(IInventoryStack stack, ContainerType containerType = ContainerType.WorkbenchOutput) =>
        Store(stack, Holdings(containerType));

    /// <inheritdoc cref="AddOutput"/>
    public bool AddRefund(IInventoryStack stack, bool playerInventoryFirst) => Store(stack, Holdings(Refunds, playerInventoryFirst));

    /// <summary>Adds an amount to the warehouses without making stacks, if all of it fits.</summary>
    public bool AddOutputFastCraftIncrement(string stackId, int amount)
    {
        var item = Item(stackId);
        return Warehouses.GetFreeSpace(item) >= amount && Warehouses.IncrementCraftStack(item, amount);
    }

    private static bool Has(ContainerType mask, ContainerType kind) => (mask & kind) != 0;

    private InventoryStackDescription Item(string stackId) => _world.References.InventoryStacks[stackId];

    private int PayFromInbox(string stackId, int amount, bool allowed) =>
        allowed ? _world.Player.ShopInbox.TryTakeStackAmount(stackId, amount) : amount;

    private void Pay(string stackId, int amount, ContainerType type, List<IInventoryStack>? removedStacks)
    {
        if (Has(type, ContainerType.Warehouse))
            amount = Warehouses.RemoveAmount(Item(stackId), amount);
        foreach (var holding in Holdings(type))
        {
            if (amount <= 0)
                break;
            amount -= holding.RemoveStackAmount(stackId, amount, removedStacks);
        }
    }

    private bool Store(IInventoryStack stack, HoldingsWalk holdings)
    {
        if (Warehouses.AddStack(stack))
            return true;

        foreach (var holding in holdings)
        {
            if (holding.Add(stack))
                return true;
        }

        return false;
    }

    private void OnBuildingsChanged(BuildingModel? removed)
    {
        List<ContainerBuildingModel> before = [.. _containers];
        ListContainers(removed);
        if (!_containers.SequenceEqual(before))
            CallChanged();
    }

    /// <param name="removed">A building that is being replaced is still listed while its removal is announced.</param>
    private void ListContainers(BuildingModel? removed)
    {
        _containers.ForEach(container => container.Inventories.InventoryChanged -= OnInventoriesChanged);
        _containers.Clear();
        var present = _buildings.Get<ContainerBuildingModel>().Where(container => container != removed).ToList();
        foreach (var kind in _orderOfPriority)
            _containers.AddRange(present.Where(container => container.Description.ContainerType == kind));
        _containers.ForEach(container => container.Inventories.InventoryChanged += OnInventoriesChanged);
    }

    private void OnInventoriesChanged(IInventories inventories) => CallChanged();

    private void CallChanged() => _changed?.Invoke();
}
