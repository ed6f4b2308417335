using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>
/// Fetches what the player has bought on the game's web site, the hub. An order is used in two steps: the server notes that it is about
/// to be handed over, and offers it until it has a save with it.
/// </summary>
public sealed class WebShopManager(ServerLine line, World world)
{
    /// <summary>Seconds between two requests that nobody insists on.</summary>
    private const double RequestInterval = 5;

    private readonly ShopV2WebShopModel _webShop = world.Player.ShopV2Model.WebShop;
    private double _lastRequestTime;
    private bool _isPlayerOpenedHub;

    public bool HasHub => world.References.PlayerDescription.HasMurvelHub;

    private bool IsXsolla => line.Manager.ServerConfig.UseXsollaWebShopInsteadOfAghanim;

    /// <param name="force">Even if the last request was a moment ago.</param>
    public void TryRequestState(bool force)
    {
        var now = world.TsNow.Now;
        if (_webShop.ItemsCount > 0 || (!force && !_isPlayerOpenedHub && now - _lastRequestTime < RequestInterval))
            return;

        (_lastRequestTime, _isPlayerOpenedHub) = (now, false);
        var command = IsXsolla ? CommandType.get_xsolla_web_shop_transactions : CommandType.get_aghanim_web_shop_transactions;
        line.Post(line.Urls.PaymentUrl, command, null, (arrived, reply) =>
        {
            if (arrived && reply.IsAccepted())
                _webShop.TryParseStateResponse(reply);
            else
                LogFailure("get_xsolla_web_shop_transactions", reply);
        });
    }

    /// <summary>Tells the server that the first order is about to be handed over. Asking again does no harm.</summary>
    public void RequestCompleteTransaction()
    {
        if (_webShop.AnyNonCompleteItem() is not { } item)
            return;

        var fields = new Dictionary<string, string?> { ["request_revision"] = line.Revision, ["transactions"] = item.TransactionId };
        var command = IsXsolla ? CommandType.use_xsolla_web_shop_transactions : CommandType.use_aghanim_web_shop_transactions;
        line.Post(line.Urls.PaymentUrl, command, fields, (arrived, reply) =>
        {
            if (arrived && reply.IsAccepted())
            {
                TryParseCompleteTransactonResponse(reply);
                return;
            }

            LogFailure("use_xsolla_web_shop_transactions", reply);
            if (arrived && reply.Text("error") == "missing")
                _webShop.Remove(item); // Another device was faster.
        });
    }

    /// <summary>What the player buys there is to be noticed at once.</summary>
    public void SetPlayerOpenedHub() => _isPlayerOpenedHub = true;

    /// <param name="redirectPath">A page of the hub, such as "/updates"; empty for its first.</param>
    public void OpenBrackmorHub(string redirectPath = "")
    {
        SetPlayerOpenedHub();
        StoreConfig.OpenUrl(world.References.PlayerDescription.GetMurvelHubLink(line.Manager.PlayerUid, redirectPath));
    }

    private void TryParseCompleteTransactonResponse(RawNode reply)
    {
        line.Manager.GoldShopManager.ServerWallets.UpdateWalletsFromServerResponse(reply.TryGetNode("wallets"));
        foreach (var id in reply.GetStringList("transactions"))
        {
            if (!_webShop.TryGetItemByTransactionId(id, out var item))
            {
                line.Log.Error($"ShopV2WebShopModel: transaction with id {id} not found");
                return;
            }

            _webShop.SetItemTransactionCompleted(item, reply.Text("request_revision"));
        }

        world.Player.DemandingSave.SetShopSave();
    }

    private void LogFailure(string request, RawNode reply) => line.Log.Error($"{request} request ended with error:{reply.Text("error")}");
}
