/*
 * Pins down the small query language that decides whether a player belongs to an audience. The
 * tests run filter texts against one fixed user, through TryFilter for yes or no and through
 * Filter where the error itself matters. Beyond single answers they check that random word mixes
 * come to an end and that extreme nesting gives an exception which can be caught.
 */
using CsCheck;
using Murvel.Shared.AbFilters;
using Murvel.Shared.Extensions;

namespace Murvel.Shared.Tests.AbFilters;

public class AbFilterTests
{
    // Installed at midnight of 1 May 2023, as the device shows it.
    private static readonly UserData User = new(
        "US", "android", "en", "organic", playerLevel: 5, daysFromInstall: 0, paymentsCount: 2, purchaseValue: 9.5,
        installTs: new DateTime(2023, 5, 1, 0, 0, 0, DateTimeKind.Local).ToUniversalTime().ToTimestamp(), "1.2.10", "13.0.0",
        buildNumber: 100, "none", firstLaunchBuildNumber: 90, "1.0.0", "ios", "none");

    /// <summary>
    /// AND binds tighter than OR: in the third case level &gt;= 6 is false, so false AND true OR
    /// true gives true, while taking OR first would give false. Ranges include both ends, as [1:5]
    /// holds level 5. Versions compare by number, since 1.2.10 is above 1.2.9, and dates are
    /// day-month-year. Lower-case "and" does not join conditions: platform = 'x' is false for this
    /// user, yet the answer is true. An unclosed round bracket is accepted, and an empty filter
    /// lets the user in.
    /// </summary>
    [Theory]
    [InlineData("platform = 'ANDROID'", true)]
    [InlineData("first_launch_platform = 'android'", false)]
    [InlineData("player_level >= 6 AND player_level < 10 OR days_from_install = 0", true)]
    [InlineData("days_from_install = 0 OR player_level >= 6 AND player_level < 10", true)]
    [InlineData("(days_from_install = 0 OR player_level >= 6) AND player_level > 10", false)]
    [InlineData("NOT platform = 'ios' AND player_level > 1", true)]
    [InlineData("NOT (platform = 'ios' OR player_level > 1)", false)]
    [InlineData("player_level = [1:5]", true)]
    [InlineData("player_level = [6:9]", false)]
    [InlineData("player_level = [1, 5, 7]", true)]
    [InlineData("platform = ['ios', 'android']", true)]
    [InlineData("app_version > 1.2.9", true)]
    [InlineData("purchase_value <= 9.5", true)]
    [InlineData("purchase_value < 9.5", false)]
    [InlineData("install_ts = 01-05-2023", true)]
    [InlineData("install_ts >= 02-05-2023", false)]
    [InlineData("install_ts = [30-04-2023:01-05-2023]", true)]
    [InlineData("platform = 'android' OR unknown_field = 1", true)]
    [InlineData("(player_level = 5", true)]
    [InlineData("player_level = 5 and platform = 'x'", true)]
    [InlineData("", true)]
    public void TellsWhoBelongsToTheAudience(string filter, bool expected) =>
        Assert.Equal(expected, AbFilter.TryFilter(filter, User));

