using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class TopUpOfferData
{
    /// <summary>Order numbers, as they were claimed.</summary>
    [JsonName("claimed_rewards")] public List<int> ClaimedRewards = [];
}
