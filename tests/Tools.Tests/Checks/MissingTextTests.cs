/*
 * Gives ContentCheck two terms, of which 'rain' has a text in all three languages and 'snow' lacks
 * the Russian one. Exactly one problem may come of it, placed at the strings of the language that
 * lacks the text.
 */
using Murvel.Client.Core;
using Murvel.Shared.Serialization;
using Murvel.Tools.Checks;

namespace Murvel.Tools.Tests.Checks;

public sealed class MissingTextTests
{
    [Fact]
    public void ATermNeedsATextInEachLanguage()
    {
        var texts = new LocalizationStringsDescription(new RawNode
        {
            ["rain"] = new RawNode { ["English"] = "Rain", ["Russian"] = "Дождь", ["Arabic"] = "مطر" },
            ["snow"] = new RawNode { ["English"] = "Snow", ["Arabic"] = "ثلج" },
        });

        Assert.Equal(["content/text/strings/Russian: error: no text for 'snow'"], ContentCheck.FindMissingTexts(texts).Select(problem => problem.ToString()));
    }
}
