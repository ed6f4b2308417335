/*
 * Shows VIP time with its picture and may replace the price text that the base has set. A
 * subscription can get a trial term, and an active test can then put a price by the day over it.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The card of VIP time.</summary>
public sealed class ShopV2VipPackController : ShopV2StandardPackController
{
    [Authored] private Image _largeIcon;

    public override ShopV2PackType Type => ShopV2PackType.Vip;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _largeIcon.SetSprite(pack.GetPicture());
        if (pack.Payment.IsSubscription)
        {
            var terms = _manager.RunningWorld.References.SubscriptionsView;
            // Until the subscription states are in sync, a trial counts as unavailable.
            var hasTrial = _manager.SubscriptionManager is { IsStatesSync: true, IsTrialAvailable: true };
            // An empty term leaves the ordinary price in place.
            if ((hasTrial ? terms.TrialShopPackAvailableTerm : terms.TrialShopPackUnavailableTerm) is [_, ..] term)
                _payButtons.SetCustomLocalization(term.ToLocalized());
        }

        if (_manager.RunningWorld.AbTests.Builtin.DailyVipPriceInShop.IsAbActive)
            _payButtons.TryLocalizePerDayFormat();
    }
}
