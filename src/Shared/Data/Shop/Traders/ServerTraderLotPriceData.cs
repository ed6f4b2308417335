using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ServerTraderLotPriceData
{
    [JsonName("gold")] public int GoldAmount;

    /// <summary>Items to give, by item id.</summary>
    [JsonName("stacks")] public Dictionary<string, int> Stacks = [];
}
