using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class TransactionsData
{
    /// <summary>By coin type; "soft" is the premium currency.</summary>
    [JsonName("wallets")] public Dictionary<string, WalletData> Wallets = [];

    /// <summary>Not completed yet, oldest first.</summary>
    [JsonName("ongoing_receipts")] public List<TransactionReceiptData> Receipts = [];

    [JsonName("receipt_index")] public int ReceiptIndex;
}
