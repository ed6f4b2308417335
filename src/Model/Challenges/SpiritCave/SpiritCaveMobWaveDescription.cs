using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>A group of like creatures that enters a room together. Bounds below 1 are none.</summary>
public sealed class SpiritCaveMobWaveDescription(string id, int index, RawNode node) : Description(id)
{
    /// <summary>Its place in the table.</summary>
    public int Index { get; } = index;

    public string MobPackId { get; } = node.GetString("mob_pack_id");
    public string AvatarId { get; } = node.GetId<AvatarDescription>("avatar_id");
    public float MobLevelBase { get; } = node.GetFloat("mob_level_base");
    public float MobLevelPerRoom { get; } = node.GetFloat("mob_level_per_room");
    public float MobLevelPerPlayerTier { get; } = node.GetFloat("mob_level_per_player_tier");
    public int Amount { get; } = node.GetInt("amount");

    /// <summary>Seconds until the next wave may come.</summary>
    public float SpawnDelay { get; } = node.GetFloat("spawn_delay");

    public List<int> SpawnPoints { get; } = node.GetIntList("spawn_points");
    public int MinPlayerLevel { get; } = node.GetInt("min_player_level");
    public int MaxPlayerLevel { get; } = node.GetInt("max_player_level");
    public int MinDifficulty { get; } = node.GetInt("min_difficulty");
    public int MinDivision { get; } = node.GetInt("min_division");
    public int MaxDivision { get; } = node.GetInt("max_division");

    /// <summary>It waits until fewer enemies than this are alive.</summary>
    public int MaxAliveMobsExclusive { get; } = node.GetInt("max_alive_mobs_exclusive");

    /// <summary>Unless 0, it waits until the boss is down to this share of its health.</summary>
    public float BossMaxHealth { get; } = node.GetFloat("boss_max_health");

    public bool IsBoss { get; } = node.GetBool("is_boss");

    /// <summary>From this wave of the last room on the run is won, and the player only fights for score.</summary>
    public bool IsFirstOptionalWave { get; } = node.GetBool("is_first_optional_wave");

    public bool CheckStatus(Player player, int difficulty, int division) =>
        IsWithin(player.BattlepassLevel, MinPlayerLevel, MaxPlayerLevel)
        && IsWithin(difficulty, MinDifficulty, 0)
        && IsWithin(division, MinDivision, MaxDivision);

    public int GetMobLevel(int roomNumber, int playerTier, float difficultyLevelMod) =>
        Math.Max(0, (int)((MobLevelBase + MobLevelPerRoom * roomNumber + MobLevelPerPlayerTier * playerTier) * difficultyLevelMod));

    private static bool IsWithin(int value, int min, int max) => (min < 1 || value >= min) && (max < 1 || value <= max);
}
