using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A pet to give: a preset by id, or described field by field.</summary>
public sealed class ShopV2PetData
{
    [JsonName("pet_description_id")] public string? PetDescriptionId;
    [JsonName("override_gender")] public bool OverrideGender;
    [JsonName("proto_pet_id")] public string? ProtoPetId;
    [JsonName("skin_id")] public string? SkinId;

    /// <summary>Counts with a preset only if <see cref="OverrideGender"/> is set.</summary>
    [JsonName("gender")] public int Gender;

    [JsonName("level")] public int Level;
    [JsonName("rank")] public int Rank;
    [JsonName("perks")] public List<string> Perks = [];
    [JsonName("hp_fluct")] public int HpFluct;
    [JsonName("strength_fluct")] public int StrengthFluct;
    [JsonName("shiny")] public int Shiny;
    [JsonName("is_premium")] public bool IsPremium;
}
