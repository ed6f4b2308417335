/*
 * Finds the item stack that a repair offer refers to and shows it twice, once as it is and once as
 * repaired. Both views get the same stack, private data and description, and differ only in the
 * isRepaired flag. If the repair or its stack can't be found, the card logs an error and hides its
 * prices.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Shop;

/// <summary>The offer to repair an item, which it shows before and after.</summary>
public class ShopV2RegularRepairDurabilityPack : ShopV2PricedPackController
{
    [Authored] private ShopV2RegularRepairItemController _brokenItem;
    [Authored] private ShopV2RegularRepairItemController _repairedItem;

    public override ShopV2PackType Type => ShopV2PackType.OfferDurabilityRepair;

    /// <summary>
    /// A pack whose first item is no repair at all still passes, since null isn't the backpack
    /// kind; Setup then reports it.
    /// </summary>
    public override bool IsSuitable(ShopV2PackModel pack) =>
        base.IsSuitable(pack) && GetRepair(pack) is not ShopV2BackpackRepairDurabilityItemModel;

    /// <summary>Goes before the id of an item that is gone.</summary>
    protected virtual string MissingStackError => "actualItemStack not found for instanceId:";

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _brokenItem.Init(manager);
        _repairedItem.Init(manager);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        var repair = GetRepair(pack);
        // The stack is looked up by instance id on each Setup, as the player may no longer have
        // it.
        if (repair is null || InventoriesHelper.FindStackByInstanceId(_manager.World, repair.StackInstanceId) is not { } stack)
        {
            GameLog.Error(repair is null ? "Item not found" : $"{MissingStackError}{repair.StackInstanceId}");
            HidePrices(pack);
            return;
        }

        _brokenItem.Setup(stack, repair.GetPrivateData(), repair.StackDescription, isRepaired: false);
        _repairedItem.Setup(stack, repair.GetPrivateData(), repair.StackDescription, isRepaired: true);
    }

    /// <summary>
    /// Looks at the first result item only; one of another type gives null.
    /// </summary>
    protected static ShopV2RepairDurabilityItemModel? GetRepair(ShopV2PackModel pack) =>
        pack.GetResultItems().FirstOrDefault() as ShopV2RepairDurabilityItemModel;

    protected override string? GetResultIcon(ShopV2PackModel pack) => GetRepair(pack)?.GetIcon();
}
