using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>What an achievement counts. Kinds without keys of their own are read by this class.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
// Unused: there are no mounts.
[TypeKey<AchievementSubjectDescription>(
    "canyon_challenge", "deal_max_damage", "death_count", "fortune_wheel", "player_max_tame", "spend_mount_energy", "visit_location")]
public class AchievementSubjectDescription(string id, RawNode node) : TypedDescription(id, node)
{
    /// <summary>Where gathering, kills and visits count.</summary>
    public IReadOnlyList<string> GlobalMapLocationIds { get; } = node.GetIds<LocationHistoryDescription>("global_map_location_ids");
}
