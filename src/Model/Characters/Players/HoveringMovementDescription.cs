/*
 * Holds the limits and motions for automatic jumps, all read from one node when the object is
 * built. It decides nothing itself: code that moves the character compares its surroundings with
 * these numbers and picks a motion.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>How the player's character jumps over steps, holes and obstacles by itself. Lengths are metres.</summary>
public sealed class HoveringMovementDescription(RawNode node, References references)
{
    public float JumpRangeTarget { get; } = node.GetFloat("jump_range_target");

    public float JumpRangeOffset { get; } = node.GetFloat("jump_range_offset");

    public float MaxJumpHeight { get; } = node.GetFloat("max_jump_height");

    public float MaxForwardHeight { get; } = node.GetFloat("max_forward_height");

    /// <summary>Seconds.</summary>
    public float MoveTimeThreshold { get; } = node.GetFloat("move_time_threshold");

    public float KneeHeight { get; } = node.GetFloat("knee_height");

    public float TorsoHeight { get; } = node.GetFloat("torso_height");

    /// <summary>
    /// This motion and the three below are optional in the node, so each may be null and a caller
    /// must be ready to have nothing to play. The references passed in must already hold the motion
    /// views, as the lookup happens during construction.
    /// </summary>
    public ParkourMotionView? JumpUp { get; } = references.ParkourMotionViews.GetOptional(node, "jump_up");

    public ParkourMotionView? JumpDown { get; } = references.ParkourMotionViews.GetOptional(node, "jump_down");

    public ParkourMotionView? JumpForwardHole { get; } = references.ParkourMotionViews.GetOptional(node, "jump_forward_hole");

    public ParkourMotionView? JumpForwardObstacle { get; } = references.ParkourMotionViews.GetOptional(node, "jump_forward_obstacle");
}
