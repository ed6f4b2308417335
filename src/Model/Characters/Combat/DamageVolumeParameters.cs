using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>The target's side of a hit: its defences. What is called an absorb is a share of the damage.</summary>
public readonly record struct DamageVolumeParameters
{
    public IInventories? TargetEquip { get; init; }

    /// <summary>The equipment that holds the satellite, which for a pet is the player's.</summary>
    public IInventories? SatelliteEquip { get; init; }

    public DurabilityInventoryStack? SatelliteStack { get; init; }

    /// <summary>The attacker's weapon, which may pierce resistance.</summary>
    public IInventoryStack? WeaponStack { get; init; }

    public WeaponDamageType DamageType { get; init; }

    /// <summary>Whether armour and satellite absorb only what their durability pays for.</summary>
    public bool UseEquipDurability { get; init; }

    public float TargetResistance { get; init; }
    public float TargetStatsTypedAbsorb { get; init; }
    public float TargetStatsDamageAbsorb { get; init; }
    public float TargetAbilityAbsorb { get; init; }
    public float TargetVulnerability { get; init; }
    public float TargetElementResistanceStat { get; init; }
    public float TargetLocationTierDamageAbsorb { get; init; }

    /// <summary>The factor on armour.</summary>
    public float DefModifier { get; init; }
}
