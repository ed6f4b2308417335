using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>What automatic use of items leaves alone.</summary>
public sealed class AutoUseSettingsData
{
    [JsonName("ignore_types")] public List<string> IgnoreTypes = [];
    [JsonName("ignore_tiers")] public List<int> IgnoreTiers = [];
}
