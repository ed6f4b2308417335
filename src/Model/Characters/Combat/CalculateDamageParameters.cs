using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>The attacker's side of a hit.</summary>
/// <param name="Damage">The base damage.</param>
/// <param name="StrengthDamageMod">Damage per point of strength.</param>
/// <param name="MaxDamage">How many targets an area attack hits in full; only carried along.</param>
/// <param name="PenetratingDamage">Damage that passes all defences.</param>
/// <param name="WeaponDescription">Without a weapon there is no bonus for level or strength, no element and no critical hit.</param>
/// <param name="WeaponStack">The item that the weapon comes from.</param>
/// <param name="WeaponMaxDamage">Between 0 and 1, the share of the base damage that this target gets; any other value is all of it.</param>
/// <param name="LocationTier">The id of the tier of the location.</param>
public readonly record struct CalculateDamageParameters(
    int Damage,
    float StrengthDamageMod,
    float MaxDamage,
    int PenetratingDamage,
    WeaponDescription? WeaponDescription,
    IInventoryStack? WeaponStack,
    float WeaponMaxDamage,
    string? LocationTier)
{
    public CalculateDamageParameters(
        WeaponDescription weapon, IInventoryStack? stack = null, float weaponMaxDamage = 0, string? locationTier = null)
        : this(
            weapon.Damage,
            weapon.StrengthDamageMod,
            weapon.MaxDamage,
            weapon.PenetratingDamage,
            weapon,
            stack,
            weaponMaxDamage,
            locationTier)
    {
    }

    /// <summary>Of a combo's step; 0 or less counts as 1.</summary>
    public float DamageMultiplier { get; init; } = 1;

    public float CriticalChanceBonus { get; init; }
}
