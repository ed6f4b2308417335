using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>
/// Turns paid recipes into items. Each entry of its queue is some units of one recipe, with an output cell of its own in which
/// results wait that the storage can't take. An idle workbench has one entry for ever, which runs until its cell is full.
/// </summary>
[TypeKey<BaseWorkbench>("regular")]
public partial class RegularWorkbench : BaseWorkbench
{
    private const string WorkbenchSubSource = "workbench";

    private readonly WorkbenchData _data;
    private readonly List<CraftQueueItemData> _queue;
    private bool _electricityUnavailable;

    public RegularWorkbench(WorkbenchDescription description, WorkbenchBuildingData buildingData, BuildingModel building, World world)
        : base(description, building, world)
    {
        _data = DataOf<WorkbenchData>(buildingData, description);
        _queue = _data.CraftQueue;
        var system = References.WorkbenchSystem;
        OutputInventories = SavedInventories.Open(_data.OutputInventories, system.OutputInventory, world);
        AugmentationInventories = SavedInventories.Open(_data.AugmentationInventories, system.AugmentationsInventory, world);
        AugmentationInventories.SetPutOnly(true);
        WorkbenchAugmentations = new WorkbenchAugmentations(AugmentationInventories, building);
        if (_data.LastUpdateTs <= 0 && !description.ManualCraft)
            _data.LastUpdateTs = Now;

        ValidateAndFixCraftQueue();
        UpdateStopReason();
        if (IsIdle && _queue.Count != 1)
        {
            _queue.Clear();
            _queue.Add(new CraftQueueItemData { RecipeId = description.RecipeIds[0], Amount = 1 });
        }
    }

    public sealed override IInventories OutputInventories { get; }

    public sealed override IInventories AugmentationInventories { get; }

    public sealed override WorkbenchAugmentations WorkbenchAugmentations { get; }

    public sealed override IReadOnlyList<CraftQueueItemData> CraftQueue => _queue;

    public virtual int CraftQueueLimit => 4;

    public bool HasCraftQueue => CraftQueueLimit > 1;

    /// <summary>How many entries advance at the same time.</summary>
    public int ProductionSlotsCount => Math.Min(CraftQueueLimit, 1 + WorkbenchAugmentations.AdditionalProductionSlotsCount);

    public int Tier => Building.Description.Tier;

    public bool AutoRepeat => _data.AutoRepeat;

    /// <summary>It would produce by itself, but the player has told it not to repeat.</summary>
    public bool IsSwitchedOff => IsIdle && !AutoRepeat;

    public IReadOnlyList<IInventoryCell> OutputCells => OutputInventories.InventoryParts[0].Cells;

    public virtual string AnalyticsSource => "craft";

    public string AnalyticsSubSource => WorkbenchSubSource;

    /// <summary>Its queue may hold recipes that its description doesn't list.</summary>
    protected virtual bool UseRepairRecipeIds => false;

    private bool IsIdle => Description.IdleBehaviour;

    private StorageInventories? HomeStorage => World.GlobalMap.HomeBuilder?.StorageInventories;

    public CraftQueueItemData? GetItem(int index) => _queue.IsInRange(index) ? _queue[index] : null;

    /// <summary>The results of an entry that wait in its cell.</summary>
    public IInventoryStack? GetItemStack(int index) => GetItem(index) is { } item ? CellOf(item).Stack : null;

    /// <summary>The room in an entry's cell that its queued units won't need.</summary>
    public int GetVacantStackAmount(int index) =>
        GetItem(index) is { } item ? Math.Max(ResultOf(item).MaxAmount - GetTotalAmount(index, AmountIn(item)), 0) : 0;

    public override int GetFirstItemVacantStackAmount() => GetVacantStackAmount(0);

    public int GetTotalAmount(int itemIndex, int stackAmount) =>
        stackAmount + (GetItem(itemIndex) is { } item ? item.Amount * RecipeOf(item).ResultAmount : 0);

    /// <summary>-1 when every cell belongs to an entry.</summary>
    public int GetVacantOutputCellIndex()
    {
        for (int cell = 0; cell < OutputCells.Count; cell++)
        {
            if (!IsCellUsed(cell))
                return cell;
        }

        return -1;
    }

    public override bool HasOutput() => !OutputInventories.IsEmpty();

    public bool GotOutput() => HasOutput();

    public override bool IsProducing() =>
        _queue is [{ Amount: > 0 }, ..] && (AutoRepeat ? !HasWarehouse() || CanOutputToWarehouse() : !IsIdle);

