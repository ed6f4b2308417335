using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>One change of a wallet.</summary>
public sealed class TransactionReceiptData
{
    [JsonName("transaction_index")] public int TransactionIndex;
    [JsonName("coin_id")] public string CoinId = "";

    /// <summary>Seconds that were bought off, when time had a price.</summary>
    [JsonName("time_price_seconds")] public long TimePriceSeconds;

    [JsonName("time_price_value")] public int TimePriceValue;

    /// <summary>The wallet, when it was chosen at run time.</summary>
    [JsonName("dynamic_type")] public string DynamicType = "";

    [JsonName("order_id")] public string OrderId = "";
    [JsonName("sender")] public string Sender = "";
    [JsonName("receiver")] public string Receiver = "";

    /// <summary>Before the change.</summary>
    [JsonName("balance")] public int Balance;

    [JsonName("transaction_revision")] public long TransactionRevision;
    [JsonName("transaction_stored_revision")] public long TransactionStoredRevision;
    [JsonName("transaction_ts")] public double TransactionTs;
}
