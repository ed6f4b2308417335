using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A finished ladder with the player's rewards.</summary>
public sealed class RewardedLadderData
{
    [JsonName("ladder")] public LadderData Ladder = new();
    [JsonName("rewards")] public List<string> Rewards = [];
    [JsonName("resources")] public Dictionary<string, int> Resources = [];

    /// <summary>"gold" is the gold granted.</summary>
    [JsonName("coins")] public Dictionary<string, int> Coins = [];

    [JsonName("is_clan_leader")] public bool IsClanLeader;
}
