/*
 * Holds one reward as a numeric type and a string.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LadderRewardData
{
    [JsonName("type")] public int Type;
    [JsonName("reward")] public string? Reward;
}
