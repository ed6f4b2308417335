using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class RecipeData
{
    [JsonName("blueprint_parts")] public int BlueprintParts;

    /// <summary>Shown as new until looked at.</summary>
    [JsonName("changed")] public bool Changed;

    [JsonName("is_learned")] public bool IsLearned;
}
