namespace Murvel.Model.Characters;

/// <summary>A combat share that is the sum of its inputs, and never negative.</summary>
public abstract class ClampedSumStatModel : ComputedStatModel
{
    public float Amount { get; private set; }

    public sealed override void UpdateAmount() => Amount = Math.Max(0, Sum());

    protected abstract float Sum();
}
