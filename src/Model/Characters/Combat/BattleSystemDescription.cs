using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The numbers that tune all combat formulas.</summary>
public sealed class BattleSystemDescription(RawNode node)
{
    /// <summary>The resistance or armour that absorbs half of the damage.</summary>
    public double AbsorbConstant { get; } = node.GetDouble("absorb_constant");

    /// <summary>The largest share that the damage-absorb stat can take.</summary>
    public double DamageAbsorbCap { get; } = node.GetDouble("damage_absorb_cap");

    /// <summary>The multiplier of a critical hit, before the bonuses of the weapon and the attacker.</summary>
    public double CriticalWeaponDamageModifier { get; } = node.GetDouble("critical_weapon_damage_modifier");

    public IReadOnlyList<ArmorDamageDescription> ArmorDamageList { get; } =
        [.. node.GetNode("armor_tags").ToDescriptions((id, child) => new ArmorDamageDescription(id, child)).Values];

    /// <summary>By the tag of an equipment cell, the share of the attacker's damage that its item loses in durability.</summary>
    public IReadOnlyList<KeyValuePair<string, float>> DecreaseDurabilityOnHit { get; } =
        [.. node.GetFloatDictionary("decrease_durability_on_hit")];

    public IReadOnlyList<TypedResistanceDamageDescription> TypedAbsorbDamageList { get; } =
        [.. node.GetNode("typed_absorb_tags").ToDescriptions((id, _) => new TypedResistanceDamageDescription(id)).Values];

    public double SpeedPow { get; } = node.GetDouble("speed_pow");
    public double SpeedMul { get; } = node.GetDouble("speed_mul");

    /// <summary>A weapon with any of these tags always hits critically from stealth.</summary>
    public IReadOnlySet<string> CriticalDamageTags { get; } = node.GetStringList("critical_damage_tags").ToHashSet();

    public MosquitoDescription Mosquito { get; } = new(node.GetNode("mosquito"));

    /// <summary>The lowest factor on the move speed under water pressure.</summary>
    public float MinimumPressureMultiplier { get; } = node.GetFloat("minimum_pressure_multiplier");
}

/// <summary>A piece of armour, named by the tag of its equipment cell.</summary>
public sealed class ArmorDamageDescription(string id, RawNode node) : Description(id)
{
    public string ArmorTag => Id;

    /// <summary>The share of the incoming damage that strikes this piece.</summary>
    public double DamagePiece { get; } = node.GetDouble("damage_piece");
}

/// <summary>An item tag whose resistances to a damage type count against the whole hit.</summary>
public sealed class TypedResistanceDamageDescription(string id) : Description(id)
{
    public string EquipTag => Id;
}
