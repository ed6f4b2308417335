/*
 * Decays an array of records in one tick, each by its own half-life, which must use the time unit
 * of UpdateDeltaTime.
 */
namespace Murvel.Client.Characters;

/// <summary><see cref="BrkUpdateHalfLifeValue"/> for several values.</summary>
public sealed class BrkUpdateHalfLifeValues : SimpleAction
{
    public UpdateValueRecord[] values = [];

    protected override void Apply()
    {
        foreach (var value in values)
            UpdateValueRecord.Update(value.variable, value.accumulatedDiff, Owner!.UpdateDeltaTime / value.halfLifePeriod.Value);
    }
}