    /// <summary>
    /// Messages are compared whole, so their spelling and positions are part of the contract.
    /// Positions count from zero: in "a = 1 OR" the OR stands at 6. "ORDER" fails because its first
    /// two letters are read as the keyword OR. An unclosed list is reported at its opening bracket,
    /// and a minus sign is no part of a number.
    /// </summary>
    [Theory]
    [InlineData("a = 1 OR", "Lexem Or not binded as unary operation at value=OR, pos=6, type=Or")]
    [InlineData("  ", "Lexem None not binded as unary operation at value=, pos=0, type=None")]
    [InlineData("NOT", "Lexem Not not binded as unary operation at value=NOT, pos=0, type=Not")]
    [InlineData("a = 1 AND (", "Lexem LBracket not binded as unary operation at value=(, pos=10, type=LBracket")]
    [InlineData("ORDER = 1", "Lexem Or not binded as unary operation at value=OR, pos=0, type=Or")]
    [InlineData("player_level 5", "expected comparison operation but found IntNumber! at value=5, pos=13, type=IntNumber")]
    [InlineData("player_level = []", "unable to parse type RSquared! at value=], pos=16, type=RSquared")]
    [InlineData("player_level = [1, 2", "unable to parse type LSquared! at value=[, pos=15, type=LSquared")]
    [InlineData("player_level = [", "unable to parse type LSquared! at value=[, pos=15, type=LSquared")]
    [InlineData("a = [1:2.0]", "Unable to compare different types! first=1, type=IntNumber; second=2.0, type=DoubleNumber at value=], pos=10, type=RSquared")]
    [InlineData("a = [1:2 b", "range value not closed!, square bracket ] expected at value=b, pos=9, type=Identifier")]
    [InlineData("player_level = -5", "Unknown lexem at 15! value= -")]
    [InlineData("other = 1", "Can't find comparator for other")]
    [InlineData("player_level > [1:5]", "Range comparison supports only equals(=) operation!")]
    [InlineData("player_level > [1, 5]", "array comparison supports only equals(=) operation!")]
    [InlineData("player_level > 5.0", "Can't convert id:player_level, type:DoubleNumber to Int32")]
    [InlineData("platform > 'a'", "String comparison supports only equals(=) operation!")]
    [InlineData("platform = 5", "Unable to compare IntNumber")]
    [InlineData("platform = ['a':'b']", "platform comparator doesn't support range values: StringComparator")]
    [InlineData("install_ts = 5", "Unable to compare IntNumber")]
    public void SaysWhatIsWrongWithAFilter(string filter, string message) =>
        Assert.Equal(message, Assert.ThrowsAny<Exception>(() => AbFilter.Filter(filter, User)).Message);

    /// <summary>
    /// The missing filter is decided before the missing user: null with null is true, while a real
    /// filter without a user is false. Filter, unlike TryFilter, refuses an empty text with an
    /// exception.
    /// </summary>
    [Fact]
    public void NobodyUnknownBelongsToAFilteredAudience()
    {
        Assert.False(AbFilter.TryFilter("player_level = 5", null));
        Assert.True(AbFilter.TryFilter(null, null));
        Assert.Equal(
            "filter string or user data is null", Assert.Throws<ArgumentException>(() => AbFilter.Filter("", User)).Message);
    }

    // Filters come from outside: whatever they hold, the answer comes soon and is true, false or an error.
    [Fact]
    public void AnyMixOfWordsEnds()
    {
        // Valid words in random order get past the lexer more often than random letters would, and
        // so reach the parser and the comparators.
        string[] words = ["AND", "OR", "NOT", "(", ")", "[", "]", ":", ",", "=", ">=", "player_level", "platform", "5", "1.5", "'a'", "1.2.3"];
        // Result and exception are both thrown away, as either is a fine outcome. The test can
        // fail just by hanging or by bringing down the process, for instance through a stack
        // overflow.
        Gen.Int[0, words.Length - 1].Select(i => words[i]).Array[1, 14].Sample(
            filter => { _ = Record.Exception((Action)(() => AbFilter.Filter(string.Join(' ', filter), User))); }, iter: 20000);
    }

    /// <summary>
    /// A true stack overflow would end the whole test run, since .NET cannot catch it. The
    /// exception expected here is the one the runtime offers for noticing in time that the stack
    /// runs short, and TryFilter must let it through instead of answering false.
    /// </summary>
    [Theory]
    [InlineData("(", "player_level = 5", "")]
    [InlineData("NOT ", "player_level = 5", "")]
    [InlineData("player_level = 5 AND ", "player_level = 5", "")]
    [InlineData("[", "1", ":[1:1]]")]
    public void TooMuchNestingIsAnErrorLikeAnyOther(string before, string middle, string after)
    {
        string Repeat(string text) => string.Concat(Enumerable.Repeat(text, 200000));
        // Square brackets need a comparison before them to stand where a value is expected. With
        // two repeats instead of 200000 the last case would read "player_level =
        // [[1:[1:1]]:[1:1]]", ranges nested in the lower end of ranges.
        var filter = $"{(before == "[" ? "player_level = " : "")}{Repeat(before)}{middle}{Repeat(after)}";
        Assert.Throws<InsufficientExecutionStackException>(() => AbFilter.TryFilter(filter, User));
    }
}
