/*
 * Feeds one number to the effect twice, as Modifier and as the whole-number Amount, which is cut
 * towards zero: 2.7 gives an Amount of 2.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Applies an effect whose strength is one number.</summary>
public sealed class BrkApplyStatusEffect : TypedEffectTask
{
    public SharedDouble Amount = new();

    protected override void Apply(CharacterModel character, StatusEffectSettings settings)
    {
        (settings.Modifier, settings.Amount, settings.ZeroChance) = ((float)Amount.Value, (int)Amount.Value, true);
        character.StatusEffects.ApplyStatusEffect(settings);
    }
}
