using System.Text.RegularExpressions;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Authoring;

/// <summary>
/// Joins the texts of other languages to the English ones. Each language has a folder of its name beside the English files, whose
/// files give each term one text, so that translators and writers stay out of each other's way.
/// </summary>
internal sealed partial class Translations(Origins origins, List<ContentProblem> problems)
{
    /// <summary>Null for a file that lies among the English ones.</summary>
    public static string? LanguageOf(string textsFolder, string path) =>
        Path.GetDirectoryName(Path.GetRelativePath(textsFolder, path)) is { Length: > 0 } language ? language : null;

    /// <param name="terms">All terms, each with its texts by language.</param>
    public void Add(RawNode terms, string language, RawNode translated)
    {
        foreach (var (term, text) in translated)
        {
            if (text is not string)
                Report(term, $"the {language} text of '{term}' has to be a text");
            else if (terms.GetValueOrDefault(term) is not RawNode texts)
                Report(term, $"there is no term '{term}' to translate into {language}");
            else if (!texts.TryAdd(language, origins.Inherit(text, term)))
                Report(term, $"'{term}' has another {language} text");
        }
    }

    /// <summary>Puts other terms' texts in the same language where "{text:TERM}" names them.</summary>
    public void FillIn(RawNode terms, string original)
    {
        foreach (var (_, texts) in terms)
        {
            if (texts is not RawNode languages)
                continue;

            foreach (var (language, text) in languages.ToList())
            {
                if (text is string written && OtherText.IsMatch(written))
                    languages[language] = origins.Inherit(OtherText.Replace(written, match => TextOf(match.Groups[1].Value, language, written)), written);
            }
        }

        string TextOf(string term, string language, string asker)
        {
            if (terms.GetValueOrDefault(term) is RawNode texts && (texts.GetValueOrDefault(language) ?? texts.GetValueOrDefault(original)) is string text)
                return text;

            Report(asker, $"there is no term '{term}' to take the text from");
            return "";
        }
    }

    /// <summary>A text that leaves out a number or name, or asks for one that isn't given, would puzzle the player.</summary>
    public void CheckPlaceholders(string term, RawNode texts, string original)
    {
        var expected = PlaceholdersOf(texts.GetString(original));
        foreach (var (language, text) in texts)
        {
            if (text is string translated && !PlaceholdersOf(translated).SetEquals(expected))
            {
                var names = expected.Count > 0 ? string.Join(' ', expected) : "none";
                Report(translated, $"the {language} text of '{term}' needs the placeholders of the {original} one: {names}");
            }
        }
    }

    private static HashSet<string> PlaceholdersOf(string text) => [.. Placeholder.Matches(text).Select(static match => match.Value)];

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex Placeholder { get; }

    [GeneratedRegex(@"\{text:(\w+)\}")]
    private static partial Regex OtherText { get; }

    private void Report(string part, string message) =>
        problems.Add(new ContentProblem(origins.Of(part)?.Place ?? new Place(part), message));
}
