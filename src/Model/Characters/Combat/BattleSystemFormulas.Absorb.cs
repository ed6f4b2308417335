/*
 * Splits the attacker's damage into what each defence stops and what gets through. GetDefences and
 * WithSatellite first collect the target's figures in a DamageVolumeParameters.
 * CalculateDamageVolumeToTarget then runs the layers in a fixed order over one running whole
 * number and writes each layer's amount into the DamageResolution. No durability is spent here:
 * Pay and AddWearOnHit just add entries to StackCorruption.
 */
using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <content>The target's side of a hit: the layers of defence, each of which works on what the one before let through.</content>
public static partial class BattleSystemFormulas
{
    /// <summary>Takes a resolution that has the attacker's figures, and fills in the rest.</summary>
    public static void CalculateDamageVolumeToTarget(ref DamageResolution resolution, in DamageVolumeParameters target, World world)
    {
        var rules = world.References.BattleSystem;
        // AttackerDamage must be filled in before the call, because it is the starting amount here
        // and the basis of the wear in AddWearOnHit.
        var damage = resolution.AttackerDamage;
        // A negative value counts as no protection in this layer, whereas the typed shares further
        // down may be negative and raise the damage.
        resolution.DamageAbsorbedByLocationTier = Absorb(ref damage, Math.Max(target.TargetLocationTierDamageAbsorb, 0));
        CalculateDamageAbsorbedBySatellite(ref resolution, target, damage);
        // The satellite and armour methods take the damage by value, so their amounts have to be
        // subtracted here by hand. Absorb does this itself through its ref parameter.
        damage -= resolution.DamageAbsorbedBySatelliteAbsorb;
        resolution.DamageAbsorbedByElementResistanceStat = Absorb(ref damage, Math.Max(target.TargetElementResistanceStat, 0));
        CalculateDamageAbsorbedByArmor(ref resolution, target, damage, world);
        damage -= resolution.DamageAbsorbedByTypedAbsorbOfArmor + resolution.DamageAbsorbedByArmor;
        // Vulnerability enlarges what armour let through, so the later layers work on the larger
        // number: 80 points with a vulnerability of 0.25 become 100.
        damage += (int)(damage * target.TargetVulnerability);

        if (DamageTypeToTypedAbsorbStat(target.DamageType) is { } statId)
            resolution.DamageAbsorbedByTypedAbsorbOfEquip =
                Absorb(ref damage, CalculateTargetTypedAbsorbOfEquip(target.TargetEquip, statId, world));
        // The cap limits the stat from above. A negative stat passes unchanged and adds damage.
        resolution.DamageAbsorbedByDamageAbsorbStat = Absorb(ref damage, Math.Min(target.TargetStatsDamageAbsorb, rules.DamageAbsorbCap));
        resolution.DamageAbsorbedByTypedAbsorbOfStats = Absorb(ref damage, target.TargetStatsTypedAbsorb);
        resolution.DamageAbsorbedByTypedAbsorbOfAbility = Absorb(ref damage, target.TargetAbilityAbsorb);
        resolution.DamageAbsorbedByResistance =
            AbsorbedDamage(damage, ApplyAttackerPenetrationOnResistance(target.TargetResistance, target.WeaponStack), world);
        // Penetrating damage joins after the last layer, so no defence reduces it: 100 points
        // left, 40 resisted and 5 penetrating give 65.
        resolution.DamagePenetrated = damage - resolution.DamageAbsorbedByResistance + resolution.AttackerPenetratingDamage;

        if (target is { UseEquipDurability: true, TargetEquip: { } equip })
            AddWearOnHit(ref resolution, equip, rules);
    }

    /// <summary>The barrier takes a number of points off each hit, not a share.</summary>
    public static void CalculateDamageAbsorbedBySatellite(ref DamageResolution resolution, in DamageVolumeParameters target, int damage)
    {
        // Both values are needed, since the stack gives the barrier and the inventory goes into
        // the wear entry. WithSatellite sets them together.
        if (target is not { SatelliteStack: { } satellite, SatelliteEquip: { } equip })
            return;

        // The barrier can't take more than the hit has left, and the cast drops any fraction of
        // the stat. Pay may lower the amount further if the satellite's durability is short.
        var absorbed = Math.Min(damage, (int)satellite.GetStat(CharacterEquipCells.PetResistanceModifierStatId));
        resolution.DamageAbsorbedBySatelliteAbsorb = target.UseEquipDurability ? Pay(ref resolution, equip, satellite, absorbed) : absorbed;
    }

