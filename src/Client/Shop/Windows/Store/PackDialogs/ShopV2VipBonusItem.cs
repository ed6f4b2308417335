using Murvel.Client.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>One line of what VIP time brings, which explains itself in a tooltip.</summary>
public sealed class ShopV2VipBonusItem : ControllerBase, ITooltipInfoProvider
{
    /// <summary>The middle of its terms, such as "coins" or "experience".</summary>
    [Authored] private string _kind = "";

    public ITooltipModel? GetTooltipModel() => GameManager.Instance?.World is { } world
        ? TooltipModel.BuildFromTermText($"ui_vip_landing_{_kind}_header_tt", $"ui_vip_landing_{_kind}_tooltip", world)
        : null;
}
