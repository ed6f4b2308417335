using System.Diagnostics.CodeAnalysis;

namespace Murvel.Model.Characters;

/// <summary>
/// What one source, such as a worn item or a status effect, contributes to a stat. A list of them is null while nobody contributes,
/// so the many characters without equipment or effects carry no lists.
/// </summary>
public sealed class DynamicModifier(object owner)
{
    /// <summary>The source, compared by identity.</summary>
    public object DynamicOwner { get; } = owner;

    /// <summary>The contribution to an integer stat.</summary>
    public int Value { get; set; }

    /// <summary>The contribution to a floating-point stat.</summary>
    public float Modifier { get; set; }

    /// <summary>The owner's entry, which is created if it is missing.</summary>
    public static DynamicModifier GetDynamicModifier([NotNull] ref List<DynamicModifier>? list, object owner)
    {
        list ??= [];
        var index = IndexOf(list, owner);
        if (index >= 0)
            return list[index];

        list.Add(new DynamicModifier(owner));
        return list[^1];
    }

    public static void ResetDynamicModifier(ref List<DynamicModifier>? list, object owner)
    {
        if (list == null)
            return;

        var index = IndexOf(list, owner);
        if (index >= 0)
            list.RemoveAt(index);
        if (list.Count == 0)
            list = null;
    }

    /// <summary>Adds the entries to <paramref name="start"/> one by one, which fixes how the sum is rounded.</summary>
    public static float SumModifiers(List<DynamicModifier>? list, float start = 0)
    {
        for (var i = 0; i < list?.Count; i++)
            start += list[i].Modifier;
        return start;
    }

    public static int SumValues(List<DynamicModifier>? list)
    {
        var sum = 0;
        for (var i = 0; i < list?.Count; i++)
            sum += list[i].Value;
        return sum;
    }

    private static int IndexOf(List<DynamicModifier> list, object owner)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (ReferenceEquals(list[i].DynamicOwner, owner))
                return i;
        }

        return -1;
    }
}
