using Murvel.Model.Core;
using Murvel.Model.Interface;

namespace Murvel.Model.Characters;

/// <summary>Fills a progress bar, as for using an item or preparing a teleport. The caller acts when it completes with success.</summary>
public sealed class ActionProgressBehaviourAction(CharacterModel character, float duration, AnimationView? useAnimation, World world)
    : CharacterAction("action_progress", character, world)
{
    private double _elapsedTime;

    /// <summary>Seconds.</summary>
    public float Duration { get; } = duration;

    public AnimationView? UseAnimation { get; } = useAnimation;

    /// <summary>Whether the progress ran to its end.</summary>
    public bool IsSuccess { get; private set; }

    protected override void OnUpdate(double dt)
    {
        _elapsedTime += dt;
        if (IsSuccess || _elapsedTime < Duration)
            return;

        IsSuccess = true;
        CallCompleted();
    }
}
