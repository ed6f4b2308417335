using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>
/// An effect that writes a modifier of which the character has only one, and puts the neutral value back at its end. Of several
/// that write the same one the last counts, until the first of them ends.
/// </summary>
public abstract class ModifierStatusEffect(StatusEffectSettings settings, float neutral = 0) : StatusEffect(settings)
{
    protected virtual float Value => Settings.Modifier;

    public override void Activate(CharacterModel character) => Write(character, Value);
    public override void Deactivate(CharacterModel character) => Write(character, neutral);

    protected abstract void Write(CharacterModel character, float value);
}

/// <summary>Throws a share of each hit back.</summary>
[TypeKey<StatusEffect>("damage_reflection")]
public sealed class DamageReflectionStatusEffect(StatusEffectSettings settings) : ModifierStatusEffect(settings)
{
    protected override void Write(CharacterModel character, float value) =>
        character.Stats.DamageReflection.SetModifierDamageReflectionStatusEffect(value);
}

/// <summary>Absorbs a share of each hit.</summary>
[TypeKey<StatusEffect>("damage_resistance")]
public sealed class DamageResistanceStatusEffect(StatusEffectSettings settings) : ModifierStatusEffect(settings)
{
    protected override void Write(CharacterModel character, float value) =>
        character.Stats.DamageAbsorb.SetModifierFromStatResistance(value);
}

/// <summary>Multiplies the maximum health.</summary>
[TypeKey<StatusEffect>("max_health")]
public sealed class MaxHealthStatusEffect(StatusEffectSettings settings) : ModifierStatusEffect(settings, neutral: 1)
{
    protected override void Write(CharacterModel character, float value) =>
        character.Stats.Health.SetMaxHealthMultiplierFromStatusEffect(value);
}

/// <summary>Makes the character look bigger or smaller.</summary>
[TypeKey<StatusEffect>("model_scale")]
public sealed class ModelScaleStatusEffect(StatusEffectSettings settings) : ModifierStatusEffect(settings, neutral: 1)
{
    protected override void Write(CharacterModel character, float value) => character.SetModelScaleFromStatusEffect(value);
}

/// <summary>Faster attacks, from a projectile scenario.</summary>
[TypeKey<StatusEffect>("scenario_attack_speed")]
public sealed class ScenarioAttackSpeedStatusEffect(StatusEffectSettings settings) : ModifierStatusEffect(settings)
{
    protected override void Write(CharacterModel character, float value) =>
        character.Stats.AttackSpeedModifier.SetModifierFromScenario(value);
}

/// <summary>Faster moves, from a projectile scenario.</summary>
[TypeKey<StatusEffect>("scenario_move_speed")]
public sealed class ScenarioMoveSpeedStatusEffect(StatusEffectSettings settings) : ModifierStatusEffect(settings)
{
    protected override void Write(CharacterModel character, float value) =>
        character.Stats.MoveSpeed.SetSpeedupEffectFromScenarioModifier(value);
}

/// <summary>Faster moves and attacks.</summary>
[TypeKey<StatusEffect>("speedup")]
public sealed class SpeedupStatusEffect(StatusEffectSettings settings) : ModifierStatusEffect(settings)
{
    public float SpeedModifier { get; } = Math.Max(settings.Modifier, 0);

    protected override float Value => SpeedModifier;

    protected override void Write(CharacterModel character, float value)
    {
        character.Stats.MoveSpeed.SetSpeedupEffectModifier(value);
        character.Stats.AttackSpeedModifier.SetSpeedupEffectModifier(value);
    }
}
