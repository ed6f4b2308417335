using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>Shows an emotion for some seconds, or, with a delay of 0, until something else happens.</summary>
public sealed class EmotionAction(CharacterModel character, string emotionId, float delay, World world)
    : CharacterAction("emotion", character, world)
{
    private double _timer;

    public string EmotionId { get; set; } = emotionId;

    protected override void OnUpdate(double dt)
    {
        _timer += dt;
        if (delay > 0 && _timer >= delay)
            CallCompleted();
    }
}
