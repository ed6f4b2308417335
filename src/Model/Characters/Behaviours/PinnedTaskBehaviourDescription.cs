/*
 * Reads the settings for guiding the player to the pinned task's target out of a raw node, once,
 * while the object is built. The TypeKey attribute ties the class to the key
 * "pinned_task_behaviour" among behaviour descriptions. The properties have no setters and are
 * filled independently, so a pointer count is read even where use_follow_pointers is false.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>How the player is guided to the target of the pinned task.</summary>
[TypeKey<BehaviourDescription>("pinned_task_behaviour")]
public sealed class PinnedTaskBehaviourDescription(string id, RawNode node) : BehaviourDescription(id, node)
{
    public bool UseCompas { get; } = node.GetBool("use_compas");
    public int CompasPriority { get; } = node.GetInt("compas_priority");
    public bool UseFollowPointers { get; } = node.GetBool("use_follow_pointers");
    public int FollowPointerCount { get; } = node.GetInt("follow_pointer_count");
    public bool FollowPointerJoinedToTarget { get; } = node.GetBool("follow_pointer_joined_to_target");
    public float TrackingRange { get; } = node.GetFloat("tracking_range");
    public bool CheckPathAccess { get; } = node.GetBool("check_path_access");
    public float RefreshPeriod { get; } = node.GetFloat("refresh_period");
    public float RefreshPlayerPath { get; } = node.GetFloat("refresh_player_path");
    public bool IgnoreRoutesToTeleport { get; } = node.GetBool("ignore_routes_to_teleport");
}
