using Murvel.Platform.Animation;

namespace Murvel.Client.Presentation.ClipEvents;

/// <summary>Tells the animator that a creature is in the air once it has taken off, and that it isn't once it has landed.</summary>
public sealed class FlyingAnimStateBeh : AnimatorBehaviour
{
    public enum EType { TakeOff, Landing }

    public EType Type { get; set; }

    public void Init(bool supportFlying) => _supportFlying = supportFlying;

    public override void OnStateExit(BodyAnimator animator, AnimatorState state, int layer)
    {
        if (animator.Get<MovementAnimationController>()?.Speeds?.IsFlying(0) == true)
            animator.SetBool("Flying", Type == EType.TakeOff);
    }
}
