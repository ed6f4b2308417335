namespace Murvel.Shared.Selection;

/// <summary>
/// Picks and shuffles. How many numbers each operation draws is fixed, because generated worlds and saved streams
/// repeat only when every caller draws the same; without a generator the process's shared one serves.
/// </summary>
public static class RandomExtension
{
    public static T Choice<T>(this List<T> list, Func<T, double>? weight = null) =>
        Random.Shared.Choice(list, weight);

    /// <summary>One element, by its weight when there is a weight function, else each as likely as the others.</summary>
    public static T Choice<T>(this Random random, List<T> list, Func<T, double>? weight = null) =>
        weight == null ? list[random.Next(0, list.Count)] : list.ChoiceItem(random.NextDouble(), weight);

    /// <summary>The element whose share of all weights covers a number from 0 to 1.</summary>
    public static T ChoiceItem<T>(this List<T> list, double randomUniform, Func<T, double> weight)
    {
        var sum = 0.0;
        foreach (var item in list)
            sum += weight(item);

        var total = 0.0;
        foreach (var item in list)
        {
            total += weight(item);
            if (randomUniform <= total / sum)
                return item;
        }

        return list[^1];
    }

    public static List<T> Shuffle<T>(this List<T> list) => Random.Shared.Shuffle(list);

    /// <summary>Swaps every element with any one of the whole list.</summary>
    public static List<T> Shuffle<T>(this Random random, List<T> list)
    {
        for (var i = 0; i < list.Count; i++)
        {
            var j = random.Next(0, list.Count);
            (list[j], list[i]) = (list[i], list[j]);
        }

        return list;
    }
}
