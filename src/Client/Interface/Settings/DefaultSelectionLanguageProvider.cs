/*
 * Builds parallel lists of language codes and displayed names from Language.All. A position in one
 * list means the same language in the other, and callers rely on this to turn a chosen option back
 * into a code. The derived provider appends one more choice to both.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Interface;

/// <summary>All languages of the game.</summary>
public class DefaultSelectionLanguageProvider : ISelectionLanguageProvider
{
    public string DefaultLanguageCode => Translator.CurrentLanguage.Code;

    public List<string> Languages { get; } = [.. Language.All.Select(static language => language.Code)];

    public List<string> LanguageTerms { get; } = [.. Language.All.Select(NameOf)];

    /// <summary>Ready to be shown.</summary>
    public static string NameOf(Language language)
    {
        // The term uses the name in lower case without spaces, so "Two Words" gives
        // ui_settings_language_twowords.
        var name = $"ui_settings_language_{language.Name.ToLowerInvariant().Replace(" ", "")}".ToLocalized();
        // The fix is needed only for a right-to-left name shown while the current language isn't
        // right-to-left itself.
        return language.IsRightToLeft && !Translator.IsRight2Left ? RightToLeftText.Fix(name) : name;
    }
}

/// <summary>The same and "any", for searches.</summary>
public sealed class SearchSelectionLanguageProvider : DefaultSelectionLanguageProvider
{
    public SearchSelectionLanguageProvider()
    {
        // Both lists must grow together to keep their positions matched. They belong to this
        // instance, so other providers aren't affected.
        Languages.Add("any");
        LanguageTerms.Add("ui_settings_language_any".ToLocalized());
    }
}
