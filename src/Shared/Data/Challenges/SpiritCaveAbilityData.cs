/*
 * Stores the state of one ability in a spirit cave run; SpiritCaveData files it by ability id.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class SpiritCaveAbilityData
{
    [JsonName("level")] public int Level;
    [JsonName("learn_ts")] public double LearnTs;
    [JsonName("uses_count")] public int UsesCount;
}
