/*
 * Describes the effects that a projectile scenario can apply on impact, as data without behaviour.
 * The type key on each class ties it to a name in the design data, and its numbers come from the
 * generic keys "param" to "param4", whose meaning depends on the class. A scenario builds its
 * effects first and calls CacheDependencies on them later, when references to other scenarios can
 * be resolved.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>What a projectile does to those it hits. Times are seconds.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class ScenarioEffectDescription(RawNode node) : TypedDescription("", node)
{
    /// <summary>
    /// Does nothing by default; an effect that refers to another record overrides it to look that
    /// record up.
    /// </summary>
    public virtual void CacheDependencies(References references)
    {
    }
}

/// <summary>Deals damage of its own.</summary>
[TypeKey<ScenarioEffectDescription>("damage")]
public sealed class DamageScenarioEffectDescription(RawNode node) : ScenarioEffectDescription(node)
{
    /// <summary>
    /// The generic keys are bound to meanings only here, so swapping two of them would silently
    /// change existing data.
    /// </summary>
    public int Damage { get; } = node.GetInt("param");
    public float StrengthDamageMod { get; } = node.GetFloat("param2");
    public float MaxDamage { get; } = node.GetFloat("param3");
    public int PenetratingDamage { get; } = node.GetInt("param4");
}

/// <summary>Deals the damage of the caster's weapon.</summary>
[TypeKey<ScenarioEffectDescription>("weapon_damage")]
public sealed class WeaponDamageScenarioEffectDescription(RawNode node) : ScenarioEffectDescription(node);

/// <summary>Heals at once.</summary>
[TypeKey<ScenarioEffectDescription>("heal")]
public sealed class HealScenarioEffectDescription(RawNode node) : ScenarioEffectDescription(node)
{
    public int Amount { get; } = node.GetInt("param");
    /// <summary>
    /// Read from the same key as in the damage effect, though "param" is an amount of healing here.
    /// </summary>
    public float StrengthDamageMod { get; } = node.GetFloat("param2");
}

/// <summary>Starts another scenario.</summary>
[TypeKey<ScenarioEffectDescription>("scenario")]
public sealed class HitScenarioEffectDescription(RawNode node) : ScenarioEffectDescription(node)
{
    /// <summary>
    /// Only the id is kept at construction, since the scenario it names may not be built yet, or
    /// may be the very one being built.
    /// </summary>
    private readonly string _scenarioId = node.GetId<ProjectileScenarioDescription>("param");

    /// <summary>
    /// Null until CacheDependencies has run, despite its non-nullable type.
    /// </summary>
    public ProjectileScenarioDescription Scenario { get; private set; } = null!;

    public override void CacheDependencies(References references) => Scenario = references.ProjectileScenarios[_scenarioId];
}

/// <summary>Sets the target on fire.</summary>
[TypeKey<ScenarioEffectDescription>("burn")]
public sealed class BurnScenarioEffectDescription(RawNode node) : ScenarioEffectDescription(node)
{
    /// <summary>
    /// Burning has a duration but does not derive from the timed effects, which read theirs from
    /// "param2"; here that key holds the strength modifier and the duration is in "param3".
    /// </summary>
    public int Damage { get; } = node.GetInt("param");
    public float StrengthDamageMod { get; } = node.GetFloat("param2");
    public float Duration { get; } = node.GetFloat("param3");
}
