namespace Murvel.Client.Characters;

/// <summary>How the temperature changes the way that the player walks.</summary>
public enum AnimationEffectType
{
    None,
    Freezing,
    Boiling,
}
