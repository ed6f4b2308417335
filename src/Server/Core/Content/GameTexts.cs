using Murvel.Shared.Serialization;

namespace Murvel.Server.Core;

/// <summary>The texts that players read, in all languages.</summary>
public sealed class GameTexts(RawNode terms)
{
    private const string English = "English";

    /// <param name="locale">Two letters.</param>
    public static string LanguageOf(string locale) => locale switch { "ru" => "Russian", "ar" => "Arabic", _ => English };

    /// <inheritdoc cref="LanguageOf"/>
    /// <returns>The English text if the language lacks it; none for what is no term.</returns>
    public string? Find(string? term, string locale)
    {
        if (term is null || terms.TryGetNode(term) is not { } texts)
            return null;

        return texts.GetString(LanguageOf(locale)) is { Length: > 0 } text ? text : texts.GetString(English);
    }
}
