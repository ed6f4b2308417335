namespace Murvel.Model.Story;

/// <summary>The lists of ids with which objectives and achievements narrow what they count.</summary>
public static class IdListExtension
{
    /// <summary>An empty list allows everything.</summary>
    public static bool Allows(this IReadOnlyList<string> ids, string? id) => ids.Count == 0 || ids.Contains(id);
}
