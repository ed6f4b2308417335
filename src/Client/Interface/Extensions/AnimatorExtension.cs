using Murvel.Client.Core;
using Murvel.Platform.Animation;

namespace Murvel.Client.Interface;

public static class AnimatorExtension
{
    /// <summary>Lets it move as fast as the game does; without one at its own pace.</summary>
    public static void AdjustToGameSpeed(this Animator animator, GameSpeed? speed) => animator.Speed = speed?.GetSpeedModifier() ?? 1;
}
