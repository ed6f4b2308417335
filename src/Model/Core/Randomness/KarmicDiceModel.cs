using Murvel.Shared.Data;
using Murvel.Shared.Selection;
using MarsagliaXorshift128 = Murvel.Shared.Randomness.MarsagliaXorshift128;

namespace Murvel.Model.Core;

/// <summary>A saved bag of numbers that are drawn without being put back, so that each comes as often as the bag holds it.</summary>
public sealed class KarmicDiceModel(KarmicDiceData data)
{
    public bool IsEmpty() => data.Table.Count == 0;

    public void Clear() => data.Table.Clear();

    public void AddValues(int value, int count) => data.Table.AddRange(Enumerable.Repeat(value, Math.Max(0, count)));

    public void Shuffle(MarsagliaXorshift128 random) => random.Shuffle(data.Table);

    public int PeekValue() => data.Table[^1];

    public int TakeValue()
    {
        var value = PeekValue();
        data.Table.RemoveAt(data.Table.Count - 1);
        return value;
    }

    /// <summary>Of an empty bag, the smallest is the largest int and the other way round.</summary>
    public void GetMinMaxValues(out int min, out int max)
    {
        (min, max) = (int.MaxValue, int.MinValue);
        foreach (var value in data.Table)
            (min, max) = (Math.Min(min, value), Math.Max(max, value));
    }
}
