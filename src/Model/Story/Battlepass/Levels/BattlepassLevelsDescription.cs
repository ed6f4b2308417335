/*
 * Reads a pass's levels in the order of their numbers and adds up the score needed to reach each
 * one. The numbers of the major levels are gathered for lookups.
 */
using System.Globalization;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>The levels of the battle pass with the same id, numbered from 1 without gaps.</summary>
public sealed class BattlepassLevelsDescription : Description
{
    public BattlepassLevelsDescription(string id, RawNode node)
        : base(id)
    {
        var levels = new OrderedDictionary<int, BattlepassLevelDescription>();
        int total = 0;
        for (int number = 1; number <= node.Count; number++)
        {
            var level = new BattlepassLevelDescription(number, node.GetNode(number.ToString(CultureInfo.InvariantCulture)), total);
            // Level 1 may cost nothing, but from level 2 on the totals have to rise.
            if (number > 1 && level.Score < 1)
                throw new ArgumentException($"Score for level {number} battlepass '{id}' must be greater than 0");
            levels.Add(number, level);
            // Carried into the next level: scores of 0, 100 and 150 give totals of 0, 100 and 250.
            total = level.TotalScoreRequired;
        }
        if (levels.Count == 0)
            throw new ArgumentException($"Battlepass '{id}' has no levels");
        Levels = levels;
        MajorLevels = [.. levels.Values.Where(level => level.IsMajor).Select(level => level.Level)];
    }

    public IReadOnlyDictionary<int, BattlepassLevelDescription> Levels { get; }

    public IReadOnlyList<int> MajorLevels { get; }
}
