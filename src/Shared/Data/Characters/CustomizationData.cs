using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>The look of a character.</summary>
public sealed class CustomizationData
{
    [JsonName("gender")] public int Gender;
    [JsonName("skin_color")] public int SkinColor;
    [JsonName("hair_color")] public int HairColor;
    [JsonName("bodyparts")] public List<string> Bodyparts = [];

    /// <summary>Above 0, the shiny variant of a pet.</summary>
    [JsonName("shiny")] public int Shiny;

    [JsonName("is_premium")] public bool IsPremium;
}
