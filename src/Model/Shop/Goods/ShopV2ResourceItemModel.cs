/*
 * Common base for items counted as a resource: a subclass supplies Amount, and the view, which may
 * be null, supplies the icon, format and tooltip. Apply is left to the subclasses.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>An amount of something that the server keeps, shown by its resource view.</summary>
public abstract class ShopV2ResourceItemModel(ShopV2ItemData data, ResourceViewDescription? view, World world)
    : ShopV2ItemModel(data, world)
{
    public abstract int Amount { get; }

    public override string? GetIcon() => view?.Icon;

    public override int GetAmount() => Amount;

    public override bool IsAmountShown() => true;

    /// <summary>
    /// A null view, or a formatter name that is null or empty, falls back to the base format.
    /// </summary>
    public override string GetFormattedAmount() => view?.AmountFormatter is { Length: > 0 } formatter
        ? ModelFactoryManager.Build<IAmountFormatter>(formatter, (double)Amount, World).GetFormattedAmount()
        : base.GetFormattedAmount();

    public override ITooltipModel? GetTooltip() => view is null ? null : ResourceTooltipModelBuilder.Build(World, view);
}
