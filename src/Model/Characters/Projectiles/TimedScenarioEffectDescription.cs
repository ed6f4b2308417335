/*
 * Describes the impact effects that last for a time. The base class takes the duration from
 * "param2", which leaves "param" and "param3" to the subclasses for their strength and rhythm.
 * Like the other impact effects, they are picked by type key and only carry numbers for the code
 * that applies them.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>An impact that leaves a status effect on the target.</summary>
public abstract class TimedScenarioEffectDescription(RawNode node) : ScenarioEffectDescription(node)
{
    /// <summary>Seconds.</summary>
    public float Duration { get; } = node.GetFloat("param2");
}

/// <summary>Draws the target's attacks to the caster.</summary>
[TypeKey<ScenarioEffectDescription>("taunt")]
public sealed class TauntScenarioEffectDescription(RawNode node) : TimedScenarioEffectDescription(node)
{
    /// <summary>
    /// Here "param" is a number of targets, not a strength as in the other classes below.
    /// </summary>
    public int MaxTargets { get; } = node.GetInt("param");
    /// <summary>
    /// Separate from the inherited duration: one is how long the taunt lasts, the other belongs to
    /// its repetition.
    /// </summary>
    public float Cooldown { get; } = node.GetFloat("param3");
}

/// <summary>Spreads damage over the duration.</summary>
[TypeKey<ScenarioEffectDescription>("damage_over_time")]
public sealed class DamageOverTimeScenarioEffectDescription(RawNode node) : TimedScenarioEffectDescription(node)
{
    /// <summary>
    /// A total for the whole duration, unlike the healing below, which is given per period.
    /// </summary>
    public int Damage { get; } = node.GetInt("param");
    /// <summary>
    /// Shares the key "param3" with the healing's tick period, under another property name.
    /// </summary>
    public float Period { get; } = node.GetFloat("param3");
}

/// <summary>Heals the amount in every period.</summary>
[TypeKey<ScenarioEffectDescription>("health_regeneration")]
public sealed class HealthRegenerationScenarioEffectDescription(RawNode node) : TimedScenarioEffectDescription(node)
{
    /// <summary>
    /// Given again in every period, so a shorter period or a longer duration raises the total
    /// healed.
    /// </summary>
    public int Amount { get; } = node.GetInt("param");
    public float TickPeriod { get; } = node.GetFloat("param3");
}

/// <summary>Forbids charged attacks.</summary>
[TypeKey<ScenarioEffectDescription>("silence")]
public sealed class SilenceScenarioEffectDescription(RawNode node) : TimedScenarioEffectDescription(node);

/// <summary>Slows moves and attacks.</summary>
[TypeKey<ScenarioEffectDescription>("slowdown")]
public sealed class SlowdownScenarioEffectDescription(RawNode node) : TimedScenarioEffectDescription(node)
{
    /// <summary>
    /// Kept as read: no sign is flipped here to make it a slowdown, so whoever applies it must know
    /// its direction.
    /// </summary>
    public float SlowModifier { get; } = node.GetFloat("param");
}

/// <summary>Speeds up attacks.</summary>
[TypeKey<ScenarioEffectDescription>("attack_speed")]
public sealed class AttackSpeedScenarioEffectDescription(RawNode node) : TimedScenarioEffectDescription(node)
{
    /// <summary>
    /// Same key and property name as in the move speed effect below; only the class tells which
    /// speed is meant.
    /// </summary>
    public float ModifierValue { get; } = node.GetFloat("param");
}

/// <summary>Speeds up moves.</summary>
[TypeKey<ScenarioEffectDescription>("move_speed")]
public sealed class MoveSpeedScenarioEffectDescription(RawNode node) : TimedScenarioEffectDescription(node)
{
    /// <summary>
    /// Concerns movement alone, whereas the slowdown above has one modifier for moves and attacks.
    /// </summary>
    public float ModifierValue { get; } = node.GetFloat("param");
}
