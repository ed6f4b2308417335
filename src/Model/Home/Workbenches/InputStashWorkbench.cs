using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Home;

/// <summary>
/// The cell into which the player puts an item to be worked on, and the stash in which such items wait for their jobs. The stash
/// keeps the order of the queue, which tells two items of one kind apart.
/// </summary>
public sealed class InputStashWorkbench
{
    private readonly IReadOnlyList<CraftQueueItemData> _craftQueue;
    private readonly string _analyticsSource;
    private readonly string _analyticsSubSource;
    private readonly World _world;

    public InputStashWorkbench(
        List<InventoryData> input, List<InventoryData> stash, IReadOnlyList<CraftQueueItemData> craftQueue, string analyticsSource,
        string analyticsSubSource, World world)
    {
        InputInventories = SavedInventories.Open(input, world.References.WorkbenchSystem.InputInventory, world);
        StashInventories = SavedInventories.Open(stash, world.References.WorkbenchSystem.InputStashInventory, world);
        _craftQueue = craftQueue;
        _analyticsSource = analyticsSource;
        _analyticsSubSource = analyticsSubSource;
        _world = world;
        Validate();
    }

    public IInventories InputInventories { get; }

    public IInventories StashInventories { get; }

    public IInventoryCell InputCell => InputInventories.InventoryParts[0].Cells[0];

    /// <summary>The recipe that crafts an item has the item's id.</summary>
    public RecipeDescription? GetRecipe(IInventoryStack stack) =>
        _world.References.Recipes.TryGetValue(stack.Id, out var recipe) ? recipe : null;

    public RecipeDescription? GetRecipeForInput() => InputCell.Stack is { } stack ? GetRecipe(stack) : null;

    public void StashInput(RecipeDescription recipe)
    {
        var stack = InputCell.Stack ?? throw new InvalidOperationException("The input cell is empty.");
        string subVia = _analyticsSource is "broken" or "repair" or "drop" && stack is DurabilityInventoryStack worn
            ? worn.Rating?.Id ?? string.Empty
            : string.Empty;
        _world.Providers.Analytics.SendResourceSpend(
            stack.Id, recipe.ResultId, stack.GetAmount(), _analyticsSource, _analyticsSubSource, subVia);

        // Finished jobs leave gaps, into which the newest item must not go.
        IInventoryStack[] waiting = [.. StashInventories.GetAllStacks(), stack];
        StashInventories.ClearCells();
        foreach (var item in waiting)
            StashInventories.Add(item);
        InputCell.Remove();
    }

    /// <summary>The item of a job; null when the job is done with it.</summary>
    public IInventoryStack? GetStashed(CraftQueueItemData job)
    {
        string stackId = ResultIdOf(job);
        int earlier = _craftQueue.TakeWhile(each => each != job).Where(each => ResultIdOf(each) == stackId).Sum(each => each.Amount);
        return job.Amount > 0 ? StashInventories.GetAllStacks().Where(stack => stack.Id == stackId).ElementAtOrDefault(earlier) : null;
    }

    public bool CanRefundStash(CraftQueueItemData job, IInventories target) =>
        GetStashed(job) is not { } stack || target.GetFreeCell(stack) is not null;

    public void RefundStash(CraftQueueItemData job, IInventories target)
    {
        if (GetStashed(job) is not { } stack)
            return;

        target.Add(stack);
        StashInventories.RemoveStack(stack);
        _world.Providers.Analytics.SendResourceGained(stack, stack.GetAmount(), _analyticsSource, "refund", null);
    }

    public void RemoveFromStash(CraftQueueItemData job)
    {
        if (GetStashed(job) is { } stack)
            StashInventories.RemoveStack(stack);
    }

    private string ResultIdOf(CraftQueueItemData job) => _world.References.Recipes[job.RecipeId].ResultId;

    /// <summary>Drops the items that no job is queued for.</summary>
    private void Validate()
    {
        var jobs = _craftQueue.GroupBy(ResultIdOf).ToDictionary(group => group.Key, group => group.Sum(job => job.Amount));
        foreach (var stack in StashInventories.GetAllStacks().ToArray())
        {
            if (jobs.GetValueOrDefault(stack.Id) > 0)
                jobs[stack.Id]--;
            else
                StashInventories.RemoveStack(stack);
        }
    }
}
