/*
 * Stores a spirit cave run: the position reached, its outcome flags, and the abilities learned or
 * on offer.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class SpiritCaveData
{
    /// <summary>
    /// A new record starts all three indices at 0, so a 0 here does not by itself show that a run
    /// has begun.
    /// </summary>
    [JsonName("room_index")] public int RoomIndex;
    [JsonName("level_index")] public int LevelIndex;
    [JsonName("mob_pack_index")] public int MobPackIndex;
    /// <summary>
    /// The three flags are independent fields and nothing here keeps them consistent, so code that
    /// changes one has to settle the others.
    /// </summary>
    [JsonName("is_active")] public bool IsActive;
    [JsonName("is_canceled")] public bool IsCanceled;
    [JsonName("is_complete")] public bool IsComplete;
    [JsonName("difficulty")] public int Difficulty;
    [JsonName("division")] public int Division;
    [JsonName("start_ts")] public double StartTs;
    [JsonName("attempts_count")] public int AttemptsCount;

    /// <summary>By ability id.</summary>
    [JsonName("abilities")] public Dictionary<string, SpiritCaveAbilityData> Abilities = [];

    /// <summary>The choice offered now.</summary>
    [JsonName("rolled_abilities")] public List<string> RolledAbilities = [];
}
