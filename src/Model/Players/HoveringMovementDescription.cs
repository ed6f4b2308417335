namespace Murvel.Model.Players;

/// <summary>How the player's character jumps over steps, holes and obstacles by itself. Lengths are metres.</summary>
public sealed class HoveringMovementDescription(RawNode node)
{
    public float JumpRangeTarget { get; } = node.GetFloat("jump_range_target");

    public float JumpRangeOffset { get; } = node.GetFloat("jump_range_offset");

    public float MaxJumpHeight { get; } = node.GetFloat("max_jump_height");

    public float MaxForwardHeight { get; } = node.GetFloat("max_forward_height");

    /// <summary>Seconds.</summary>
    public float MoveTimeThreshold { get; } = node.GetFloat("move_time_threshold");

    public float KneeHeight { get; } = node.GetFloat("knee_height");

    public float TorsoHeight { get; } = node.GetFloat("torso_height");

    // Awaits ParkourMotionView: JumpUp, JumpDown, JumpForwardHole and JumpForwardObstacle.
}
