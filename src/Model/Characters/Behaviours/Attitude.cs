namespace Murvel.Model.Characters;

/// <summary>How one character stands towards another.</summary>
public enum Attitude
{
    Aggressive = 0,
    Neutral = 1,
    Friendly = 2,
}
