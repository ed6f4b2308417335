/*
 * Adds a signed increment to one stat while the effect lies on a character. The base class does
 * the work in its sealed Activate and Deactivate; a subclass only picks the stat through GetStat
 * and hands over the increment, plain or negated. The effect instance is the key of its increment,
 * so its end resets only its own.
 */
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>An effect that adds to a stat or takes from it. Any number of them add up.</summary>
public abstract class IncrementStatusEffect(StatusEffectSettings settings, float increment) : StatusEffect(settings)
{
    public sealed override void Activate(CharacterModel character) =>
        GetStat(character.Stats).SetIncrementFromStatusEffect(this, increment);

    public sealed override void Deactivate(CharacterModel character) => GetStat(character.Stats).ResetIncrementFromStatusEffect(this);

    /// <summary>
    /// Must give the same stat both times, since Deactivate asks again instead of remembering what
    /// Activate changed.
    /// </summary>
    protected abstract DynamicStatModel GetStat(StatsModel stats);
}

/// <summary>More damage dealt.</summary>
[TypeKey<StatusEffect>("increase_damage")]
public sealed class IncreaseDamageStatusEffect(StatusEffectSettings settings) : IncrementStatusEffect(settings, settings.Modifier)
{
    protected override DynamicStatModel GetStat(StatsModel stats) => stats.DmgModifier;
}

/// <summary>Less damage dealt.</summary>
[TypeKey<StatusEffect>("reduce_damage")]
public sealed class ReduceDamageStatusEffect(StatusEffectSettings settings) : IncrementStatusEffect(settings, -settings.Modifier)
{
    /// <summary>
    /// The same stat as for more damage; only the sign differs, so a Modifier of 0.25 arrives as
    /// -0.25.
    /// </summary>
    protected override DynamicStatModel GetStat(StatsModel stats) => stats.DmgModifier;
}

/// <summary>Stronger resistance and armour.</summary>
[TypeKey<StatusEffect>("increase_defence")]
public sealed class IncreaseDefenceStatusEffect(StatusEffectSettings settings) : IncrementStatusEffect(settings, settings.Modifier)
{
    protected override DynamicStatModel GetStat(StatsModel stats) => stats.DefModifier;
}

/// <summary>Weaker resistance and armour.</summary>
[TypeKey<StatusEffect>("reduce_defence")]
public sealed class ReduceDefenceStatusEffect(StatusEffectSettings settings) : IncrementStatusEffect(settings, -settings.Modifier)
{
    /// <summary>
    /// The settings hold the reduction as a positive number, which the constructor negates.
    /// </summary>
    protected override DynamicStatModel GetStat(StatsModel stats) => stats.DefModifier;
}

/// <summary>Some of the character's attacks miss.</summary>
[TypeKey<StatusEffect>("miss")]
public sealed class MissStatusEffect(StatusEffectSettings settings) : IncrementStatusEffect(settings, settings.Modifier)
{
    protected override DynamicStatModel GetStat(StatsModel stats) => stats.ChanceOfMiss;
}
