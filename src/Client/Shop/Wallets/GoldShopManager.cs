/*
 * Sells server-priced items for gold. The constructor sets up the wallets and asks for the prices,
 * and the price reply also resends the exchanges left in the save. PayItem checks price and gold,
 * stores the exchange and sends it, and the reply to Exchange brings the new wallets. Stored
 * exchanges keep their id, which lets the server answer "exists" for one it has already booked.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>The player's gold, and the items that the server sells for it. An exchange stays in the save until it is answered.</summary>
public sealed class GoldShopManager
{
    private readonly Dictionary<string, int> _prices = [];
    /// <summary>
    /// This is the dictionary of the save data itself and not a copy, so adding or removing here
    /// changes what gets saved.
    /// </summary>
    private readonly Dictionary<string, GoldExchangeTransactionData> _stored;
    private readonly ServerLine _line;
    private readonly World _world;

    public GoldShopManager(ServerLine line, World world, VipsManager vips, GoldShopData goldShopData, ServerWalletsData serverWalletsData)
    {
        (_line, _world, _stored) = (line, world, goldShopData.StoredTransactions);
        // Has to be set before purchases run through the requester, which reaches this model
        // through world.ServerWallets.
        world.SetServerWallets(new ServerWalletsModel(serverWalletsData, world));
        ServerWallets = new ServerWalletsRequester(line, world, vips);
        line.Log.Info("Send get gold items request");
        line.Insist(line.Urls.ServerTraderUrl, CommandType.get_gold_shop, null, new RetryRule(Tries: 5, Delay: 0), OnInitReceiveItemPrices, log: true);
    }

    public ServerWalletsRequester ServerWallets { get; }

    /// <summary>
    /// Null means that the price isn't known, either because the item isn't listed or because the
    /// price reply hasn't come yet. Callers must not read it as free.
    /// </summary>
    public int? GetPrice(string? itemId) => _prices.TryGetValue(itemId ?? string.Empty, out var price) ? price : null;

    /// <summary>
    /// Holding exactly the price is enough: at a price of 50, 50 gold passes and 49 calls onError.
    /// No gold is deducted here, as the amount changes with the wallets in the server's reply. The
    /// transaction needs an id that isn't pending yet, because Add throws on a duplicate key.
    /// </summary>
    public void PayItem(GoldExchangeTransactionData transaction, Action? onSuccess, Action? onError)
    {
        var itemId = transaction.Item?.ShopItemId;
        if (GetPrice(itemId) is not { } price)
        {
            _line.Log.Error($"Gold shop not loaded yet for payment '{itemId}'");
            onError?.Invoke();
        }
        else if (ServerWallets.GoldAmount < price)
        {
            _line.Log.Error($"Not enough gold for item id '{itemId}'. Required '{price}' gold");
            onError?.Invoke();
        }
        else
        {
            var id = transaction.TransactionId ?? string.Empty;
            _line.Log.Info($"Add gold transaction '{id}'");
            // Stored before sending, so an exchange cut off by closing the game can be resent from
            // the save.
            _stored.Add(id, transaction);
            Exchange(id, transaction.Item, onSuccess, onError);
        }
    }

    public void ClearStoredTransactions()
    {
        foreach (var id in _stored.Keys)
            _line.Log.Info($"Clear gold transaction '{id}'");
        _stored.Clear();
    }

    private void OnInitReceiveItemPrices(RawNode? reply)
    {
        if (reply is null)
            return;

        foreach (var item in reply.TryGetNode("config").Nodes("data"))
            _prices[item.Text("id")] = item.GetInt("gold");
        _line.Log.Info("Get gold items request success");
        // Waits for the prices because Exchange needs one to report the spending and remove the
        // entry. The callbacks are null since the caller that started the purchase is gone.
        foreach (var (id, transaction) in _stored)
            Exchange(id, transaction.Item, null, null);
    }

    private void Exchange(string id, GoldShopItemData? item, Action? onSuccess, Action? onError)
    {
        var fields = new Dictionary<string, string?>
        {
            ["shop_item_id"] = item?.ShopItemId ?? string.Empty,
            ["transaction_id"] = id,
            ["request_revision"] = _line.Revision,
            ["build_number"] = _line.BuildNumber,
        };
        _line.Log.Info($"Send transaction request '{id}'");
        _line.Insist(_line.Urls.ServerTraderUrl, CommandType.gold_exchange, fields, RetryRule.Wallet, reply =>
        {
            if (reply is null)
            {
                _line.Log.Error($"Failure complete transaction '{id}'. See logs for details");
                Remove(id);
                _line.Log.Error($"Error for payment item '{item?.ShopItemId}'");
                onError?.Invoke();
                return;
            }

            // An "exists" answer differs only in the log text. It goes on as a success, since the
            // server has booked that id.
            _line.Log.Info(reply.Text("result") == "exists" ? $"Transaction '{id}' already acquire" : $"Transaction request '{id}' success");
            if (GetPrice(item?.ShopItemId) is { } price)
            {
                _world.Providers.Analytics.SendSpendGold(item?.AnalyticsItem, item?.AnalyticsSubItem, price);
                Remove(id);
            }
            else
            {
                _line.Log.Error($"Gold transaction '{id}' haven't price"); // It stays, and the next start asks again.
            }

            ServerWallets.UpdateWalletsFromServerResponse(reply.TryGetNode("wallets"));
            onSuccess?.Invoke();
        }, log: true);
    }

    private void Remove(string id)
    {
        _line.Log.Info($"Remove gold transaction '{id}'");
        _stored.Remove(id);
    }
}
