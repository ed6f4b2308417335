/*
 * Tells whether a recipe's ingredients can be given, takes them from the storages and gives them
 * back. The amounts come from CalculateAmount, either directly or through Price, which also
 * applies a multiplier. A caller first runs the check that matches the payment, with the same
 * discount, and then pays: the payments here neither test the stock again nor look at what the
 * removal did. The plain methods work on the storages as a whole, while the auto-repeat ones name
 * a single container type. Each payment and refund also reports to analytics, ingredient by
 * ingredient.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Support;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Home;

/// <content>Checking, paying and refunding the ingredients. Payments and refunds rely on the caller having checked.</content>
public sealed partial class RecipeDescription
{
    /// <summary>Auto-repeat never takes from the player's bag or the chests.</summary>
    public ContainerType GetAutoRepeatContainerType() => ContainerType.Warehouse;

    /// <summary>
    /// The discount is a price factor, not a reduction: at 0.25 an ingredient of 10 needs ceil(2.5)
    /// = 3, and at 0 it needs all 10. A recipe without ingredients passes.
    /// </summary>
    public bool CheckRecipe(StorageInventories inventories, float discount = 0)
    {
        foreach ((string stackId, int amount) in _ingredients)
        {
            if (inventories.StackAmount(stackId) < CalculateAmount(amount, discount))
                return false;
        }

        return true;
    }

    /// <summary>
    /// Counts only the container type that the auto-repeat payments draw from. With CheckRecipe
    /// instead, stock lying elsewhere would let a craft start that PayAutoRepeat can't cover.
    /// </summary>
    public bool CheckRecipeAutoRepeat(StorageInventories inventories, float discount)
    {
        foreach ((string stackId, int amount) in _ingredients)
        {
            if (inventories.StackAmount(stackId, GetAutoRepeatContainerType()) < CalculateAmount(amount, discount))
                return false;
        }

        return true;
    }

    /// <summary>
    /// Asks whether the storages have room for the ingredients, not whether they hold them.
    /// </summary>
    public bool CheckRecipeRefund(StorageInventories inventories, float discount) => CheckRecipeRefundMultiple(inventories, 1, discount);

    /// <param name="reservedCells">Empty cells that something else is going to take.</param>
    public bool CheckRecipeRefundMultiple(
        StorageInventories inventories, int multiplier, float discount, List<IInventoryCell>? reservedCells = null)
    {
        reservedCells ??= [];
        // The space has to suffice for each ingredient's full amount, and the first one that
        // doesn't fit ends the search. The same list of reserved cells goes into each query.
        return Price(discount, multiplier).All(price =>
            inventories.StackAmountRefundSpace(References.InventoryStacks[price.StackId], price.Amount, reservedCells) >= price.Amount);
    }

    /// <summary>
    /// One craft is a multiple payment with multiplier 1, so both share rounding and reporting.
    /// </summary>
    public void Pay(
        StorageInventories inventories, bool allowPayFromInbox, World world, float discount,
        string analyticsSource, string analyticsSubSource, string analyticsSubVia = "") =>
        PayMultiple(inventories, allowPayFromInbox, 1, world, analyticsSource, analyticsSubSource, discount, analyticsSubVia);

    /// <summary>Pays what a collection doesn't hold yet.</summary>
    public void Pay(
        StorageInventories inventories, BuildingCollection buildingCollection, bool allowPayFromInbox, World world,
        string analyticsSource, string analyticsSubSource, float discount = 0, string analyticsSubVia = "")
    {
        foreach ((string stackId, int required) in _ingredients)
        {
            // What the collection holds is subtracted before the factor is applied: with 10
            // required, 4 held and a factor of 0.5, the player pays ceil(6 * 0.5) = 3. Math.Max
            // keeps a surplus in the collection from turning into a negative amount.
            int amount = CalculateAmount(Math.Max(required - buildingCollection.Amounts.GetValueOrDefault(stackId), 0), discount);
            inventories.RemoveStackAmount(stackId, amount, allowPayFromInbox);
            world.Providers.Analytics.SendResourceSpend(stackId, ResultId, amount, analyticsSource, analyticsSubSource, analyticsSubVia);
        }
    }

    public void PayMultiple(
        StorageInventories inventories, bool allowPayFromInbox, int multiplier, World world,
        string analyticsSource, string analyticsSubSource, float discount = 0, string analyticsSubVia = "")
    {
        foreach ((string stackId, int amount) in Price(discount, multiplier))
        {
            inventories.RemoveStackAmount(stackId, amount, allowPayFromInbox);
            world.Providers.Analytics.SendResourceSpend(stackId, ResultId, amount, analyticsSource, analyticsSubSource, analyticsSubVia);
        }
    }

    /// <summary>
    /// Moves the ingredients instead of removing them, so that the stash holds them afterwards.
    /// Analytics still counts them as spent at this moment.
    /// </summary>
    public void PayToStash(
        StorageInventories inventories, IInventories stashInventories, float discount, World world,
        string analyticsSource, string analyticsSubSource, string analyticsSubVia = "")
    {
        foreach ((string stackId, int amount) in Price(discount))
        {
            inventories.MoveStackAmount(stackId, amount, stashInventories);
            world.Providers.Analytics.SendResourceSpend(stackId, ResultId, amount, analyticsSource, analyticsSubSource, analyticsSubVia);
        }
    }

    public void PayAutoRepeat(
        StorageInventories inventories, World world, AnalyticsResourcesSpendContext context, WorkbenchUpdateInfoCollector? collector,
        float discount)
    {
        foreach ((string stackId, int amount) in Price(discount))
        {
            // The container type has to be the one that CheckRecipeAutoRepeat counted.
            inventories.RemoveStackAmountAutoRepeat(stackId, amount, GetAutoRepeatContainerType(), false, null);
            ReportAutoRepeat(stackId, amount, world, context, collector);
        }
    }

    /// <summary>
    /// Combines the two variants above: items move to the stash, but only out of the auto-repeat
    /// container.
    /// </summary>
    public void PayAutoRepeatToStash(
        StorageInventories inventories, IInventories stashInventories, float discount, World world,
        AnalyticsResourcesSpendContext context, WorkbenchUpdateInfoCollector? collector)
    {
        foreach ((string stackId, int amount) in Price(discount))
        {
            inventories.MoveStackAmount(stackId, amount, GetAutoRepeatContainerType(), stashInventories);
            ReportAutoRepeat(stackId, amount, world, context, collector);
        }
    }

    public void Refund(
        StorageInventories inventories, bool playerInventoryFirst, AnalyticsRefundContext analyticsContext, World world,
        float discount = 0) =>
        RefundMultiple(inventories, playerInventoryFirst, 1, analyticsContext, world, discount);

    /// <summary>
    /// Recomputes the amounts from the recipe, so it gives back what PayMultiple took only if the
    /// discount and multiplier are the same as then.
    /// </summary>
    public void RefundMultiple(
        StorageInventories inventories, bool playerInventoryFirst, int multiplier, AnalyticsRefundContext analyticsContext, World world,
        float discount = 0)
    {
        foreach ((string stackId, int amount) in Price(discount, multiplier))
        {
            // One amount may become several stacks, and each is stored and reported separately.
            foreach (var stack in References.InventoryStacks[stackId].CreateStacks(world, amount))
            {
                // Storing merges the stack away, so its amount is read first.
                int refunded = stack.GetAmount();
                inventories.AddRefund(stack, playerInventoryFirst);
                analyticsContext.SendResourceGained(world, stack, refunded);
            }
        }
    }

    /// <summary>Why the player can't craft it; empty when they can.</summary>
    public string LocalizeStatus(bool forCell, World world)
    {
        var recipes = world.Player.Recipes;
        var localization = world.Providers.Localization;
        if (recipes.CanCraft(this))
            return string.Empty;

        // The level is tested before the learning state, so a recipe that lacks both shows the
        // level message. Past this point the level suffices, and the recipe must be unlearned,
        // since CanCraft has failed.
        if (recipes.NeedBattlepassLevel(this))
        {
            return localization.GetTranslation(forCell ? "ui_technology_locked_cell" : "ui_recipe_required_min_player_level")
                .SafeFormat(RequiredMinBpLevel);
        }

        return localization.GetTranslation(
            recipes.NeedLearnPreviousRecipe(this) ? "ui_recipe_required_previous_recipe" : "ui_recipe_not_learned");
    }

    /// <summary>
    /// With a collector the spending is only recorded there; without one it is sent to analytics at
    /// once.
    /// </summary>
    private static void ReportAutoRepeat(
        string stackId, int amount, World world, AnalyticsResourcesSpendContext context, WorkbenchUpdateInfoCollector? collector)
    {
        if (collector is not null)
            collector.RecordUpdateWorkbenchRecipeIngredientFields(context, stackId, amount);
        else
            world.Providers.Analytics.SendResourceSpend(context.UpdateWorkbenchRecipeIngredientFields(stackId, amount));
    }

    /// <summary>
    /// Rounds for a single craft and multiplies afterwards: 3 crafts of 5 at a factor of 0.5 cost 3
    /// * ceil(2.5) = 9, not ceil(7.5) = 8. That way a batch costs the same as its crafts paid one
    /// by one.
    /// </summary>
    private IEnumerable<(string StackId, int Amount)> Price(float discount, int multiplier = 1) =>
        _ingredients.Select(ingredient => (ingredient.Key, multiplier * CalculateAmount(ingredient.Value, discount)));
}
