using Murvel.Model.Shop;
using Murvel.Shared.Data;

namespace Murvel.Model.Interface;

/// <summary>An item's tooltip with the pack that repairs the item; it is shown in the item's own view.</summary>
public sealed record TooltipRepairOfferModel(
    string Caption, Rarity Rarity, string Tier, TooltipPropertyList Items, ShopV2PackModel PackModel, TooltipModel CommonTooltipModel)
    : ITooltipModel
{
    /// <summary>A view of the offer's own, in place of the item's.</summary>
    public string? OwnType { get; init; }

    public string Type => OwnType ?? CommonTooltipModel.Type;

    public bool HideOnDeselect => false;
}
