using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <content>Delivering what was paid for.</content>
public sealed partial class ShopV2Model
{
    /// <inheritdoc cref="ShopV2IntentsModel.CreateAndStashIntent"/>
    public string? CreateAndStashIntent(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext) =>
        _intents.CreateAndStashIntent(pack, analyticsContext);

    public void RemoveIntent(string? transactionId) => _intents.RemoveIntent(transactionId);

    public void StashIntentItemsInAnalyticsContext(string transactionId, ShopV2AnalyticsContext analyticsContext)
    {
        if (_intents.GetIntent(transactionId) is { } intent)
            analyticsContext.StashPackContentBeforePay(intent.Items, _world);
    }

    public ShopV2AnalyticsContext? GetAnalyticsContextForTransaction(string transactionId) =>
        _intents.GetIntent(transactionId) is { } intent ? new ShopV2AnalyticsContext(intent, _world) : null;

    /// <summary>Empty without an intent.</summary>
    public string GetPackIdForTransaction(string transactionId) => _intents.GetIntent(transactionId)?.PackId ?? "";

    /// <summary>The id of the building that is being bought; empty if it is something else.</summary>
    public string GetBuildingInfoForTransaction(string transactionId, out bool isUpgradeMode)
    {
        var building = _intents.GetIntent(transactionId)?.Items.OfType<ShopV2BuildingFurnitureItemData>().FirstOrDefault();
        isUpgradeMode = !string.IsNullOrEmpty(building?.BuildingInstanceId);
        return building?.FurnitureId ?? "";
    }

    /// <summary>False for what another version of the game sells.</summary>
    public bool KnowsTransaction(string transactionId) => _intents.GetIntent(transactionId) is not null || FindSoldFor(transactionId) is not null;

    /// <summary>Delivers a confirmed store purchase: exactly what was drawn when the player began to pay.</summary>
    public void ApplyTransaction(string transactionId)
    {
        if (_intents.GetIntent(transactionId) is not { } intent)
        {
            GameLog.Error($"Intent not found for transaction {transactionId}");
            if (FindSoldFor(transactionId) is { } sold && TryCreateAndAddNewPack(sold.Id) is { } bought)
                ApplyNonTransaction(bought); // It is paid, say with a progress that is gone.
            return;
        }

        var pack = GetPack(intent.PackId ?? "");
        ShopV2PackModel.ApplyItems(pack, ShopV2ItemModelFactory.ValidateAndBuild(intent.Items, _world), _world);
        RemoveIntent(transactionId);
        pack?.SetSold();
    }

    private ShopV2PackDescription? FindSoldFor(string transactionId)
    {
        var prices = References.FindShopV2TransactionGroup(transactionId)?.Transactions ?? [transactionId];
        return References.ShopV2Packs.Values.FirstOrDefault(pack =>
            pack.Payment is ShopV2TransactionPaymentDescription store && prices.Contains(store.TransactionId));
    }

    /// <summary>Delivers a pack that was paid without a store.</summary>
    public void ApplyNonTransaction(ShopV2PackModel pack)
    {
        ShopV2PackModel.ApplyItems(pack, pack.GetResultItems(), _world);
        pack.SetSold();
    }

    public void UpdateMaxSoldTransaction(string? transactionId)
    {
        float old = _data.MaxSoldTransactionPrice;
        if (References.FindShopV2TransactionGroup(transactionId) is not { } group || group.ApproximatePrice < old)
            return;
        _data.MaxSoldTransactionPrice = group.ApproximatePrice;
        float threshold = References.ShopV2Common.PayingConversionHighPrice;
        if (old < threshold && group.ApproximatePrice > threshold)
            _world.Providers.Analytics.SendPayingConversionHighEvent();
    }

    /// <summary>The product of the first group that costs at least so much.</summary>
    /// <param name="priceRegionalValue">Compare the store's prices rather than the groups' values.</param>
    public string? GetClosestHigherPriceTransactionId(double targetPrice, bool priceRegionalValue) =>
        References.ShopV2TransactionGroups.Values.FirstOrDefault(group =>
                group.FirstTransaction is { } id
                && (priceRegionalValue ? _world.Providers.Payments.GetItemPrice(id) : group.NumericValue) >= targetPrice)
            ?.FirstTransaction;
}
