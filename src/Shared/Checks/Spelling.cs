namespace Murvel.Shared.Checks;

/// <summary>Finds what an author meant to write.</summary>
public static class Spelling
{
    /// <summary>The end of a message that names what may be meant; empty if nothing is close.</summary>
    public static string Suggest(string word, IEnumerable<string> candidates) =>
        Closest(word, candidates) is { } meant ? $"; did you mean '{meant}'?" : "";

    /// <summary>The candidate that is the fewest changed letters away, if those are few enough for a slip.</summary>
    public static string? Closest(string word, IEnumerable<string> candidates) =>
        candidates.Select(candidate => (Word: candidate, Distance: Distance(word, candidate)))
            .Where(candidate => candidate.Distance <= Math.Max(1, word.Length / 3))
            .OrderBy(candidate => candidate.Distance)
            .FirstOrDefault().Word;

    // Levenshtein's distance, row by row.
    private static int Distance(string a, string b)
    {
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (var i = 1; i <= a.Length; i++)
        {
            var diagonal = row[0];
            row[0] = i;
            for (var j = 1; j <= b.Length; j++)
            {
                var replaced = diagonal + (a[i - 1] == b[j - 1] ? 0 : 1);
                diagonal = row[j];
                row[j] = Math.Min(replaced, 1 + Math.Min(row[j], row[j - 1]));
            }
        }

        return row[^1];
    }
}
