/*
 * Turns a few game moments into token events for an IEventTracker. Init gives an instance only
 * when the settings hold a tracker and the social type is CafeBazaar, and the constructor starts
 * the tracker before an event can be sent. The public methods pick a token, and Track drops the
 * event if that token is empty.
 */
using Murvel.Client.Core;
using Murvel.Client.Shop;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>Reports levels, the tutorial and purchases to the service that one store's build has.</summary>
public sealed class AdjustAnalytics
{
    private readonly IEventTracker _sdk;
    private readonly AdjustTokens _tokens;

    private AdjustAnalytics(GameManager manager, IEventTracker sdk)
    {
        (_sdk, _tokens) = (sdk, manager.Settings.Servers.AdjustTokens);
        sdk.Start(_tokens.App);
        manager.LogInfo("AdjustAnalytics: init completed");
    }

    /// <returns>None in builds that don't have it.</returns>
    public static AdjustAnalytics? Init(GameManager manager) =>
        manager.Settings is { Outside.EventTracker: { } sdk, ConfiguredSocialType: TypeSocial.CafeBazaar } ? new(manager, sdk) : null;

    public void HeroLevelUp(int level)
    {
        Track(_tokens.PlayerLevelup);
        // A level without a token gives an empty text, which Track drops: if Levels holds only 10,
        // reaching level 11 sends nothing here.
        Track(_tokens.Levels.GetValueOrDefault(level, string.Empty));
    }

    public void SendTutorialStart() => Track(_tokens.TutorialStart);

    public void SendHardTutorialFinish() => Track(_tokens.TutorialComplete);

    public void SendPayingConversionEvent() => Track(_tokens.Conversion);

    public void SendPurchaseAnalytics(BrkStoreProduct product, string orderId) =>
        Track(_tokens.Purchase, new TrackedPurchase((double)product.LocalizedPrice, product.IsoCurrencyCode, orderId));

    private void Track(string token, TrackedPurchase? purchase = null)
    {
        if (token.Length > 0)
            _sdk.TrackEvent(token, purchase);
    }
}
