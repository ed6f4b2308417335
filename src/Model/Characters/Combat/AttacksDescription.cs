/*
 * Works out its averages once, at construction, so a later change to the list that was passed in
 * would not show in them.
 */
namespace Murvel.Model.Characters;

/// <summary>A creature's fast or charged attacks, with the averages that its stats window shows.</summary>
public sealed class AttacksDescription(IReadOnlyList<AttackDescription> attacks)
{
    public IReadOnlyList<AttackDescription> Attacks { get; } = attacks;

    /// <summary>Seconds per swing.</summary>
    public float TimeAvg { get; } = (float)Mean(attacks, attack => attack.Weapon.AttackDamageTime + attack.Weapon.AttackEndingTime);

    public double SkillPointAddAvg { get; } = Mean(attacks, attack => attack.SkillPointAdd);
    public double SkillPointCostAvg { get; } = Mean(attacks, attack => attack.SkillPointCost);
    /// <summary>
    /// An attack without a view counts as 1, so modifiers of 2 and none average 1.5.
    /// </summary>
    public float PowerModAvg { get; } = (float)Mean(attacks, attack => attack.View?.AttackPowerMod ?? 1);
    public float WeaponStrengthDamageModAvg { get; } = (float)Mean(attacks, attack => attack.Weapon.StrengthDamageMod);

    /// <summary>
    /// Average throws on an empty sequence, so a creature without attacks gets 0 here.
    /// </summary>
    private static double Mean(IReadOnlyList<AttackDescription> attacks, Func<AttackDescription, double> value) =>
        attacks.Count == 0 ? 0 : attacks.Average(value);
}
