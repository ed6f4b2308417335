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
                if (!_languages.TryGetValue(language, out var known))
                    _languages[language] = known = new Dictionary<string, string>(Terms.Count);
                known[term] = texts.GetString(language);
            }
        }
    }

    public IReadOnlyCollection<string> Terms { get; }

    public string? Find(string term, Language language) => _languages.GetValueOrDefault(language.Name)?.GetValueOrDefault(term);
}
