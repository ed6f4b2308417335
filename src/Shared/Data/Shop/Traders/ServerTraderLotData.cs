/*
 * One lot a server trader offers, joining its price, its reward and an optional requirement.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ServerTraderLotData
{
    [JsonName("id")] public string? Id;
    [JsonName("amount")] public int Amount;
    /// <summary>
    /// Starts as an empty price rather than null, as does the reward.
    /// </summary>
    [JsonName("price")] public ServerTraderLotPriceData Price = new();
    [JsonName("reward")] public ServerTraderLotRewardData Reward = new();
    [JsonName("requirement_id")] public string? RequirementId;
}
