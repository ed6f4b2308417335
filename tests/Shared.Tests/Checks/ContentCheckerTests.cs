/*
 * Checks the tool that looks through a content folder for bad JSON, files that do not match their
 * package list, and broken design rules. The constructor writes a small folder without mistakes; a
 * test then spoils part of it and compares the full list of problems, in order. Small rules at the
 * end of the class stand in for real ones and show how a reported path in the data becomes a line
 * and column in a file.
 */
using CsCheck;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Checks;

public sealed class ContentCheckerTests : IDisposable
{
    private readonly string _root = Directory.CreateTempSubdirectory().FullName;

    /// <summary>
    /// The organizer names tables.json as the package's descriptor, which in turn lists one file
    /// and one catalog, a folder whose files become entries. Tests overwrite these files, so an
    /// added file must be listed here too, or others get an extra problem.
    /// </summary>
    public ContentCheckerTests()
    {
        Write("Resources/references_organizer.json", """{"packages":{"references":{"file_descriptor":"tables.json"}}}""");
        Write("design/tables.json", """
            {
              "files": ["items.json"],
              "catalogs": ["trees"]
            }
            """);
        Write("design/items.json", "{}");
        Write("design/trees/oak.json", "{}");
    }

    public void Dispose() => Directory.Delete(_root, recursive: true);

    private void Write(string file, string text)
    {
        var path = Path.Combine(_root, "content", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>
    /// Without arguments no design rules run, which leaves the checks of JSON and of packages.
    /// </summary>
    private string[] Check(params IDesignCheck[] checks) =>
        ContentChecker.Check(Path.Combine(_root, "content"), checks).Select(problem => problem.ToString()).ToArray();

    /// <summary>
    /// Proves the starting folder clean, so that the problems in other tests stem from what they
    /// changed.
    /// </summary>
    [Fact]
    public void OrderIsSilent() => Assert.Empty(Check());

    [Theory]
    [InlineData("{\n  \"ä\": 1,\n  \"é\": }\n", "(3,8): error: '}' is an invalid start of a value.")]
    [InlineData("{\"a\": {\"x\": 1, \"x\": 2}, \"x\": 3}", "(1,16): error: the key 'x' occurs twice")]
    [InlineData("[1]", "(1,1): error: the file must hold an object")]
    [InlineData("", "(1,1): error: The input does not contain any JSON tokens. Expected the input to start with a valid JSON token, when isFinalBlock is true.")]
    public void BadJsonIsToldWithItsPlace(string text, string expected)
    {
        // Both files are spoilt to show that the first bad one does not end the check.
        Write("design/items.json", text);
        Write("design/trees/oak.json", "{ ,");
        Assert.Equal(
            ["content/design/items.json" + expected, "content/design/trees/oak.json(1,3): error: ',' is an invalid start of a property name. Expected a '\"'."],
            Check());
    }

    /// <summary>
    /// Holds the checker and the reader to the same idea of JSON, both ways: the checker must
    /// report a text exactly when the reader throws.
    /// </summary>
    [Fact]
    public void WhatPassesCanBeReadAndWhatCanNotBeReadIsTold()
    {
        const string Text = """{"a": [1, -2.5e3, "x\u00e4\n", {"b": null, "c": {}}], "d": true, "e": 12345678901}""";
        Gen.Select(Gen.Int[0, Text.Length - 1], Gen.Char["{}[]:,\"\\0-1.eu \n"]).Array[0, 3].Sample(changes =>
        {
            var characters = Text.ToCharArray();
            foreach (var (at, character) in changes)
                characters[at] = character;
            var text = new string(characters);

            var problems = new List<ContentProblem>();
            new JsonSource("x", text).Check(problems);
            var error = Record.Exception(() => { JSONUtil.ReadJsonUnwrap(text); });
            // Repeated keys are left out because the reader accepts them. Changing "d" to "e", for
            // example, makes "e" occur twice, which the checker reports although the text can be
            // read.
            Assert.Equal(error != null, problems.Any(problem => !problem.Message.Contains("occurs twice")));
        }, iter: 5000);
    }

    /// <summary>
    /// The new list has no "catalogs", so oak.json belongs to nothing, just like lost.json. A
    /// listed name is reported at its own place in the list, the repeated one at its second
    /// occurrence; a file that no package holds is reported at its start.
    /// </summary>
    [Fact]
    public void FilesAndPackagesMustKnowEachOther()
    {
        Write("design/lost.json", "{}");
        Write("design/tables.json", """
            {
              "files": ["items.json", "gone.json", "items.json"]
            }
            """);
        Assert.Equal(
            [
                "content/design/tables.json(2,27): error: there is no 'gone.json'",
                "content/design/tables.json(2,40): error: the table 'items' is listed twice",
                "content/design/lost.json(1,1): error: no package holds this file",
                "content/design/trees/oak.json(1,1): error: no package holds this file",
            ],
            Check());
    }

    /// <summary>
    /// Problems follow the order of the rules. A near miss gets a suggestion and 'gold' none. The
    /// row has no "weight", so that report falls back to the place of the row's key. An exception
    /// inside a rule becomes a problem at the descriptor and does not end the check.
    /// </summary>
    [Fact]
    public void RulesFindThePlaceOfWhatTheyReport()
    {
        Write("design/items.json", "{\n  \"iron_ingot\": {}\n}");
        Write("design/trees/oak.json", "{\n  \"yields\": [\n    \"iron_ingot\", \"iron_ingt\", \"gold\"\n  ]\n}");
        Assert.Equal(
            [
                "content/design/trees/oak.json(3,19): error: tree 'oak': no item 'iron_ingt'; did you mean 'iron_ingot'?",
                "content/design/trees/oak.json(3,32): error: tree 'oak': no item 'gold'",
                "content/design/items.json(2,3): error: no weight",
                "content/design/tables.json(1,1): error: Unable to cast object of type 'Murvel.Shared.Serialization.RawNode' to type 'System.String'.",
            ],
            Check(new YieldCheck(), new WeightCheck(), new WrongKindCheck()));
    }

    private sealed class YieldCheck : IDesignCheck
    {
        public void Check(DesignCheckContext context)
        {
            // Must repeat the list in oak.json in the same order, because the index i is what
            // finds the place in the file.
            string[] yields = ["iron_ingot", "iron_ingt", "gold"];
            for (var i = 0; i < yields.Length; i++)
                context.ExpectId("items", yields[i], "tree 'oak'", "item", "trees", "oak", "yields", i);
        }
    }

    private sealed class WeightCheck : IDesignCheck
    {
        public void Check(DesignCheckContext context) => context.Report("no weight", "items", "iron_ingot", "weight");
    }

    private sealed class WrongKindCheck : IDesignCheck
    {
        /// <summary>
        /// The table is a node and no string, so the cast throws on purpose.
        /// </summary>
        public void Check(DesignCheckContext context) => _ = (string)context.References["items"]!;
    }
}
