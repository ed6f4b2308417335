/*
 * Writes the pack's title into the name after the inherited Setup, so it replaces whatever name
 * that may have put there.
 */
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Sells one thing.</summary>
[TypeKey<DialogController>("shop_v2_single_pack")]
public sealed class ShopV2SinglePackDialog : ShopV2CommonPackDialog
{
    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _name.SetLocalizedText(pack.GetTitle());
    }
}
