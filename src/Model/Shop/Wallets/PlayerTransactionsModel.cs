using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Formulas;

namespace Murvel.Model.Shop;

/// <summary>The player's wallets. The premium wallet and the premium resource move together.</summary>
public sealed class PlayerTransactionsModel
{
    public const string DonutWalletId = "soft";

    private readonly TransactionsData _data;
    private readonly StaticResource _donutResource;
    private readonly Dictionary<string, WalletModel> _wallets = [];

    public PlayerTransactionsModel(TransactionsData data, StaticResource donutResource)
    {
        (_data, _donutResource) = (data, donutResource);
        foreach (var (key, wallet) in data.Wallets)
            AddWallet(key, wallet);
    }

    /// <summary>Gives the wallet's id and its new balance.</summary>
    public event Action<string, int>? OnWalletBalanceChanged;

    /// <summary>The one operation that moves coins. It never refuses, so a balance can fall below zero.</summary>
    public void ApplyTransactionReceipt(
        CoinDefinitionDescription coinDefinition, TimePriceCalculator.State? timePriceState, DynamicTypeState? dynamicTypeState)
    {
        var wallet = GetWallet(coinDefinition.GetTypeId(dynamicTypeState));
        var delta = timePriceState?.Amount ?? coinDefinition.Amount;
        wallet.ApplyDelta(delta);
        if (wallet.Id == DonutWalletId)
            _donutResource.PrivateApplyTransactionalSet(_donutResource.Amount + delta);
        OnWalletBalanceChanged?.Invoke(wallet.Id, wallet.Balance);
    }

    /// <summary>Adds a wallet over a saved record, or over a new one that is saved from now on.</summary>
    public WalletModel AddWallet(string key, WalletData? data)
    {
        if (data is null)
            _data.Wallets.Add(key, data = new WalletData());

        var wallet = new WalletModel(key, data);
        _wallets.Add(key, wallet);
        return wallet;
    }

    public WalletModel GetWallet(string key) => _wallets.GetValueOrDefault(key) ?? AddWallet(key, null);

    public int GetWalletTotalEarn(CoinTypeDescription coinType) => GetWalletTotalEarn(coinType.Id);

    public int GetWalletTotalEarn(string coinTypeId) => _wallets.GetValueOrDefault(coinTypeId)?.TotalEarn ?? 0;

    public int GetWalletTotalSpend(CoinTypeDescription coinType) => _wallets.GetValueOrDefault(coinType.Id)?.TotalSpend ?? 0;

    /// <summary>Zeroes a wallet and its totals. The premium resource stays as it is.</summary>
    public void ResetWallet(CoinTypeDescription coinType)
    {
        if (!_wallets.TryGetValue(coinType.Id, out var wallet))
            return;

        wallet.Reset();
        OnWalletBalanceChanged?.Invoke(wallet.Id, 0);
    }

    /// <summary>The journal's leading receipts that the server has stored. Only old saves bring receipts.</summary>
    public void GetOngoingReceipts(long lastStoredRevision, List<TransactionReceiptData> result)
    {
        result.Clear();
        result.AddRange(_data.Receipts.TakeWhile(receipt => receipt.TransactionRevision <= lastStoredRevision));
    }

    public void CompleteOngoingReceipts(List<TransactionReceiptData> ongoingReceipts) =>
        _data.Receipts.RemoveRange(0, ongoingReceipts.Count);
}
