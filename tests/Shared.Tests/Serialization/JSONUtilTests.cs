/*
 * Tests JSONUtil as parser, writer and file access for trees of RawNode and RawList. The reading
 * methods differ in how they answer bad text: ParseJsonText and ReadJsonUnwrap throw, TryParseText
 * returns false with a shared placeholder object, and ReadJsonText gives an empty one.
 */
using System.Text.Json;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

public class JSONUtilTests
{
    [Fact]
    public void NumbersTakeTheirTypeFromTheirText()
    {
        var list = (RawList)JSONUtil.ParseJsonText("[999999999,-99999999,-999999999,1234567890,1.0,1e3]")!;

        // The type follows the length of the text: up to nine characters, minus sign included,
        // give an int, and ten give a long even where an int would do. A point or an exponent
        // gives a double.
        Assert.Equal<object?>([999999999, -99999999, -999999999L, 1234567890L, 1.0, 1000.0], list);
    }

    [Theory]
    [InlineData("")]
    [InlineData("<!DOCTYPE html><html></html>")]
    [InlineData("""{"a":1""")]
    [InlineData("""{"a":1}x""")]
    [InlineData("""{"a":99999999999999999999}""")]
    [InlineData("[1]")]
    public void WhatIsNoObjectIsRefused(string text)
    {
        Exception? reported = null;

        Assert.False(JSONUtil.TryParseText(text, out var result, error => reported = error));
        Assert.Same(JSONUtil.NullJSONObject, result);
        // Empty text is refused without a call to the error callback.
        Assert.Equal(text == "", reported is null);
        Assert.ThrowsAny<JsonException>(() => JSONUtil.ReadJsonUnwrap(text));
        Assert.Empty(JSONUtil.ReadJsonText(text));
    }

    [Fact]
    public void DeepNestingIsAnErrorNotACrash()
    {
        Assert.ThrowsAny<JsonException>(() => JSONUtil.ParseJsonText(new string('[', 1_000_000)));
        // A bare null is valid and succeeds with a null result.
        Assert.True(JSONUtil.TryParseText("null", out var result));
        Assert.Null(result);
    }

    [Fact]
    public void HalfACharacterPairSurvives()
    {
        Assert.Equal("a\ud83d\"\n", JSONUtil.ParseJsonText("""  "a\ud83d\"\n" """));
    }

    [Fact]
    public void WritesTreesCompactAndIndented()
    {
        var node = JSONUtil.ReadJsonUnwrap("""{"é":"\"\t\u2022","n":null,"list":[1,null,2.0,{}],"ok":true}""");

        // A null is dropped from an object but kept in a list, where removing it would shift the
        // later elements.
        Assert.Equal("""{"\u00E9":"\"\t\u2022","list":[1,null,2.0,{}],"ok":true}""", JSONUtil.ToJsonText(node, minify: true));
        Assert.Equal(JSONUtil.ToJsonText(node, minify: false), JSONUtil.Beautify(JSONUtil.ToJsonText(node, minify: true)));
        // CR LF inside a string is written as it is, a lone LF and the bullet are escaped, and é
        // stays readable.
        Assert.Equal("{\n  \"a\": [\n    \"x\r\ny\\nz\\u2022é\",\n    null\n  ]\n}",
            JSONUtil.ToJSONUnicodeOpenFormatText(new RawNode { ["a"] = new RawList { "x\r\ny\nz•é", null } }));
    }

    [Fact]
    public void ChecksOnlyTheFirstValue()
    {
        // 14 is the length including the trailing word, which is not checked.
        JSONUtil.ValidateSyntax("""{"a":[1]} rest"""u8.ToArray().Select(b => (char)b).ToArray(), 14);
        Assert.ThrowsAny<JsonException>(() => JSONUtil.ValidateSyntax("""{"a":"b"c"}"""));
        Assert.ThrowsAny<JsonException>(() => JSONUtil.ValidateSyntax("""{"a":[1]"""));
    }

    [Fact]
    public void FoldersAreReadFileByFile()
    {
        string folder = Directory.CreateTempSubdirectory("json").FullName;
        try
        {
            var node = new RawNode { ["a"] = new RawNode { ["x"] = 1 }, ["b"] = new RawList { "y" } };
            JSONUtil.SaveJsonFolder(folder, node);

            Assert.Equal(JSONUtil.ToJsonText(node, true), JSONUtil.ToJsonText(JSONUtil.ReadJsonFolder(folder), true));
            string missing = Path.Combine(folder, "c.json");
            // The tree has only the keys a and b, so c.json was not written.
            Assert.Equal("Json file not found: " + missing, Assert.Throws<FileNotFoundException>(() => JSONUtil.ReadJsonFile(missing)).Message);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
