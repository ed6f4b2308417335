using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The settings of the chat.</summary>
public sealed class ChatDescription(RawNode node)
{
    /// <summary>In lower case.</summary>
    private readonly HashSet<string> _disabledLanguages = [.. node.GetStringList("disabled_languages")];

    public bool IsLanguageDisabled(string languageCode) => _disabledLanguages.Contains(languageCode.ToLowerInvariant());
}
