namespace Murvel.Platform.Animation;

/// <summary>A component next to a <see cref="BodyAnimator"/> that has a say after the body was posed.</summary>
public interface IPoseListener
{
    /// <summary>The moment to set <see cref="BodyAnimator.SetHand"/>.</summary>
    void OnAnimatorIK(int layer)
    {
    }

    /// <summary>The clip has moved on: see <see cref="BodyAnimator.DeltaPosition"/>. Nothing else applies it.</summary>
    void OnAnimatorMove()
    {
    }
}
