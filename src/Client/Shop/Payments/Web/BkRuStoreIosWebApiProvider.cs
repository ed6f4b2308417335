/*
 * Posts commands to the game's server to list a store's products, to start a transaction and to
 * check on an invoice. Listing and starting answer through either a success or an error callback,
 * while a check has one callback that gets a word. The order id of the page from StartTransaction
 * is the invoice id that CheckTransaction needs.
 */
using Murvel.Client.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>A store for devices whose own one the player can't pay in.</summary>
public sealed class BkRuStoreIosWebApiProvider(GameManager manager) : WebStoreApi(manager, "rustore")
{
    /// <summary>
    /// Prices arrive as whole hundredths: a price_value of 19900 becomes 199. Being decimal, it
    /// keeps the division free of binary rounding.
    /// </summary>
    private const decimal Hundredths = 100;

    public void FetchProducts(Action<List<WebStoreItem>> onSuccess, Action<string> onError) =>
        Post(CommandType.transaction_rustore_list, [], (arrived, reply) =>
        {
            if (arrived && reply.IsOk())
                onSuccess([.. reply.Nodes("products").Select(Read)]);
            else
                onError(Log("FetchProducts", reply.Text("error", "Failed to fetch RuStore products")));
        });

    public void StartTransaction(string productId, Action<WebCheckoutPage> onSuccess, Action<string> onError) => Start(
        CommandType.transaction_rustore_start,
        productId,
        new() { ["item"] = productId },
        reply => onSuccess(new WebCheckoutPage(reply.Text("checkout_url"), reply.Text("invoice_id"))),
        onError);

    /// <param name="onResult">Gets "ok", "cancelled" or "error", or another word while it may still be paid.</param>
    public void CheckTransaction(string invoiceId, Action<string> onResult) =>
        Post(CommandType.transaction_rustore_check, new() { ["invoice_id"] = invoiceId }, (arrived, reply) =>
        {
            if (reply.Text("error") is { Length: > 0 } error)
                Log("CheckTransaction", error);
            // A reply that didn't arrive and one that carries an error text both become "error",
            // so the caller has a single word to test for failure.
            onResult(arrived && reply.Text("error").Length == 0 ? reply.Text("result") : "error");
        });

    protected override string LogStartError(string error) =>
        Log("StartTransaction", error.Length > 0 ? error : "Failed to start RuStore transaction");

    /// <summary>
    /// Gives the error back, so callers can log it and pass it on in one expression.
    /// </summary>
    private static string Log(string request, string error)
    {
        BrkStoreLogger.LogError($"[RuStoreIosWeb] {request} error: {error}");
        return error;
    }

    private static WebStoreItem Read(RawNode product) =>
        new(product.Text("product_id"), product.Number("price_value") / Hundredths, product.Text("price_currency"));
}
