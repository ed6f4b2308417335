namespace Murvel.Client.Shop;

/// <summary>An offer that covers the game.</summary>
public sealed class ShopV2OfferPackFullscreenDialog : ShopV2HostedPackDialog
{
    public override string DialogId => "shop_v2_offer_pack_fullscreen";
}
