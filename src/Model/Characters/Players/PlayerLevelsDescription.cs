/*
 * Builds the level records from a node, keyed by id, then lays them out in an array by level
 * number, so that the next level is found by position.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The table of the player's levels.</summary>
public sealed class PlayerLevelsDescription
{
    public PlayerLevelsDescription(RawNode node)
    {
        Levels = node.ToDescriptions((id, level) => new PlayerLevelDescription(id, level));
        // An empty table has no highest level and fails here, before the array is sized.
        MaxLevel = Levels.Values.MaxBy(level => level.Level) ?? throw new DescriptionException("player_levels", "1");
        // One slot more than the top level, so that position equals level: levels 1, 2 and 4 give
        // five slots, with 0 and 3 null.
        var index = new PlayerLevelDescription?[MaxLevel.Level + 1];
        foreach (var level in Levels.Values)
            index[level.Level] = level;
        LevelsIndex = index;
    }

    public Descriptions<PlayerLevelDescription> Levels { get; }

    public PlayerLevelDescription MaxLevel { get; }

    /// <summary>The records by their level; null where the table has none.</summary>
    public IReadOnlyList<PlayerLevelDescription?> LevelsIndex { get; }

    /// <summary>
    /// Null both past the top level and where the next number is missing.
    /// </summary>
    public PlayerLevelDescription? GetNextLevel(int currentLevel) => LevelsIndex.ElementAtOrDefault(currentLevel + 1);
}
