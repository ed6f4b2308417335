/*
 * Pins down how texts are prepared for display: durations, rewards, Arabic and English lines,
 * players' input, mail addresses, script strings and ids. Most checks call a helper directly;
 * those that depend on layout put a Text on the canvas of a new Stage. The language is state
 * shared through Translator, and the helpers read it when they are called.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public sealed class TextTests
{
    /// <summary>
    /// The language is static and outlives a test, so it is set back before each one; the Arabic
    /// tests change it.
    /// </summary>
    public TextTests() => Translator.CurrentLanguage = Language.English;

    /// <summary>
    /// At most two units are shown, and the second only if it comes right after the first: 86,460 s
    /// is a day and a minute, which gives "1d", while 90,061 s is a day, an hour and 61 s, which
    /// gives "1d 1h". Fractions are cut off, and 1e9 s, over 11,000 days, stops at 365.
    /// </summary>
    [Theory]
    [InlineData(0, "0s", "0s")]
    [InlineData(59.4, "59s", "59s")]
    [InlineData(3600, "1h", "1h")]
    [InlineData(3660, "1h 1m", "1h")]
    [InlineData(86_460, "1d", "1d")]
    [InlineData(90_061, "1d 1h", "1d")]
    [InlineData(1e9, "365d", "365d")]
    public void TimesShowTheirLargestUnits(double seconds, string full, string brief)
    {
        Assert.Equal((full, brief), (TextHelper.ParsTime(seconds, false), TextHelper.ParsTime(seconds, true)));
        Assert.Equal(full, TextTimerExtension.FormatTimeAllocatesUseExtensionInstead(seconds, isShort: false));
        Assert.Equal(brief, TextTimerExtension.FormatTimeAllocatesUseExtensionInstead(seconds, isShort: true));
    }

    /// <summary>
    /// An amount of 1 is left out unless showOne asks for it, 0 is left out even then, and a
    /// timer's amount is read as seconds.
    /// </summary>
    [Theory]
    [InlineData(7, false, false, "7")]
    [InlineData(1, false, false, "")]
    [InlineData(1, false, true, "1")]
    [InlineData(0, false, true, "")]
    [InlineData(3660, true, false, "1h 1m")]
    public void ARewardTellsHowMuchOrHowLong(int amount, bool isTimer, bool showOne, string shown)
    {
        var text = Canvas.Create(new Stage(), "canvas").Owner.Add<Text>();
        text.SetSingleRewardInfo(new SingleRewardInfo("", amount, null!) { AmountIsTimer = isTimer }, showOne);
        Assert.Equal(shown, text.Value);
    }

    [Fact]
    public void ArabicTimesAreReadFromTheRight()
    {
        Translator.CurrentLanguage = Language.Find("ar")!;
        var text = Canvas.Create(new Stage(), "canvas").Owner.Add<Text>();
        // 144,061 s are 1 day, 16 hours and 61 seconds, hence the 1 and the turned 16 in the
        // pattern.
        text.SetTimePeriod(90_061 + 15 * 3600);
        Assert.True(text.RightToLeft);
        // Set from the right, the days come first; the digits of 16 stand turned round, so that they are seen as they should be.
        Assert.Matches("^1 ?[^ 0-9]+ 61 ?[^ 0-9]+$", text.Value);
        // A time that was formatted beforehand has to end up the same as one the text formats
        // itself.
        text.SetLocalizedText(TextHelper.ParsTime(90_061 + 15 * 3600, isShort: false));
        Assert.Matches("^1 ?[^ 0-9]+ 61 ?[^ 0-9]+$", text.Value);
    }

    [Fact]
    public void AnEnglishTextAmongArabicOnesKeepsTheOrderOfItsLines()
    {
        Translator.CurrentLanguage = Language.Find("ar")!;
        var stage = new Stage();
        var text = Canvas.Create(stage, "canvas").Owner.Add<Text>();
        text.Align = Alignment.UpperLeft;
        text.Rect.Size = new(60, 100);
        text.SetLocalizedText("W.....i");
        // The first vertex stands for the W and the last for the i. The i ends near the right edge
        // although the text is aligned to the left, so the side is mirrored while the letters keep
        // their order.
        var (wide, thin) = (stage.Ui.Draw().Vertices[0].Position, stage.Ui.Draw().Vertices[^1].Position);
        Assert.True(wide.X < thin.X);
        Assert.InRange(thin.X, text.Rect.ScreenArea().Max.X - 12, text.Rect.ScreenArea().Max.X);

        text.SetLocalizedText("One two");
        Assert.Equal(("One two", 2), (text.Value, text.Lines.Count));
    }

    /// <summary>
    /// Below an hour the pairs are minutes and seconds, below a day hours and minutes, then days
    /// and hours: 3725 s is 1 h 2 min, 90,000 s is 1 day 1 h.
    /// </summary>
    [Theory]
    [InlineData(9, "00:09")]
    [InlineData(125, "02:05")]
    [InlineData(3600, "01:00")]
    [InlineData(3725, "01:02")]
    [InlineData(90_000, "01:01")]
    public void TimesFitIntoFourDigits(double seconds, string digits) => Assert.Equal(digits, TextHelper.ParsTimeDigits(seconds));

    [Fact]
    public void PlayersTextsStayWithinTheirLine()
    {
        var font = new Stage().Ui.Fonts.Regular;
        // Without fallbacks, a letter that this font lacks counts as missing; the next but one
        // check needs that.
        font.Fallbacks = [];
        Assert.Equal("Café", TextHelper.CorrectString(font, " Café\n\\n\t"));
        Assert.Equal("a\0", TextHelper.CorrectString(font, "a龍"));
        // Taking the inner \n out of \\nn joins the rest to a new \n, so removal has to go on
        // until none is left.
        Assert.Equal("", TextHelper.CorrectString(font, "\\\\nn"));
        Assert.Equal("<noparse>a>b</noparse>", TextHelper.NoParse("a</noparse>b"));
        // The same holds for tags: with the inner </noparse gone, the outer halves form another,
        // and only its > remains.
        Assert.Equal("<noparse>></noparse>", TextHelper.NoParse("</nop</noparsearse>"));
    }

    [Theory]
    [InlineData("ann.lee+x@mail.example.org", true)]
    [InlineData("ann@mail", false)]
    [InlineData("ann lee@mail.org", false)]
    [InlineData("", false)]
    public void MailAddressesAreRecognised(string text, bool isValid) => Assert.Equal(isValid, TextHelper.IsValidEmail(text));

    /// <summary>
    /// The domain is 40,000 characters long and ends in a dot, so a pattern that backtracks badly
    /// would show here.
    /// </summary>
    [Fact]
    public void AnEndlessMailAddressIsRefused() =>
        Assert.False(TextHelper.IsValidEmail("a@" + string.Concat(Enumerable.Repeat("a.", 20_000))));

    [Theory]
    [InlineData(null, "")]
    [InlineData("plain", "plain")]
    [InlineData("<b>\"it's\"\t\u0007\\", """\u003cb\u003e\"it\u0027s\"\t\u0007\\""")]
    public void AScriptTakesAnyText(string? text, string script) =>
        Assert.Equal((script, $"\"{script}\""), (JavaScriptText.JavaScriptStringEncode(text, addDoubleQuotes: false), JavaScriptText.JavaScriptStringEncode(text, addDoubleQuotes: true)));

    [Fact]
    public void LettersOfIdsLoseTheirAccents() => Assert.Equal("Nandu", IdAsciificator.Asciify("Ñandú"));
}
