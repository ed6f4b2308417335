/*
 * Shows the server's lot data through the interface that the trader's window and
 * TraderModelBase.Trade use. It keeps no state of its own: each property reads the data object, so
 * a change to that object shows at once. What only lots of the design have, such as adverts, donut
 * prices and discounts, is answered with a fixed empty value.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>A lot that the server offers. Its gold is charged and paid out by the server.</summary>
public sealed class ServerTraderLotModel(ServerTraderLotData data, World world) : ITraderLotModel
{
    public string ResultStackId => data.Reward.StackId ?? string.Empty;

    public int ResultAmount => data.Reward.ItemAmount;

    public int ResultItemLevel => data.Reward.ItemLevel;

    public IReward? Reward => null;

    public int RewardGold => data.Reward.GoldAmount;

    public int Amount => data.Amount;

    public bool IsSold => Amount < 1;

    public IReadOnlyDictionary<string, int> PriceStacks => data.Price.Stacks;

    public int PriceGold => data.Price.GoldAmount;

    public string PriceAdPlacement => string.Empty;

    /// <summary>
    /// A lot without gold is named by its item. One that pays gold for a stack "wood" becomes
    /// "gold_for_wood", from the first price stack.
    /// </summary>
    public string AnalyticsId => RewardGold < 1 ? ResultStackId : "gold_for_" + PriceStacks.Keys.FirstOrDefault();

    public string AnalyticsSubItem => AnalyticsId;

    public bool IsServerLot => true;

    public bool IsSignificant => false;

    public int SlotIndex => 0;

    public string? SlotId => data.Id;

    public CoinDefinitionDescription? GetDonutPrice(bool isVip, bool isDiscount) => null;

    public bool CheckDiscountActive(double tsNow) => false;

    public bool CanTradeWithAds() => false;

    /// <summary>
    /// Compares only the stacks, not PriceGold, and is true for a price without stacks.
    /// </summary>
    public bool CheckRecipe(StorageInventories inventories) => PriceStacks.All(price => inventories.StackAmount(price.Key) >= price.Value);

    /// <summary>The server has confirmed the purchase by now, so a shortfall can't stop it.</summary>
    public void PayResources(StorageInventories inventories)
    {
        foreach ((string stackId, int price) in PriceStacks)
        {
            // With a price of 10 and 7 in stock, 7 are taken and reported, and the error is
            // logged.
            int paid = Math.Min(price, inventories.StackAmount(stackId));
            inventories.RemoveStackAmount(stackId, paid, false);
            world.Providers.Analytics.SendResourceSpend(stackId, AnalyticsId, paid, "trade", string.Empty, string.Empty);
            if (paid < price)
                GameLog.Error($"Server traider purchase. Failed to pay enough resources. {AnalyticsId} {stackId}");
        }
    }

    /// <summary>
    /// Lowers the amount in the data object itself, so a trader that holds this object in its slots
    /// sees the sale in CheckSoldOut.
    /// </summary>
    public void IncrementSoldAmount() => data.Amount--;
}
