using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class AbVariationData
{
    /// <summary>Ties the variation to its test.</summary>
    [JsonName("salt")] public string? Salt;

    [JsonName("group")] public int Group;
}
