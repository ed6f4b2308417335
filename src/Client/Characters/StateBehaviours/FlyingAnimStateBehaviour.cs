using Murvel.Platform.Animation;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Keeps the parameter "FlySpeed" at the highest pace of a flight.</summary>
public sealed class FlyingAnimStateBehaviour : AnimatorBehaviour
{
    private static readonly int Fly = Animator.Hash("FlySpeed");
    private static readonly int Gait = Animator.Hash("MoveAnimIdx");
    private static readonly int GaitSpeed = Animator.Hash("MoveAnimSpeed");

    /// <summary>It only ends the flight, when its state is left.</summary>
    [Authored] private bool _resetOnExit;

    /// <summary>Up to the threshold, the speed of the gait counts too.</summary>
    [Authored] private bool _customBootsSpeed;
    [Authored] private float _flyThreshold;

    public override void OnStateEnter(BodyAnimator animator, AnimatorState state, int layer)
    {
        if (!_resetOnExit)
            animator.SetFloat(Fly, 0);
    }

    public override void OnStateUpdate(BodyAnimator animator, AnimatorState state, int layer)
    {
        if (_resetOnExit)
            return;

        var (gait, flown) = (animator.GetFloat(Gait), animator.GetFloat(Fly));
        animator.SetFloat(Fly, _customBootsSpeed && flown <= _flyThreshold ? gait * animator.GetFloat(GaitSpeed) : Math.Max(gait, flown));
    }

    public override void OnStateExit(BodyAnimator animator, AnimatorState state, int layer)
    {
        if (_resetOnExit)
            animator.SetFloat(Fly, 0);
    }
}
