/*
 * Sends the wallet commands through one queue and applies what comes back to the shared model. The
 * public request methods only assemble fields and callbacks; they end in Request, which queues the
 * command and handles its reply. A reply that arrives updates gold first, then the shop timers,
 * then VIP time if it has any, and only then is the caller's success callback run, so that
 * callback reads the new state. A null reply changes nothing and runs the error callback instead.
 * The balance itself is kept in world.ServerWallets, not here.
 */
using System.Globalization;
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Shop;

/// <summary>Asks the server to charge and to grant gold. The balance is always what its last reply said.</summary>
public sealed partial class ServerWalletsRequester(ServerLine line, World world, VipsManager vips)
{
    private readonly CommandQueue _queue = new(line, "[ServerWalletsRequester]");
    private long _lastPackTs;

    public int GoldAmount => world.ServerWallets.GoldAmount;

    public void UpdateGold(int newValue) => world.ServerWallets.UpdateGold(newValue);

    /// <summary>
    /// The balance is replaced, not added to. A null node or one without "gold" leaves it as it
    /// was, since a reply need not speak of wallets.
    /// </summary>
    public void UpdateWalletsFromServerResponse(RawNode? walletsNode)
    {
        if (walletsNode?.ContainsKey("gold") == true)
            UpdateGold(walletsNode.GetInt("gold"));
    }

    public void UpdateTimersFromServerResponse(RawNode reply)
    {
        foreach (var (id, ts) in reply.GetDoubleDictionary("server_timers"))
            world.ServerWallets.SetServerTimer(id, ts);

        // These entries are keyed by shop pack, and each timestamp becomes the bought time of its
        // pack. An id that the shop model doesn't know is logged and skipped, so the remaining
        // packs still get theirs.
        foreach (var (id, ts) in reply.GetDoubleDictionary("wallet_rewards"))
        {
            if (world.Player.ShopV2Model.GetPack(id) is not { } pack)
            {
                line.Log.Error($"UpdateShopTimersFromServerResponse: Shop Pack {id} not found");
                continue;
            }

            // A pack of another payment kind only causes a warning; its bought time is set all the
            // same.
            if (!pack.Description.Payment.IsServerBoughtTimer)
                GameLog.Warning($"UpdateShopTimersFromServerResponse: Shop Pack {id} is not IsServerBoughtTimer");
            pack.SetBoughtTs(ts);
        }
    }

    /// <param name="onFinish">Is called also when the server doesn't answer.</param>
    public void RequestWalletsState(Action? onFinish = null) => Request(CommandType.get_wallets_state, null, onFinish, onFinish);

    /// <summary>The server knows the price, and charges each transaction once however often it is sent.</summary>
    public void RequestWalletWithdrawal(WalletWithdrawalParameters parameters, Action? onSuccess, Action? onError)
    {
        // The transaction id goes with the charge because the server tells repeated sendings apart
        // by it. Two different purchases must therefore not share one.
        var fields = Sign(new() { ["entity_type"] = parameters.EntityType, ["transaction_id"] = parameters.TransactionId });
        // The extra texts travel as one JSON string inside a single field, and the field is left
        // out when there are none.
        if (parameters.Request is { } request)
            fields["params"] = JSONUtil.ToJsonText(request, minify: false);

        Request(CommandType.spend_money, fields, Report, onError, parameters.LogText);

        // Runs as the success callback of Request, so analytics hears only of charges that were
        // answered, and after the balance was updated. Without analytics parameters nothing is
        // reported, but onSuccess is still called.
        void Report()
        {
            if (parameters.Analytics is { } spent)
                SendAnalyticsGoldSpent(spent);
            onSuccess?.Invoke();
        }
    }

    /// <summary>Gold, VIP time or both that the server grants.</summary>
    public void RequestWalletDeposit(WalletDepositParameters parameters, Action? onSuccess, Action? onError) =>
        Request(parameters.RequestId, Sign(parameters.Request), onSuccess, onError, parameters.LogText);

