/*
 * Looks a term up in the test content and returns its English text, or else returns the term
 * itself.
 */
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Worlds;

/// <summary>Gives models the game's English texts. A term that has none is an error.</summary>
internal sealed class EnglishTexts : LocalizationProvider
{
    public override string CurrentLanguageCode => "en";

    public override string GetTranslation(string term)
    {
        if (TestContent.Texts.GetValueOrDefault(term) is RawNode texts)
            return texts.GetString("English");
        // An empty term comes back as it is, with no error logged.
        if (term.Length > 0)
            GameLog.Error($"no text for \"{term}\"");
        return term;
    }

    public override string GetTermTranslation(string term) => GetTranslation(term);

    /// <summary>
    /// The cast drops fractions: 59.9 gives "59 s".
    /// </summary>
    public override string ParsTime(double seconds, bool isShort) => $"{(int)seconds} s";

    public override string ApplyRTLfix(string text) => text;
}
