using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Network;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>One step of an achievement: an amount to reach.</summary>
public sealed class AchievementStage
{
    private readonly string _gpgsAchievementId;
    private readonly string _gameCenterAchievementId;

    public AchievementStage(RawNode node, string icon, string iconBack, References references)
    {
        Rank = node.GetEnum<AchievementRank>("rank");
        Amount = Math.Max(1, node.GetInt("amount"));
        Description = node.GetTerm("description");
        var colors = references.AchievementsDescription;
        Icon = new AchievementIcon(icon, iconBack, colors.RanksColorTint[Rank], colors.RanksColorOverlayTint[Rank]);
        Subject = references.AchievementsSubjects.GetOptional(node, "subject");
        _gpgsAchievementId = node.GetString("gpgs_achievement_id");
        _gameCenterAchievementId = node.GetString("game_center_achievement_id");
    }

    public AchievementRank Rank { get; }

    public int Amount { get; }

    public string Description { get; }

    public AchievementIcon Icon { get; }

    /// <summary>Null where one subject counts for all stages.</summary>
    public AchievementSubjectDescription? Subject { get; }

    /// <summary>The stage's id at the platform's own service; empty if it has none.</summary>
    public string GetSocialAchievementId(TypeSocial socialType) => socialType switch
    {
        TypeSocial.GameCenter or TypeSocial.Macos => _gameCenterAchievementId,
        TypeSocial.GPGS => _gpgsAchievementId,
        _ => string.Empty,
    };
}

/// <summary>An achievement's picture in the colours of a rank.</summary>
public sealed record AchievementIcon(string Icon, string Back, Vector4 Tint, Vector4 OverlayTint);
