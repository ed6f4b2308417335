using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>How a clan rises in the ladder: by what its members bring to the grounds.</summary>
public sealed class ClanScoreDescription(RawNode node)
{
    /// <summary>For each item.</summary>
    public int PointsPerItem { get; } = node.GetInt("points_per_item");

    /// <summary>The least score of each division, from the second on.</summary>
    public IReadOnlyList<int> DivisionScores { get; } = node.GetIntList("division_scores");

    public int GetDivision(int score) => 1 + DivisionScores.Count(least => score >= least);
}
