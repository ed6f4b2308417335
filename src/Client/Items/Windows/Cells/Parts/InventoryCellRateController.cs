/*
 * Turns a rating into a badge. SetStack finds one only on a DurabilityInventoryStack, and SetRate
 * picks the tooltip or the inventory icon; a missing rating or an empty icon name hides the owner.
 */
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The badge that tells how well an item was made.</summary>
public sealed class InventoryCellRateController : ControllerBase
{
    [Authored] private Image _icon;

    public void SetStack(IInventoryStack? stack) => SetRate((stack as DurabilityInventoryStack)?.Rating, bigIconRequired: false);

    public void SetRate(InventoryStackRatingDescription? rating, bool bigIconRequired)
    {
        var icon = bigIconRequired ? rating?.TooltipIcon : rating?.InventoryIcon;
        SetEnabled(!string.IsNullOrEmpty(icon));
        _icon.SetSprite(icon);
    }

    public void SetEnabled(bool active) => Owner.SetActive(active);
}
