using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Which build wrote something, and the number of its newest save migration.</summary>
public sealed class DataVersionData
{
    [JsonName("version")] public int Version;
    [JsonName("build_number")] public int BuildNumber;
    [JsonName("build_version")] public string? BuildVersion;
    [JsonName("platform")] public string? Platform;

    /// <summary>Name of the sign-in kind that the build was configured for.</summary>
    [JsonName("social_type")] public string? SocialType;
}
