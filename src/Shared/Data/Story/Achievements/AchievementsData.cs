/*
 * Keeps the player's own achievement progress apart from the smaller records that others see.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class AchievementsData
{
    /// <summary>
    /// Full progress with subjects; the shared entries carry a stage alone.
    /// </summary>
    [JsonName("achievements")] public Dictionary<string, AchievementData> Achievements = [];

    /// <summary>Those that other players see.</summary>
    [JsonName("shared_achievements")] public Dictionary<string, SharedAchievementData> SharedAchievements = [];
}
