using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>An effect whose modifier is the share of speed that the character loses.</summary>
public abstract class SpeedLossStatusEffect(StatusEffectSettings settings, float minFactor) : ModifierStatusEffect(settings, neutral: 1)
{
    /// <summary>The speed factor of a character that is rooted to the spot.</summary>
    protected const float MinSpeedModifier = 0.01f;

    /// <summary>The share that is lost.</summary>
    public float AmountForView => Settings.Modifier;

    protected sealed override float Value { get; } = Math.Clamp(1 - settings.Modifier, minFactor, 1);
}

/// <summary>Slower moves and attacks.</summary>
[TypeKey<StatusEffect>("slowdown")]
public sealed class SlowdownStatusEffect(StatusEffectSettings settings) : SpeedLossStatusEffect(settings, MinSpeedModifier)
{
    public bool IsRoot => Value <= MinSpeedModifier;

    protected override void Write(CharacterModel character, float value)
    {
        character.Stats.MoveSpeed.SetSlowdownEffectModifier(value);
        character.Stats.AttackSpeedModifier.SetSlowdownEffectModifier(value);
    }
}

/// <summary>Slower moves, from frost.</summary>
[TypeKey<StatusEffect>("cold_slowdown")]
public sealed class ColdSlowdownStatusEffect(StatusEffectSettings settings) : SpeedLossStatusEffect(settings, MinSpeedModifier)
{
    protected override void Write(CharacterModel character, float value) => character.Stats.MoveSpeed.SetColdSlowdownEffectModifier(value);
}

/// <summary>Slower moves, down to a standstill, from a perk.</summary>
[TypeKey<StatusEffect>("perk_slowdown")]
public sealed class PerkSlowdownEffect(StatusEffectSettings settings) : SpeedLossStatusEffect(settings, 0)
{
    protected override void Write(CharacterModel character, float value) => character.Stats.MoveSpeed.SetPerkSlowdownEffectModifier(value);
}
