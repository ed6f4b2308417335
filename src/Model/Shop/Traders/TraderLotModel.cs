/*
 * Joins three sources into one lot: the description gives the limit, the donut prices and the
 * advert, its recipe gives the goods and the ingredients, and the slot's saved data counts the
 * sales. IncrementSoldAmount writes to that saved data, so the count outlives this object, which
 * TraderModel.MakeLots makes anew at each call.
 */
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>A lot of the design, in the slot into which it was drawn.</summary>
public sealed class TraderLotModel(TraderLotDescription description, TraderSlotData slot, World world) : ITraderLotModel
{
    private readonly RecipeDescription _recipe = world.References.Recipes[description.RecipeId];

    public string ResultStackId => _recipe.ResultId;

    public int ResultAmount => _recipe.ResultAmount;

    public int ResultItemLevel => _recipe.ResultItemLevel;

    public IReward? Reward => description.Reward;

    public int RewardGold => 0;

    /// <summary>
    /// A limit of 3 with 1 sold leaves 2. For a lot without limit this is 0, and Trade then counts
    /// no sale.
    /// </summary>
    public int Amount => description.Amount - slot.SoldAmount;

    /// <summary>
    /// The limit is tested first, because a lot without limit also has an Amount of 0 but is not
    /// sold out.
    /// </summary>
    public bool IsSold => description.Amount > 0 && Amount < 1;

    public IReadOnlyDictionary<string, int> PriceStacks => _recipe.Ingredients;

    public int PriceGold => 0;

    public string PriceAdPlacement => description.AdPlacement;

    public string AnalyticsId => _recipe.Id;

    public string AnalyticsSubItem => _recipe.ResultId;

    public bool IsServerLot => false;

    public bool IsSignificant => description.Significant;

    public int SlotIndex => slot.SlotIndex;

    public string? SlotId => null;

    public CoinDefinitionDescription? GetDonutPrice(bool isVip, bool isDiscount)
    {
        var usual = isVip ? description.CostVip : description.Cost;
        // Without a sale price the usual one stands, which is null for a lot that has no donut
        // price. For a VIP with a usual amount of -80, a sale at -90 gives the usual price and a
        // sale at -60 gives the sale. If the usual price is null the comparison is false, and the
        // sale price is returned.
        if (!isDiscount || description.CostDiscount is not { } sale)
            return usual;

        // Amounts are what the player's balance changes by: the larger one is the lower price.
        return isVip && usual?.Amount > sale.Amount ? usual : sale;
    }

    /// <summary>
    /// Whether the sale covers this lot depends on the tags of the item it gives, not on those of
    /// its ingredients.
    /// </summary>
    public bool CheckDiscountActive(double tsNow) =>
        world.References.TradersCommon.IsDiscountActive(tsNow, world.References.InventoryStacks[ResultStackId].Tags);

    public bool CanTradeWithAds() => description.CanTradeWithAds();

    public bool CheckRecipe(StorageInventories inventories) => _recipe.CheckRecipe(inventories);

    public void PayResources(StorageInventories inventories) => _recipe.Pay(inventories, false, world, 0, "trade", string.Empty);

    public void IncrementSoldAmount() => slot.SoldAmount++;
}
