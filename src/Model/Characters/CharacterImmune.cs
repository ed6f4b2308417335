namespace Murvel.Model.Characters;

/// <summary>Whether a character is immune: it takes no damage, and is neither pushed nor stunned by attacks.</summary>
public sealed class CharacterImmune
{
    public bool IsImmune { get; private set; }

    public void SetImmuneBehavior(bool on) => IsImmune = on;
}
