using Murvel.Platform.Animation;

namespace Murvel.Client.Characters;

/// <summary>Has a flying body land as soon as it stops.</summary>
public sealed class LandingStateBehaviour : AnimatorBehaviour
{
    private const float Standing = 0.05f;

    private static readonly int Gait = Animator.Hash("MoveAnimIdx");

    public override void OnStateUpdate(BodyAnimator animator, AnimatorState state, int layer)
    {
        if (animator.GetFloat(Gait) < Standing)
            animator.SetTrigger("ActionLand");
    }
}
