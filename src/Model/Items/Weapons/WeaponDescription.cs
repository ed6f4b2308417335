using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>A way of dealing damage, from a bite to a bow or a catch ball. Times are seconds at speed 1, ranges metres.</summary>
public sealed class WeaponDescription : Description
{
    public WeaponDescription(string id, RawNode node, References references)
        : base(id)
    {
        Damage = node.GetInt("damage");
        LevelDamage = node.GetInt("level_damage");
        PenetratingDamage = node.GetInt("penetrating_damage");
        MosquitoDamage = node.GetInt("mosquito_damage");
        StrengthDamageMod = node.GetFloat("strength_damage_mod");
        MaxDamage = node.GetFloat("max_damage");
        ReferenceDamage = node.GetFloat("reference_damage");
        DurabilityPrice = node.GetInt("durability_price");
        KnockdownTime = node.GetFloat("knockdown_time");
        KillAttacker = node.GetBool("kill_attacker");
        IgnoreCharacterStrength = node.GetBool("ignore_character_strength");
        IgnoreCharacterDexterity = node.GetBool("ignore_character_dexterity");

        AttackRange = node.GetFloat("attack_range");
        AttackDamageTime = node.GetFloat("attack_damage_time");
        AttackEndingTime = node.GetFloat("attack_ending_time");
        SpeedModifier = node.GetFloat("speed_modifier");
        node.Require(SpeedModifier > 0, "speed_modifier", "it divides the times of a swing, and must be above 0");

        ChanceOfMiss = node.ContainsKey("chance_of_miss") ? new ChanceOfMiss(node.GetNode("chance_of_miss")) : null;
        HitStateSelector = references.BuildTypedDescription<WeaponHitStateSelector>(node.GetNode("hit_states"));
        AttackActionDescription = references.BuildTypedDescription<WeaponAttackActionDescription>(id, node.GetNode("attack_action"));
        AttackActionScenarios = node.GetStringList("attack_action_scenarios");
        ComboAttacks = references.WeaponComboAttacks.GetAll(node, "combo_attacks");
        Element = references.Elements.GetOptional(node, "element");
        StatusEffectOnHit = references.StatusEffectTypes.GetOptional(node, "status_effect_on_hit");
        Stats = new WeaponStatsDescription(id, node.TryGetNode("stats"));
        View = new WeaponView(node.TryGetNode("view"), references);

        Tags = [.. node.GetStringList("tags")];
        IsCriticalDamageAbility = Tags.Overlaps(references.BattleSystem.CriticalDamageTags);
        DamageType = ChooseDamageType();
    }

    public int Damage { get; }

    /// <summary>Added for each level of the attacker.</summary>
    public int LevelDamage { get; }

    /// <summary>Passes all armour and resistance.</summary>
    public int PenetratingDamage { get; }

    /// <summary>Added to the target's count of mosquito bites by each hit.</summary>
    public int MosquitoDamage { get; }

    /// <summary>Added for each point of the attacker's strength.</summary>
    public float StrengthDamageMod { get; }

    /// <summary>How many targets an area attack hits: 2.5 is two in full and a third by half, 0 is all.</summary>
    public float MaxDamage { get; }

    /// <summary>Added as a multiple of the spirit cave's reference damage.</summary>
    public float ReferenceDamage { get; }

    /// <summary>What an attack costs the weapon's stack.</summary>
    public int DurabilityPrice { get; }

    public float KnockdownTime { get; }

    /// <summary>The attacker dies with its attack.</summary>
    public bool KillAttacker { get; }

    public bool IgnoreCharacterStrength { get; }
    public bool IgnoreCharacterDexterity { get; }
    public float AttackRange { get; }

    /// <summary>From the start of a swing to its damage.</summary>
    public float AttackDamageTime { get; }

    /// <summary>From the damage to the end of the swing.</summary>
    public float AttackEndingTime { get; }

    public float SpeedModifier { get; }
    public ChanceOfMiss? ChanceOfMiss { get; }
    public WeaponHitStateSelector HitStateSelector { get; }
    public WeaponAttackActionDescription AttackActionDescription { get; }
    public List<string> AttackActionScenarios { get; }
    public List<WeaponComboAttackDescription> ComboAttacks { get; }
    public ElementDescription? Element { get; }

    /// <summary>What a player who lands a hit gets from it.</summary>
    public StatusEffectTypeDescription? StatusEffectOnHit { get; }

    public WeaponStatsDescription Stats { get; }
    public WeaponView View { get; }
    public HashSet<string> Tags { get; }
    public WeaponDamageType DamageType { get; }

    /// <summary>Its hits from stealth on an unsuspecting target are always critical.</summary>
    public bool IsCriticalDamageAbility { get; }

    public bool HasCombo => ComboAttacks.Count > 0;
    public bool IsMelee => Tags.Contains("melee");
    public bool IsFirearm => Tags.Contains("firearm");
    public bool IsSteelarm => Tags.Contains("steelarm");
    public bool IsAnimal => Tags.Contains("animal");
    public bool IsRanged => Tags.Contains("ranged");
    public bool IsBow => Tags.Contains("bow");
    public bool IsRifle => Tags.Contains("rifle");
    public bool IsPistol => Tags.Contains("pistol");
    public bool IsShotgun => Tags.Contains("shotgun");

    public bool CheckAnyTag(IReadOnlyList<string> weaponTags)
    {
        for (int i = 0; i < weaponTags.Count; i++)
        {
            if (Tags.Contains(weaponTags[i]))
                return true;
        }

        return false;
    }

    /// <summary>Of several types, which is a mistake in the design data, the last holds.</summary>
    private WeaponDamageType ChooseDamageType()
    {
        (bool Applies, WeaponDamageType Type)[] candidates =
        [
            (IsFirearm, WeaponDamageType.Firearm),
            (IsSteelarm, WeaponDamageType.Steelarm),
            (IsAnimal, WeaponDamageType.Animal),
            (IsBow, WeaponDamageType.Bow),
        ];

        var chosen = WeaponDamageType.None;
        foreach (var (_, type) in candidates.Where(candidate => candidate.Applies))
        {
            if (chosen != WeaponDamageType.None)
                GameLog.Error($"Too many damage types on a weapon {Id}: {chosen}{(type == WeaponDamageType.Bow ? $"{type}, " : $", {type}")}");
            chosen = type;
        }

        return chosen;
    }
}
