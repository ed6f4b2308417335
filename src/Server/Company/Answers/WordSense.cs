namespace Murvel.Server.Company;

/// <summary>What the words of a question mean: endings don't count, and neither do words that every question has.</summary>
/// <param name="smallWords">Those that tell nothing.</param>
/// <param name="sameWords">Groups of words that mean the same, parted by commas.</param>
public sealed class WordSense(string smallWords, string sameWords)
{
    /// <summary>Letters.</summary>
    private const int ShortestWord = 3;

    /// <summary>Letters of a word of another script than Latin, where endings are many.</summary>
    private const int StemLength = 5;

    private readonly HashSet<string> _small = [.. Almanac.WordsOf(smallWords)];

    private readonly Dictionary<string, string> _first = sameWords.Split([',', '،']).Select(Almanac.WordsOf).SelectMany(
        static group => group.Select(word => (Word: StemOf(word), First: StemOf(group[0])))).DistinctBy(static pair => pair.Word)
        .ToDictionary(static pair => pair.Word, static pair => pair.First);

    public bool IsSmall(string word) => _small.Contains(word);

    public HashSet<string> Of(IEnumerable<string> words) =>
        [.. words.Where(word => word.Length >= ShortestWord && !IsSmall(word)).Select(Of)];

    public string Of(string word) => _first.GetValueOrDefault(StemOf(word), StemOf(word));

    /// <summary>One berry is as good as two berries, but a brother is no broth.</summary>
    private static string StemOf(string word)
    {
        if (!char.IsAscii(word[0]))
            return word[..Math.Min(StemLength, word.Length)];
        if (word.Length > ShortestWord && word[^1] == 's' && word[^2] != 's')
            word = word[..^1];
        return word[^1] == 'y' ? word[..^1] + "ie" : word;
    }
}
