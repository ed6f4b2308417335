/*
 * Reads the settings of the player's assisted walking from one node at construction, after which
 * they don't change.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>How the player's character walks around obstacles by itself.</summary>
public sealed class AdaptiveMovementDescription(RawNode node, References references)
{
    public bool IsAdaptiveMovementEnabled { get; } = node.GetBool("is_adaptive_movement_enabled");

    /// <summary>
    /// Read from its own key, so it can be on while IsAdaptiveMovementEnabled is off.
    /// </summary>
    public bool IsHoveringMovementEnabled { get; } = node.GetBool("is_hovering_movement_enabled");

    public float CrabMaxBackwardWalk { get; } = node.GetFloat("crab_max_backward_walk");

    public float CrabSlowDownSideSpeed { get; } = node.GetFloat("crab_slow_down_side_speed");

    public float CrabSideWalkAngle { get; } = node.GetFloat("crab_side_walk_angle");

    public float CrabMaxFreeRangeToRememberReflection { get; } = node.GetFloat("crab_max_free_range_to_remember_reflection");

    /// <summary>
    /// Built from the nested "hovering" node whether or not hovering is enabled.
    /// </summary>
    public HoveringMovementDescription HoveringMovement { get; } = new(node.GetNode("hovering"), references);
}
