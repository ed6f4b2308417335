/*
 * Holds the settings of one combo step, read from its node once at construction. WeaponComboModel
 * picks the step and takes its attack action, or the weapon's own where the step has none.
 * Validate adds to the caller's list instead of throwing, so one pass can gather the errors of
 * many steps.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>One step of a combo. Its times, and its attack action if it has one, replace the weapon's.</summary>
public sealed class WeaponComboAttackDescription(string id, RawNode node, References references) : Description(id)
{
    public float DamageMult { get; } = node.GetFloat("damage_mult", 1);
    public float CriticalChanceBonus { get; } = node.GetFloat("critical_chance_bonus");
    public float AttackDamageTime { get; } = node.GetFloat("attack_damage_time");
    public float AttackEndingTime { get; } = node.GetFloat("attack_ending_time");
    public int HitState { get; } = node.GetInt("hit_state");
    /// <summary>
    /// A missing, zero or negative count becomes 1.
    /// </summary>
    public int Shots { get; } = Math.Max(1, node.GetInt("shots", 1));

    /// <summary>Seconds between two shots.</summary>
    public float ShotInterval { get; } = node.GetFloat("shot_interval");

    public List<ProjectileScenarioDescription> ProjectileScenarios { get; } =
        references.ProjectileScenarios.GetAll(node, "projectile_scenarios");

    /// <summary>
    /// Null makes ResolveAttackActionDescription fall back to the weapon's action.
    /// </summary>
    public WeaponAttackActionDescription? AttackActionDescription { get; } = node.ContainsKey("attack_action")
        ? references.BuildTypedDescription<WeaponAttackActionDescription>(id, node.GetNode("attack_action"))
        : null;

    public void Validate(List<string> errors)
    {
        // A single shot needs no interval, but 3 shots with an interval of 0 add an error.
        if (Shots > 1 && ShotInterval <= 0)
            errors.Add($"Invalid shot_interval: {ShotInterval} with shots: {Shots} | Id - {Id}");
    }
}
