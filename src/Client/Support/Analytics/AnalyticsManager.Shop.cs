/*
 * Sends shop rerolls, server offers, free VIP and the paying conversion events as thin calls to
 * Send.
 */
using Fields = System.Collections.Generic.IReadOnlyDictionary<string, string>;

namespace Murvel.Client.Support;

/// <content>The shop, purchases with real money, offers and adverts.</content>
public sealed partial class AnalyticsManager
{
    public void SendShopReroll(string slotId, string packId) => Send("shop_reroll", ("source", slotId), ("resource", packId));

    /// <summary>
    /// The given fields are copied into a map from the pool, so the caller keeps its own.
    /// </summary>
    public void SendServerOfferReceived(Fields fields) => Send("server_offer_receive", fields);

    public void SendServerOfferBuy(Fields fields) => Send("server_offer_buy", fields);

    public void SendFreeVipTaken(string? source) => Send("vip_free_taken", ("source", source));

    public void SendPayingConversionEvent()
    {
        // The channel is told first, then Adjust and Firebase, which are skipped without consent.
        Send("paying_conversion", ("amount", 1));
        Adjust?.SendPayingConversionEvent();
        Firebase?.SendPayingConversionEvent();
    }

    public void SendPayingConversionHighEvent() => Send("paying_conversion_high");
}
