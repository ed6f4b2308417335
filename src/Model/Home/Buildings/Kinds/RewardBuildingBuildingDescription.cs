/*
 * Holds the reward, season and cooldown settings by which RewardBuildingBuildingModel decides when
 * a reward can be taken.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>A building that gives a reward again and again.</summary>
[TypeKey<BuildingDescription>("reward_building")]
public sealed class RewardBuildingBuildingDescription(string id, RawNode node, References references)
    : CollectionBuildingDescription(id, node, references)
{
    public string RewardId { get; } = node.GetId<RewardContainer>("reward_id");

    /// <summary>
    /// Both ends count as inside: with 100 and 200, IsAvailable is true at 100 and at 200.
    /// </summary>
    public double RewardStartTs { get; } = node.GetDouble("reward_start_ts");

    /// <summary>
    /// A cooldown begun by this time can still pay out after it.
    /// </summary>
    public double RewardEndTs { get; } = node.GetDouble("reward_end_ts");

    /// <summary>Seconds between two rewards.</summary>
    public double RewardCooldown { get; } = node.GetDouble("reward_cooldown");

    public string Building3dSceneAsset { get; } = node.GetAddress("building_3d_scene_asset");
}
