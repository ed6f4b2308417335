using System.Numerics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>The colours in which the ranks tint an achievement's icon.</summary>
public sealed class AchievementsSystemDescription(RawNode node)
{
    public IReadOnlyDictionary<AchievementRank, Vector4> RanksColorTint { get; } =
        ReadColors(node.GetNode("ranks_color_tint"), Vector4.One);

    public IReadOnlyDictionary<AchievementRank, Vector4> RanksColorOverlayTint { get; } =
        ReadColors(node.GetNode("ranks_color_overlay_tint"), Vector4.Zero);

    /// <summary>How a rank is written in design data and analytics.</summary>
    public static string GetName(AchievementRank rank) => rank.ToString().ToLowerInvariant();

    private static Dictionary<AchievementRank, Vector4> ReadColors(RawNode colors, Vector4 fallback) => Enum.GetValues<AchievementRank>()
        .ToDictionary(rank => rank, rank => colors.ContainsKey(GetName(rank)) ? colors.GetColorIn255Format(GetName(rank)) : fallback);
}
