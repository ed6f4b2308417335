using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ServerTraderTransactionData
{
    /// <summary>A GUID.</summary>
    [JsonName("id")] public string? Id;

    [JsonName("trader_id")] public string? TraderId;
    [JsonName("seed")] public int Seed;

    /// <summary>A copy, as it was when the exchange started.</summary>
    [JsonName("lot")] public ServerTraderLotData Lot = new();
}
