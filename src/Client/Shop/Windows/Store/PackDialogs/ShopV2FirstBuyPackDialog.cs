namespace Murvel.Client.Shop;

/// <summary>The offer for a first purchase.</summary>
public sealed class ShopV2FirstBuyPackDialog : ShopV2HostedPackDialog
{
    public override string DialogId => "shop_v2_fbo_pack";
}
