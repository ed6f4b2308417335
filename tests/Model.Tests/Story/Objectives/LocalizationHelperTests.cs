/*
 * Checks that ReplaceTokens fills in each known {name}, repeats included, and leaves unknown
 * names, stray braces and empty tokens as they were.
 */
using Murvel.Model.Story;

namespace Murvel.Model.Tests.Story;

public class LocalizationHelperTests
{
    [Theory]
    [InlineData("Get {item} from {who}, {item}", "Get wood from {who}, wood")]
    [InlineData("} {item} {item", "} wood {item")]
    [InlineData("{{item} {}", "{{item} {}")]
    public void OnlyKnownTokensAreReplaced(string text, string expected) =>
        Assert.Equal(expected, LocalizationHelper.ReplaceTokens(text, new Dictionary<string, string> { ["item"] = "wood" }));
}
