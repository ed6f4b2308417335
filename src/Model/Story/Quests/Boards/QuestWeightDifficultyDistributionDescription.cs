/*
 * Turns a level index, a tier and a difficulty into a weight factor. The constructor fills one
 * flat row of floats per level band through the plain distribution's ReadBands, and the lookups
 * clamp their way into it.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Percentages that scale a quest's weight on a board by its difficulty.</summary>
public sealed class QuestWeightDifficultyDistributionDescription(string id, RawNode node) : Description(id)
{
    private static readonly string[] Difficulties = ["easy", "normal", "hard"];

    private readonly float[][] _bands = QuestWeightDistributionDescription.ReadBands(
        node, index => $"t{index / Difficulties.Length + 1}.{Difficulties[index % Difficulties.Length]}");

    /// <summary>Indexes outside the table take the nearest value.</summary>
    public float GetDifficultyWeightModifier(int levelIndex, int tierIndex, int difficulty)
    {
        float[] band = QuestWeightDistributionDescription.Nearest(_bands, levelIndex);
        // Each tier takes three values, so a band of six allows tiers 0 and 1: (6 - 1) / 3 = 1.
        // Tier 5 with difficulty 2 then reads index 5, and a stored 150 returns 1.5.
        int tier = Math.Clamp(tierIndex, 0, (band.Length - 1) / Difficulties.Length);
        return band.ElementAtOrDefault(tier * Difficulties.Length + Math.Clamp(difficulty, 0, Difficulties.Length - 1)) / 100;
    }

    public bool CheckHasAnyModifier(int levelIndex, int tierIndex) =>
        Enumerable.Range(0, Difficulties.Length).Any(difficulty => GetDifficultyWeightModifier(levelIndex, tierIndex, difficulty) != 0);
}
