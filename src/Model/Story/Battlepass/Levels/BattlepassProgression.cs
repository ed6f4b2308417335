/*
 * Looks up a table that must hold at least one level and be keyed from 1 to its count without
 * gaps, since the constructor and the loop index it directly.
 */
namespace Murvel.Model.Story;

/// <summary>Converts between total score and level. Past the last defined level each further one costs as much as that.</summary>
public sealed class BattlepassProgression(IReadOnlyDictionary<int, BattlepassLevelDescription> levels)
{
    private readonly BattlepassLevelDescription _maxDefinedLevel = levels[levels.Count];

    public int GetScoreByLevel(int level)
    {
        if (level < 1)
            return 0;
        return levels.TryGetValue(level, out var defined)
            ? defined.TotalScoreRequired
            : _maxDefinedLevel.TotalScoreRequired + Math.Max(0, _maxDefinedLevel.Score) * (level - _maxDefinedLevel.Level);
    }

    public int GetLevelByScore(int score)
    {
        for (int level = 1; level <= levels.Count; level++)
        {
            if (score < levels[level].TotalScoreRequired)
                return level - 1;
        }
        // With a last level 10 at total 1000 and cost 200, score 1450 gives 10 + 450 / 200 = 12. A
        // cost below 1 stops at the last level and avoids a division by zero.
        return _maxDefinedLevel.Score < 1
            ? _maxDefinedLevel.Level
            : _maxDefinedLevel.Level + (score - _maxDefinedLevel.TotalScoreRequired) / _maxDefinedLevel.Score;
    }
}
