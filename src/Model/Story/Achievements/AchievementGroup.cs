/*
 * Ties a group's description to the player's achievements in it, and counts those with a completed
 * stage and those whose progress the player hasn't yet watched.
 */
namespace Murvel.Model.Story;

/// <summary>The player's achievements of one page.</summary>
public sealed class AchievementGroup(AchievementsGroupDescription description, IReadOnlyList<Achievement> achievements)
{
    public AchievementsGroupDescription Description { get; } = description;

    public IReadOnlyList<Achievement> GetAchievements() => achievements;

    public int GetOpenedAchievementsCount() => achievements.Count(achievement => achievement.IsOpened);

    public int GetNewAchievementsCount() => achievements.Count(achievement => achievement.IsNew);
}
