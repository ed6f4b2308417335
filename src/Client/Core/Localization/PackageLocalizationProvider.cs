using Murvel.Client.Interface;
using Murvel.Model.Core;

namespace Murvel.Client.Core;

/// <summary>Gives models the texts that the interface shows.</summary>
/// <param name="clock">Knows the player's time zone.</param>
public sealed class PackageLocalizationProvider(TimeProvider clock) : LocalizationProvider
{
    public override bool IsRight2Left => Translator.IsRight2Left;

    public override string CurrentLanguageCode => Translator.CurrentLanguage.Code;

    public override double UtcOffset => clock.GetLocalNow().Offset.TotalSeconds;

    public override string GetTranslation(string term) => Translator.GetTranslation(term);

    public override string GetTermTranslation(string term) => Translator.GetTranslation(term);

    public override string ParsTime(double seconds, bool isShort) => TextHelper.ParsTime(seconds, isShort);

    public override string ApplyRTLfix(string text) => Translator.ApplyRTLfix(text);
}
