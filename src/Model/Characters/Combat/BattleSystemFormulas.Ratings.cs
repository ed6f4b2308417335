/*
 * Estimates strength by running the combat formulas without their random rolls. Offence goes
 * through CalculateCycleDps, which takes damage and swing time as functions, so that live
 * characters and previews share one loop. Defence either sends a hit through
 * CalculateDamageVolumeToTarget with durability switched off, or turns the resistance formula
 * round to find a killing blow. CalculateCombatPower multiplies the two sides into one number.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;

namespace Murvel.Model.Characters;

/// <content>The figures that windows show. The forms that take a creature type are for previews of creatures that aren't in play.</content>
public static partial class BattleSystemFormulas
{
    /// <summary>
    /// A large hit keeps whole-number rounding small in the ratio. The size also sets how much the
    /// satellite's flat barrier weighs: 500 points count as 0.05 of this hit.
    /// </summary>
    private const int ReferenceHit = 10000;
    private const double CombatPowerDivisor = 2500;

    /// <summary>
    /// The blow comes from CalculateAttackerDamageR2, so critical hits, level differences and perks
    /// against certain targets are left out.
    /// </summary>
    public static double CalculateDpsForInspect(CharacterModel character, in CalculateDamageParameters parameters, World world)
    {
        var weapon = parameters.WeaponDescription ?? character.Weapon.Description;
        var swing = CalculateAttackSpeed(character.Weapon, weapon, parameters.WeaponStack, world);
        return CalculateAttackerDamageR2(character, parameters, world) / swing.Period;
    }

    /// <summary>
    /// A preview has no level or wounds to read, so it counts as level 0 with full health, and
    /// strength comes from the given stats.
    /// </summary>
    public static double CalculateDpsForInspect(
        AvatarDescription avatar, BaseStatsModel stats, in CalculateDamageParameters parameters, World world)
    {
        var swing = CalculateAttackSpeed(avatar, parameters.WeaponDescription ?? avatar.DefaultWeapon, world);
        return CalculateAttackerDamage(0, stats.Strength.Amount, 1, parameters, world) / swing.Period;
    }

    /// <summary>
    /// Speed is asked for with a null stack, so the attack_speed of the held item doesn't count,
    /// while the character's dexterity does.
    /// </summary>
    public static double CalculateApproxAllWeaponsDpsForInspect(CharacterModel character, World world) => CalculateCycleDps(
        character.AvatarDescription,
        character.Stats.SkillPoint.GetRecoverSpeed(),
        weapon => CalculateAttackerDamageR2(character, new(weapon), world),
        weapon => CalculateAttackSpeed(character.Weapon, weapon, null, world).Period);

    public static double CalculateApproxAllWeaponsDpsForInspect(AvatarDescription avatar, BaseStatsModel stats, World world) =>
        CalculateCycleDps(
            avatar,
            avatar.Stats.SkillPointRecoverSpeed,
            weapon => CalculateAttackerDamage(0, stats.Strength.Amount, 1, new(weapon), world),
            weapon => CalculateAttackSpeed(avatar, weapon, world).Period);

    /// <summary>The damage of one blow that would kill the character through its resistance and its satellite's barrier.</summary>
    public static int CalculateDamageToKillForInspect(CharacterModel character, World world, bool useCurrentHealthAmount)
    {
        var health = useCurrentHealthAmount ? character.Stats.Health.Amount : character.Stats.Health.Maximum;
        // The result can be ignored because the satellite is null on failure, and GetStat then
        // gives 0.
        EvaluateCharacterSatellite(character, out _, out var satellite, world);
        // Reverses the order of the defences: the barrier acts before resistance on a real hit, so
        // it is added back last. Health of 300 behind a share of 0.4 takes 500, and a barrier of
        // 100 makes it 600.
        return Round(
            health / (1 - AbsorbFormula(CalculateTargetResistance(character), world))
            + GetStat(satellite, CharacterEquipCells.PetResistanceModifierStatId));
    }

    /// <summary>
    /// Counts the resistance stat alone, without the stamina and the satellite that the form for
    /// live characters includes.
    /// </summary>
    public static int CalculateDamageToKillForInspect(BaseStatsModel stats, World world) =>
        Round(stats.Health.Maximum / (1 - AbsorbFormula(stats.Resistance.Amount, world)));

    /// <summary>
    /// Passing false takes maximum health, so wounds don't lower the defensive side. At 50 damage
    /// per second and a killing blow of 1000, the power is 20.
    /// </summary>
    public static int CalculateCombatPower(CharacterModel character, World world) => Round(
        CalculateApproxAllWeaponsDpsForInspect(character, world)
        * CalculateDamageToKillForInspect(character, world, false) / CombatPowerDivisor);

    public static int CalculateCombatPower(AvatarDescription avatar, BaseStatsModel stats, World world) => Round(
        CalculateApproxAllWeaponsDpsForInspect(avatar, stats, world)
        * CalculateDamageToKillForInspect(stats, world) / CombatPowerDivisor);

    /// <summary>The share of a plain hit that the character's defences absorb.</summary>
    public static double CalculateDamageAbsorb(CharacterModel target, World world) =>
        CalculateDamageAbsorb(GetPlainDefences(target, world), world);

    public static double CalculateDamageAbsorb(in DamageVolumeParameters defences, World world) =>
        (double)CalculatePlainHit(ReferenceHit, defences, world).DamageAbsorbed / ReferenceHit;

    /// <summary>
    /// The given number stands in for the attacker's damage, so no attacker's bonus, critical roll
    /// or wear comes into it.
    /// </summary>
    public static DamageResolution CalculateDamageForInspect(int damage, CharacterModel target, World world) =>
        CalculatePlainHit(damage, GetPlainDefences(target, world), world);

    public static int CalculateTotalDamageForView(CharacterModel character, World world)
    {
        var parameters = new CalculateDamageParameters(character.Weapon.Description, character.Weapon.Stack as DurabilityInventoryStack);
        // AttackSpeedCalculate counts swings per hundred seconds, hence the division: 20 damage at
        // a speed of 150 gives 30 a second.
        var perSecond = CalculateAttackerDamage(character, parameters, world) * AttackSpeedCalculate(character.Weapon) / 100;
        perSecond *= Boost(character.EquipCells.GetFaceDamageMultiplier());
        return (int)(perSecond + CalculatePenetratingDamage(character, parameters, world));
    }

    /// <summary>
    /// Works without a pet too: the level is then 0 and the bonuses from the player's gear are left
    /// out. The health share is fixed at 1, so a wounded pet shows the same number.
    /// </summary>
    public static int CalculatePetAttackDamageForView(CharacterModel? pet, AttackDescription attack, int petStrength, World world)
    {
        var damage = CalculateAttackerDamage(pet?.Level ?? 0, petStrength, 1, new CalculateDamageParameters(attack.Weapon), world);
        var gear = world.Player.Character.EquipCells;
        if (pet?.IsCurrentPet == true)
            damage = damage * Boost(gear.GetWeaponPetDamageMultiplier()) + gear.GetFacePetDamageFlatModifier();
        return (int)damage;
    }

    public static int CalculateMurPowerForStatsDialog(CharacterModel pet, World world)
    {
        var player = world.Player.Character;
        // The two bonuses add up and don't multiply each other: 0.25 and 0.25 with a strength of
        // 50 and a flat bonus of 5 give 80.
        var factor = 1 + player.EquipCells.GetWeaponPetDamageMultiplier() + GetArmbandBonus(player, pet);
        return (int)(factor * pet.Stats.Strength.Amount + player.EquipCells.GetFacePetDamageFlatModifier());
    }

    /// <param name="character">Who throws.</param>
    /// <param name="world">Gives the player's nexus.</param>
    /// <param name="catchBallPower">Null for that of the equipped ball.</param>
    public static int CalculateCatchPower(CharacterModel character, World world, float? catchBallPower = null)
    {
        var ball = character.EquipCells.CatchBallCell?.Stack?.GetDescription().WeaponDescription?.AttackActionDescription;
        // A power passed in wins over the equipped ball, even if it is 0. With neither, the sum
        // starts from 0.
        var power = catchBallPower ?? (ball as CatchBallWeaponAttackActionDescription)?.CatchPower ?? 0;
        foreach (var cell in character.Equip.Cells)
            power += GetStat(cell.Stack, "catch_power");

        power += character.Stats.CatchPower.Amount;
        if (character.IsPlayer)
            power += world.NexusTree.PlayerCatchPower;
        return (int)power;
    }

    /// <summary>
    /// The damage per second of a cycle that uses each costly attack once and fills the wait for their skill points with free attacks.
    /// </summary>
    private static double CalculateCycleDps(
        AvatarDescription avatar, double recovery, Func<WeaponDescription, float> getDamage, Func<WeaponDescription, float> getTime)
    {
        // The free side sums rates, to be averaged later, while the costly side sums plain damage
        // and time, because each costly attack is used once in a cycle.
        double freeDps = 0, gain = 0, costlyDamage = 0, costlyTime = 0, cost = 0;
        int freeCount = 0, gainingCount = 0;
        foreach (var attack in avatar.ViewableAttacks)
        {
            var (damage, time) = (getDamage(attack.Weapon), getTime(attack.Weapon));
            if (attack.SkillPointCost <= 0)
                (freeCount, freeDps) = (freeCount + 1, freeDps + damage / time);
            else
                (costlyDamage, costlyTime, cost) = (costlyDamage + damage, costlyTime + time, cost + attack.SkillPointCost);
            // Not an else branch, since an attack that costs points may also give some.
            if (attack.SkillPointAdd > 0)
                (gainingCount, gain) = (gainingCount + 1, gain + attack.SkillPointAdd / time);
        }

        // The divisor of at least 1 avoids dividing by zero when no attack is free; the mean is
        // then 0.
        freeDps /= Math.Max(freeCount, 1);
        var pointsPerSecond = recovery + gain / Math.Max(gainingCount, 1);
        // Without a cost there is nothing to wait for, and without any income the points would not
        // come back, so the free attacks alone count. This also guards the division below.
        if (cost == 0 || pointsPerSecond <= 0)
            return freeDps;

        // A cost of 10 at 2 points a second means a wait of 5 seconds. With 100 costly damage in 1
        // second and free attacks at 20 a second, the cycle gives 200 damage in 6 seconds, about
        // 33.
        var wait = cost / pointsPerSecond;
        return (costlyDamage + freeDps * wait) / (costlyTime + wait);
    }

    /// <summary>
    /// The null weapon leaves the typed layers out. With durability off, armour and satellite
    /// absorb their full amounts however worn they are, and no wear is noted.
    /// </summary>
    private static DamageVolumeParameters GetPlainDefences(CharacterModel target, World world) =>
        WithSatellite(GetDefences(target, null, null, GetLocationTier(world)), target, world) with
        {
            DefModifier = 1,
            UseEquipDurability = false,
        };

    private static DamageResolution CalculatePlainHit(int damage, in DamageVolumeParameters defences, World world)
    {
        var resolution = new DamageResolution { AttackerDamage = damage };
        CalculateDamageVolumeToTarget(ref resolution, defences, world);
        return resolution;
    }
}
