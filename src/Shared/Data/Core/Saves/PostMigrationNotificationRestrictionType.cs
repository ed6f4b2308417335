namespace Murvel.Shared.Data;

/// <summary>Where a notice may be shown.</summary>
public enum PostMigrationNotificationRestrictionType
{
    None = 0,
    OnlyHome = 1,
    OnlyGlobalMap = 2,
}
