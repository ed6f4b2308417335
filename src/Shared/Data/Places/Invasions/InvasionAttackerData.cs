/*
 * Records how one attacker fared and what it stole.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class InvasionAttackerData
{
    [JsonName("flee")] public bool IsFlee;
    [JsonName("dead")] public bool IsDead;
    [JsonName("stolen_stacks")] public List<InvasionStolenData> StolenStacks = [];
    /// <summary>
    /// Counts stacks, not items: one stolen stack with an Amount of 20 is one.
    /// </summary>
    [JsonName("max_steal_stacks")] public int MaxStealStacks;
}
