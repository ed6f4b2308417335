namespace Murvel.Model.Shop;

/// <summary>The fixed answers of the VIP features that are switched off: badge, speed boost, VIP offers and the VIP shop tab.</summary>
public sealed class VipLegacy
{
    public bool IsSubscription => false;

    public bool IsBadgeShown => false;

    public bool IsSpeedBoostEnabled => false;

    public bool IsOfferShowed => false;

    public bool IsOfferAvailableFreeVipShowed => false;

    public bool IsVipActive => false;

    public bool IsShopTabActive => false;

    public int MinLevelToShowVipEntryPoints => -1;

    public float SpeedBoostValue => 1;

    public bool NeedToShowOffer(bool isTrialSupportedByPlatform, bool isStatesSync, bool isTrialAvailable) => false;

    public bool IsReachedMinLevelToShowVip() => false;
}
