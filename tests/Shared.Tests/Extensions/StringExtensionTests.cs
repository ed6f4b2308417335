/*
 * Checks that formatting a text with bad placeholders returns the text unchanged and logs an error
 * instead of throwing, and that truncation leaves short texts alone. The log is observed through
 * the static GameLog.Written event, so the test subscribes before formatting and unsubscribes in a
 * finally block.
 */
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Shared.Tests.Extensions;

public class StringExtensionTests
{
    [Fact]
    public void ABrokenFormatIsLoggedAndShownAsItIs()
    {
        var lines = new List<string>();
        void Listen(LogLevel level, string line, Exception? e)
        {
            // The event is shared by the whole process, so lines without this test's marker word
            // are ignored.
            if (line.Contains("broken"))
                lines.Add($"{level} {line}");
        }

        GameLog.Written += Listen;
        try
        {
            Assert.Equal("Size < 4", "Size < {0}".SafeFormat(4));
            // With one argument only index 0 exists, so {1} can't be filled.
            Assert.Equal("broken {1}", "broken {1}".SafeFormat("a"));
            Assert.Equal("broken {3}", "broken {3}".SafeFormatMany([1, 2]));
            Assert.Null(StringExtension.SafeFormat(null!, "a"));
        }
        finally
        {
            // A handler left on the static event would keep collecting lines from later tests.
            GameLog.Written -= Listen;
        }

        // A line holds the level, the quoted format and the arguments joined by spaces. The null
        // format adds no line that the listener picks up.
        Assert.Equal(
            ["Error string.Format error for \"broken {1}\" a", "Error string.Format error for \"broken {3}\" 1 2"],
            lines);
    }

    [Theory]
    [InlineData("0123456789", 10, "0123456789")]
    [InlineData("0123456789", 3, "012")]
    public void TruncatesOnlyWhatIsLonger(string text, int length, string expected) =>
        Assert.Equal(expected, text.Truncate(length));
}
