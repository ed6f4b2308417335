namespace Murvel.Shared.Selection;

public static class GreedyAlgorithm
{
    private const int MaxExactCount = 4;

    /// <summary>
    /// Splits a value into few combinations of known values: up to four of one kind that match it exactly, or the
    /// largest first, whichever takes fewer.
    /// </summary>
    public static List<T> SimpleChoice<T>(int value, IEnumerable<T> combinations, Func<T, int> getValue)
    {
        if (value < 0)
            return SimpleChoice(checked(-value), combinations, x => -getValue(x));

        var exact = new List<T>();
        var greedy = new List<T>();
        var rest = value;
        var candidates = combinations.Select(item => (Item: item, Value: getValue(item)))
            .Where(candidate => candidate.Value > 0)
            .OrderByDescending(candidate => candidate.Value);
        foreach (var (item, itemValue) in candidates)
        {
            if (exact.Count == 0 && value > 0 && value % itemValue == 0 && value / itemValue <= MaxExactCount)
                exact.AddRange(Enumerable.Repeat(item, value / itemValue));
            for (; rest >= itemValue; rest -= itemValue)
                greedy.Add(item);
        }

        if (exact.Count == 0)
        {
            return rest == 0
                ? greedy
                : throw new NotSupportedException(
                    $"GreedyAlgorithm: impossible to distribute value \"{value}\" by this algorithm. Exchange left \"{rest}\".");
        }

        return rest > 0 || exact.Count <= greedy.Count ? exact : greedy;
    }
}
