/*
 * Reorders the fallback lists of the regular and bold fonts whenever the language changes. Init
 * saves the lists as they were, and each change is worked out from these, so that one language's
 * order doesn't carry over into the next. Dispose puts them back.
 */
using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Puts the fallbacks of the interface's fonts into the order that suits the player's language.</summary>
public sealed class AsianFontsFallbackPrioritizationController : ControllerBase, IGamePart
{
    private IReadOnlyList<Font> _originalRegularFallbacks = [];
    private IReadOnlyList<Font> _originalBoldFallbacks = [];

    [Authored] public List<AsianFontsFallbackPrioritizationSet> PerLanguage { get; private set; } = [];

    private FontLibrary Fonts => Stage.Ui.Fonts;

    public void Init(GameManager manager)
    {
        (_originalRegularFallbacks, _originalBoldFallbacks) = (Fonts.Regular.Fallbacks, Fonts.Bold.Fallbacks);
        Listen(typeof(Translator), nameof(Translator.OnLocalize), () => ApplyLanguage(Translator.CurrentLanguage.Code));
        ApplyLanguage(Translator.CurrentLanguage.Code);
    }

    /// <summary>One without a set has the original order.</summary>
    public void ApplyLanguage(string languageCode)
    {
        // An empty set prefers and excludes nothing, so Sort returns the original order.
        var set = PerLanguage.Find(set => set.LanguageCode == languageCode) ?? new();
        Fonts.Regular.Fallbacks = Sort(_originalRegularFallbacks, set.PreferredRegular, set.ExcludedRegular);
        Fonts.Bold.Fallbacks = Sort(_originalBoldFallbacks, set.PreferredBold, set.ExcludedBold);
    }

    public void Dispose()
    {
        // Listening ends first, so that no language change can reorder the lists after they are
        // restored.
        EndListening();
        (Fonts.Regular.Fallbacks, Fonts.Bold.Fallbacks) = (_originalRegularFallbacks, _originalBoldFallbacks);
    }

    /// <summary>
    /// With fonts A, B, C, D, preferred C and X, and excluded A, the result is C, B, D: X isn't
    /// there and is skipped. A font that is both preferred and excluded stays, in front.
    /// </summary>
    private static List<Font> Sort(IReadOnlyList<Font> original, List<string> preferred, List<string> excluded) =>
    [
        .. preferred.SelectMany(name => original.Where(font => font.Name == name)),
        .. original.Where(font => !preferred.Contains(font.Name) && !excluded.Contains(font.Name)),
    ];
}