    /// <summary>Each piece of armour gets its own share of the same damage.</summary>
    public static void CalculateDamageAbsorbedByArmor(
        ref DamageResolution resolution, in DamageVolumeParameters target, int damage, World world)
    {
        if (target.TargetEquip is not { } equip)
            return;

        var pieces = world.References.BattleSystem.ArmorDamageList;
        var typedStatId = DamageTypeToTypedAbsorbStat(target.DamageType);
        for (var i = 0; i < pieces.Count; i++)
        {
            // An empty cell, a broken piece or an item without durability protects nothing, and
            // its share of the damage goes on to the later layers whole.
            if (equip.GetStackFromCellWithTag(pieces[i].ArmorTag) is not DurabilityInventoryStack { IsBroken: false } armor)
                continue;

            // The share comes from the full damage and not from what earlier pieces left, so the
            // order of the list doesn't matter. With 100 damage, a DamagePiece of 0.25 gives this
            // piece 25 points: typed resistance takes its part of them first, and the armour value
            // works on the rest.
            var share = (int)(pieces[i].DamagePiece * damage);
            if (typedStatId != null)
                resolution.DamageAbsorbedByTypedAbsorbOfArmor += Absorb(ref share, armor.GetStat(typedStatId));
            // DefModifier is applied to the armour value here. For resistance,
            // CalculateTargetResistance has already multiplied it in, so it must not be applied
            // there again.
            var absorbed = AbsorbedDamage(share, armor.GetStat("armor") * target.DefModifier, world);
            resolution.DamageAbsorbedByArmor += target.UseEquipDurability ? Pay(ref resolution, equip, armor, absorbed) : absorbed;
        }
    }

    /// <summary>The share that a resistance or an armour value absorbs.</summary>
    public static double AbsorbFormula(double value, World world) => value / (world.References.BattleSystem.AbsorbConstant + value);

    /// <summary>Any resistance of 1 or more absorbs at least a point.</summary>
    public static int AbsorbedDamage(int damage, float resistance, World world) =>
        resistance < 1 ? 0 : AbsorbedDamageDirect(damage, AbsorbFormula(resistance, world));

    /// <summary>A negative share gives a negative amount, and so more damage.</summary>
    public static int AbsorbedDamageByTypedAbsorb(int damage, double share) => Math.Min(damage, Round(damage * share));

    /// <summary>
    /// A share other than 0 takes at least one point but no more than the damage: 0.001 of 50 gives
    /// 1, and the same share of no damage gives 0.
    /// </summary>
    public static int AbsorbedDamageDirect(int damage, double share) =>
        share == 0 ? 0 : Math.Min(damage, Math.Max(Round(damage * share), 1));

    /// <summary>
    /// The clamp keeps the result between zero and the full resistance: a penetration of 0.25 turns
    /// 200 into 150, and one above 1 leaves 0.
    /// </summary>
    public static float ApplyAttackerPenetrationOnResistance(float resistance, IInventoryStack? weaponStack) =>
        resistance * CharacterMath.Clamp01(1 - GetStat(weaponStack, "resistance_penetration"));

    /// <summary>
    /// Stamina counts as resistance, point for point, before the defence modifier multiplies the
    /// sum.
    /// </summary>
    public static float CalculateTargetResistance(CharacterModel character) =>
        CalculateTargetResistance(character.Stats.Resistance.Amount, character.Stats.Stamina.Amount) * character.Stats.DefModifier.Amount;

    public static float CalculateTargetResistance(float resistance, float stamina) => resistance + stamina;

    /// <summary>
    /// Gives 0 both for a damage type without a stat and for a character that lacks the stat, which
    /// leaves the damage as it is.
    /// </summary>
    public static float CalculateTargetStatsTypedAbsorb(CharacterModel character, WeaponDamageType damageType) =>
        DamageTypeToTypedAbsorbStat(damageType) is { } statId ? character.Stats.GetDynamicStat(statId)?.Amount ?? 0 : 0;

    public static float GetElementalResistance(WeaponDescription? weapon, CharacterModel target) =>
        target.Stats.ElementResistance.GetResistanceAmount(weapon?.Element);

    /// <summary>
    /// Null tells the callers to skip the typed layers, as happens for a hit without a weapon.
    /// </summary>
    public static string? DamageTypeToTypedAbsorbStat(WeaponDamageType damageType) => damageType switch
    {
        WeaponDamageType.Firearm => "firearm_resistance",
        WeaponDamageType.Steelarm => "steelarm_resistance",
        WeaponDamageType.Animal => "animal_resistance",
        _ => null,
    };

