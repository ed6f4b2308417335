using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ServerTradersData
{
    /// <summary>As the server last sent them, by trader id.</summary>
    [JsonName("traders_cache")] public Dictionary<string, ServerTraderData> TradersCache = [];

    /// <summary>Exchanges that the server has not answered yet; at most one.</summary>
    [JsonName("transactions")] public List<ServerTraderTransactionData> Transactions = [];
}
