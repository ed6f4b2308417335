namespace Murvel.Platform.Animation;

/// <summary>What an animator plays.</summary>
/// <param name="Name">The hash of the trigger that started it, see <see cref="Animator.Hash"/>.</param>
/// <param name="NormalizedTime">Rounds since it began: 1.5 is the middle of the second one.</param>
/// <param name="Length">Of a round, in seconds.</param>
public readonly record struct AnimatorState(int Name, float NormalizedTime, float Length, bool Loop);
