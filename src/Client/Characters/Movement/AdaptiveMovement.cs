/*
 * Chooses how the player's agent takes one step. MoveStep feeds the hovering calculator while the
 * speed modifier is at full deflection and resets it otherwise. While that offers no motion, the
 * crab step is used; once it does, the agent moves straight on until the jump is ready, and then
 * the parkour action takes over.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Platform.Navigation;
using Murvel.Platform.Stages;

namespace Murvel.Client.Characters;

/// <summary>Helps the steered player on: along walls, and over edges that are pushed against for long enough.</summary>
public sealed class AdaptiveMovement(Player player, CharacterParkourCalculator parkour, Stage stage)
{
    private const float FullDeflection = 0.99f;

    private readonly CrabFollowing _crab = new(player.Description.AdaptiveMovement);

    /// <summary>
    /// Null where hovering isn't enabled, which leaves the crab step for every move.
    /// </summary>
    private readonly HoveringMovementCalculator? _hovering =
        player.IsHoveringMovementEnabled() ? new(player.Description.AdaptiveMovement.HoveringMovement, stage) : null;

    public void StartMove()
    {
        _crab.Reset();
        _hovering?.Reset();
    }

    public void MoveStep(NavMeshAgent agent, Vector3 direction, float speed, float dt)
    {
        // Without a desired speed the comparison with null is false, so it counts as not pushing.
        var isPushing = player.Character.Movement.DesiredSpeed?.GetSpeedModifier() >= FullDeflection;
        if (isPushing)
            _hovering?.Update(agent, direction, speed * dt, dt);
        else
            _hovering?.Reset();

        if (_hovering?.MotionView is not { } jump)
        {
            _crab.CrabStep(agent, direction, speed * dt);
        }
        else if (_hovering.IsReadyToJump)
        {
            var from = agent.Transform.Position;
            var end = _hovering.CalculateReadyToJumpPosition(jump, player.Character.Customization.Gender, from, direction * speed);
            _hovering.Reset();
            parkour.StartAction(jump, from, end, autoReleaseCinematicMode: true, isLookAtEnd: false, onComplete: null);
        }
        else
        {
            agent.Move(direction * speed * dt);
        }
    }
}
