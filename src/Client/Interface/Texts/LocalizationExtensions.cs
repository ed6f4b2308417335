using Murvel.Client.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>
/// Between the game's translations, whose letters stand in the order in which they are seen, and the interface's texts, which
/// want them in the order in which they are read.
/// </summary>
public static class LocalizationExtensions
{
    public static string ToLocalized(this string term) => KeyNames.Fill(Translator.GetTranslation(term));

    /// <param name="args">Ready texts and numbers for the places of the text.</param>
    public static string ToLocalized(this string term, params object[] args) => term.ToLocalized().SafeFormat(args);

    /// <summary>Shows a text that was made of translated ones.</summary>
    public static void SetLocalizedText(this Text text, string localized) => text.SetTranslated(Prepare(localized));

    /// <summary>Lets the terms in the stage's interface appear in the player's language.</summary>
    public static void ConnectTexts(this Stage stage)
    {
        stage.Ui.Translate = static term => Prepare(term.ToLocalized());
        stage.Ui.RightToLeft = Translator.IsRight2Left;
    }

    /// <summary>A term's texts in all languages, as the interface shows them; none for an unknown term.</summary>
    public static IEnumerable<Translation> TranslationsOf(this LocalizationStringsDescription texts, string term)
    {
        foreach (var language in Language.All)
        {
            if (texts.Find(term, language) is { } text)
                yield return language.IsRightToLeft ? Turn(RightToLeftText.Fix(text)) : new Translation(text);
        }
    }

    /// <summary>Texts that the player's language lacks are English: turned around, their lines would stand in the wrong order.</summary>
    private static Translation Prepare(string localized) =>
        !Translator.IsRight2Left ? new Translation(localized)
        : RightToLeftText.IsIn(localized) ? Turn(localized)
        : new Translation(localized, Mirrored: true);

    private static Translation Turn(string localized) => new(RightToLeftText.Reverse(localized), RightToLeft: true);
}
