using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>The time until an offer ends.</summary>
public class ShopV2FboExpireTimerController : ShopV2PackTimer
{
    protected override bool IsShown(ShopV2PackModel pack) =>
        !pack.IsHangedOffer() && pack.GetExpiringTime() is > 0 and < ShopViews.LongestCountdown
        && (!pack.Description.UseExpirationStartTs || pack.ExpirationStartTs > 0);

    protected override double GetTimeLeft(ShopV2PackModel pack) => pack.GetExpiringTime();
}