    public void RequestDailyWalletReward(string rewardId, Action? onSuccess, Action? onError) =>
        RequestWalletDeposit(
            new(CommandType.get_wallet_reward, $"{CommandType.get_wallet_reward} {rewardId}", new() { ["reward_id"] = rewardId }), onSuccess, onError);

    /// <summary>Asks for the gold and the VIP days among the rewards.</summary>
    public void RequestGetBattlepassLevelReward(IEnumerable<BattlepassReward> rewards, Action? onSuccess, Action? onError)
    {
        // Only rewards that the server grants and that still have a description are claimed; the
        // others are passed over silently. If none is left, the request is still sent, with an
        // empty list.
        RawList claims = [];
        foreach (var reward in rewards)
        {
            if (!reward.IsServerReward || reward.GetDescriptionOrNull() is not { } description)
                continue;

            // All values are texts: a missing variant becomes an empty string, and level 12 is
            // sent as "12".
            claims.Add(new RawNode
            {
                ["battlepass_id"] = reward.BattlepassId,
                ["variant_id"] = reward.BattlepassVariantId ?? string.Empty,
                ["level"] = Text(reward.BattlepassLevel),
                ["tier"] = description.Tier,
                ["reward_line_id"] = description.LevelRewardLineId,
            });
        }

        // The list is serialized once, so that the log line and the request field carry the same
        // text.
        var list = JSONUtil.ToJsonText(claims, minify: false);
        const CommandType command = CommandType.get_battlepass_level_reward;
        RequestWalletDeposit(new(command, $"{command} [{list}]", new() { ["rewards_list"] = list }), onSuccess, onError);
    }

    private void SendAnalyticsGoldSpent(WalletWithdrawalAnalyticsParameters spent) =>
        world.Providers.Analytics.SendSpendGold(spent.Item, spent.SubItem, spent.Price);

    /// <summary>
    /// The invariant culture keeps the player's language settings from changing how a number is
    /// written for the server.
    /// </summary>
    private static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Adds the revision and build number to the given dictionary itself and returns that same
    /// instance, so a caller's WalletDepositParameters.Request is changed too. Fields already there
    /// under these two names are overwritten.
    /// </summary>
    private Dictionary<string, string?> Sign(Dictionary<string, string?> fields)
    {
        (fields["request_revision"], fields["build_number"]) = (line.Revision, line.BuildNumber);
        return fields;
    }

    /// <summary>
    /// The common way out for all commands here. Fields may be null, as for the wallet state, which
    /// is sent unsigned. Exactly one of the two callbacks is chosen for a reply, which is why
    /// RequestWalletsState can pass onFinish as both and have it called once.
    /// </summary>
    private void Request(
        CommandType command, Dictionary<string, string?>? fields, Action? onSuccess, Action? onError, string? logText = null)
    {
        _queue.Add(command, fields, Receive, logText);

        void Receive(RawNode? reply)
        {
            if (reply is null)
            {
                onError?.Invoke();
                return;
            }

            UpdateWalletsFromServerResponse(reply.TryGetNode("wallets"));
            UpdateTimersFromServerResponse(reply);

            // Gold buys VIP time, too.
            if (reply.ContainsKey("vip"))
                vips.UpdateVipFromServerResponse("vip", reply);
            onSuccess?.Invoke();
        }
    }
}

/// <summary>What gold is spent on.</summary>
/// <param name="LogText">Names it in the log.</param>
/// <param name="Request">Texts that say more about it.</param>
public sealed record WalletWithdrawalParameters(
    string EntityType, string TransactionId, string LogText, RawNode? Request, WalletWithdrawalAnalyticsParameters? Analytics);

/// <summary>What the server is to grant.</summary>
/// <param name="LogText">Names it in the log.</param>
public sealed record WalletDepositParameters(CommandType RequestId, string LogText, Dictionary<string, string?> Request);

/// <summary>What analytics is told of a payment.</summary>
public sealed record WalletWithdrawalAnalyticsParameters(string Item, string SubItem, int Price);
