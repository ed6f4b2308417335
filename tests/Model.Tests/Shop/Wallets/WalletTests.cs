/*
 * Checks the player's money: donuts with their "soft" wallet, gold from the server, coins of
 * events and the history of subscriptions. Payments go through coin definitions, which check and
 * then pay, and the tests compare the balances in the models with those in the save. A ticket coin
 * and a score of 10 tickets are added to the design for the event test.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Shop;

public class WalletTests
{
    private readonly TestWorld _test = new("""
        {
          "coin_types": { "ticket": {} },
          "coin_definitions": { "score": { "type": "event_score", "coin_type_id": "ticket", "amount": 10 } },
        }
        """);

    private Player Player => _test.Player;

    private WalletModel Soft => Player.PlayerTransactionsModel.GetWallet("soft");

    [Fact]
    public void DonutsAndTheirWalletMoveTogetherAndOnlyByTransactions()
    {
        var price = Coin<DonutCoinDefinitionDescription>("spend_coin_soft_30");
        List<(string, int)> announced = [];
        Player.PlayerTransactionsModel.OnWalletBalanceChanged += (id, balance) => announced.Add((id, balance));
        Assert.True(price.Check(Player));
        // The player starts with 50 donuts. One price of 30 is affordable, but two together need
        // 60, so the prices must be summed before the check.
        Assert.False(DonutCoinDefinitionDescription.CheckMany([price, price], Player));
        price.Pay(Player);
        // Donuts can't be set directly, since the wallet would then no longer agree with them.
        Assert.Throws<InvalidOperationException>(() => Player.Donut.Amount = 1000);
        _test.Reload();
        Assert.False(price.Check(Player));
        Assert.Equal((20, 20, 50, 30), (Player.Donut.Amount, Soft.Balance, Soft.TotalEarn, Soft.TotalSpend));
        // Only the payment was announced; the refused assignment changed no balance.
        Assert.Equal([("soft", 20)], announced);
    }

    [Fact]
    public void SkippingAWaitCostsWhatWasQuoted()
    {
        var skip = Coin<DonutTimeCoinDefinitionDescription>("skip_time");
        Assert.False(skip.CheckTime(36_000, Player, out _));
        Assert.True(skip.CheckTime(600, Player, out var price));
        // Pays the price that the check handed out instead of working it out anew: 14 of 50
        // donuts, which leaves 36.
        skip.PayTime(price, Player);
        Assert.Equal((14, 36), (price.Price, Player.Donut.Amount));
    }

    [Fact]
    public void AnEventsWalletReplacesTheCoinType()
    {
        var score = Coin<EventScoreCoinDefinitionDescription>("score");
        score.SendEventScoreTransaction(Player, new DynamicTypeState("spring_fair"), "game", "player");
        // The score goes to a wallet named after the event, so the coin type's own wallet has
        // earned nothing.
        Assert.Equal(0, Player.PlayerTransactionsModel.GetWalletTotalEarn(score.CoinType!));
        Assert.Equal(["soft", "spring_fair"], _test.Profile.Player.Transactions.Wallets.Keys);
    }

    [Fact]
    public void OnlyAChangeOfGoldDemandsASave()
    {
        var wallets = _test.World.ServerWallets;
        // Clears what setting up the world may have triggered, so that only the updates below are
        // judged.
        Player.DemandingSave.ClearSaveTrigger();
        wallets.UpdateGold(wallets.GoldAmount);
        Assert.False(Player.DemandingSave.IsSaveTriggered());
        wallets.UpdateGold(70);
        Assert.True(Player.DemandingSave.IsSaveTriggered());
        Assert.Equal(70, _test.Profile.Player.ServerWallets.Gold);
    }

    [Fact]
    public void ASubscriptionGainsAStateOnlyForALaterExpiryUnderANewTransaction()
    {
        var history = Player.SubscriptionsHistory;
        (string Transaction, int Day, bool Active, SubscriptionHistoryStatus Status, bool Added)[] reports =
        [
            ("a", 30, true, SubscriptionHistoryStatus.Bought, true),
            ("a", 60, true, SubscriptionHistoryStatus.Bought, false),
            ("b", 30, true, SubscriptionHistoryStatus.Bought, false),
            ("b", 60, true, SubscriptionHistoryStatus.Renewed, true),
            ("c", 61, false, SubscriptionHistoryStatus.Expired, true),
            ("d", 99, true, SubscriptionHistoryStatus.Bought, true),
        ];
        foreach (var (transaction, day, active, status, added) in reports)
        {
            history.AddSubscription(
                "vip", transaction, new BrkSubscriptionInfo(false, active, !active, DateTime.UnixEpoch.AddDays(day)), false, null);
            // Each round ends by marking the last state as reported. A newly added state is
            // therefore unreported, while a report that adds nothing leaves the mark in place.
            Assert.Equal((status, !added), (history.GetLastSubscriptionStatus("vip"), history.IsReported("vip")));
            history.SetReported("vip");
        }
    }

    /// <summary>
    /// The cast fails the test if the id belongs to another kind of coin.
    /// </summary>
    private T Coin<T>(string id)
        where T : CoinDefinitionDescription =>
        (T)_test.References.CoinDefinitions[id];
}
