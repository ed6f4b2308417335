/*
 * Indexes the worker skill levels by number and keeps the lowest and highest, to which
 * GetClampedLevel limits a request. Empty input or a repeated number makes the constructor throw.
 */
namespace Murvel.Model.Home;

/// <summary>The skill levels of workers, by number.</summary>
public sealed class WorkTaskLevelsSystemDescription
{
    public WorkTaskLevelsSystemDescription(IEnumerable<WorkTaskLevelDescription> levels)
    {
        Levels = levels.ToDictionary(level => level.Level);
        MinLevel = Levels[Levels.Keys.Min()];
        MaxLevel = Levels[Levels.Keys.Max()];
    }

    public IReadOnlyDictionary<int, WorkTaskLevelDescription> Levels { get; }

    public WorkTaskLevelDescription MinLevel { get; }

    public WorkTaskLevelDescription MaxLevel { get; }

    /// <summary>
    /// With levels 1 to 5, a request for 9 gives 5; a gap inside the range would throw.
    /// </summary>
    public WorkTaskLevelDescription GetClampedLevel(int level) => Levels[Math.Clamp(level, MinLevel.Level, MaxLevel.Level)];
}
