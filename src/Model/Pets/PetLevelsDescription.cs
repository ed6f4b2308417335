using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The experience at which pets' levels begin: the first row is level 2.</summary>
public sealed class PetLevelsDescription(string id, List<RawNode> nodes) : Description(id)
{
    public const string Combat = "combat";

    private readonly List<int> _levels = nodes.Count > 0
        ? nodes.ConvertAll(node => node.GetInt("exp"))
        : throw new ApplicationException($"References: pet levels:'{id}' has no rows");

    public string PetType => Id;

    public int LevelsCount => _levels.Count;

    public int GetExperienceValue(int index) => _levels[Math.Clamp(index, 0, LevelsCount - 1)];

    /// <summary>The first row that the experience has not reached; -1 when it has reached all.</summary>
    public int CalculateLevelIndex(double experience)
    {
        for (int i = 0; i < _levels.Count; i++)
        {
            if (_levels[i] > experience)
                return i;
        }

        return -1;
    }

    /// <summary>The level that the experience gives where no rank holds it back.</summary>
    public int CalculateLevel(double experience) => CalculateLevelIndex(experience) is >= 0 and var index ? index + 1 : LevelsCount + 1;

    /// <param name="offset">2 for where the level begins, 1 for where it ends.</param>
    public int GetExpLvl(bool isMaxCombatLevel, int level, int offset) =>
        isMaxCombatLevel ? GetExperienceValue(LevelsCount - offset)
        : level < offset ? 0
        : GetExperienceValue(level - offset);

    public List<int> GetExperienceList() => [.. _levels];
}
