using Murvel.Model.Characters;

namespace Murvel.Model.Pets;

/// <summary>The chance of a catch from the target's health, the levels, and the ball's power against the target's resistance.</summary>
public static class CatchFormulas
{
    /// <summary>The share of its health that a target must have lost to be fully weakened.</summary>
    public const float MaxHealthPercentForCatch = 0.7f;

    private const float FullHealthModifier = 30;
    private const int MaxLevelAdvantage = 30;
    private const float WeakeningWeight = 0.65f;

    // These two are not 4.5 and 0.15: a step's difference in the chance can change a roll.
    private const float PowerSteepness = 4.4999995f;
    private const float HealthyPenalty = 0.14999998f;

    /// <summary>The chance before the bonuses of mastery and of the ball's element.</summary>
    /// <param name="healthPercent">The target's, from 0 to 1.</param>
    /// <param name="levelDiff">The player's level minus the target's.</param>
    /// <param name="catchPower">The player's, with the ball.</param>
    /// <param name="resistance">The target's.</param>
    /// <param name="rules">The tuning.</param>
    public static float CalculateBaseChance(
        float healthPercent, int levelDiff, float catchPower, float resistance, CatchSystemDescription rules)
    {
        var weakened = CalculateWeakening(healthPercent);
        var level = CalculateCatchChanceLevelModifier(levelDiff, rules);
        var power = CalculateCatchChancePowerModifier(catchPower, resistance, weakened);
        var now = power + level / CalculateCatchChanceHealthModifier(healthPercent) * WeakeningWeight;
        var atFullHealth = power + level / FullHealthModifier * WeakeningWeight;
        var penalty = (1 - weakened * weakened) * (Math.Clamp(atFullHealth, 0, rules.MaxCatchChanceClamp) * HealthyPenalty);
        return Math.Clamp(now, 0, rules.MaxCatchChanceClamp) - penalty;
    }

    /// <summary>From 0 at full health to 1.</summary>
    public static float CalculateWeakening(float healthPercent) => CharacterMath.Clamp01((1 - healthPercent) / MaxHealthPercentForCatch);

    /// <summary>A divisor: 30 at full health, 2 when fully weakened, 1 at no health.</summary>
    public static float CalculateCatchChanceHealthModifier(float healthPercent)
    {
        var lost = 1 - healthPercent;
        if (lost <= MaxHealthPercentForCatch)
            return 1 / (0.46666667f * CharacterMath.Clamp01(lost / MaxHealthPercentForCatch) + 0.033333335f);

        var t = CharacterMath.Clamp01((lost - MaxHealthPercentForCatch) / 0.3f);
        return 1 / (0.5f + 0.5f * CharacterMath.Clamp01(3 * t * t - 2 * t * t * t));
    }

    public static float CalculateCatchChanceLevelModifier(int levelDiff, CatchSystemDescription rules)
    {
        if (levelDiff >= 1)
        {
            var lead = Math.Min(rules.PlayerGreaterMurvelLevelDiffCap, Math.Min(levelDiff, MaxLevelAdvantage));
            return lead * (rules.PlayerGreaterMurvelIncreasePlayerPower / 100) + 1;
        }

        var lag = Math.Min(rules.MurvelGreaterPlayerLevelDiffCap, -levelDiff);
        return Math.Max(lag * (rules.MurvelGreaterPlayerDecreasePlayerPower / -100) + 1, 0.0001f);
    }

    /// <summary>Up to a half, for a ball that is far stronger than it needs to be.</summary>
    public static float CalculateCatchChancePowerModifier(float catchPower, float resistance, float weakened)
    {
        var surplus = CharacterMath.Clamp01(1 - resistance / Math.Max(catchPower, 0.0001f));
        var strength = 0.5f * Math.Min(surplus * surplus * PowerSteepness, 3);
        var atFullHealth = 0.5f + 0.5f * CharacterMath.Clamp01(MathF.Pow(CharacterMath.Clamp01(strength), 1.5f));
        return strength / 3 * (atFullHealth + (1 - atFullHealth) * weakened);
    }
}
