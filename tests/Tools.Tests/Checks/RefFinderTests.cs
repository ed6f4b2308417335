/*
 * Tries RefFinder on a small tree of content and code, written anew for each test. The finder is
 * given names of assets and definitions of where to search, and returns the places grouped by
 * asset. The definitions differ in what is enabled, so the places found show which masks were
 * followed.
 */
using Murvel.Tools.Checks;

namespace Murvel.Tools.Tests.Checks;

public sealed class RefFinderTests
{
    private readonly string _root = Directory.CreateTempSubdirectory().FullName;

    /// <summary>
    /// Two masks are in force: JSON under content, and XML under content on lines with "&lt;Use".
    /// The mask for src isn't enabled, so the mention in Axes.cs doesn't count, and the last
    /// definition is off as a whole.
    /// </summary>
    private readonly RefFinder _finder = new()
    {
        Assets = ["axe_2", "mesh/axe", "saw"],
        SearchDefs =
        [
            new() { Enabled = true, FileMasks = [new() { Enabled = true, Path = "content", Extension = ".json" }, new() { Path = "src" }] },
            new() { Enabled = true, FileMasks = [new() { Enabled = true, Path = "content", Extension = ".xml" }], Substring = "<Use" },
            new() { FileMasks = [new() { Enabled = true, Path = "nowhere" }] },
        ],
    };

    public RefFinderTests()
    {
        // "axe_2" isn't written out here: it comes from the row "axe_${n}" with n from 1 to 2, so
        // the finder has to expand rows to see it.
        Write("content/design/items/items.json", """{ "axe_${n}": { "$for": { "n": "1..2" }, "picture": "mesh/axe" }, "saw": {} }""");
        Write("content/templates/Shed.xml", "<Object>\n  <Use template=\"mesh/axe\"/>\n  <MeshRenderer mesh=\"mesh/axe\"/>\n</Object>");
        Write("src/Axes.cs", "\"axe_2\"");
    }

    [Fact]
    public void TheMasksThatAreEnabledSayWhereItLooks()
    {
        var found = _finder.Find(_root);
        Assert.Equal(["content/design/items/items.json"], found["axe_2"].Select(static place => place.Place.File));
        Assert.Equal([("content/templates/Shed.xml", 2)], found["mesh/axe"].Select(static place => (place.Place.File, place.Place.Line)).Where(static place => place.File.EndsWith(".xml")));
        Assert.Single(found["saw"]);
    }

    [Fact]
    public void WhatStandsInOnePlaceCanBeLeftOut()
    {
        // 'axe_2' and 'saw' have one place each and drop out; 'mesh/axe' stands in the JSON and in
        // the XML.
        _finder.SkipIfOnce = true;
        Assert.Equal(["mesh/axe"], _finder.Find(_root).Select(static places => places.Key));
    }

    private void Write(string file, string text)
    {
        var path = Path.Combine(_root, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
