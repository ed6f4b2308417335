using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>What one hit comes to. Working it out changes nothing; the default value means that nothing happened.</summary>
public record struct DamageResolution
{
    public bool Successful { get; set; }
    public bool IsCriticalDamage { get; set; }
    public bool IsMiss { get; set; }
    public bool IsEffective { get; set; }

    /// <summary>Before the critical multiplier.</summary>
    public int BasicAttackerDamage { get; set; }

    /// <summary>What the target's defences work on.</summary>
    public int AttackerDamage { get; set; }

    /// <summary>What passes all defences.</summary>
    public int AttackerPenetratingDamage { get; set; }

    /// <summary>What the hit adds to its weapon's burn or poison.</summary>
    public int AttackerDotDamage { get; set; }

    public int DamageAbsorbedBySatelliteAbsorb { get; set; }
    public int DamageAbsorbedByTypedAbsorbOfArmor { get; set; }
    public int DamageAbsorbedByArmor { get; set; }
    public int DamageAbsorbedByTypedAbsorbOfEquip { get; set; }
    public int DamageAbsorbedByTypedAbsorbOfStats { get; set; }
    public int DamageAbsorbedByTypedAbsorbOfAbility { get; set; }
    public int DamageAbsorbedByResistance { get; set; }
    public int DamageAbsorbedByDamageAbsorbStat { get; set; }
    public int DamageAbsorbedByElementResistanceStat { get; set; }
    public int DamageAbsorbedByLocationTier { get; set; }

    /// <summary>What the target's health loses.</summary>
    public int DamagePenetrated { get; set; }

    /// <summary>The wear of the target's equipment; null without any. An item may be listed more than once.</summary>
    public List<StackCorruptionResolution>? StackCorruption { get; set; }

    public readonly int DamageAbsorbed =>
        DamageAbsorbedBySatelliteAbsorb + DamageAbsorbedByTypedAbsorbOfArmor + DamageAbsorbedByArmor + DamageAbsorbedByTypedAbsorbOfEquip
        + DamageAbsorbedByTypedAbsorbOfStats + DamageAbsorbedByTypedAbsorbOfAbility + DamageAbsorbedByResistance
        + DamageAbsorbedByDamageAbsorbStat + DamageAbsorbedByElementResistanceStat + DamageAbsorbedByLocationTier;
}

/// <summary>The durability that one worn item loses to a hit.</summary>
public readonly record struct StackCorruptionResolution(IInventories Inventories, DurabilityInventoryStack Stack, int DurabilityDamage);
