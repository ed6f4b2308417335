/*
 * Turns a tree of terms, each holding its texts by language, inside out into one dictionary per
 * language. The constructor does all the filling, and Find then only reads.
 */
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>The texts of each language by their terms.</summary>
public sealed class LocalizationStringsDescription
{
    private readonly Dictionary<string, Dictionary<string, string>> _languages = [];

    public LocalizationStringsDescription(RawNode tree)
    {
        Terms = tree.Keys.ToArray();
        foreach (var term in Terms)
        {
            var texts = tree.GetNode(term);
            foreach (var language in texts.Keys)
            {
                // A language gets its dictionary at the first term that has it, with room for all
                // terms. A term lacking that language simply has no entry there.
                if (!_languages.TryGetValue(language, out var known))
                    _languages[language] = known = new Dictionary<string, string>(Terms.Count);
                known[term] = texts.GetString(language);
            }
        }
    }

    public IReadOnlyCollection<string> Terms { get; }

    /// <summary>Reads the texts that the game carries.</summary>
    /// <param name="package">The file of their package.</param>
    public static LocalizationStringsDescription LoadFromLocal(string package) =>
        new(ReferencesRepository.UnpackFromBytes(File.ReadAllBytes(package)));

    /// <summary>
    /// Looks up by Name, so the tree's keys must read "English", not "en". Null if either the
    /// language or the term is missing.
    /// </summary>
    public string? Find(string term, Language language) => _languages.GetValueOrDefault(language.Name)?.GetValueOrDefault(term);
}
