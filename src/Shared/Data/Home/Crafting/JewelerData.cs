using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class JewelerData
{
    /// <summary>Rerolls of the current result.</summary>
    [JsonName("reroll_count")] public int RerollCount;
}
