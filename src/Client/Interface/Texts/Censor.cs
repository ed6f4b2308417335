/*
 * Finds listed words by first reducing a text to its lower-case letters without separators, then
 * looking for a word at each start. Filter also returns where each letter stood, which lets
 * CensorText cover the right stretch of the original text. Load reads the list from the game's
 * resources and remembers if that failed.
 */
using Murvel.Client.Core;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Interface;

/// <summary>Stars out listed words in what players write, whatever their case and whatever is put between their letters.</summary>
public sealed class Censor
{
    private const string FileName = "Other/badwords.txt";
    private const string Ignored = " \t.,!?%*-+=_()/0123456789";

    private readonly LayeredList _badwords = new();
    /// <summary>
    /// True for lists passed to the constructor; only Load can set it to false, after the
    /// constructor has run.
    /// </summary>
    private bool _isLoaded = true;

    public Censor(IEnumerable<string> words)
    {
        foreach (var word in words)
            _badwords.AddWord(word.Trim(',', '"'));
    }

    [Flags]
    public enum CensorCorrectionType
    {
        None = 0,
        EmptyString = 1,
        ForbiddenCharacters = 2,
        ForbiddenWords = 4,
    }

    /// <summary>With the game's own list, one word a line.</summary>
    public static Censor Load(BuiltinResources resources)
    {
        var list = resources.ReadText(FileName);
        if (list is null)
            GameLog.Error("Badwords not found.");
        return new Censor(list?.Split(['\r', '\n']) ?? []) { _isLoaded = list is not null };
    }

    public bool HasBadWords(string text)
    {
        var (letters, _) = Filter(text);
        return Enumerable.Range(0, letters.Length).Any(start => _badwords.FindWord(letters.AsSpan(start)) > 0);
    }

    public string CensorText(string text) => CensorText(text, out _);

    /// <summary>The text keeps its length.</summary>
    public string CensorText(string text, out CensorCorrectionType correctionTypes)
    {
        correctionTypes = CensorCorrectionType.None;
        // Without a list the text comes back unchanged and the correction type stays None.
        if (!_isLoaded)
        {
            GameLog.Error("Badwords dictionary wasn't load. Cannot censor text.");
            return text;
        }

        if (text.Length == 0)
            correctionTypes = CensorCorrectionType.EmptyString;
        var (letters, positions) = Filter(text);
        var result = text.ToCharArray();
        // FindWord gives the length of a word at the start of the span, in filtered letters. The
        // step at the end is at least 1, so the loop also advances when nothing or a single letter
        // was found.
        for (var start = 0; start < letters.Length;)
        {
            var length = _badwords.FindWord(letters.AsSpan(start));
            if (length > 0)
            {
                correctionTypes |= CensorCorrectionType.ForbiddenWords;
                // Stars the separators inside the word too: with "abc" listed, "x a-b.c" has the
                // letters at 2, 4 and 6 and becomes "x *****".
                result.AsSpan(positions[start]..(positions[start + length - 1] + 1)).Fill('*');
            }

            // The last letter of one word may be the first of the next.
            start += Math.Max(1, length - 1);
        }

        return new string(result);
    }

    /// <summary>
    /// Both arrays have the same length: Letters[i] is the lower-case form of text[Positions[i]].
    /// Lower-casing is invariant, so the result doesn't depend on the device's culture.
    /// </summary>
    private static (char[] Letters, int[] Positions) Filter(string text)
    {
        var positions = Enumerable.Range(0, text.Length).Where(at => !Ignored.Contains(text[at])).ToArray();
        return (Array.ConvertAll(positions, at => char.ToLowerInvariant(text[at])), positions);
    }
}
