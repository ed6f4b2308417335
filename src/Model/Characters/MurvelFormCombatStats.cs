/*
 * Gathers the numbers of an attacker into one record, either from a live character or from a
 * creature type at a given level. FromCharacter copies the current stats, so later stat changes
 * don't reach the record, though Perks still refers to the character's own object. FromAvatar
 * needs no character and fills in neutral values instead.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Model.Characters;

/// <summary>What the combat formulas take in place of a character's own stats while it fights in the form of a pet.</summary>
public sealed record MurvelFormCombatStats(
    int Level,
    int Strength,
    float HealthPercent,
    float CriticalChance,
    float CriticalDamage,
    float PenetratingDamage,
    float ChanceOfMiss,
    double ElementEffectiveness,
    bool StealthCritical,
    float DamageMultiplier,
    float DamageBonus,
    CharacterPerks? Perks)
{
    public static MurvelFormCombatStats FromCharacter(CharacterModel source, World world)
    {
        var stats = source.Stats;
        // Worked into both the multiplier and the flat bonus below: with 1.5 here, a multiplier of
        // 2 becomes 3 and a bonus of 10 becomes 15.
        var post = BattleSystemFormulas.CalculateCharacterPostDamageMultiplier(source);
        return new MurvelFormCombatStats(
            source.Level,
            stats.Strength.Amount,
            stats.Health.Percent,
            stats.CriticalChance.Amount,
            stats.CriticalDamage.Amount,
            stats.PenetratingDamage.Amount,
            stats.ChanceOfMiss.Amount,
            stats.ElementEffectiveness.Amount,
            source.States.Stealth.Activated,
            post * BattleSystemFormulas.CalculateCharacterDamageMultiplier(source, world),
            post * BattleSystemFormulas.CalculateCharacterFlatDamageBonus(source, world),
            source.Perks);
    }

    /// <summary>A plain specimen of the creature type: rank 1, unhurt, without bonuses.</summary>
    public static MurvelFormCombatStats FromAvatar(AvatarDescription avatar, int level)
    {
        var design = avatar.Stats;
        var strength =
            HardPointStatModel.CalculateBaseAmount(0, design.Strength, design.StrengthPowLevel, level, design.StrengthPerLevel, 1, 0, 0);
        // Full health is 1 and the neutral damage multiplier is 1, while bonuses and chances are
        // 0. A type without an element gets an effectiveness of 0.
        return new MurvelFormCombatStats(level, strength, 1, 0, 0, 0, 0, avatar.Element?.EffectiveAttackMod ?? 0, false, 1, 0, null);
    }
}
