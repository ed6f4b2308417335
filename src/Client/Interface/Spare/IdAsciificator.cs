/*
 * Swaps a fixed set of accented letters for plain ones, so "niño" becomes "nino", and remembers
 * each answer.
 */
namespace Murvel.Client.Interface;

/// <summary>Replaces the accented letters that some identifiers have. Main thread only.</summary>
public static class IdAsciificator
{
    /// <summary>
    /// Matches single characters only; letters that aren't listed pass through unchanged.
    /// </summary>
    private static readonly (char From, char To)[] Letters =
    [
        ('á', 'a'), ('Ñ', 'N'), ('ñ', 'n'), ('í', 'i'), ('ú', 'u'), ('é', 'e'), ('ó', 'o'), ('ç', 'c'), ('õ', 'o'), ('ã', 'a'),
    ];

    /// <summary>
    /// Grows by one entry for each different id and is never emptied.
    /// </summary>
    private static readonly Dictionary<string, string> Known = [];

    public static string Asciify(string id)
    {
        if (!Known.TryGetValue(id, out var ascii))
            Known.Add(id, ascii = Letters.Aggregate(id, static (text, letter) => text.Replace(letter.From, letter.To)));
        return ascii;
    }
}
