/*
 * Supplies what the player's hits gain: a slowdown from the moment the ability is learned, and
 * piercing damage with its own blood effect only after an upgrade.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Challenges;

/// <summary>The chill of the player's hits.</summary>
[TypeKey<SpiritCaveAbilityModel>("cold_shot")]
public sealed class ColdShotSpiritCaveAbilityModel(
    SpiritCaveAbilityData data, ColdShotSpiritCaveAbilityDescription description, World world)
    : SpiritCaveAbilityModel<ColdShotSpiritCaveAbilityDescription>(data, description)
{
    public float GetPenetratingDamage() => IsUpgraded ? Description.PenetratingDamage : 0;

    public bool TryGetBloodEffectOverride(out BloodEffectType type)
    {
        // The type is set even when the result is false, because an out parameter must be
        // assigned; Default then means no change.
        type = IsUpgraded ? BloodEffectType.ColdFragility : BloodEffectType.Default;
        return IsUpgraded;
    }

    /// <summary>
    /// Null tells the caller to apply nothing. Otherwise each call makes new settings bound to this
    /// target.
    /// </summary>
    public StatusEffectSettings? TryGetStatusEffectOnAttack(CharacterModel target) => !IsLearned ? null : new()
    {
        TypeDescription = world.References.BuiltinStatusEffectTypes.ColdSlowdown,
        Character = target,
        Duration = Description.SlowdownTime,
        Modifier = Description.SlowdownAmount,
    };
}
