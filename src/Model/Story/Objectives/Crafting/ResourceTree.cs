using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <summary>
/// What an objective still needs, as lines for the HUD and as targets for the pinned task. An item whose ingredients are
/// missing is hidden, and they are shown in its place.
/// </summary>
public sealed class ResourceTree
{
    /// <summary>What the player carries.</summary>
    public const ContainerType Carried = ContainerType.PlayerInventory | ContainerType.PlayerEquip;

    /// <summary>Everything at home and on the player but the outputs of workbenches, which count as on their way.</summary>
    public const ContainerType WholeBase =
        Carried | ContainerType.Default | ContainerType.StorageContainer | ContainerType.Wagon | ContainerType.Warehouse;

    private readonly OrderedDictionary<ResourceNode, QuestSubjectStackCondition> _lines = [];
    private readonly bool _hideRoot;

    /// <param name="hideRoot">The objective's own counter stands for the root's line.</param>
    public ResourceTree(ResourceNode root, bool hideRoot)
    {
        Root = root;
        _hideRoot = hideRoot;
        AddLines(root);
        Conditions = [.. _lines.Values.Select(line => new QuestSubjectCondition(line))];
    }

    public ResourceNode Root { get; }

    /// <summary>A line for each item, parents first.</summary>
    public IReadOnlyList<QuestSubjectCondition> Conditions { get; }

    /// <summary>Whether an item has an open line.</summary>
    public Func<InventoryStackDescription, bool> IsMissing => field ??= HasOpenLine;

    /// <summary>Books what the workbenches at home are making or hold in their outputs.</summary>
    public void CorrectCrafted(World world)
    {
        foreach (var workbench in world.GetHomeBuildings().OfType<WorkbenchBuildingModel>().Select(building => building.Workbench))
        {
            foreach (var item in workbench.CraftQueue.Where(item => !IsAboutToFinish(workbench, item)))
                Root.RegisterStackId(world.References.Recipes[item.RecipeId].ResultId, item.Amount, isLocked: true);
            foreach (var stack in workbench.OutputInventories?.GetAllStacks() ?? [])
                Root.RegisterStackId(stack.Id, stack.GetAmount(), isLocked: true);
        }
    }

    /// <summary>Decides which lines are shown, and returns whether anything is missing or still being made.</summary>
    public bool UpdateConditions()
    {
        UpdateHidden(Root, isCovered: false);
        return _lines.Values.Any(line => !line.Hidden) || Root.IsCraftingAnyRecursive();
    }

    public int CalculateTrackingHash(int progress)
    {
        const int Factor = 23;
        int hash = 17 * Factor + progress;
        foreach ((var node, var line) in _lines)
        {
            hash = (hash * Factor + node.CurrentAmount) * Factor + node.NeedAmount;
            hash = (hash * Factor + node.LockedAmount) * Factor + (line.Hidden ? 1 : 0);
        }

        return hash;
    }

    /// <summary>Whether the workbench is making something that is needed, or could make one now.</summary>
    public bool CheckWorkbenchForCrafting(WorkbenchBuildingModel workbench)
    {
        var recipes = workbench.Workbench.Description.Recipes;
        for (var i = 0; i < recipes.Count; i++)
        {
            foreach ((var node, _) in _lines)
            {
                if (recipes[i].RecipeType is not (RecipeType.PetFood or RecipeType.Repair or RecipeType.Recycle)
                    && node.Stack?.Id == recipes[i].ResultId && IsWorthCrafting(node))
                    return true;
            }
        }

        return false;
    }

    private static bool IsWorthCrafting(ResourceNode node) =>
        (node.IsCrafting && node.CurrentAmount < node.NeedAmount)
            || (!node.IsReached && node.Children.TrueForAll(child => child.IsReachedAny));

    /// <summary>Such an item may be in the output already, and would be booked twice.</summary>
    private static bool IsAboutToFinish(BaseWorkbench workbench, CraftQueueItemData item) =>
        !item.IsWaitingForFreeSpace && workbench is RegularWorkbench regular
        && regular.GetRecipeTime(item.RecipeId) is > 0 and var time && item.Progress >= time;

    private bool HasOpenLine(InventoryStackDescription item)
    {
        foreach ((_, var line) in _lines)
        {
            if (line.Stack == item && line.IsOpen)
                return true;
        }

        return false;
    }

    private void AddLines(ResourceNode node)
    {
        if (node.Stack is { } stack)
            _lines.Add(node, new QuestSubjectStackCondition(stack, node));
        node.Children.ForEach(AddLines);
    }

    private void UpdateHidden(ResourceNode node, bool isCovered)
    {
        isCovered |= node.CurrentAmount >= node.NeedAmount;
        if (_lines.TryGetValue(node, out var line))
            line.Hidden = isCovered || (_hideRoot && node == Root) || node.Children.Exists(child => !child.IsReached);
        foreach (var child in node.Children)
            UpdateHidden(child, isCovered);
    }
}
