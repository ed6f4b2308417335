/*
 * Checks how a Descriptions table answers a lookup whose id is unknown or null, before and after a
 * "__fallback" entry is added.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Tests.Core;

public class DescriptionsTests
{
    [Fact]
    public void GivesTheFallbackForAMissingIdOrFailsWithBothNames()
    {
        // Both messages are announced before the lookups that log them; the null id prints as
        // nothing, which leaves two spaces.
        ExpectedLog.Error("used '__fallback' instead wolf in pets");
        ExpectedLog.Error("used '__fallback' instead  in pets");
        var table = new Descriptions<string> { CollectionName = "pets" };
        table["fox"] = "a fox";
        var error = Assert.Throws<DescriptionException>(() => table["wolf"]);
        Assert.Equal("Key: \"wolf\". Collection: \"pets\"", error.Message);

        table["__fallback"] = "an animal";
        Assert.Equal(["a fox", "an animal", "an animal"], new[] { table["fox"], table["wolf"], table[null] });
    }
}
