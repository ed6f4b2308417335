using Murvel.Client.Core.Localization;
using Murvel.Platform.Stages;

namespace Murvel.Client.Ui.Texts;

/// <summary>
/// Between the game's translations, whose letters stand in the order in which they are seen, and the interface's texts, which
/// want them in the order in which they are read.
/// </summary>
public static class LocalizationExtensions
{
    public static string ToLocalized(this string term) => Translator.GetTranslation(term);

    /// <param name="args">Ready texts and numbers for the places of the text.</param>
    public static string ToLocalized(this string term, params object[] args) => Translator.GetTranslation(term).SafeFormat(args);

    /// <summary>Shows a text that was made of translated ones.</summary>
    public static void SetLocalizedText(this Text text, string localized) => text.SetTranslated(Prepare(localized));

    /// <summary>Lets the terms in the stage's interface appear in the player's language.</summary>
    public static void ConnectTexts(this Stage stage) => stage.Ui.Translate = static term => Prepare(term.ToLocalized());

    private static Translation Prepare(string localized) =>
        Translator.IsRight2Left ? new Translation(RightToLeftText.Reverse(localized), RightToLeft: true) : new Translation(localized);
}
