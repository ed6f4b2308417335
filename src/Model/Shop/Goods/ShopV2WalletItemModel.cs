/*
 * Represents an amount of wallet currency. ValidateAndBuild finds the amount by id and then its
 * resource view by the amount's wallet id, and gives null if either is missing. Apply reports the
 * gain and calls for a sync, changing no balance itself.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>Gold. The server credits it, so delivering it means asking for the wallets anew.</summary>
public sealed class ShopV2WalletItemModel(
    ShopV2WalletItemData data, ShopV2WalletAmountDescription amount, ResourceViewDescription view, World world)
    : ShopV2ResourceItemModel(data, view, world)
{
    public override int Amount => amount.Amount;

    public static ShopV2WalletItemModel? ValidateAndBuild(ShopV2WalletItemData data, World world)
    {
        // The vip amount is optional: an empty id is skipped without a lookup or a log, but an id
        // that is given must exist, or the item is refused.
        if (Find(data.WalletAmountId) is not { } amount
            || (!string.IsNullOrEmpty(data.VipWalletAmountId) && Find(data.VipWalletAmountId) is null))
            return null;
        var view =
            world.References.ResourceViewDescriptions.FindOrLog(amount.WalletId, $"Resource view {amount.WalletId} not found for intent");
        return view is null ? null : new(data, amount, view, world);

        ShopV2WalletAmountDescription? Find(string? id) =>
            world.References.ShopV2WalletAmounts.FindOrLog(id, $"Wallet Amount {id} not found for intent");
    }

    public ShopV2WalletAmountDescription GetWalletAmountDescription() => amount;

    public override void Apply(ShopV2PackDescription? pack)
    {
        World.Providers.Analytics.SendGainGold(pack?.GetAnalyticsSource(), pack?.GetAnalyticsSubSource(), Amount);
        World.ServerWallets.CallSyncStateRequired();
    }
}
