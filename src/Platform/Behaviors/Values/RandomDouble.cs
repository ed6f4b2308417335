/*
 * Draws from the stage's random source, in single precision, and stores the result.
 */
namespace Murvel.Platform.Behaviors.Values;

/// <summary>Draws a number from a range.</summary>
public sealed class RandomDouble : Assignment
{
    public SharedDouble min = new();
    public SharedDouble max = new();
    public bool inclusive;
    public SharedDouble storeResult = new();

    public override void OnReset() => (min.Value, max.Value, inclusive, storeResult.Value) = (0, 0, false, 0);

    /// <summary>
    /// Unless inclusive, the upper bound drops by 0.00001 first: 1 becomes 0.99999.
    /// </summary>
    protected override void Assign() =>
        storeResult.Value = Owner!.Stage.Random.Range((float)min.Value, (float)(inclusive ? max.Value : max.Value - 0.00001));
}
