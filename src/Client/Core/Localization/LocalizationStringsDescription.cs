using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Texts by term, and there by the name of the language.</summary>
public sealed class LocalizationStringsDescription
{
    public LocalizationStringsDescription(RawNode tree)
    {
        foreach (var term in tree.Keys)
        {
            var texts = tree.GetNode(term);
            Strings.Add(term, texts.Keys.ToDictionary(language => language, language => texts.GetString(language)));
        }
    }

    public Dictionary<string, Dictionary<string, string>> Strings { get; } = [];

    public string? Find(string term, Language language) =>
        Strings.TryGetValue(term, out var texts) && texts.TryGetValue(language.Name, out var text) ? text : null;
}
