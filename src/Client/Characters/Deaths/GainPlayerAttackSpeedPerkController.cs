using Murvel.Client.Places;
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>A perk: the death of a marked character makes the player attack faster.</summary>
public sealed class GainPlayerAttackSpeedPerkController(CharacterModel playerCharacter) : IBattlePart
{
    public void GainAttackSpeedToPlayer(CharacterModel dying)
    {
        if (dying.StatusEffects.GetByType<GainPlayerAttackSpeedStatusEffect>()?.Settings.Perk is not
            { StatusEffectType: { } type, PerkAbilityDescription: { } ability } perk)
            return;

        var effects = playerCharacter.StatusEffects;
        if (effects.GetByType<StackingAttackSpeedStatusEffect>() is { } stacks)
        {
            effects.ApplyEffectIncrements(stacks);
            return;
        }

        effects.ApplyStatusEffect(
            new StatusEffectSettings { TypeDescription = type, Character = playerCharacter, Duration = ability.Duration, Perk = perk });
    }

    /// <summary>Stacks that were earned with a weapon end when it is put away.</summary>
    public void EngineBasedUpdate(double dt)
    {
        if (!playerCharacter.IsDead && playerCharacter.StatusEffects.GetByType<WeaponStackingStatusEffect>() is { } stacks
            && !stacks.IsStackValid())
            playerCharacter.StatusEffects.RemoveStatusEffect(stacks);
    }
}
