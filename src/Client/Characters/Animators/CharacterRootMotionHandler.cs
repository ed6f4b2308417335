/*
 * Carries the step and turn that the animator reports for a clip's root over to the character's
 * transform, and from there to its model, so that the two agree. OnAnimatorMove works only while
 * the flag is on and between Init and Dispose, since it needs the animator controller.
 */
using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;

namespace Murvel.Client.Characters;

/// <summary>Moves the character as the root of its clip moves, while a state asks for that.</summary>
public sealed class CharacterRootMotionHandler : ControllerBase, IPoseListener
{
    private CharacterAnimatorController? _characterAnimatorController;
    private bool _rootMotion;

    public void Init(CharacterAnimatorController characterAnimatorController) => _characterAnimatorController = characterAnimatorController;

    public void Dispose() => _characterAnimatorController = null;

    public void SetRootMotion(bool enable) => _rootMotion = enable;

    public void ForcedDisableRootMotion() => _rootMotion = false;

    public void OnAnimatorMove()
    {
        if (!_rootMotion || _characterAnimatorController?.CharacterContainer.Get<GameCharacterController>() is not { } character)
            return;

        var (animator, root) = (_characterAnimatorController.SkeletonContainer.Animator, character.Transform);
        // Compares squares, so the limit is a step of 0.01: one of 0.005 gives 0.000025 and is
        // skipped.
        if (animator.DeltaPosition.LengthSquared() > 0.0001f)
        {
            root.Position += animator.DeltaPosition;
            character.Model.SyncPosition(root.Position);
        }

        // W is the cosine of half the angle, so turns under about 0.16 degrees are skipped. A
        // quaternion and its negation are the same turn, hence Abs.
        if (Math.Abs(animator.DeltaRotation.W) <= 0.999999f)
        {
            root.Rotation *= animator.DeltaRotation;
            character.Model.SetRotation(Angles.ToEuler(root.Rotation));
        }
    }
}
