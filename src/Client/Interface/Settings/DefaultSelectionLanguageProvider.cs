using Murvel.Client.Core;

namespace Murvel.Client.Interface;

/// <summary>All languages of the game.</summary>
public class DefaultSelectionLanguageProvider : ISelectionLanguageProvider
{
    public string DefaultLanguageCode => Translator.CurrentLanguage.Code;

    public List<string> Languages { get; } = [.. Language.All.Select(static language => language.Code)];

    public List<string> LanguageTerms { get; } = [.. Language.All.Select(NameOf)];

    /// <summary>As its speakers write it, so that a player who can't read the present language finds their own.</summary>
    public static string NameOf(Language language) =>
        language.IsRightToLeft ? RightToLeftText.Fix(language.NativeName) : language.NativeName;
}

/// <summary>The same and "any", for searches.</summary>
public sealed class SearchSelectionLanguageProvider : DefaultSelectionLanguageProvider
{
    public SearchSelectionLanguageProvider()
    {
        Languages.Add("any");
        LanguageTerms.Add("ui_settings_language_any".ToLocalized());
    }
}
