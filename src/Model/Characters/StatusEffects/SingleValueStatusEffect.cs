namespace Murvel.Model.Characters;

/// <summary>
/// An effect that writes a modifier or flag of which the character has only one. Of several such effects the latest rules;
/// when one ends, the latest that remains takes over, and only the last to go resets the value.
/// </summary>
public abstract class SingleValueStatusEffect(StatusEffectSettings settings) : StatusEffect(settings)
{
    /// <summary>The same for all effects that write the same value.</summary>
    protected virtual Type Group => GetType();

    public override void Activate(CharacterModel character) => Apply(character);

    public override void Deactivate(CharacterModel character)
    {
        var held = character.StatusEffects.Effects;
        for (var i = held.Count - 1; i >= 0; i--)
        {
            if (held[i] is SingleValueStatusEffect other && other.Group == Group)
            {
                other.Apply(character);
                return;
            }
        }

        Reset(character);
    }

    /// <summary>Writes the value. It may run more than once.</summary>
    protected abstract void Apply(CharacterModel character);

    protected abstract void Reset(CharacterModel character);
}
