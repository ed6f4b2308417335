using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>How far another player has come with an achievement.</summary>
public sealed class PlayerProfileAchievementRecord(RawNode node)
{
    public int Stage { get; } = node.GetInt("stage");

    public int Progress { get; } = node.GetInt("progress");
}
