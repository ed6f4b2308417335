using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>One record for the player's character, pets, creatures and other people.</summary>
[RecordKind("character")]
public sealed class CharacterData : LocationObjectData
{
    [JsonName("avatar_id")] public string? AvatarId;
    [JsonName("name")] public UnicodeStringData Name = new();
    [JsonName("ts_create")] public double TsCreate;
    [JsonName("inited_position")] public bool InitedPosition;
    [JsonName("position")] public Vector3Data Position;

    /// <summary>Where the character was first placed, once <see cref="InitedPosition"/> is set.</summary>
    [JsonName("initial_position")] public Vector3Data InitialPosisiton;

    [JsonName("rotation")] public Vector3Data Rotation;

    /// <summary>0 while alive.</summary>
    [JsonName("death_ts")] public double DeathTs;

    [JsonName("stats")] public StatsData Stats = new();
    [JsonName("inventories")] public List<InventoryData> Inventories = [];
    [JsonName("equip")] public List<InventoryData> Equip = [];
    [JsonName("mob_level")] public int MobLevel;

    /// <summary>Counted from 0: the first rank is 0.</summary>
    [JsonName("rank")] public int RankIndex;

    [JsonName("luid")] public string? LocationId;
    [JsonName("prefab_index")] public int PrefabIndex;

    /// <summary>The behaviour tree it runs.</summary>
    [JsonName("behaviour")] public string? BehaviourId;

    [JsonName("behaviour_relation_id")] public string? BehaviourRelationId;
    [JsonName("avatar_view_id")] public string? AvatarViewId;
    [JsonName("is_dead")] public bool IsDead;
    [JsonName("is_corpse_looted")] public bool IsCorpseLooted;
    [JsonName("is_loot_dropping_suppressed")] public bool IsLootDroppingSuppressed;
    [JsonName("customization")] public CustomizationData Customization = new();
    [JsonName("network")] public CharacterNetworkData Network = new();

    /// <summary>Null until the character first eats.</summary>
    [JsonName("digestion")] public DigestionData? Digestion;

    [JsonName("is_leaving")] public bool IsLeaving;
    [JsonName("perks")] public List<string>? Perks;
    [JsonName("invasion_attacker")] public bool InvasionAttacker;

    /// <summary>Kept in reserve by a cursed nexus.</summary>
    [JsonName("cursed_nexus_pooled_enemy")] public bool CursedNexusPooledEnemy;

    [JsonName("aggressive_bot")] public bool AggressiveBot;
    [JsonName("avatar_role_id")] public string? AvatarRoleId;
    [JsonName("persistent_perks")] public CharacterPerkData PersistentPerks = new();
}
