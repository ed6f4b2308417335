using System.Globalization;

namespace Murvel.Model.Core;

/// <summary>The port through which models ask for texts. As it is, it knows none.</summary>
public abstract class LocalizationProvider
{
    public virtual bool IsRight2Left => false;

    public virtual string CurrentLanguageCode => string.Empty;

    /// <summary>How the player's language writes numbers.</summary>
    public virtual IFormatProvider NumberFormat => CultureInfo.InvariantCulture;

    /// <summary>Seconds by which the player's clock is ahead of UTC.</summary>
    public virtual double UtcOffset => 0;

    public virtual string GetTranslation(string term) => string.Empty;

    public virtual string GetTermTranslation(string term) => string.Empty;

    /// <summary>Describes a duration in seconds; the short form has one unit only.</summary>
    public virtual string ParsTime(double seconds, bool isShort) => string.Empty;

    /// <summary>Prepares a text for right-to-left display if the language needs it.</summary>
    public virtual string ApplyRTLfix(string text) => string.Empty;
}

public sealed class DummyLocalizationProvider : LocalizationProvider;
