/*
 * Reads a payment service's catalogue one page per call and asks for its checkout pages, both by
 * way of the game's server. The caller of GetCatalog moves the offset itself and decides when the
 * list is complete.
 */
using Murvel.Client.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>The store of a payment service.</summary>
public sealed class XsollaPurchasesServerApi(GameManager manager) : WebStoreApi(manager, "xsolla")
{
    /// <param name="onPage">Gets nothing if the answer has no list.</param>
    public void GetCatalog(int offset, int limit, Action<List<WebStoreItem>?> onPage, Action<string> onError) => Ask(
        "web_items",
        (arrived, reply) =>
        {
            // Only a failed request with an error text goes to onError. A failure without one, or
            // an answer without "items", gives null, which differs from an empty list: that is a
            // valid page.
            if (!arrived && reply.Text("error") is { Length: > 0 } error)
                onError(error);
            else
                onPage(reply.ContainsKey("items") ? [.. reply.Nodes("items").Select(ReadItem)] : null);
        },
        $"&limit={limit}&offset={offset}");

    public void GetXsollaPaymentUrl(string itemId, Action<WebCheckoutPage> onSuccess, Action<string> onError) => Start(
        CommandType.transaction_xsolla_start,
        itemId,
        new()
        {
            ["player_name"] = Manager.Player?.Name,
            ["transaction_id"] = itemId,
            ["language_code"] = Translator.CurrentLanguage.Code,
        },
        reply => onSuccess(new WebCheckoutPage(reply.Text("payment_url"), reply.Text("order_id", "0"))),
        onError);
}
