/*
 * Turns a pack's VIP time into whole days for a label. GetSeconds is static and public, so the
 * length can be had without this mark.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Shop;

/// <summary>For how many days a pack makes the player a VIP.</summary>
public sealed class ShopV2VipPeriodController : ShopV2PackPart
{
    [Authored] private Text _vipDaysText;

    protected override void Show(ShopV2PackModel pack)
    {
        var seconds = GetSeconds(pack, Manager.RunningWorld.References);
        // The cast drops a part of a day: three and a half days show as 3.
        if (seconds > 0 && pack.Description.VipDaysText.Length > 0)
            _vipDaysText.SetLocalizedText(pack.Description.VipDaysText.ToLocalized((int)(seconds / DateTimeExtension.SecondsPerDay)));
    }

    /// <summary>
    /// A VIP item in the pack comes before its payment. Failing that, a subscription gives its
    /// trial period if it is free and its full period otherwise, and any other payment gives 0.
    /// </summary>
    public static double GetSeconds(ShopV2PackModel pack, References references)
    {
        if (pack.GetPotentialItems().OfType<ShopV2VipItemModel>().FirstOrDefault() is { } vip)
            return vip.VipAmount;
        if (pack.Description.Payment is not ShopV2SubscriptionPaymentDescription payment)
            return 0;
        var subscription = references.ShopV2Subscriptions[payment.SubscriptionId];
        return payment.IsFreeOrAds ? subscription.TrialPeriodInSeconds : subscription.PeriodInSeconds;
    }
}
