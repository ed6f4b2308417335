/*
 * Plays the click sound before the native return is handled, and takes all else from the hosted
 * pack dialog.
 */
using Murvel.Client.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>An offer that covers the game.</summary>
[TypeKey<DialogController>("shop_v2_offer_pack_fullscreen")]
public sealed class ShopV2OfferPackFullscreenDialog : ShopV2HostedPackDialog
{
    protected override void OnNativeReturn()
    {
        _manager.SoundManager.PlayClickSound();
        base.OnNativeReturn();
    }
}
