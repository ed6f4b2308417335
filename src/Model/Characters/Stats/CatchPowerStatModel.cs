namespace Murvel.Model.Characters;

/// <summary>What a character itself adds to the power of its catch balls.</summary>
public sealed class CatchPowerStatModel(float defaultAmount)
{
    public float Amount { get; } = defaultAmount;
}
