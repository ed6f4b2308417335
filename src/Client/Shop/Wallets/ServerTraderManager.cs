/*
 * Keeps the server's traders in a saved cache and exchanges lots with them. State requests refill
 * the cache and update the models made from it. StartTransaction stores an exchange before
 * FlushTransactions sends it, and HandleTransactionResponse removes it and delivers the lot once
 * the server has answered. The two waiting flags keep requests from overlapping, and a stored
 * exchange blocks the start of another.
 */
using System.Globalization;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>
/// The traders that the server runs. One exchange is made at a time, and stays in the save until the server has answered it.
/// </summary>
public sealed class ServerTraderManager
{
    private const int MaxRetryCount = 5;
    private const string AnalyticsPlace = "trader";

    /// <summary>
    /// Filled on demand from the cache by GetServerTraderModel. Models outlive a cleared cache, so
    /// a trader that the server has stopped listing can still be found here.
    /// </summary>
    private readonly Dictionary<string, ServerTraderModel> _models = [];
    private readonly ServerLine _line;
    private readonly World _world;
    private readonly ServerWalletsRequester _wallets;
    private readonly ServerTradersData _data;
    private bool _isWaitingForState;
    private bool _isWaitingForExchange;

    public ServerTraderManager(ServerLine line, World world, ServerWalletsRequester wallets, ServerTradersData data)
    {
        (_line, _world, _wallets, _data) = (line, world, wallets, data);
        // The state is asked for first because a flushed exchange would set _isWaitingForExchange,
        // and RequestState would then return without asking. The other way round works, since
        // FlushTransactions ignores a pending state request.
        if (CheckNeedToUpdateFromServer())
            RequestUserState();
        FlushTransactions();
    }

    /// <summary>With whether it succeeded, and then with the analytics id of the lot.</summary>
    public event Action<bool, string?>? OnTransactionFinished;

    private bool IsWaitingForResponse => _isWaitingForState || _isWaitingForExchange;

    /// <summary>
    /// Dropped, not queued, while a state or exchange request is on its way. The same goes for
    /// RequestTraderState.
    /// </summary>
    public void RequestUserState() => RequestState(CommandType.get_user_state, []);

    public void RequestTraderState(string traderId) => RequestState(CommandType.get_trader_state, new() { ["trader_id"] = traderId });

    /// <summary>Null until the server has told of that trader.</summary>
    public ServerTraderModel? GetServerTraderModel(string? serverTraderId)
    {
        if (string.IsNullOrEmpty(serverTraderId))
            return null;

        if (!_models.ContainsKey(serverTraderId) && _data.TradersCache.TryGetValue(serverTraderId, out var trader))
            _models.Add(serverTraderId, new ServerTraderModel(trader, _world));
        return _models.GetValueOrDefault(serverTraderId);
    }

    public bool HasUnfinishedTransactions() => _data.Transactions.Count > 0 || IsWaitingForResponse;

    /// <summary>
    /// Returns without raising OnTransactionFinished if an exchange is unfinished, a request is on
    /// its way, or the trader or slot isn't in the cache.
    /// </summary>
    public void StartTransaction(string traderId, ITraderLotModel traderLotModel)
    {
        if (HasUnfinishedTransactions() || !_data.TradersCache.TryGetValue(traderId, out var trader)
            || !trader.Slots.TryGetValue(traderLotModel.SlotId ?? string.Empty, out var lot))
            return;

        // The round trip through JSON gives the transaction a lot of its own. Together with the
        // seed it preserves the offer as it was at the start, even if the trader is refreshed
        // before the answer.
        var copy = JsonToData.DeserealizeText<ServerTraderLotData>(DataUtil.DataToJsonStr(DataToJsonGen.SerializeServerTraderLotData, lot));
        // The id is made once and stored, so retries, and a resend after a restart, carry the same
        // one and can be recognised as the same exchange.
        _data.Transactions.Add(new() { Id = Guid.NewGuid().ToString(), TraderId = traderId, Seed = trader.Seed, Lot = copy });
        _world.Player.DemandingSave.SetLogicSave();
        FlushTransactions();
    }

    /// <summary>Sends the pending exchange, unless it is on its way.</summary>
    public void FlushTransactions()
    {
        if (!_isWaitingForExchange && _data.Transactions is [var pending, ..])
            SendTransactionRequest(pending, MaxRetryCount);
    }

    /// <summary>
    /// Due as soon as one refresh time is reached: at time 1000 a trader with 1000 counts, one with
    /// 1001 doesn't.
    /// </summary>
    private bool CheckNeedToUpdateFromServer() =>
        _data.TradersCache.Count == 0 || _data.TradersCache.Values.Any(trader => trader.RefreshTs <= _world.TsNow.Now);

