/*
 * Lets CodeUse read this very assembly and asks what it found about the properties of Pear. Taste
 * and Size are read in the body of the method Taste, while nothing reads Seeds.
 */
using Murvel.Tools.Checks;

namespace Murvel.Tools.Tests.Checks;

public class CodeUseTests
{
    private static readonly CodeUse Use = new([typeof(CodeUseTests).Assembly]);

    [Fact]
    public void APropertyIsReadIfAnythingAsksForItOrForWhatItImplements()
    {
        var idle = typeof(Pear).GetProperties().Where(property => !Use.IsRead(property)).Select(property => property.Name);

        Assert.Equal(["Seeds"], idle);
        Assert.Equal(["seeds", "core"], Use.KeysOf(typeof(Pear).GetProperty("Seeds")!));
    }

    /// <summary>
    /// The body is what counts here, without a call: it reads Taste through the interface and Size
    /// from the class.
    /// </summary>
    private static string Taste(IFruit fruit, Pear pear) => fruit.Taste + pear.Size;

    private interface IFruit
    {
        string Taste { get; }
    }

    private sealed class Pear(Dictionary<string, int> node) : IFruit
    {
        public string Taste { get; } = node.ContainsKey("sour") ? "sour" : "sweet";

        public int Size { get; } = node["size"];

        /// <summary>
        /// Two keys feed one property, and KeysOf gives both in the order in which they are read.
        /// </summary>
        public int Seeds { get; } = node["seeds"] + node["core"];
    }
}
