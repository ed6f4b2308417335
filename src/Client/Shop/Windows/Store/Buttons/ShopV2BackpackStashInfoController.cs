/*
 * Builds a new tooltip from fixed text ids and an icon path on each request, and reads no state of
 * the game.
 */
using Murvel.Client.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Shop;

/// <summary>Explains a backpack's pocket.</summary>
public sealed class ShopV2BackpackStashInfoController : ControllerBase, ITooltipInfoProvider
{
    public ITooltipModel GetTooltipModel() => new TooltipWithImageModel(
        "ui_tooltip_inventory_backpack_pocket_header",
        "ui_tooltip_inventory_backpack_pocket_description",
        "icon/stat_second_quick_cell_enabled");
}
