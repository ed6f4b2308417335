using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>An older form of <see cref="UserPersonalConfigData"/>.</summary>
public sealed class UserPersonalConfig130Data
{
    /// <summary>Group numbers by the salt of the test.</summary>
    [JsonName("ab_groups")] public Dictionary<string, int> AbGroups = [];

    [JsonName("review_enabled")] public bool ReviewEnabled;
    [JsonName("user_status")] public int UserStatus;
    [JsonName("payer_quantile")] public string? PayerQuantile;
}
