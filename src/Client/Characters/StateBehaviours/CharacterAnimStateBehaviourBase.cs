using Murvel.Platform.Animation;

namespace Murvel.Client.Characters;

/// <summary>A state behaviour that works on the character. It finds the skeleton's hub when its state is first entered.</summary>
public abstract class CharacterAnimStateBehaviourBase : AnimatorBehaviour
{
    /// <summary>Null on a body that is no character's, and while that is not initialised.</summary>
    protected CharacterAnimatorController? Controller { get; private set; }

    public virtual void Init(CharacterAnimatorController characterAnimatorController) => Controller = characterAnimatorController;

    public virtual void Dispose() => Controller = null;

    public override void OnStateEnter(BodyAnimator animator, AnimatorState state, int layer) => TryToInit(animator);

    public override void OnStateMachineEnter(BodyAnimator animator, int stateMachine) => TryToInit(animator);

    protected void TryToInit(BodyAnimator animator)
    {
        if (Controller is null && animator.Owner.Up<CharacterAnimatorController>() is { Manager: not null } controller)
            Init(controller);
    }
}
