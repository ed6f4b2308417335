/*
 * Checks that the elements counter each other consistently, and that a description read from JSON
 * copes with short and unreadable colors.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Characters;

public class ElementDescriptionTests
{
    [Fact]
    public void EachElementBeatsOneAndIsBeatenByAnother()
    {
        var elements = TestContent.References.BuiltinElements;
        Assert.True(elements.Water.CheckEffectiveVs(elements.Fire) && !elements.Fire.CheckEffectiveVs(elements.Water));
        // Going to the beaten element and back must end at the start. Two elements that beat the
        // same one would fail, as it can point back to only one.
        Assert.All(TestContent.References.Elements.Values, element => Assert.Same(element, element.EffectiveVs!.CountersEffectiveVs));
    }

    [Fact]
    public void AColorThatDoesNotParseIsWhite()
    {
        // "F00" is short for full red and gets an alpha of 1. "xyz" falls back to white and leaves
        // a line in the log.
        var element = new ElementDescription(
            "air", JSONUtil.ReadJsonUnwrap("""{ "color": "F00", "bg_color": "xyz", "view": {} }"""), TestContent.References);
        Assert.Equal((new Vector4(1, 0, 0, 1), Vector4.One), (element.Color, element.BgColor));
        Assert.Contains("ElementDescription: Can't parse bg_color: xyz", ExpectedLog.Lines);
        Assert.False(element.CheckEffectiveVs(null));
    }
}
