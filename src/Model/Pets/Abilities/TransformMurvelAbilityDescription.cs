/*
 * Holds the settings of an ability that changes a character's form, weapon, size, speed and damage
 * while it is active. Because it channels energy, MurvelAbilityModel.Use does nothing for it; the
 * model's BeginActiveDrain, DrainEnergy, EndActive and CompleteRevert carry it instead. Damage and
 * resistance come from a base value and a step per level.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>Lends a character a creature's form for as long as the energy lasts.</summary>
[TypeKey<MurvelAbilityDescription>(TypeTransform)]
public sealed class TransformMurvelAbilityDescription(string id, RawNode node, References references)
    : MurvelAbilityDescription(id, node, references)
{
    /// <summary>
    /// Optional, like the weapon, so readers must cope with null.
    /// </summary>
    public AvatarDescription? FormAvatar { get; } = references.Avatars.GetOptional(node, "avatar_id");
    public WeaponDescription? Weapon { get; } = references.Weapons.GetOptional(node, "weapon_id");
    public double ModelScale { get; } = node.GetDouble("model_scale", 1);
    public double TransitionSeconds { get; } = node.GetDouble("transition_seconds", 0.4);

    /// <summary>Energy, as is <see cref="ChargeCost"/>.</summary>
    public double AttackCost { get; } = node.GetDouble("attack_cost", 5);

    /// <summary>
    /// At the defaults, the full 100 energy equals six charges, with 10 left over.
    /// </summary>
    public double ChargeCost { get; } = node.GetDouble("charge_cost", 15);
    public double DamageModifier { get; } = node.GetDouble("damage_modifier", 1);
    public double DamageModifierPerLevel { get; } = node.GetDouble("damage_modifier_per_level");
    public double DamageResistance { get; } = node.GetDouble("damage_resistance");
    public double DamageResistancePerLevel { get; } = node.GetDouble("damage_resistance_per_level");
    public double MoveSpeedModifier { get; } = node.GetDouble("move_speed_modifier", 1);
    public double AttackSpeedModifier { get; } = node.GetDouble("attack_speed_modifier", 1);
    public double TargetRange { get; } = node.GetDouble("target_range", 12);
    public string ChargeAttackId { get; } = node.GetId<AttackDescription>("charge_attack_id");
    public string? RevertFxPrefab { get; } = references.FxViews.GetOptional(node, "despawn_fx")?.Prefab;
    public string? FastAttackIcon { get; } = references.Attacks.GetValueOrDefault(node.GetString("weapon_id"))?.View?.Icon;
    /// <summary>
    /// An unknown attack, or one without a view, gives null here instead of an exception.
    /// </summary>
    public string? ChargeAttackIcon { get; } = references.Attacks.GetValueOrDefault(node.GetString("charge_attack_id"))?.View?.Icon;

    /// <summary>
    /// Keeps Use from emptying the energy and starting the cooldown at the moment of casting.
    /// </summary>
    public override bool ChannelsEnergy => true;

    public override double GetDamageModifier(int level) => ScaleByLevel(DamageModifier, DamageModifierPerLevel, level);

    /// <summary>
    /// With a base of 0.1 and 0.05 per level, level 3 gives 0.1 + 0.05 * 2 = 0.2. No upper limit is
    /// applied here.
    /// </summary>
    public override double GetDamageResistance(int level) => ScaleByLevel(DamageResistance, DamageResistancePerLevel, level);
}
