using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>What a sign-in provider told about the player.</summary>
public sealed class SocialConnectData
{
    [JsonName("id")] public UnicodeStringData SocialId = new();
    [JsonName("name")] public UnicodeStringData Name = new();
    [JsonName("country")] public UnicodeStringData Country = new();
    [JsonName("device")] public UnicodeStringData Device = new();

    /// <summary>Address of the profile picture.</summary>
    [JsonName("photo")] public UnicodeStringData PhotUrl = new();

    [JsonName("locale")] public UnicodeStringData Locale = new();
}