    public bool HasWarehouse() => HomeStorage?.Warehouses.GetWarehouseForWorkbench(Building) is not null;

    public virtual bool CanOutputToWarehouse() => _queue is [var first, ..] && HomeStorage?.Warehouses.GetFreeSpace(ResultOf(first)) > 0;

    public override bool ShouldAssignWorkers() => IsProducing() && !_electricityUnavailable;

    public override int GetCurrentRecipePowerConsumption() => Description.GetRecipePowerConsumption(GetFirstItemRecipeId());

    public override void SetElectricityUnavailable(bool unavailable)
    {
        if (unavailable == _electricityUnavailable)
            return;

        _electricityUnavailable = unavailable;
        UpdateStopReason();
    }

    public override int CalculateDeficitPriority()
    {
        if (_queue is not [var first, ..])
            return 0;

        var product = ResultOf(first);
        var settings = References.AfkSimulation;
        int stacks = (HomeStorage?.StackAmount(product.Id, ContainerType.Warehouse) ?? 0) / Math.Max(product.MaxAmount, 1);
        return stacks < settings.RedDeficitStacks ? settings.RedDeficitPriority : Math.Max(settings.MaxCommonDeficitPriority - stacks, 0);
    }

    protected override WorkbenchStopReason GetProductionStopReason()
    {
        if (_electricityUnavailable)
            return WorkbenchStopReason.NoElectricity;
        if (_queue.Exists(item => item.Progress > 0))
            return WorkbenchStopReason.None;
        if (_queue.Count > 0 && GotOutput()
            && _queue.Count(item => item.IsWaitingForFreeSpace) >= Math.Min(ProductionSlotsCount, _queue.Count))
            return WorkbenchStopReason.NoFreeSpace;
        return _queue.TrueForAll(item => item.Amount == 0) ? WorkbenchStopReason.NoRecipe : WorkbenchStopReason.None;
    }

    protected RecipeDescription RecipeOf(CraftQueueItemData item) => References.Recipes[item.RecipeId];

    protected IInventoryCell CellOf(CraftQueueItemData item) => OutputCells[item.OutputCellIndex];

    private InventoryStackDescription ResultOf(CraftQueueItemData item) => References.InventoryStacks[RecipeOf(item).ResultId];

    private int AmountIn(CraftQueueItemData item) => CellOf(item).Stack?.GetAmount() ?? 0;

    private bool IsCellUsed(int cell) => _queue.Exists(item => item.OutputCellIndex == cell);

    /// <summary>
    /// Brings a saved queue into line with the design, which may have changed since. What was paid for and has no place here any more
    /// goes to the inbox.
    /// </summary>
    private void ValidateAndFixCraftQueue()
    {
        foreach (var item in _queue.FindAll(item => !CanProduce(item.RecipeId)))
            GiveUp(item);
        for (int cell = 0; cell < OutputCells.Count; cell++)
        {
            if (OutputCells[cell].Stack is { } finished && !IsCellUsed(cell))
            {
                World.Player.ShopInbox.Add(finished, ShopV2InboxItemType.Migration);
                OutputCells[cell].Remove();
            }
        }

        var used = new HashSet<int>();
        foreach (var item in _queue.ToArray())
        {
            if (used.Contains(item.OutputCellIndex))
                item.OutputCellIndex = GetVacantOutputCellIndex();
            if (item.OutputCellIndex < 0 || item.OutputCellIndex >= OutputCells.Count)
                GiveUp(item);
            else
                used.Add(item.OutputCellIndex);
        }
    }

    private bool CanProduce(string? recipeId) =>
        recipeId is not null && (UseRepairRecipeIds ? References.Recipes.ContainsKey(recipeId) : Description.RecipeIds.Contains(recipeId));

    /// <summary>The player gets the results at once. An idle order cost nothing, and the item of a repair is still in the stash.</summary>
    private void GiveUp(CraftQueueItemData order)
    {
        _queue.Remove(order);
        if (!IsIdle && !UseRepairRecipeIds && order.Amount > 0 && References.Recipes.TryGetValue(order.RecipeId ?? "", out var recipe)
            && References.InventoryStacks.ContainsKey(recipe.ResultId))
            World.Player.ShopInbox.Add(recipe.ResultId, recipe.ResultAmount * order.Amount, null, ShopV2InboxItemType.Migration);
    }
}
