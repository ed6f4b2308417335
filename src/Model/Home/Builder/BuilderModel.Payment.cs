/*
 * Takes the price of buildings from the storage inventories, returns it on removal, and works out
 * the sums and free room that the checks need. Ingredient lists are summed by stack id before they
 * are compared with stock or room. A refund goes either to the player first or to the storage
 * first, and CheckRefundSpace tells whether a given order has room for all of it.
 */
using Murvel.Model.Items;

namespace Murvel.Model.Home;

/// <content>What buildings cost, and what they give back.</content>
public sealed partial class BuilderModel
{
    /// <summary>
    /// Without a recipe nothing is paid.
    /// </summary>
    public void Pay(
        RecipeDescription? recipe, bool allowPayFromInbox, string analyticsSource, string analyticsSubSource,
        string analyticsSubVia = "") =>
        recipe?.Pay(StorageInventories, allowPayFromInbox, _world, 0, analyticsSource, analyticsSubSource, analyticsSubVia);

    /// <summary>
    /// A collection is handed to the payment so that what was already brought can count, in line
    /// with CheckUpgradeBuilding, which asks the storage just for the rest.
    /// </summary>
    public void PayUpgrade(
        BuildingModel building, bool allowPayFromInbox, string analyticsSource, string analyticsSubSource, string analyticsSubVia = "")
    {
        var recipe = building.Description.UpgradeRecipe;
        if (building.Collection is { } collection)
            recipe?.Pay(StorageInventories, collection, allowPayFromInbox, _world, analyticsSource, analyticsSubSource, 0, analyticsSubVia);
        else
            Pay(recipe, allowPayFromInbox, analyticsSource, analyticsSubSource, analyticsSubVia);
    }

    /// <summary>Gives back all that a building cost. It must have been removed, or it could take its own refund with it.</summary>
    public void RefundBuilding(BuildingModel removed)
    {
        var description = removed.Description;
        // Decided once, before the first recipe is refunded, because each refund uses up room and
        // a later answer could differ. If the whole doesn't fit with the player first, all of it
        // goes storage first.
        bool playerFirst = !description.UseStorageFirst && CheckRefundSpace(removed.InstanceId, true, GetAllIngredientsOfBuilding(removed));
        var context = new AnalyticsRefundContext("building", "refund", description.Id);
        foreach (var recipe in description.GetAllUpgradeRecipes())
            recipe.Refund(StorageInventories, playerFirst, context, _world);
        removed.Collection?.RefundCollection(StorageInventories, playerFirst);
    }

    /// <summary>
    /// The list is empty at the last tier or wherever there is no upgrade recipe, which makes the
    /// upgrade free in the sums built on it.
    /// </summary>
    public List<string> CalculateRecipesRequiredToUpgradeBuilding(BuildingModel building) =>
        building.Description.UpgradeRecipe is { } recipe ? [recipe.Id] : [];

    public OrderedDictionary<string, int> CalculateAllIngredients(IEnumerable<string> recipeIds) =>
        GetAllRecipeIngredients(recipeIds.Select(recipeId => _world.References.Recipes[recipeId]));

    public OrderedDictionary<string, int> GetAllRecipeIngredients(IEnumerable<RecipeDescription> recipes) =>
        Sum(recipes.SelectMany(recipe => recipe.Ingredients));

    public List<RecipeDescription> GetAllUpgradeRecipes(BuildingDescription description) => description.GetAllUpgradeRecipes();

    /// <summary>What its tiers cost, and what lies in its collection.</summary>
    public OrderedDictionary<string, int> GetAllIngredientsOfBuilding(BuildingModel building) => Sum(
        building.Description.GetAllUpgradeRecipes().SelectMany(recipe => recipe.Ingredients)
            .Concat(building.Collection?.Amounts.Where(brought => brought.Value > 0) ?? []));

    /// <summary>
    /// Each entry is held against the full stock, so equal ids must be summed beforehand: 3 and 4
    /// of one item would both pass with 5 in store.
    /// </summary>
    public bool CheckHasIngredients(IEnumerable<KeyValuePair<string, int>> ingredients) =>
        ingredients.All(ingredient => StorageInventories.StackAmount(ingredient.Key) >= ingredient.Value);

    /// <param name="instanceId">The building to be refunded, whose own room doesn't count.</param>
    public bool CheckRefundSpace(string instanceId, bool playerFirst, IEnumerable<KeyValuePair<string, int>> ingredients)
    {
        // One list serves all ingredients, so that cells reserved for one aren't offered again to
        // the next.
        List<IInventoryCell> reservedCells = [];
        return ingredients.All(refund =>
            IsEnoughFreeSpace(refund.Value, instanceId, playerFirst, _world.References.InventoryStacks[refund.Key], reservedCells));
    }

    /// <summary>
    /// Adds up room until needAmount is reached. With the player first, a bag with room for 20 of
    /// 50 leaves 30 to ask of the storages.
    /// </summary>
    public bool IsEnoughFreeSpace(
        int needAmount, string currentInstanceId, bool playerFirst, InventoryStackDescription item, List<IInventoryCell> reservedCells)
    {
        var bag = _world.Player.Character.Inventories;
        int room = playerFirst ? bag.StackAmountFreeSpace(needAmount, item, reservedCells) : 0;
        foreach (var building in Buildings.Values)
        {
            if (room >= needAmount)
                break;
            // Broken or unfinished buildings offer no room, nor does the one being refunded.
            if (building.IsBroken || building.IsUnderConstruction() || building.InstanceId == currentInstanceId)
                continue;

            if (IsStorageChest(building, out var chest))
                room += chest.Inventories.StackAmountFreeSpace(needAmount - room, item, reservedCells);
            else if (building is WarehouseBuildingModel { Description.ContainerType: ContainerType.Warehouse } warehouse)
                room += warehouse.WarehouseInventory.Cells.Where(cell => cell.StackDescription == item).Sum(cell => cell.SpaceLeft);
        }

        // Storage first starts without the bag. If the storages fall short, the bag must have room
        // for the whole amount by itself; the two aren't added up.
        return room >= needAmount || (!playerFirst && bag.StackAmountFreeSpace(needAmount, item, reservedCells) >= needAmount);
    }

    /// <summary>
    /// Merges equal ids and keeps the order in which they first came: wood 10, stone 5, wood 20
    /// gives wood 30, stone 5.
    /// </summary>
    private static OrderedDictionary<string, int> Sum(IEnumerable<KeyValuePair<string, int>> amounts)
    {
        var sums = new OrderedDictionary<string, int>();
        foreach ((string stackId, int amount) in amounts)
            sums[stackId] = sums.GetValueOrDefault(stackId) + amount;
        return sums;
    }
}
