/*
 * Switches the pointer that guides the player to a target, in a single step. Disabling stops it
 * and succeeds without looking at any target; enabling needs a character's transform, a point or
 * both, and fails if it has neither.
 */
using System.Numerics;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Points at a character or a point while that is off the screen.</summary>
public sealed class BrkUiShowFollowMarker : InstantAction
{
    public SharedBrkCharacterModelVariable owner = new();
    public SharedVector3 targetPosition = new();
    public SharedBool enable = new();

    protected override bool Try()
    {
        var pointer = Context.BattleController.BattleUiController.Container.NpcFollowPointer;
        if (!enable.Value)
        {
            pointer.Stop();
            return true;
        }

        var target = Context.ControllerOf(owner.Unwrap)?.Transform;
        // A vector shorter than 0.00001 counts as not set, so the world's origin can't serve as a
        // point.
        var point = targetPosition.Value.LengthSquared() >= 1e-10f ? targetPosition.Value : (Vector3?)null;
        if (target is null && point is null)
            return false;
        pointer.Follow(target, hideIfVisible: true, point);
        return true;
    }
}
