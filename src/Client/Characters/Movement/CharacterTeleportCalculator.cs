/*
 * Queues a preparation on the model and checks it once a frame, from CharacterMovement.LateUpdate,
 * until it succeeds or loses its place.
 */
using System.Numerics;
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Has a character prepare a teleport, and makes the jump unless something interrupts the preparation.</summary>
public sealed class CharacterTeleportCalculator(GameCharacterController character, TeleportDescription description)
{
    private ActionProgressBehaviourAction? _preparation;
    private Vector3 _target;

    public bool IsInProgress => _preparation is not null;

    public void StartAction(Vector3 end)
    {
        Dispose();
        _target = end;
        _preparation = character.Model.ActionProgressAction(description.PreparingDuration, description.PreparingAnimation);
        character.BattleController.TeleportController.ApplyTeleportationPreparing(character);
    }

    public void OnLateUpdate()
    {
        // Success is tested first, so a finished action counts even when it is no longer at the
        // front; an unfinished one that is not at the front was interrupted.
        if (_preparation is null || (!_preparation.IsSuccess && character.Model.Actions.Peek() == _preparation))
            return;
        FinishAction(_preparation.IsSuccess);
    }

    public void Dispose()
    {
        _preparation?.Cancel();
        _preparation = null;
    }

    private void FinishAction(bool success)
    {
        // Clears the preparation first, so IsInProgress is already false while the teleport is
        // applied.
        Dispose();
        if (success)
            character.BattleController.TeleportController.ApplyTeleportation(character, _target);
    }
}
