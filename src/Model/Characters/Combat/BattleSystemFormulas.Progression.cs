using Murvel.Model.Pets;

namespace Murvel.Model.Characters;

public static partial class BattleSystemFormulas
{
    /// <summary>The factor on the experience for a kill.</summary>
    public static float CalculateExpModifier(int playerLevel, int mobLevel, AvatarRoleDescription? avatarRole) =>
        (1 + (avatarRole?.ExperienceModifier ?? 0)) * CalculateExpWithLevelDiffModifier(mobLevel - playerLevel);

    /// <param name="levelDiff">The creature's level minus the player's.</param>
    public static float CalculateExpWithLevelDiffModifier(int levelDiff) => levelDiff switch
    {
        > -10 => CharacterMath.LerpClamped(1, 1.5f, (levelDiff + 10) / 10f),
        > -20 => CharacterMath.LerpClamped(0.5f, 1, (levelDiff + 20) / 10f),
        _ => CharacterMath.LerpClamped(0, 0.5f, (levelDiff + 30) / 10f),
    };

    /// <summary>Weakens the player's side against stronger targets. Creatures hit at full strength whatever the levels.</summary>
    /// <param name="levelDiff">The attacker's level minus the target's.</param>
    /// <param name="playerProfile">Whether the attacker is the player or a pet.</param>
    public static float CalculateDamageLevelDiffModifier(int levelDiff, bool playerProfile) => levelDiff switch
    {
        _ when !playerProfile => 1,
        >= 0 => 1,
        > -5 => CharacterMath.LerpClamped(0.87f, 1, (levelDiff + 5) / 5f),
        > -10 => CharacterMath.LerpClamped(0.6f, 0.87f, (levelDiff + 10) / 5f),
        _ => CharacterMath.LerpClamped(0.05f, 0.6f, (levelDiff + 20) / 10f),
    };

    /// <summary>The maximum health that the player's levels add: from 10 a level at first to 80 a level up to level 100.</summary>
    public static int CalculatePartialSumHealthBonus(int level)
    {
        return 10 * LevelsAbove(0) + 10 * LevelsAbove(20) + 20 * LevelsAbove(40) + 40 * LevelsAbove(60) + 80 * LevelsAbove(80);

        int LevelsAbove(int start) => Math.Clamp(level - start, 0, 20);
    }

    public static int CalculatePartialSumHealthBonusNextLevelDelta(int level) =>
        CalculatePartialSumHealthBonus(level + 1) - CalculatePartialSumHealthBonus(level);
}
