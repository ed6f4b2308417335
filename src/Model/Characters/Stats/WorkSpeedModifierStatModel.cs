namespace Murvel.Model.Characters;

/// <summary>Seconds of work that a worker gets done per second.</summary>
public sealed class WorkSpeedModifierStatModel
{
    public double Amount { get; private set; } = 1;

    public void SetWorkTaskLevelModifier(double modifier) => Amount = CalculatePredictionSpeedModifier(modifier);
    public double CalculatePredictionSpeedModifier(double modifier) => Math.Max(0, modifier + 1);
}
