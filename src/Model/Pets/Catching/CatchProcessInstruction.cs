using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Model.Pets;

/// <summary>
/// The chances that are shown, for suspense, while a catch that is already decided plays out: the real one first, 1 or 0 last.
/// </summary>
public sealed class CatchProcessInstruction(IReadOnlyList<float> chanceByStep, float stepDuration)
{
    public IReadOnlyList<float> ChanceByStep { get; } = chanceByStep;

    /// <summary>Seconds.</summary>
    public float Duration { get; } = stepDuration * Math.Max(chanceByStep.Count, 1);

    public static CatchProcessInstruction Calculate(CatchChance decision, int maxStepCount, CatchSystemDescription description, World world)
    {
        if (decision.IsErrorResult)
            return new CatchProcessInstruction([], description.CatchErrorDuration);

        // A foregone conclusion isn't drawn out.
        var chance = decision.Chance;
        var stepCount = chance > 0.9 ? 1 : chance < 0.08 ? 2 : maxStepCount;
        var isSuccess = decision.Result == CatchResult.Success;
        List<float> steps = stepCount >= 1 ? [chance] : [];
        for (var i = 0; i < stepCount - 1; i++)
        {
            if (!isSuccess && 100 / stepCount > world.Random.Next(100))
                break;

            var shown = CalculateChanceVisualValue(chance, description.VolumeUpCatchStepChance, stepCount - i, world);
            steps.Add(chance = Math.Min(shown, description.MaxCatchChanceClamp));
        }

        steps.Add(isSuccess ? 1 : 0);
        return new CatchProcessInstruction(steps, description.CatchStepDuration);
    }

    /// <summary>Moves a shown chance towards 1 or 0, the further the fewer steps are left.</summary>
    public static float CalculateChanceVisualValue(float chance, float upChance, int stepsLeft, World world) =>
        CharacterMath.Clamp01(world.Random.NextSingle() < upChance ? chance + (1 - chance) / stepsLeft : chance - chance / stepsLeft);
}
