/*
 * Turns a weapon's nominal swing into real seconds. WeaponAttackPeriod gives the nominal period,
 * CalculateAttackPeriodScale finds the ratio of the real period to it, and ScaleSwing applies that
 * ratio to both parts of the swing, which keeps their proportion. AttackSpeedCalculate takes its
 * own path past DexterityFormula, so its number need not match the real period.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;

namespace Murvel.Model.Characters;

/// <summary>The seconds from the start of a swing to its damage, and from there to its end.</summary>
public readonly record struct AttackSpeedResolution(float AttackStartPeriod, float AttackEndPeriod)
{
    public float Period => AttackStartPeriod + AttackEndPeriod;
}

/// <content>How long a swing takes.</content>
public static partial class BattleSystemFormulas
{
    /// <summary>
    /// A SpeedModifier above 1 shortens the swing: 0.5 and 0.7 seconds at a modifier of 1.5 give
    /// 0.8.
    /// </summary>
    public static float WeaponAttackPeriod(WeaponDescription weapon) =>
        (weapon.AttackDamageTime + weapon.AttackEndingTime) / weapon.SpeedModifier;

    public static float StackSpeedBonus(IInventoryStack? stack) => GetStat(stack, "attack_speed");

    /// <summary>
    /// A weapon that ignores dexterity, a missing model and a missing stat all give a bonus of 0.
    /// </summary>
    public static float CharacterSpeedBonus(CharacterWeaponModel? model, bool ignoreDexterity) =>
        ignoreDexterity ? 0 : model?.Dexterity?.Amount ?? 0;

    /// <summary>The hundredths of a swing per second that a speed bonus adds. A penalty takes as many away.</summary>
    public static double DexterityFormula(double bonus, World world) =>
        Math.CopySign(Math.Pow(Math.Abs(bonus), world.References.BattleSystem.SpeedPow), bonus) * world.References.BattleSystem.SpeedMul;

    /// <summary>The factor that turns a weapon's nominal times into real ones.</summary>
    public static float CalculateAttackPeriodScale(
        float period, float stackSpeedBonus, float characterSpeedBonus, float attackSpeedModifier, World world)
    {
        var rate = 1.0 / period;
        // Bonuses are added to the rate and not to the period. A period of 2 is a rate of 0.5; if
        // the formula adds 12.5 hundredths, the rate is 0.625 and the scale 0.8, so the swing
        // takes 1.6 seconds at a modifier of 1.
        return (float)(rate / ((rate + DexterityFormula(stackSpeedBonus + characterSpeedBonus, world) * 0.01) * attackSpeedModifier));
    }

    /// <summary>
    /// Weapon and stack come separately from the model, so a weapon other than the held one can be
    /// measured with the character's own bonuses.
    /// </summary>
    public static float CalculateAttackPeriodScale(
        CharacterWeaponModel model, WeaponDescription weapon, IInventoryStack? stack, World world) =>
        CalculateAttackPeriodScale(
            WeaponAttackPeriod(weapon),
            StackSpeedBonus(stack),
            CharacterSpeedBonus(model, weapon.IgnoreCharacterDexterity),
            (float)(model.AttackSpeedModifier?.Amount ?? 1),
            world);

    public static float CalculateAttackPeriodScale(CharacterWeaponModel model, World world) =>
        CalculateAttackPeriodScale(model, model.Description, model.Stack, world);

    /// <summary>
    /// A bare creature type has no item or dexterity, so both bonuses are 0 and its own speed
    /// modifier is passed on.
    /// </summary>
    public static float CalculateAttackPeriodScale(AvatarDescription avatar, WeaponDescription weapon, World world) =>
        CalculateAttackPeriodScale(WeaponAttackPeriod(weapon), 0, 0, avatar.Stats.AttackSpeedModifier, world);

    public static AttackSpeedResolution CalculateAttackSpeed(
        CharacterWeaponModel model, WeaponDescription weapon, IInventoryStack? stack, World world) =>
        CalculateAttackSpeed(model, weapon, stack, null, world);

    public static AttackSpeedResolution CalculateAttackSpeed(
        CharacterWeaponModel model, WeaponDescription weapon, IInventoryStack? stack, WeaponComboAttackDescription? comboAttack,
        World world) =>
        ScaleSwing(CalculateAttackPeriodScale(model, weapon, stack, world), weapon, comboAttack);

    public static AttackSpeedResolution CalculateAttackSpeed(AvatarDescription avatar, WeaponDescription weapon, World world) =>
        ScaleSwing(CalculateAttackPeriodScale(avatar, weapon, world), weapon, null);

    /// <summary>The attack speed that windows show: swings per hundred seconds, with the bonuses at face value.</summary>
    public static int AttackSpeedCalculate(WeaponDescription weapon, IInventoryStack? stack, float speedBonus) =>
        (int)MathF.Round((float)(1 / WeaponAttackPeriod(weapon) + (StackSpeedBonus(stack) + speedBonus) * 0.01) * 100);

    public static int AttackSpeedCalculate(WeaponDescription weapon, IInventoryStack? stack, CharacterWeaponModel? model) =>
        AttackSpeedCalculate(weapon, stack, CharacterSpeedBonus(model, weapon.IgnoreCharacterDexterity));

    public static int AttackSpeedCalculate(CharacterWeaponModel model) => AttackSpeedCalculate(model.Description, model.Stack, model);

    /// <summary>
    /// A combo step replaces the weapon's times, but the scale still comes from the weapon's own
    /// period, so every step is sped up by the same ratio. SpeedModifier divides again here because
    /// the times are the raw ones.
    /// </summary>
    private static AttackSpeedResolution ScaleSwing(float scale, WeaponDescription weapon, WeaponComboAttackDescription? step) => new(
        scale * (step?.AttackDamageTime ?? weapon.AttackDamageTime) / weapon.SpeedModifier,
        scale * (step?.AttackEndingTime ?? weapon.AttackEndingTime) / weapon.SpeedModifier);
}
