/*
 * Fixes how loosely typed JSON nodes are read as numbers, enums, dates, vectors, colours and
 * collections, and how nested values are reached by path or address. Most tests parse a small JSON
 * text with Read and then call the getters on the resulting node. Much of what they hold down is
 * the difference between a missing key, a null, a convertible value and a wrong kind, which the
 * getters treat differently. Callers depend on which of these yields a default and which throws.
 */
using System.Numerics;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

public class RawNodeExtensionTests
{
    private enum Season
    {
        Winter,
        Summer,
    }

    [Fact]
    public void NumbersConvertByTheGeneralRules()
    {
        var node = Read("""{"half":2.5,"odd":3.5,"text":"1.5","long":3000000000,"null":null,"yes":true,"no":"fAlse"}""");

        // Halves round to the even neighbour, so 2.5 gives 2 and 3.5 gives 4. A key that is
        // present with null gives 0; the default 7 serves only a missing key.
        Assert.Equal((2, 4, 0, 1), (node.GetInt("half"), node.GetInt("odd"), node.GetInt("null", 7), node.GetInt("yes")));
        Assert.Equal(7, node.GetInt("missing", 7));
        Assert.Throws<OverflowException>(() => node.GetInt("long"));
        Assert.Throws<InvalidCastException>(() => Read("""{"a":{}}""").GetInt("a"));
        Assert.False(node.GetBool("no", true));
        Assert.Equal(1.5f, node.ConvertObjectToFloat("text"));
        // GetFloat refuses a number in quotes, which ConvertObjectToFloat accepts, and its message
        // names the key.
        var error = Assert.Throws<FormatException>(() => node.GetFloat("text"));
        Assert.Equal("\"1.5\" is not a number, at \"text\". Check \" symbol in number", error.Message);
    }

    [Fact]
    public void EnumsAndDatesAreReadFromTexts()
    {
        var node = Read("""{"a":"SUMMER","b":"autumn","c":"1","day":"29-02-2024"}""");

        // Names match in any case and "1" is taken as the numeric value. An unknown name and a
        // missing key both fall back to Winter, the zero value, whereas the strict getter throws
        // for either.
        Assert.Equal([Season.Summer, Season.Winter, Season.Summer, Season.Winter], new[] { "a", "b", "c", "missing" }.Select(node.GetEnum<Season>));
        Assert.Equal(Season.Summer, node.GetEnumStrict<Season>("a"));
        Assert.Throws<ArgumentException>(() => node.GetEnumStrict<Season>("b"));
        Assert.Throws<ArgumentException>(() => node.GetEnumStrict<Season>("missing"));
        Assert.Equal(new DateTime(2024, 2, 29, 0, 0, 0, DateTimeKind.Utc), node.GetDDMMYYYY("day"));
        Assert.Throws<KeyNotFoundException>(() => node.GetDDMMYYYY("missing"));
    }

    /// <summary>
    /// A list of two leaves z at 0, but a list of one is too short and yields the defaults. In
    /// text, "2," sets all three parts, an empty part is 0, and a part ends at the first character
    /// that does not fit: "1.5x7" is 1.5 and "2e3" is 2. Text without a comma gives zeros, not the
    /// defaults.
    /// </summary>
    [Theory]
    [InlineData("[1,2]", 1, 0, 2)]
    [InlineData("[1,2,3]", 1, 2, 3)]
    [InlineData("[1]", 9, 9, 9)]
    [InlineData("\"2,\"", 2, 2, 2)]
    [InlineData("\",5,\"", 0, 5, 0)]
    [InlineData("\"1.5,,-2\"", 1.5, 0, -2)]
    [InlineData("\"1.5x7,2e3,3\"", 1.5, 2, 3)]
    [InlineData("\"12\"", 0, 0, 0)]
    public void VectorsComeAsPackedTextOrNumbers(string json, float x, float y, float z)
    {
        Assert.Equal(new Vector3(x, y, z), Read($$"""{"v":{{json}}}""").GetVector3("v", 9, 9, 9));
    }

    /// <summary>
    /// Six digits leave alpha at 1. With four, each digit is doubled: in F80C the 8 becomes 88, or
    /// 136, and the C becomes CC, or 204. Empty or unreadable text yields the defaults.
    /// </summary>
    [Theory]
    [InlineData("FF8000", 1, 128 / 255f, 0, 1)]
    [InlineData("F80C", 1, 136 / 255f, 0, 204 / 255f)]
    [InlineData("red", 1, 0, 0, 1)]
    [InlineData("", 9, 9, 9, 9)]
    [InlineData("GG0000", 9, 9, 9, 9)]
    public void ColoursAreHexadecimalOrNamed(string text, float r, float g, float b, float a)
    {
        Assert.Equal(new Vector4(r, g, b, a), new RawNode { ["c"] = text }.GetColorInHexFormat("c", 9, 9, 9, 9));
    }