    /// <summary>
    /// Writes into the dictionary it is given, so callers pass a fresh one or one that may be
    /// changed.
    /// </summary>
    private void Post(CommandType command, Dictionary<string, string?> fields, Action<bool, RawNode> onReply)
    {
        (fields["build_number"], fields["platform"]) = (_line.BuildNumber, _line.Manager.Settings.ConfiguredSocialType.ToString());
        _line.Post(_line.Urls.ServerTraderUrl, command, fields, (arrived, reply) =>
        {
            // A server that fails says nothing about the stock, nor about whether an earlier try was booked.
            var isAnswered = arrived && !reply.ContainsKey("error");
            if (!isAnswered)
                _line.Log.Error(reply.Text("error"));
            onReply(isAnswered, reply);
        }, log: command == CommandType.get_user_state);
    }

    private void RequestState(CommandType command, Dictionary<string, string?> fields)
    {
        if (IsWaitingForResponse)
            return;

        _isWaitingForState = true;
        Post(command, fields, (isAnswered, reply) =>
        {
            _isWaitingForState = false;
            if (!isAnswered)
                return;

            // Only the full state clears the cache, which drops traders that are no longer listed,
            // while a single trader's reply replaces just its own entry. Clearing after the answer
            // keeps the old cache when a request fails.
            if (command == CommandType.get_user_state)
                _data.TradersCache.Clear();
            TryParseUserState(reply);
        });
    }

    private void TryParseUserState(RawNode reply)
    {
        _wallets.UpdateWalletsFromServerResponse(reply.TryGetNode("wallets"));
        foreach (var trader in reply.Nodes("traders").Select(JsonToData.Deserealize<ServerTraderData>))
        {
            var id = trader.Id ?? string.Empty;
            _data.TradersCache[id] = trader;
            // Updates an existing model in place, so code that holds it sees the new stock. Models
            // not made yet are built from the cache when asked for.
            _models.GetValueOrDefault(id)?.SetData(trader);
        }
    }

    /// <summary>
    /// Starting with triesLeft 5, it sends at 5, 4, 3, 2 and 1, so five times in all. After the
    /// last failure the transaction stays stored and blocks new ones until FlushTransactions sends
    /// it again.
    /// </summary>
    private void SendTransactionRequest(ServerTraderTransactionData transaction, int triesLeft)
    {
        _isWaitingForExchange = true;
        var fields = new Dictionary<string, string?>
        {
            ["transaction_id"] = transaction.Id,
            ["trader_id"] = transaction.TraderId,
            ["slot_id"] = transaction.Lot.Id,
            ["seed"] = transaction.Seed.ToString(CultureInfo.InvariantCulture),
            ["request_revision"] = _line.Revision,
        };
        Post(CommandType.trader_exchange, fields, (isAnswered, reply) =>
        {
            _isWaitingForExchange = false;
            if (isAnswered)
                HandleTransactionResponse(transaction, reply);
            else if (triesLeft > 1)
                SendTransactionRequest(transaction, triesLeft - 1);
            else
                OnTransactionFinished?.Invoke(false, null);
        });
    }

    private void HandleTransactionResponse(ServerTraderTransactionData transaction, RawNode reply)
    {
        // Removed on success and refusal alike, as both are final answers. It happens before
        // OnTransactionFinished, so a handler doesn't find this exchange still pending.
        _data.Transactions.Remove(transaction);
        _world.Player.DemandingSave.SetLogicSave();
        if (!reply.GetBool("success"))
        {
            _line.Log.Error("Traider exchange failed");
            OnTransactionFinished?.Invoke(false, null);
            return;
        }

        // What is paid for is delivered, even if the trader has gone since.
        var trader = GetServerTraderModel(transaction.TraderId) ?? new ServerTraderModel(new ServerTraderData(), _world);
        var lot = trader.MakeLotForTransaction(transaction);
        _wallets.UpdateWalletsFromServerResponse(reply.TryGetNode("wallets"));
        trader.Trade(_world.GlobalMap.HomeBuilder!, lot, TraderPaymentType.Gold);
        if (lot.PriceGold > 0)
            _world.Providers.Analytics.SendSpendGold(AnalyticsPlace, lot.ResultStackId, lot.PriceGold);
        if (lot.RewardGold > 0)
            _world.Providers.Analytics.SendGainGold(AnalyticsPlace, lot.PriceStacks.Keys.FirstOrDefault(), lot.RewardGold);
        OnTransactionFinished?.Invoke(true, lot.AnalyticsId);
    }
}
