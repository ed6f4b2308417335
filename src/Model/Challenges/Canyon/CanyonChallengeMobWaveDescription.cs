using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>A group of like creatures that enters the arena together.</summary>
public sealed class CanyonChallengeMobWaveDescription(string id, RawNode node) : Description(id)
{
    /// <summary>Its place in its pack.</summary>
    public int Number { get; } = node.GetInt("number");

    public string MobPackId { get; } = node.GetString("mob_pack_id");
    public string AvatarId { get; } = node.GetId<AvatarDescription>("avatar_id");
    public float MobLevelBase { get; } = node.GetFloat("mob_level_base");
    public float MobLevelPerWave { get; } = node.GetFloat("mob_level_per_wave");
    public int MobRank { get; } = node.GetInt("mob_rank", 1);
    public int Amount { get; } = node.GetInt("amount");

    /// <summary>Seconds until the next group may come.</summary>
    public float SpawnDelay { get; } = node.GetFloat("spawn_delay");

    public List<int> SpawnPoints { get; } = node.GetIntList("spawn_points");

    public int GetMobLevel(int waveNumber) => Math.Max(0, (int)(MobLevelBase + MobLevelPerWave * waveNumber));
}
