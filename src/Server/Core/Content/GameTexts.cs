using Murvel.Shared.Serialization;

namespace Murvel.Server.Core;

/// <summary>The texts that players read, in all languages.</summary>
public sealed class GameTexts(RawNode terms)
{
    private const string English = "English";

    /// <param name="locale">Two letters.</param>
    /// <returns>The English text if the language lacks it; none for what is no term.</returns>
    public string? Find(string? term, string locale)
    {
        if (term is null || terms.TryGetNode(term) is not { } texts)
            return null;

        var language = locale switch { "ru" => "Russian", "ar" => "Arabic", _ => English };
        return texts.GetString(language) is { Length: > 0 } text ? text : texts.GetString(English);
    }
}
