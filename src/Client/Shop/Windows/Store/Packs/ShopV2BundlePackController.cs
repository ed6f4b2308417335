/*
 * Shows a bundle with a large and a small icon, on a card meant for a certain number of items.
 * IsSuitable lets differently sized cards share the bundles between them.
 */
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The card of several things that are sold together.</summary>
public sealed class ShopV2BundlePackController : ShopV2StandardPackController
{
    [Authored] private Image _largeIcon;
    [Authored] private Image _smallIcon;
    [Authored] private int _packItemsMin;
    [Authored] private int _packItemsMax = int.MaxValue;

    public override ShopV2PackType Type => ShopV2PackType.Bundle;

    /// <summary>
    /// Both ends count: with 3 and 5, packs of 3, 4 or 5 items fit and one of 6 doesn't. The
    /// default limits let every count through.
    /// </summary>
    public override bool IsSuitable(ShopV2PackModel pack) =>
        base.IsSuitable(pack) && pack.GetPotentialItems().Count is var count && count >= _packItemsMin && count <= _packItemsMax;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _largeIcon.ShowSprite(pack.Description.Icon);
        _smallIcon.ShowSprite(pack.Description.SmallIcon);
    }
}
