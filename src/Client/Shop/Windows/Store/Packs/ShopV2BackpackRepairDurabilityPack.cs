/*
 * Takes only packs whose repair item is one for a backpack, and gives the regular repair card its
 * own result icon and error text.
 */
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>The offer to repair a backpack.</summary>
public sealed class ShopV2BackpackRepairDurabilityPack : ShopV2RegularRepairDurabilityPack
{
    protected override string MissingStackError => "actualBackpackStack not found for instance id:";

    public override bool IsSuitable(ShopV2PackModel pack) => GetRepair(pack) is ShopV2BackpackRepairDurabilityItemModel;

    protected override string? GetResultIcon(ShopV2PackModel pack) => pack.Description.PurchaseReceivedIcon;
}
