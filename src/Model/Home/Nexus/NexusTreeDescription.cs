/*
 * Sorts the levels once by their number, because NexusTreeModel treats a level's place in
 * LevelList as the measure of what has been reached.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Home;

/// <summary>The ladder of levels of the home base.</summary>
public sealed class NexusTreeDescription
{
    public NexusTreeDescription(Descriptions<NexusTreeLevelDescription> levels)
    {
        Levels = levels;
        LevelList = [.. levels.Values.OrderBy(level => level.Level)];
        // Needs at least two levels: with one, index ^2 lies outside the list and throws.
        PreLastLevel = LevelList[^2];
        LastLevel = LevelList[^1];
    }

    public Descriptions<NexusTreeLevelDescription> Levels { get; }

    /// <summary>Lowest level first.</summary>
    public IReadOnlyList<NexusTreeLevelDescription> LevelList { get; }

    public NexusTreeLevelDescription PreLastLevel { get; }

    public NexusTreeLevelDescription LastLevel { get; }
}
