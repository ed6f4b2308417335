/*
 * Watches a character that is walking into an edge and decides whether, how and where to it may
 * jump. Update casts the step, searches for ground beyond, picks a motion by height and clearance,
 * and adds up the time for which all of this holds; one failed check starts the count again. Once
 * IsReadyToJump is true, CalculateReadyToJumpPosition refines the target that the last successful
 * Update left behind.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>
/// Looks for ground beyond the edge that the player pushes against, and for the jump that leads there. Nobody jumps where no jump leads
/// back, or it would be a trap.
/// </summary>
public sealed class HoveringMovementCalculator(HoveringMovementDescription description, Stage stage)
{
    // Metres.
    private const float HeightReach = 3;
    private const float Slack = 0.1f;

    private readonly int _blockers = Layers.Mask("Default", "RaycastBlocker");
    private float _preparedFor;

    /// <summary>The jump that is being prepared.</summary>
    public ParkourMotionView? MotionView { get; private set; }

    /// <summary>
    /// Reset leaves the old value here, so it is current only while MotionView is set.
    /// </summary>
    public Vector3 TargetPosition { get; private set; }

    public bool IsReadyToJump => MotionView is not null && _preparedFor >= description.MoveTimeThreshold;

    private NavigationWorld Ground => stage.Navigation;

    public void Reset() => (MotionView, _preparedFor) = (null, 0);

    /// <param name="step">Metres.</param>
    public void Update(NavMeshAgent agent, Vector3 direction, float step, float dt)
    {
        var from = agent.Transform.Position;
        // The way back is checked only when a preparation begins. With ticks of 0.25 s and a
        // threshold of 0.5 s, the second tick in a row makes the jump ready.
        if (step >= 0.01f && agent.Cast(from + direction * step) is not null
            && SearchTargetPosition(from, direction) is { } target && ClassifyMotionView(from, target) is { } view
            && (MotionView is not null || ClassifyMotionView(target, from) is not null))
            (MotionView, TargetPosition, _preparedFor) = (view, target, _preparedFor + dt);
        else
            Reset();
    }

    /// <summary>Where the jump ends: as far as the run would have led in its time, if the ground there allows.</summary>
    public Vector3 CalculateReadyToJumpPosition(ParkourMotionView view, Gender gender, Vector3 from, Vector3 velocity)
    {
        var duration = (float)view.RootLocal[gender].Duration;
        if (duration <= 0)
            return TargetPosition;
        // At 4 m/s, a duration of 0.5 s and a modifier of 0.5 the run leads 3 m on. The cast then
        // stops that point at the first edge past the target.
        var end = from + velocity * duration * (1 + view.HoveringSpeedModifier);
        return OnGround(Ground.Cast(TargetPosition, end)?.Position ?? end);
    }

    private Vector3 OnGround(Vector3 point) => point with { Y = (Ground.Nearest(point, HeightReach) ?? point).Y };

    private Vector3? SearchTargetPosition(Vector3 from, Vector3 direction)
    {
        // Casting back towards the character finds the near edge of the ground beyond the gap.
        if (Ground.Cast(OnGround(from + direction * description.JumpRangeTarget), from) is not { } farEdge)
            return null;
        var landing = farEdge.Position + direction * description.JumpRangeOffset;
        return Ground.Nearest(landing, description.MaxJumpHeight + Slack) is { } target && target.IsInRangeXZ(landing, Slack)
            ? target
            : null;
    }

    private ParkourMotionView? ClassifyMotionView(Vector3 from, Vector3 to)
    {
        var rise = to.Y - from.Y;
        // With a jump limit of 2 and a forward limit of 0.5, a rise of 1 is a jump up, -1 a jump
        // down, 0.2 a forward jump, and 2 none.
        if (Math.Abs(rise) >= description.MaxJumpHeight)
            return null;
        // Checked from the upper end, because the ray runs level and from below would meet the
        // ledge itself.
        if (rise > description.MaxForwardHeight)
            return IsClear(to, from, description.KneeHeight) ? description.JumpUp : null;
        if (!IsClear(from, to, description.TorsoHeight))
            return null;
        if (rise <= -description.MaxForwardHeight)
            return description.JumpDown;
        return IsClear(from, to, description.KneeHeight) ? description.JumpForwardHole : description.JumpForwardObstacle;
    }

    private bool IsClear(Vector3 from, Vector3 to, float height)
    {
        var (start, way) = (from + Vector3.UnitY * height, (to - from) with { Y = 0 });
        return stage.Physics.Cast(start, CharacterMath.NormalizeOrZero(way), way.Length(), _blockers) is null
            && !Ground.IsObstructed(start, start + way);
    }
}
