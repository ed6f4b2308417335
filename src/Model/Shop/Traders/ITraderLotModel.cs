using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Shop;

/// <summary>A lot as the trader's window sees it, whether the design or the server has made it.</summary>
public interface ITraderLotModel
{
    /// <summary>Empty for a lot that gives no item.</summary>
    string ResultStackId { get; }

    int ResultAmount { get; }

    int ResultItemLevel { get; }

    IReward? Reward { get; }

    int RewardGold { get; }

    /// <summary>How many are left to sell.</summary>
    int Amount { get; }

    bool IsSold { get; }

    IReadOnlyDictionary<string, int> PriceStacks { get; }

    int PriceGold { get; }

    string PriceAdPlacement { get; }

    string AnalyticsId { get; }

    string AnalyticsSubItem { get; }

    bool IsServerLot { get; }

    bool IsSignificant { get; }

    int SlotIndex { get; }

    /// <summary>The server's key of the slot.</summary>
    string? SlotId { get; }

    CoinDefinitionDescription? GetDonutPrice(bool isVip, bool isDiscount);

    bool CheckDiscountActive(double tsNow);

    bool CanTradeWithAds();

    bool CheckRecipe(StorageInventories inventories);

    void PayResources(StorageInventories inventories);

    void IncrementSoldAmount();
}
