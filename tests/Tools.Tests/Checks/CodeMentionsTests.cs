/*
 * Runs CodeMentions over one line of code at a time and compares the problem it tells, if any,
 * with the expected text. The tables hold one term and one sound, and the lookup of addresses
 * finds nothing, so each address that gets recognised is told as missing.
 */
using Murvel.Shared.Serialization;
using Murvel.Tools.Checks;

namespace Murvel.Tools.Tests.Checks;

public sealed class CodeMentionsTests
{
    /// <summary>
    /// Null stands for no problem: "ui_shop_" is merely the start of a longer key, and "gold" in a
    /// comment isn't code. The column is that of the opening quote, as 6 in Show("ui_shop_titel").
    /// </summary>
    [Theory]
    [InlineData("""Show("ui_shop_title");""", null)]
    [InlineData("""Show("ui_shop_titel");""", "a.cs(1,6): error: no term 'ui_shop_titel'; did you mean 'ui_shop_title'?")]
    [InlineData("""x = "gold".ToLocalized();""", "a.cs(1,5): error: no term 'gold'")]
    [InlineData("""GetTranslation("gold")""", "a.cs(1,16): error: no term 'gold'")]
    [InlineData("""Show("ui_shop_" + tab); // "gold" """, null)]
    [InlineData("""Play("sounds_clik");""", "a.cs(1,6): error: no 'sounds_clik' in audio_views; did you mean 'sounds_click'?")]
    [InlineData("""Load<Hud>("hud/Lost")""", "a.cs(1,11): error: nothing at hud/Lost")]
    [InlineData("""icon = "icon/lost";""", "a.cs(1,8): error: nothing at icon/lost")]
    public void TellsWhatTheCodeNamesAndTheContentLacks(string line, string? expected)
    {
        var mentions = new CodeMentions(
            new RawNode { ["ui_shop_title"] = "" }, new RawNode { ["sounds_click"] = "" }, address => $"nothing at {address}");
        Assert.Equal(expected, mentions.Check("a.cs", [line]).SingleOrDefault()?.ToString());
    }
}