    /// <summary>
    /// Adds up the stat over the listed tags, so shares of 0.1 and 0.15 count as 0.25. The loop
    /// condition also covers a missing inventory, which gives 0.
    /// </summary>
    public static float CalculateTargetTypedAbsorbOfEquip(IInventories? equip, string statId, World world)
    {
        var tags = world.References.BattleSystem.TypedAbsorbDamageList;
        var sum = 0f;
        for (var i = 0; equip != null && i < tags.Count; i++)
            sum += equip.GetStatAmount(statId, tags[i].EquipTag);
        return sum;
    }

    /// <summary>The player's satellite protects the player and the pet at its side.</summary>
    public static bool EvaluateCharacterSatellite(
        CharacterModel character, [NotNullWhen(true)] out IInventories? equip, [NotNullWhen(true)] out DurabilityInventoryStack? satellite,
        World world)
    {
        // Creatures other than the player and the current pet have no owner here and so no
        // barrier. The pet borrows the player's inventory and satellite, which means that a hit on
        // the pet wears the player's item.
        var owner = character.IsPlayer ? character : character.IsCurrentPet ? world.Player.Character : null;
        (equip, satellite) = owner?.EquipCells.SatelliteCell?.Stack is DurabilityInventoryStack { IsBroken: false } working
            ? (owner.Equip, working)
            : (null, null);
        return equip != null && satellite != null;
    }

    /// <summary>
    /// The cast cuts towards zero, so adding a half first rounds positive values to the nearest:
    /// 2.4 gives 2 and 2.5 gives 3.
    /// </summary>
    private static int Round(double value) => (int)(value + 0.5);

    /// <summary>
    /// Lowers the caller's damage as well as returning the amount, so that the next layer sees the
    /// rest: a share of 0.25 of 100 returns 25 and leaves 75.
    /// </summary>
    private static int Absorb(ref int damage, double share)
    {
        var absorbed = share == 0 ? 0 : AbsorbedDamageByTypedAbsorb(damage, share);
        damage -= absorbed;
        return absorbed;
    }

    /// <summary>Notes the wear for what an item absorbs, and returns as much of that as its durability covers.</summary>
    private static int Pay(ref DamageResolution resolution, IInventories equip, DurabilityInventoryStack stack, int absorbed)
    {
        // An item with 5 durability that should absorb 20 pays 5, and the other 15 stay in the
        // damage for the later layers.
        var paid = Math.Clamp(absorbed, 0, stack.Durability);
        (resolution.StackCorruption ??= new(4)).Add(new StackCorruptionResolution(equip, stack, paid));
        return paid;
    }

    private static void AddWearOnHit(ref DamageResolution resolution, IInventories equip, BattleSystemDescription rules)
    {
        for (var i = 0; i < rules.DecreaseDurabilityOnHit.Count; i++)
        {
            var (tag, share) = rules.DecreaseDurabilityOnHit[i];
            // This wear follows the attacker's full damage, whatever the defences stopped, and is
            // at least 1. It comes on top of an entry from Pay, so the same stack can be in the
            // list twice.
            if (equip.GetStackFromCellWithTag(tag) is DurabilityInventoryStack stack)
                (resolution.StackCorruption ??= new(4)).Add(new(equip, stack, (int)Math.Max(share * resolution.AttackerDamage, 1)));
        }
    }

    /// <summary>
    /// Durability counts by default, and previews switch it off afterwards. TargetAbilityAbsorb
    /// stays 0 unless the caller sets it, as CalculateDamage does.
    /// </summary>
    private static DamageVolumeParameters GetDefences(
        CharacterModel target, WeaponDescription? weapon, IInventoryStack? weaponStack, string? locationTier)
    {
        var damageType = weapon?.DamageType ?? WeaponDamageType.None;
        return new DamageVolumeParameters
        {
            TargetEquip = target.Equip,
            WeaponStack = weaponStack,
            DamageType = damageType,
            UseEquipDurability = true,
            TargetResistance = CalculateTargetResistance(target),
            TargetStatsTypedAbsorb = CalculateTargetStatsTypedAbsorb(target, damageType),
            TargetStatsDamageAbsorb = target.Stats.DamageAbsorb.Amount,
            TargetVulnerability = target.Stats.Vulnerability.Amount,
            TargetElementResistanceStat = GetElementalResistance(weapon, target),
            TargetLocationTierDamageAbsorb = target.Stats.LocationTierDamageAbsorb.GetAmount(locationTier),
            DefModifier = target.Stats.DefModifier.Amount,
        };
    }

    /// <summary>
    /// Kept apart from GetDefences because reflected hits are worked out without the barrier.
    /// </summary>
    private static DamageVolumeParameters WithSatellite(in DamageVolumeParameters defences, CharacterModel target, World world) =>
        EvaluateCharacterSatellite(target, out var equip, out var satellite, world)
            ? defences with { SatelliteEquip = equip, SatelliteStack = satellite }
            : defences;
}
