/*
 * Stores one pet, as held by instance id in PetsData.OwnedPets. It joins the pet's identity and
 * name with its experience, its character state, the places it is assigned to and its ability.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class PetData
{
    [JsonName("character_instance_id")] public string? CharacterInstanceId;
    [JsonName("pet_preset_id")] public string? PetPresetId;
    [JsonName("proto_pet_id")] public string? ProtoPetId;
    /// <summary>
    /// PetsData.Stats is keyed by skin id, so this leads from a pet to the totals of its skin.
    /// </summary>
    [JsonName("pet_skin_id")] public string? PetSkinId;
    [JsonName("pet_name")] public UnicodeStringData PetName = new();
    [JsonName("rename_count")] public int RenameCount;
    [JsonName("exp")] public double Exp;

    /// <summary>Set when the pet is created.</summary>
    [JsonName("character_data")] public CharacterData? CharacterData;

    [JsonName("is_locked_for_healing")] public bool IsLockedForHealing;

    /// <summary>From 1; 0 is outside the pocket.</summary>
    [JsonName("pocket_slot")] public int PocketSlot;

    [JsonName("favorite")] public bool Favorite;

    /// <summary>The player has not looked at it yet.</summary>
    [JsonName("is_new")] public bool IsNew;

    [JsonName("sort")] public int Sort;
    /// <summary>
    /// Null until set, as is HouseInstanceId. Neither is tied to PocketSlot here.
    /// </summary>
    [JsonName("workbench_instance_id")] public string? WorkbenchInstanceId;
    [JsonName("house_instance_id")] public string? HouseInstanceId;
    [JsonName("ability_energy")] public double AbilityEnergy;
    [JsonName("ability_level")] public int AbilityLevel;
    /// <summary>
    /// A point in time rather than seconds left, so it needs no counting down.
    /// </summary>
    [JsonName("ability_cooldown_end_ts")] public double AbilityCooldownEndTs;
}
