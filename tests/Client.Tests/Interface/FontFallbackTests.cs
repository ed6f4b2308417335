/*
 * Checks that choosing a language reorders and filters the fallback fonts, and that a language
 * without an entry restores them.
 */
using Murvel.Client.Interface;

namespace Murvel.Client.Tests.Interface;

public sealed class FontFallbackTests : IDisposable
{
    private readonly WindowStage _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EachLanguageSortsTheOriginalFallbacks()
    {
        var (regular, bold) = (_game.Stage.Ui.Fonts.Regular, _game.Stage.Ui.Fonts.Bold);
        var original = regular.Fallbacks;
        if (original.Count == 0)
            Assert.Skip("The computer has no font but the game's own.");

        var last = original[^1];
        var fonts = new Platform.Objects.SceneObject(_game.Stage, "Fonts").Add<AsianFontsFallbackPrioritizationController>();
        // The last font must move to the front for regular and vanish for bold. "lost.ttf" names
        // no fallback there is, and must change nothing.
        fonts.PerLanguage.Add(new() { LanguageCode = "xx", PreferredRegular = [last.Name, "lost.ttf"], ExcludedBold = [last.Name] });
        fonts.Init(_game.Game);

        fonts.ApplyLanguage("xx");
        Assert.Equal([last, .. original.SkipLast(1)], regular.Fallbacks);
        Assert.DoesNotContain(last, bold.Fallbacks);

        // "yy" has no entry, so nothing of "xx" may linger.
        fonts.ApplyLanguage("yy");
        Assert.Equal([.. original, .. original], [.. regular.Fallbacks, .. bold.Fallbacks]);
    }
}
