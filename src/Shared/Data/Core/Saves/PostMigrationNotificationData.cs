using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>
/// A notice that a migration leaves for the player. Empty texts fall back to the compensation window's own.
/// </summary>
public sealed class PostMigrationNotificationData
{
    [JsonName("header_key")] public string? HeaderKey;
    [JsonName("body_key")] public string? BodyKey;
    [JsonName("button_key")] public string? ButtonKey;

    /// <summary>Name of a <see cref="PostMigrationNotificationRestrictionType"/>, in any case.</summary>
    [JsonName("restriction_type")] public string? RestrictionType;
}
