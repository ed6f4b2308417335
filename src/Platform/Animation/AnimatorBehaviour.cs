using Murvel.Platform.Templates;

namespace Murvel.Platform.Animation;

/// <summary>
/// A piece of game code that a graph attaches to an action or a move mode. Each animator has its own copies, which live as long
/// as it does. Layer 0 is the whole body.
/// </summary>
[Authored]
public abstract class AnimatorBehaviour
{
    public virtual void OnStateEnter(BodyAnimator animator, AnimatorState state, int layer)
    {
    }

    /// <summary>Each frame from the one after the entry on.</summary>
    public virtual void OnStateUpdate(BodyAnimator animator, AnimatorState state, int layer)
    {
    }

    public virtual void OnStateExit(BodyAnimator animator, AnimatorState state, int layer)
    {
    }

    /// <summary>The whole action begins, before its first state is entered.</summary>
    public virtual void OnStateMachineEnter(BodyAnimator animator, int stateMachine)
    {
    }

    public virtual void OnStateMachineExit(BodyAnimator animator, int stateMachine)
    {
    }

    internal AnimatorBehaviour Copy() => (AnimatorBehaviour)MemberwiseClone();
}
