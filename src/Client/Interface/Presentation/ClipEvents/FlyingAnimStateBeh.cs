using Murvel.Platform.Animation;

namespace Murvel.Client.Interface;

/// <summary>Tells the animator that a creature is in the air once it has taken off, and that it isn't once it has landed.</summary>
public sealed class FlyingAnimStateBeh : AnimatorBehaviour
{
    private bool _supportFlying;

    public enum EType { TakeOff, Landing }

    public EType Type { get; set; }

    public void Init(bool supportFlying) => _supportFlying = supportFlying;

    public override void OnStateExit(BodyAnimator animator, AnimatorState state, int layer)
    {
        if (_supportFlying)
            animator.SetBool("Flying", Type == EType.TakeOff);
    }
}
