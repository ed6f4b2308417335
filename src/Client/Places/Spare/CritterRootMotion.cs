using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Beside a critter's animator: keeps the way that its clip made in this frame, for the critter to go.</summary>
public sealed class CritterRootMotion : Component, IPoseListener
{
    [Authored] private BodyAnimator _animator;

    [NotAuthored] public Vector3 AnimatorDeltaOffset { get; private set; }

    public void OnAnimatorMove() => AnimatorDeltaOffset = _animator.DeltaPosition;
}
