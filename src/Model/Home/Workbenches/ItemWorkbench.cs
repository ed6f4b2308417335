using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Home;

/// <summary>A workbench that works on a particular worn item, which the player hands in. Each entry of its queue is one item.</summary>
public abstract class ItemWorkbench : RegularWorkbench
{
    private readonly InputStashWorkbench _inputStash;
    private readonly Dictionary<string, RecipeDescription> _recipesByItem = [];

    /// <param name="recipes">Those that it prefers to the recipes that craft the items.</param>
    protected ItemWorkbench(
        WorkbenchDescription description, WorkbenchBuildingData buildingData, BuildingModel building, World world,
        (List<InventoryData> Input, List<InventoryData> Stash) saved, IEnumerable<RecipeDescription> recipes)
        : base(description, buildingData, building, world)
    {
        _inputStash = new InputStashWorkbench(saved.Input, saved.Stash, CraftQueue, AnalyticsSource, AnalyticsSubSource, world);
        foreach (var recipe in recipes)
            _recipesByItem[recipe.ResultId] = recipe;
    }

    public IInventories InputInventories => _inputStash.InputInventories;

    public IInventories StashInventories => _inputStash.StashInventories;

    public IInventoryCell InputCell => _inputStash.InputCell;

    protected override bool UseRepairRecipeIds => true;

    protected override bool HasFastCraftOptimization => false;

    public RecipeDescription? GetRecipe(IInventoryStack stack) =>
        _recipesByItem.GetValueOrDefault(stack.Id) ?? _inputStash.GetRecipe(stack);

    public RecipeDescription? GetRecipeForInput() => InputCell.Stack is { } stack ? GetRecipe(stack) : null;

    /// <summary>The share of the recipe that the job costs or yields, which depends on the item's wear.</summary>
    public abstract float GetDiscount(IInventoryStack? stack);

    public float GetDiscountForInput() => GetDiscount(InputCell.Stack);

    public bool CanDrop(IInventoryStack? stack, IInventoryCell cell) =>
        cell == InputCell && stack is DurabilityInventoryStack worn && Accepts(worn);

    public bool IsStackValid(IInventoryStack? stack) => stack is null || stack == InputCell.Stack || CanDrop(stack, InputCell);

    /// <summary>Starts a job for the item in the input cell.</summary>
    public override void AddToCraftQueue(StorageInventories storageInventories, string recipeId, float discount = 0)
    {
        if (!CanAddToQueue(recipeId))
            return;

        _inputStash.StashInput(References.Recipes[recipeId]);
        base.AddToCraftQueue(storageInventories, recipeId, discount);
    }

    /// <summary>Starts the job for the item in the input cell, at the price that its wear makes.</summary>
    public void StartInput(StorageInventories storage)
    {
        if (GetRecipeForInput() is { } recipe)
            AddToCraftQueue(storage, recipe.Id, GetDiscountForInput());
    }

    public override bool CanRefundStash(int index) => _inputStash.CanRefundStash(CraftQueue[index], World.Player.Character.Inventories);

    protected static bool IsInTier(InventoryStackDescription item, int maxTier) => item.Tier > 0 && item.Tier <= maxTier;

    protected abstract bool Accepts(DurabilityInventoryStack stack);

    /// <summary>The item goes back first, so the price can't count on the cell that it takes.</summary>
    protected override bool CanRefund(StorageInventories storageInventories, int itemIdx, int amount)
    {
        var job = CraftQueue[itemIdx];
        var cell = _inputStash.GetStashed(job) is { } item ? World.Player.Character.Inventories.GetFreeCell(item) : null;
        return CanRefundStash(itemIdx)
            && RecipeOf(job).CheckRecipeRefundMultiple(storageInventories, amount, job.Discount, cell is null ? [] : [cell]);
    }

    /// <summary>Whether there is an item with a recipe, and room for it in the queue and the stash.</summary>
    protected bool CanQueueInput() =>
        InputCell.Stack is { } stack && GetRecipe(stack) is { } recipe && CanAddToQueue(recipe.Id)
        && StashInventories.GetFreeCell(stack) is not null;

    protected override void RemoveItemFromCraftQueue(int index, bool isRefund, int amount)
    {
        if (isRefund)
            _inputStash.RefundStash(CraftQueue[index], World.Player.Character.Inventories);
        else
            _inputStash.RemoveFromStash(CraftQueue[index]);
        base.RemoveItemFromCraftQueue(index, isRefund, amount);
    }
}
