using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class DovecoteData
{
    [JsonName("messages")] public Dictionary<string, DovecoteMessageData> Messages = [];

    /// <summary>Traders who came before this were announced.</summary>
    [JsonName("last_trader_ts")] public double LastTraderTs;
}
