using System.Globalization;
using Murvel.Client.Interface;
using Murvel.Model.Core;

namespace Murvel.Client.Core;

/// <summary>Gives models the texts that the interface shows.</summary>
/// <param name="clock">Knows the player's time zone.</param>
public sealed class PackageLocalizationProvider(TimeProvider clock) : LocalizationProvider
{
    private static readonly NumberFormatInfo WithComma = new() { NumberDecimalSeparator = "," };

    public override bool IsRight2Left => Translator.IsRight2Left;

    public override string CurrentLanguageCode => Translator.CurrentLanguage.Code;

    // The program runs without the system's tables of languages.
    public override IFormatProvider NumberFormat => CurrentLanguageCode == "ru" ? WithComma : CultureInfo.InvariantCulture;

    public override double UtcOffset => clock.GetLocalNow().Offset.TotalSeconds;

    public override string GetTranslation(string term) => term.ToLocalized();

    public override string GetTermTranslation(string term) => KeyNames.Fill(Translator.GetTranslation(term));

    public override string ParsTime(double seconds, bool isShort) => TextHelper.ParsTime(seconds, isShort);

    public override string ApplyRTLfix(string text) => Translator.ApplyRTLfix(text);
}
