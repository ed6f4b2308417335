/*
 * Starts a teleport to the aimed point from wherever the character stands, and lasts until its
 * movement no longer reports one. Init doesn't clear _started, so Aim has to be called for each
 * command, or a repeated one would count as finished before it began.
 */
using System.Numerics;

namespace Murvel.Client.Characters;

/// <summary>Teleports the character to a point.</summary>
public sealed class TeleportCharacterCommandTarget : CharacterCommandTarget
{
    private Vector3 _point;
    private bool _started;

    public void Aim(Vector3 point) => (_point, _started) = (point, false);

    public override bool IsActionInProgress(GameCharacterController owner) => _started && owner.Movement.IsTeleporting;

    public override bool IsFinished(GameCharacterController owner) => _started && !owner.Movement.IsTeleporting;

    public override bool IsInRangeToApply(GameCharacterController owner, bool isMovingCompleted) => true;

    public override void CreateAction(GameCharacterController owner)
    {
        _started = true;
        owner.Movement.StartTeleportation(_point);
    }
}
