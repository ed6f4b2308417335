using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Account;

public sealed class AbVariationData
{
    /// <summary>Ties the variation to its test.</summary>
    [JsonName("salt")] public string? Salt;

    [JsonName("group")] public int Group;
}
