/*
 * Resolves a hit in stages that pass on one DamageResolution. CalculateDamage first rules out
 * untouchable targets and misses, then takes the attacker's own damage from
 * CalculateAttackerDamageR2. CalculateEffectiveDamageToTarget adds what depends on the target and
 * rolls for a critical hit, and CalculateDamageVolumeToTarget subtracts the defences last, since
 * it starts from the finished AttackerDamage. Where an attacker has FormCombatStats, these replace
 * its live stats throughout. Chance comes from the world's generator through Roll.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>
/// The numbers of combat. Nothing here changes a character. Damage is worked out in single precision and cut towards zero;
/// absorbed shares in double precision and rounded. This file has the attacker's side of a hit.
/// </summary>
public static partial class BattleSystemFormulas
{
    /// <param name="character">The attacker, if there is one.</param>
    /// <param name="target">Who is hit.</param>
    /// <param name="parameters">With what.</param>
    /// <param name="world">Gives the rules and the rolls.</param>
    public static DamageResolution CalculateDamage(
        CharacterModel? character, CharacterModel target, in CalculateDamageParameters parameters, World world)
    {
        // The default result has neither Successful nor IsMiss set, so callers can tell an
        // untouchable target from a miss.
        if (IsUntouchable(target))
            return default;
        // Evasion is rolled first, and a success skips the second roll. Swapping the two would
        // change how many random numbers a hit draws.
        if (EvaluateEvasion(target, world) || EvaluateChanceOfMiss(character, target, parameters.WeaponDescription, world))
            return new DamageResolution { IsMiss = true };

        var resolution = new DamageResolution { Successful = true };
        CalculateEffectiveDamageToTarget(
            character, target, ref resolution, CalculateAttackerDamageR2(character, parameters, world), parameters, world);
        var defences = GetDefences(target, parameters.WeaponDescription, parameters.WeaponStack, parameters.LocationTier);
        // Set here and not in GetDefences, so previews and reflected hits leave this absorption
        // out.
        defences = defences with { TargetAbilityAbsorb = target.SpiritCaveModifiers?.GetDamageAbsorb() ?? 0 };
        CalculateDamageVolumeToTarget(ref resolution, WithSatellite(defences, target, world), world);
        return resolution;
    }

    /// <summary>The part of a landed hit that its target throws back at the attacker.</summary>
    public static DamageResolution CalculateReflectionDamage(
        in DamageResolution hit,
        CharacterModel target,
        float reflectModifier,
        CharacterModel attacker,
        WeaponDescription? weapon,
        IInventoryStack? weaponStack,
        World world)
    {
        // The roles are swapped from here on: the target of the first hit strikes, and the
        // attacker's immunity and defences count. A dead target throws nothing back.
        if (target.IsDead || IsUntouchable(attacker))
            return default;

        // Takes the damage from before the target's defences, so good armour doesn't weaken the
        // reflection: 80 at a modifier of 0.25 gives 20. The critical flag is copied and not
        // rolled again, as the damage already contains it.
        var resolution = new DamageResolution
        {
            Successful = true,
            BasicAttackerDamage = hit.BasicAttackerDamage,
            IsCriticalDamage = hit.IsCriticalDamage,
            AttackerDamage = (int)(hit.AttackerDamage * reflectModifier),
            IsEffective = ElementBattleSystemFormulas.CheckEffectiveVs(weapon, attacker),
        };
        CalculateDamageVolumeToTarget(ref resolution, GetDefences(attacker, weapon, weaponStack, GetLocationTier(world)), world);
        return resolution;
    }

    public static bool EvaluateEvasion(CharacterModel target, World world) => Roll(target.Stats.Evasion.Amount, world);

    public static bool EvaluateChanceOfMiss(CharacterModel? character, CharacterModel target, WeaponDescription? weapon, World world)
    {
        // Damage without an attacker has no distance or stats to miss by.
        if (character == null)
            return false;

        var byDistance = weapon?.ChanceOfMiss?.CalculateChanceOfMiss(Vector3.Distance(character.Position, target.Position)) ?? 0;
        // A negative stat counts as 0, so it can't make up for the chance that distance adds.
        return Roll(byDistance + Math.Max(character.FormCombatStats?.ChanceOfMiss ?? character.Stats.ChanceOfMiss.Amount, 0), world);
    }

    /// <summary>The weapon's damage in the hands of somebody with this level, strength and share of health.</summary>
    public static float CalculateAttackerDamage(
        int level, int strength, float healthPercent, in CalculateDamageParameters parameters, World world)
    {
        float damage = parameters.Damage;
        // A broken item adds nothing, while a stack without durability still counts.
        if (parameters.WeaponStack is { } stack and not DurabilityInventoryStack { IsBroken: true })
            damage += stack.GetStat("damage");
        // Works as a factor between 0 and 1, despite its name: 0.5 halves the damage, 3 leaves it
        // alone, and 0 or less means no factor. Coming this early, it doesn't touch the level and
        // strength added below.
        if (parameters.WeaponMaxDamage > 0)
            damage *= CharacterMath.Clamp01(parameters.WeaponMaxDamage);

        if (parameters.WeaponDescription is { } weapon)
        {
            damage += level * weapon.LevelDamage;
            if (!weapon.IgnoreCharacterStrength)
                damage += parameters.StrengthDamageMod * strength;
            if (weapon.ReferenceDamage > 0)
                damage += weapon.ReferenceDamage * world.Player.SpiritCaveModel.GetReferenceDamage();
            // Multiplies the whole sum so far, so it has to follow the additions. A modifier of
            // 1.5 at half health turns 40 into 30.
            if (weapon.Stats.HealthDamageModifier > 0)
                damage *= weapon.Stats.HealthDamageModifier * healthPercent;
        }

        // A multiplier of 0 or less means that none was given, and does not cancel the damage.
        return parameters.DamageMultiplier > 0 ? damage * parameters.DamageMultiplier : damage;
    }

    /// <summary>
    /// With no attacker, level and strength are 0 and health counts as full, which leaves the
    /// weapon's own damage.
    /// </summary>
    public static float CalculateAttackerDamage(CharacterModel? character, in CalculateDamageParameters parameters, World world) =>
        character switch
        {
            null => CalculateAttackerDamage(0, 0, 1, parameters, world),
            { FormCombatStats: { } form } => CalculateAttackerDamage(form.Level, form.Strength, form.HealthPercent, parameters, world),
            _ => CalculateAttackerDamage(character.Level, character.Stats.Strength.Amount, character.Stats.Health.Percent, parameters, world),
        };

    /// <summary>The attacker's damage with every factor that doesn't depend on the target.</summary>
    public static float CalculateAttackerDamageR2(CharacterModel? character, in CalculateDamageParameters parameters, World world)
    {
        var damage = CalculateAttackerDamage(character, parameters, world);
        if (character == null)
            return damage;
        // A form brings its own multiplier and bonus, so the live factors from hunger, gear and
        // perks are skipped.
        if (character.FormCombatStats is { } form)
            return damage * form.DamageMultiplier + form.DamageBonus;

        // The flat bonus joins between the two groups of factors, so the second group scales it
        // too: 100 with own factors of 1.5, a bonus of 10 and post factors of 1.2 gives 192.
        damage = ApplyOwnFactors(damage, character, parameters.WeaponDescription, world)
            + CalculateCharacterFlatDamageBonus(character, world);
        return ApplyPostFactors(damage, character);
    }

    /// <summary>
    /// Sending 1 through the chain gives the product of its factors. With a null weapon, the
    /// SpiritCaveModifiers factor is left out.
    /// </summary>
    public static float CalculateCharacterDamageMultiplier(CharacterModel character, World world) =>
        ApplyOwnFactors(1, character, null, world);

    public static float CalculateCharacterFlatDamageBonus(CharacterModel character, World world) =>
        character.IsCurrentPet ? Math.Max(world.Player.Character.EquipCells.GetFacePetDamageFlatModifier(), 0) : 0;

    public static float CalculateCharacterPostDamageMultiplier(CharacterModel character) => ApplyPostFactors(1, character);

    public static int GetAttackerStrength(CharacterModel character) =>
        character.FormCombatStats?.Strength ?? character.Stats.Strength.Amount;

    /// <summary>Applies what depends on the target, and the critical roll, and fills in the attacker's figures.</summary>
    public static void CalculateEffectiveDamageToTarget(
        CharacterModel? character, CharacterModel target, ref DamageResolution resolution, float damage,
        in CalculateDamageParameters parameters, World world)
    {
        var weapon = parameters.WeaponDescription;
        if (target.IsGhost)
            damage *= 1 + GetStat(parameters.WeaponStack, "ghost_damage");

        resolution.IsEffective = ElementBattleSystemFormulas.CheckEffectiveVs(weapon, target);
        // Perks, elements and level difference need an attacker; without one, the damage goes on
        // unchanged.
        if (character != null)
        {
            var form = character.FormCombatStats;
            damage = ApplyTargetPerks(damage, form == null ? character.Perks : form.Perks, target);
            damage = ElementBattleSystemFormulas.ApplyElementalAttack(character, weapon?.Element, target, damage);
            // A player or pet five levels below the target deals 0.87 of the damage. Creatures
            // keep a factor of 1.
            damage *= CalculateDamageLevelDiffModifier(
                (form?.Level ?? character.Level) - target.Level, character.IsPlayer || character.IsPet);
        }

        // Stored before the critical roll, and the dot damage below also starts from this value,
        // so a critical hit raises neither.
        resolution.BasicAttackerDamage = (int)damage;
        if (weapon?.Stats.DotModifierFromDamage > 0)
            resolution.AttackerDotDamage = (int)(damage * weapon.Stats.DotModifierFromDamage);
        resolution.AttackerDamage = (int)ApplyAttackerCriticalHitToDamage(damage, character, parameters, target, world, out var isCritical);
        resolution.IsCriticalDamage = isCritical;
        resolution.AttackerPenetratingDamage = CalculatePenetratingDamage(character, parameters, world);
    }

    public static float ApplyAttackerCriticalHitToDamage(
        float damage, CharacterModel? character, in CalculateDamageParameters parameters, CharacterModel target, World world,
        out bool isCritical)
    {
        isCritical = false;
        if (character == null || parameters.WeaponDescription is not { } weapon)
            return damage;

        var form = character.FormCombatStats;
        // The three chances add up, so item, attacker and parameters weigh the same.
        var chance = GetStat(parameters.WeaponStack, "critical_hit_chance")
            + (form?.CriticalChance ?? character.Stats.CriticalChance.Amount)
            + parameters.CriticalChanceBonus;
        // In a form, the cave's bonus is left out, as in CalculatePenetratingDamage.
        if (form == null)
            chance += character.SpiritCaveModifiers?.GetCriticalChanceIncrement(weapon) ?? 0;
        // An ambush needs a weapon that allows it, a hidden attacker, and a target that is not
        // aggressive and has not spotted the player.
        var isAmbush = weapon.IsCriticalDamageAbility && (form?.StealthCritical ?? character.States.Stealth.Activated)
            && !target.States.Agro.Activated && !target.SpottedPlayer;
        // The roll stands first so that an ambush draws a random number just as any other hit
        // does.
        isCritical = Roll(chance, world) || isAmbush;
        if (!isCritical)
            return damage;

        // Bonuses are added to the base modifier before it multiplies: a base of 1.5 with two
        // bonuses of 0.25 doubles the damage.
        var bonus = GetStat(parameters.WeaponStack, "critical_modifier") + (form?.CriticalDamage ?? character.Stats.CriticalDamage.Amount);
        return damage * (float)(world.References.BattleSystem.CriticalWeaponDamageModifier + bonus);
    }

    public static int CalculatePenetratingDamage(CharacterModel? character, in CalculateDamageParameters parameters, World world)
    {
        // A form's value replaces the live stat, and without an attacker the item and the
        // parameters still count.
        var damage = GetStat(parameters.WeaponStack, "penetrating_damage")
            + (character?.FormCombatStats?.PenetratingDamage ?? character?.Stats.PenetratingDamage.Amount ?? 0);
        if (character is { FormCombatStats: null, SpiritCaveModifiers: { } cave })
            damage += cave.GetPenetratingDamage();
        return (int)(damage + parameters.PenetratingDamage);
    }

    /// <summary>The id of the tier of the location that the player is in.</summary>
    public static string? GetLocationTier(World world) => world.GlobalMapMovement.LocationTier;

    private static bool IsUntouchable(CharacterModel character) => character.Immortal.IsImmortal || character.Immune.IsImmune;
    /// <summary>
    /// A chance of 0 or less returns early and draws no random number.
    /// </summary>
    private static bool Roll(float chance, World world) => chance > 0 && world.Randoms.EngineValue() < chance;
    /// <summary>
    /// A missing stack counts as 0, so callers need no null check of their own.
    /// </summary>
    private static float GetStat(IInventoryStack? stack, string statId) => stack?.GetStat(statId) ?? 0;

    /// <summary>The factor of a bonus that counts only if it is positive.</summary>
    private static float Boost(float bonus) => 1 + Math.Max(bonus, 0);

    /// <summary>The weapon's stacks, hunger, and what the player and its pet do for each other.</summary>
    private static float ApplyOwnFactors(float damage, CharacterModel character, WeaponDescription? weapon, World world)
    {
        damage = damage * (1 + character.Weapon.DamageModifier.Amount) * character.Digestion.DamageModifier;
        if (character.IsPlayer)
        {
            if (weapon != null)
                damage *= character.SpiritCaveModifiers?.GetDamageModifier(weapon) ?? 1;
            // The pet's perk strengthens the player; without a pet it adds nothing.
            damage *= 1 + (world.Player.Pets.Pets.PetCharacter?.Perks.GetValue(PerkType.PlayerAttack) ?? 0);
            return damage * Boost(character.EquipCells.GetFaceDamageMultiplier());
        }

        if (!character.IsCurrentPet)
            return damage;

        var player = world.Player.Character;
        // The weapon's and the armband's bonuses add up, each ignored if negative: 0.25 and 0.25
        // give a factor of 1.5.
        return damage * (Boost(player.EquipCells.GetWeaponPetDamageMultiplier()) + Math.Max(GetArmbandBonus(player, character), 0));
    }

    private static float GetArmbandBonus(CharacterModel player, CharacterModel pet) =>
        player.Stats.ElementEffectiveness.GetModifierFromArmbandForPet(pet.AvatarDescription.Element);

    /// <summary>Status effects and perks, which also multiply a pet's flat bonus.</summary>
    private static float ApplyPostFactors(float damage, CharacterModel character)
    {
        var (stats, perks) = (character.Stats, character.Perks);
        // The wound perk grows with missing health: at a quarter of health, a value of 0.4 adds
        // 0.3, and at full health nothing. It adds to the attack perk and doesn't multiply it.
        var fromPerks = 1 + perks.GetValue(PerkType.Attack) + (1 - stats.Health.Percent) * perks.GetValue(PerkType.DamageFromWound);
        return stats.DmgModifier.Amount * damage * fromPerks * Boost(stats.Damage.Amount);
    }

    private static float ApplyTargetPerks(float damage, CharacterPerks? perks, CharacterModel target)
    {
        if (perks == null)
            return damage;

        // If the perk has no ValueDescription, the comparison with null is false and the perk
        // doesn't apply.
        if (perks.TryGetPerk(PerkType.DamageToHealthyTarget, out var perk) && target.Stats.Health.Percent >= perk.ValueDescription?.Value2)
            damage *= 1 + perk.Value;
        // Both perks can apply to one hit, and then they multiply: 0.5 and 0.5 give 2.25.
        if (perks.TryGetPerk(PerkType.AvatarRoleDamage, out perk) && perk.AvatarRoles.Contains(target.AvatarRole))
            damage *= 1 + perk.Value;
        return damage;
    }
}
