using System.Text.Json;
using Murvel.Platform.Assets;
using Murvel.Shared.Authoring;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Core;

/// <summary>
/// Gives the texts of the game in the current language. Downloaded texts come first; the game's own copy has the rest.
/// </summary>
public static class Translator
{
    private static readonly Lazy<LocalizationStringsDescription> Builtin = new(ReadBuiltin);

    private static string? _package;

    /// <summary>Texts on the screen are out of date: the language changed, or new texts came.</summary>
    public static event Action? OnLocalize
    {
        add => GameScope.Current.OnLocalize += value;
        remove => GameScope.Current.OnLocalize -= value;
    }

    public static Language CurrentLanguage
    {
        get => GameScope.Current.Language;
        set
        {
            if (GameScope.Current.Language == value)
                return;

            GameScope.Current.Language = value;
            Refresh();
        }
    }

    /// <summary>The package that the game carries needn't be unpacked any more.</summary>
    public static bool HasReadPackage => _package is not null && Builtin.IsValueCreated;

    public static bool IsRight2Left => CurrentLanguage.IsRightToLeft;

    /// <summary>
    /// A term's text, ready to be shown: a right-to-left one is in the order in which its letters are seen, with its placeholders
    /// ("{0}") intact. An unknown term is shown as it is.
    /// </summary>
    public static string GetTranslation(string? term, Language? overrideLanguage = null)
    {
        if (string.IsNullOrEmpty(term))
            return string.Empty;

        var language = overrideLanguage ?? CurrentLanguage;
        var text = Find(term, language);
        if (text is null && language != Language.English)
            (language, text) = (Language.English, Find(term, Language.English));
        if (text is null)
        {
            GameLog.Warning($"no text for \"{term}\"");
            return term;
        }

        return language.IsRightToLeft ? RightToLeftText.Fix(text) : text;
    }

    public static bool HasTranslation(string term, Language? language = null) => Find(term, language ?? CurrentLanguage) is not null;

    /// <summary>Prepares a text that isn't a term's, such as a downloaded one, for the current language.</summary>
    public static string ApplyRTLfix(string text) => IsRight2Left ? RightToLeftText.Fix(text) : text;

    /// <summary>Begins to read the game's own texts on another core, from their package; otherwise the first translation reads their sources.</summary>
    public static void ReadAhead(string package)
    {
        _package = package;
        Task.Run(() => Builtin.Value);
    }

    /// <summary>Call it on the main thread after new texts have come.</summary>
    public static void Refresh() => GameScope.Current.Localize();

    private static string? Find(string term, Language language) =>
        LocalizationStringsManager.TryGetTranslation(term, out var text, language) ? text : Builtin.Value.Find(term, language);

    private static LocalizationStringsDescription ReadBuiltin()
    {
        try
        {
            if (_package is not null)
                return LocalizationStringsDescription.LoadFromLocal(_package);
        }
        catch (Exception e) when (e is IOException or ArgumentException or JsonException or InvalidCastException)
        {
            // The start unpacks it again, tells what is wrong and has it replaced.
            _package = null;
        }

        return new(new AuthoredContent(Content.FindFolder() ?? "content").ReadTexts());
    }
}
