/*
 * Holds the settings of an ability that makes a single attack, whose damage grows with the
 * ability's level. It leaves ChannelsEnergy false, so MurvelAbilityModel.Use empties the energy at
 * once and starts the cooldown.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>One strong attack on the nearest enemy.</summary>
[TypeKey<MurvelAbilityDescription>(TypeChargeAttack)]
public sealed class ChargeAttackMurvelAbilityDescription(string id, RawNode node, References references)
    : MurvelAbilityDescription(id, node, references)
{
    public string AttackId { get; } = node.GetId<AttackDescription>("attack_id");
    public double TargetRange { get; } = node.GetDouble("target_range", 12);
    /// <summary>
    /// Compared exactly and with case: any value but "player" leaves the attack to the pet.
    /// </summary>
    public string CastSource { get; } = node.GetString("cast_source");
    public double DamageModifier { get; } = node.GetDouble("damage_modifier", 1);
    public double DamageModifierPerLevel { get; } = node.GetDouble("damage_modifier_per_level");

    /// <summary>
    /// Level 1 gets the plain modifier. With 1 and 0.25 per level, level 3 gives 1 + 0.25 * 2 =
    /// 1.5.
    /// </summary>
    public override double GetDamageModifier(int level) => ScaleByLevel(DamageModifier, DamageModifierPerLevel, level);

    /// <summary>Otherwise the pet makes the attack.</summary>
    public bool CastFromPlayer() => CastSource == "player";
}
