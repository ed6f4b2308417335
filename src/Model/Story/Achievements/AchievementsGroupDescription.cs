using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>A page of the achievements window.</summary>
public sealed class AchievementsGroupDescription(string id, RawNode node, References references) : Description(id)
{
    public string Name { get; } = node.GetTerm("name");

    public IReadOnlyList<AchievementDescription> Achievements { get; } = references.Achievements.GetAll(node, "achievements");

    /// <summary>Only opened achievements are listed.</summary>
    public bool Hidden { get; } = node.GetBool("hidden");
}
