namespace Murvel.Model.Characters;

/// <summary>How fast a move is.</summary>
public abstract class DesiredSpeedSource
{
    /// <summary>Metres per second.</summary>
    public abstract float GetSpeed();

    public abstract float GetSpeedModifier();
}

/// <summary>A share of whatever speed a character has at the moment.</summary>
public sealed class CharacterDesiredSpeedSource(CharacterModel character) : DesiredSpeedSource
{
    private float _modifier;

    public void SetSpeed(float modifier) => _modifier = modifier;
    public override float GetSpeed() => character.GetDesiredSpeed(_modifier);
    public override float GetSpeedModifier() => _modifier;
}
