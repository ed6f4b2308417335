using System.Globalization;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Server.Core;

namespace Murvel.Server.Shop;

/// <summary>The server's share of the shop's packs: it takes their price in gold, and grants their gold and VIP time.</summary>
public sealed class ShopPacks(PlayerAccount player)
{
    /// <summary>Seconds by which a client's clock may be ahead.</summary>
    private const double ClockTolerance = 5;

    /// <summary>None for a pack that isn't sold for gold.</summary>
    public static int? GetPrice(ShopV2PackDescription pack) =>
        (pack.Payment as ShopV2CoinPaymentDescription ?? pack.AltPayment as ShopV2CoinPaymentDescription)?.Coins;

    /// <returns>False if the transaction was booked before.</returns>
    public bool Buy(string transactionId, string packId)
    {
        var pack = Find(packId);
        return Sell(pack, "shop_pack", transactionId, GetPrice(pack) ?? throw new CommandException(CommandException.Missing));
    }

    /// <returns>False if the pack was claimed within its cooldown, which is a day unless it names another.</returns>
    public bool ClaimDaily(string packId)
    {
        var pack = Find(packId);
        if (pack.Payment is not ShopV2DailyRewardPaymentDescription)
            throw new CommandException(CommandException.Missing);

        var cooldown = pack.CooldownTimer > 0 ? pack.CooldownTimer : TimeSpan.SecondsPerDay;
        return player.Wallet.GetTimer(Wallet.PackTimers, packId) + cooldown <= player.Now + ClockTolerance
            && Sell(pack, "wallet_reward", string.Create(CultureInfo.InvariantCulture, $"{packId}/{(long)player.Now}"), 0);
    }

    /// <summary>Grants what a transaction that was just booked has bought.</summary>
    public void Grant(ShopV2ServerPayItemDescription goods, string kind, string transactionId)
    {
        var isVip = player.Vips.IsActive;
        var gold = goods.Wallets.Select(entry => (isVip ? entry.VipWalletAmount : null) ?? entry.WalletAmount)
            .Where(amount => amount.WalletId == Player.GoldResourceId)
            .Sum(amount => amount.Amount);
        player.Wallet.Book($"{kind}_goods", transactionId, gold);
        foreach (var vip in goods.VipItems)
            player.Vips.Extend(vip.Vip.Id, vip.VipTime);
        if (goods.VipItems.Count > 0)
            player.Vips.SendGift();
    }

    /// <summary>The server's goods of a pack that is paid in a store.</summary>
    /// <param name="payItemId">How the player names them; empty for none.</param>
    /// <exception cref="CommandException">No pack sells them under that product.</exception>
    public ShopV2ServerPayItemDescription? FindPaid(string productId, string payItemId)
    {
        if (payItemId.Length == 0)
            return null;

        var prices = player.References.FindShopV2TransactionGroup(productId)?.Transactions ?? [productId];
        return player.References.ShopV2Packs.Values
            .FirstOrDefault(pack => pack.ServerPayItem?.Id == payItemId && (IsPrice(pack.Payment) || IsPrice(pack.AltPayment)))
            ?.ServerPayItem ?? throw new CommandException(CommandException.Missing);

        bool IsPrice(ShopV2PaymentDescription? payment) => payment switch
        {
            ShopV2TransactionPaymentDescription store => prices.Contains(store.TransactionId),
            ShopV2SubscriptionPaymentDescription store => store.SubscriptionId == productId,
            _ => payment?.Type == "stored_transaction",
        };
    }

    private ShopV2PackDescription Find(string packId) =>
        player.References.ShopV2Packs.GetValueOrDefault(packId) ?? throw new CommandException(CommandException.Missing);

    private bool Sell(ShopV2PackDescription pack, string kind, string transactionId, int price)
    {
        if (!player.Wallet.Book(kind, transactionId, -price))
            return false;

        if (pack.Payment.IsServerBoughtTimer)
            player.Wallet.StartTimer(Wallet.PackTimers, pack.Id);
        if (pack.ServerPayItem is { } goods)
            Grant(goods, kind, transactionId);
        if (GetGold(pack) is > 0 and var gold)
            player.Wallet.Book($"{kind}_gold", transactionId, gold);
        return true;
    }

    /// <summary>What lies in its baskets, of which none with gold is drawn from.</summary>
    private int GetGold(ShopV2PackDescription pack) => pack.BasketIds.SelectMany(id => player.References.ShopV2Baskets[id].ValidItems)
        .OfType<ShopV2WalletAmountItemDescription>().Select(item => item.WalletAmount)
        .Where(amount => amount.WalletId == Player.GoldResourceId).Sum(amount => amount.Amount);
}
