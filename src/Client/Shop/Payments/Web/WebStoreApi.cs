using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>Talks to a store on the web by way of the game's server, which keeps the store's keys.</summary>
/// <param name="store">Its name there.</param>
public abstract class WebStoreApi(GameManager manager, string store)
{
    protected GameManager Manager => manager;

    private string PlatformName => manager.Settings.Platform switch
    {
        SocialPlatform.Android => GameRuntimePlatform.AndroidPlatform,
        SocialPlatform.IPhone => GameRuntimePlatform.IosPlatform,
        _ => string.Empty,
    };

    /// <param name="onComplete">Gets nothing if the store can't be asked.</param>
    public void GetInAppItems(Action<List<WebStoreItem>> onComplete) => Get("web_items", ReadItem, onComplete);

    protected static WebStoreItem ReadItem(RawNode item) => new(
        item.Text("sku"), (decimal)item.GetDouble("price_decimal"), item.Text("currency"), item.GetBool("is_consumable", true));

    protected void Get<T>(string request, Func<RawNode, T> read, Action<List<T>> onComplete) =>
        Ask(request, (_, reply) => onComplete([.. reply.Nodes("items").Select(read)]));

    /// <param name="page">Which part of the answer, as the end of the address; empty for all.</param>
    protected void Ask(string request, Action<bool, RawNode> onReply, string page = "") => manager.RequestManager.RequestGetToJsonServer(
        manager.UserUrls.PaymentUrl, $"{request}?store={store}&platform={PlatformName}{page}", onReply, log: false);

    /// <summary>Asks for a page on which the player pays for a product.</summary>
    protected void Start(
        CommandType command, string productId, Dictionary<string, string?> fields, Action<RawNode> onSuccess, Action<string> onError)
    {
        // The server grants gold and VIP time even if the game is closed by the time it is paid.
        var intent = manager.Player?.ShopV2Model.GetAnalyticsContextForTransaction(productId);
        if (intent?.PackContent is { Length: > 0 } content)
            fields["intent"] = content;
        if (manager.References?.ShopV2Packs.GetValueOrDefault(intent?.PackId ?? string.Empty)?.ServerPayItem is { } payItem)
            fields["pay_item_id"] = payItem.Id;

        Post(command, fields, (arrived, reply) =>
        {
            if (arrived && reply.IsOk())
            {
                onSuccess(reply);
                return;
            }

            onError(LogStartError(reply.Text("error")));
        }, log: true);
    }

    /// <returns>The error for whoever wanted to pay.</returns>
    protected virtual string LogStartError(string error)
    {
        BrkStoreLogger.LogError(error);
        return error;
    }

    protected void Post(CommandType command, Dictionary<string, string?> fields, Action<bool, RawNode> onReply, bool log = false) =>
        manager.ServerLine.Post(manager.UserUrls.PaymentUrl, command, fields, onReply, log);
}

public sealed record WebStoreItem(string Sku, decimal Price, string Currency, bool IsConsumable = true);

/// <summary>A page on which the player pays for one order.</summary>
public sealed record WebCheckoutPage(string Url, string OrderId);