    [Fact]
    public void ListsAndDictionariesFailOnlyForWrongKinds()
    {
        var node = Read("""{"list":[1,"2",3.5],"null":null,"map":{"a":1,"b":null},"nodes":[{},null]}""");

        // Integer lists convert each element by the rules for single values, so "2" is accepted
        // and 3.5 rounds to 4; the float list below rejects the same "2".
        Assert.Equal([1, 2, 4], node.GetIntList("list"));
        Assert.Equal(["1", "2", "3.5"], node.GetStringList("list"));
        Assert.Empty(node.GetIntList("missing"));
        // Null is an error for a list, yet GetStringDictionary turns it into an empty dictionary.
        Assert.Throws<InvalidCastException>(() => node.GetIntList("null"));
        Assert.Throws<InvalidCastException>(() => node.GetIntList("map"));
        Assert.Throws<FormatException>(() => node.GetFloatList("list"));
        Assert.Equal(new Dictionary<string, int> { ["a"] = 1, ["b"] = 0 }, node.GetIntDictionary("map"));
        Assert.Empty(node.GetStringDictionary("null"));
        Assert.Null(node.GetNodeList("nodes")[1]);
        // The object list is the node's own list and no copy, so changing it changes the node.
        Assert.Same(node["list"], node.GetObjectList("list"));
        Assert.Empty(node.GetObjectList("map"));
    }

    [Fact]
    public void StepsGoThroughMissingNodesOnlyWhenAsked()
    {
        var node = Read("""{"a":{"b":{"c":1}},"null":null,"text":""}""");

        Assert.Equal(1, node.ExpandNodes("a", "b").GetInt("c"));
        // A step that is missing ends in an empty node, but a null met on the way gives null, so
        // callers must tell the two apart.
        Assert.Empty(node.TryGetPath("a", "x", "y"));
        Assert.Null(node.TryGetPath("null", "y"));
        Assert.Null(node.GetNode("x", noFail: true));
        Assert.Throws<InvalidCastException>(() => node.TryGetNode("text"));

        var many = new RawNode();
        // Twenty-five keys exceed the twenty that the error message lists, which shows where it is
        // cut off.
        for (int i = 0; i < 25; i++)
            many[$"k{i}"] = i;
        var error = Assert.Throws<KeyNotFoundException>(() => many.GetNode("x"));
        Assert.Equal("Not found Key: x, but has other keys: " + string.Join(", ", many.Keys.Take(20)), error.Message);
    }

    [Fact]
    public void AddressesReadWriteAndDelete()
    {
        var node = Read("""{"a":[{"b":1},2]}""");

        Assert.Equal(1, RawNodeExtension.JsonObjectGetByAddress(node, ["a", 0, "b"]));
        // A list index may be given as a number or as the list's name with the index, here "a#0".
        Assert.True(RawNodeExtension.JsonObjectContainsAddr(node, ["a", "a#0", "b"]));
        Assert.False(RawNodeExtension.JsonObjectContainsAddr(node, ["a", "a#2"]));

        // Writing past the end fills the gap with nulls: the list of two grows to six, with "x" at
        // index 5.
        RawNodeExtension.JsonObjectSetByAddress(node, ["a", 5], "x", false, false, RawNodeExtension.JsonObjectListSetOptionOverride);
        RawNodeExtension.JsonObjectSetByAddress(node, ["a", 0], "first", false, false, RawNodeExtension.JsonObjectListSetOptionPrepend);
        // The last flag lets the path be created; the list for "new" gets an empty node at index 0
        // so that index 1 can exist.
        RawNodeExtension.JsonObjectSetByAddress(node, ["new", 1, "k"], true, false, true, RawNodeExtension.JsonObjectListSetOptionOverride);
        // With 2 as the last argument, the entry removed is the 2 that by now stands at index 2,
        // not "first" at index 0.
        RawNodeExtension.JsonObjectDelByAddress(node, ["a", 0], false, 2);
        Assert.Equal("""{"a":["first",{"b":1},null,null,null,"x"],"new":[{},{"k":true}]}""", JSONUtil.ToJsonText(node, true));

        var noKey = Assert.Throws<ArgumentException>(() => RawNodeExtension.JsonObjectSetByAddress(node, ["a", 1, "z"], 1, keyRequired: true));
        Assert.Equal("no key z in address [a,1,z] for json object", noKey.Message);
        var noIndex = Assert.Throws<ArgumentException>(() => RawNodeExtension.JsonObjectGetByAddress(node, ["a", 9, "z"]));
        Assert.Equal("no index 9 in address [a,9,z] for json object", noIndex.Message);
    }

    private static RawNode Read(string json) => JSONUtil.ReadJsonUnwrap(json);
}
