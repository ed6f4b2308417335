/*
 * Puts the size of the backpack found in a pack on a sticker, and hides the sticker if there is
 * none.
 */
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>How many cells the backpack in a pack has.</summary>
public sealed class ShopV2BackpackSlotsCountController : ShopV2PackPart
{
    [Authored] private Text _count;

    protected override void Show(ShopV2PackModel pack)
    {
        var cells = GetRewardBackpackCellsCount(pack);
        Owner.SetActive(cells > 0);
        _count.SetLocalizedText("brk2_coffer_backpack_sticker".ToLocalized(cells));
    }

    /// <summary>
    /// Takes the first count above zero: 0, 12 and 20 give 12. If no item has one the result is 0,
    /// which makes Show hide the sticker.
    /// </summary>
    private int GetRewardBackpackCellsCount(ShopV2PackModel pack) => pack.GetPotentialItems().OfType<ShopV2InventoryItemModel>()
        .Select(item => TooltipModel.GetBackpackCellsCount(item.StackDescription, Manager.RunningWorld.References))
        .FirstOrDefault(static count => count > 0);
}
