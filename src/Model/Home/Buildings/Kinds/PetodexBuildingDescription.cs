using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A stand for the codex and the player's achievements.</summary>
[TypeKey<BuildingDescription>("petodex")]
public sealed class PetodexBuildingDescription(string id, RawNode node, References references)
    : BuildingDescription(id, node, references)
{
    public int SharedAchievementsCount { get; } = node.GetInt("shared_achievements_count");
}
