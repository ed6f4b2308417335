/*
 * Collects the outcome of an invasion: the attackers with their loot, the player's death and the
 * wounded pets.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class InvasionStatisticsData
{
    /// <summary>By instance id.</summary>
    [JsonName("attackers")] public Dictionary<string, InvasionAttackerData> Attackers = [];

    [JsonName("player_died")] public bool PlayerDied;
    /// <summary>
    /// Kept apart from each attacker's own StolenStacks, so a full total needs both.
    /// </summary>
    [JsonName("additional_stolen_stacks")] public List<InvasionStolenData> AdditionalStolenStacks = [];
    [JsonName("wounded_pets")] public List<string> WoundedPets = [];
    [JsonName("available_stacks_to_steal")] public int AvailableStacksToSteal;
    [JsonName("attackers_average_level")] public int AttackersAverageLevel;
}
