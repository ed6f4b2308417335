/*
 * Covers the reader that turns hand-written JSON into game tables and texts. Each test writes
 * files below a temporary content folder, lets a fresh AuthoredContent read them, and compares the
 * resulting rows or the list of problems with their places. Mistakes are collected and not thrown,
 * so one reading can report several files. Tables come from the design folder, with variables,
 * formulas and row families worked out; terms come from text/strings with their languages.
 */
using CsCheck;
using Murvel.Shared.Authoring;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Authoring;

public sealed class AuthoredContentTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no case sees the files of another.
    /// </summary>
    private readonly string _root = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_root, recursive: true);

    /// <summary>
    /// The file name decides, not the folder: items.json in z comes before items.tools.json in a,
    /// so "axe" is last. The table is named by the part before the first dot, and a leading
    /// underscore keeps a file out of the tables. Comments and trailing commas are allowed.
    /// </summary>
    [Fact]
    public void TheFilesOfATableAreJoinedInTheOrderOfTheirNames()
    {
        Write("design/a/items.tools.json", """{ "axe": 3, /* last */ }""");
        Write("design/z/items.json", """{ "wood": 1, "stone": 2 }""");
        Write("design/z/deep/recipes.json", "{}");
        Write("design/_tiers.json", """{ "unused": 1 }""");
        Assert.Equal("""{"items":{"wood":1,"stone":2,"axe":3},"recipes":{}}""", ReadTables());
    }

    /// <summary>
    /// Ranges include both ends, and a later loop variable may use an earlier one: tin has one form
    /// and iron two, which makes three rows. A lone "${...}" keeps its type, and one that gives
    /// null drops its element or field. With $with the row's own fields win over those taken in.
    /// Rounding a half goes up: 12.5 / 5 is 2.5, so 3 steps of 5 give 15. The power comes before
    /// the minus, so -2 ^ 2 is -4.
    /// </summary>
    [Theory]
    [InlineData("""{"a${t}": {"$for": {"t": "1..3"}, "$if": "t != 2", "n": "${t * 1.5}"}}""", """{"a1":{"n":1.5},"a3":{"n":4.5}}""")]
    [InlineData("""{"${m.id}_${f}": {"$for": {"m": "metals", "f": "1..m.forms"}, "$value": "${m.hard ?? false}"}}""", """{"tin_1":false,"iron_1":true,"iron_2":true}""")]
    [InlineData("""{"a": [0, {"$for": {"n": [2, 4]}, "$let": {"m": "${n ^ 2}"}, "$value": "x${m}"}, "${null}"]}""", """{"a":[0,"x4","x16"]}""")]
    [InlineData("""{"a": {"$with": "metals[1]", "forms": 7, "gone": "${metals[0].hard}"}}""", """{"a":{"id":"iron","forms":7,"hard":true}}""")]
    [InlineData("""{"a": "${[round(0.1 + 0.2, 0.1), round(12.5, 5), -2 ^ 2, 7 % 4, pad(3, 2), roman(4), count]}"}""", """{"a":[0.3,15,-4,3,"03","IV",2]}""")]
    [InlineData("""{"a": "${count > 1 && !has([1, 2], 3) ? 'many ' + count : 'one'} of {0}"}""", """{"a":"many 2 of {0}"}""")]
    public void FamiliesGiveTheirRows(string written, string rows)
    {
        // This variable uses "metals" from a file that sorts after it, so the order of variable
        // files must not matter.
        Write("design/_a.json", """{ "count": "${len(metals)}" }""");
        Write("design/_metals.json", """{ "metals": [{ "id": "tin", "forms": 1 }, { "id": "iron", "forms": 2, "hard": true }] }""");
        Write("design/t.json", written);
        Assert.Equal($$"""{"t":{{rows}}}""", ReadTables());
    }

    /// <summary>
    /// Lines and columns count from 1, and columns count characters, not bytes: the "}" after "é"
    /// is at 8, where UTF-8 bytes would give 9. A key may return in another object, as the outer
    /// 'x' does. The misspelt 'teir' would fail in nine rows but is told once, at the place where
    /// the formula stands.
    /// </summary>
    [Theory]
    [InlineData("{\n  \"ä\": 1,\n  \"é\": }\n", "(3,8): error: '}' is an invalid start of a value.")]
    [InlineData("""{"a": {"x": 1, "x": 2}, "x": 3}""", "(1,16): error: the key 'x' occurs twice")]
    [InlineData("[1]", "(1,1): error: the file must hold an object")]
    [InlineData("""{"taken": 1}""", "(1,2): error: 'taken' is also defined at content/design/t.a.json(1,2)")]
    [InlineData("""{"a${tier}": {"$for": {"tier": "1..9"}, "n": "${teir}"}}""", "(1,46): error: no variable 'teir'; did you mean 'tier'?")]
    [InlineData("""{"a": {"$for": {"t": "1..9"}}}""", "(1,2): error: the key 'a' occurs twice")]
    [InlineData("""{"a${t}": {"$for": {"t": "4..2"}, "n": 1}}""", "(1,26): error: the range 4..2 goes down")]
    [InlineData("""{"a": {"$fro": {}}}""", "(1,8): error: no directive '$fro'; did you mean '$for'?")]
    [InlineData("""{"a": "${1 +}"}""", "(1,7): error: expected a value after '${1 +'")]
    [InlineData("""{"a": "${1 / 0}"}""", "(1,7): error: the result is no finite number")]
    [InlineData("""{"a": "${[1][1]}"}""", "(1,7): error: no element 1 in a list of 1")]
    public void AMistakeIsToldOnceAndWhereItWasWritten(string text, string expected)
    {
        // Read before t.b.json, so the second definition of 'taken' is the one reported, with a
        // pointer to this one.
        Write("design/t.a.json", """{"taken": 0}""");
        Write("design/t.b.json", text);
        // A second broken file shows that reading goes on after the first mistake.
        Write("design/u.json", "{ ,");
        Assert.Equal(
            ["content/design/t.b.json" + expected, "content/design/u.json(1,3): error: ',' is an invalid start of a property name. Expected a '\"'."],
            Problems(content => content.ReadTables()));
    }

    /// <summary>
    /// The row asks for hen, hen for egg, and egg for hen again. The problem is placed at egg's
    /// formula, where the circle closes, and the row that started it adds no second one.
    /// </summary>
    [Fact]
    public void VariablesThatDefineEachOtherAreAnErrorAndNoHang()
    {
        Write("design/_v.json", """{ "hen": "${egg}", "egg": "${hen}" }""");
        Write("design/t.json", """{ "a": "${hen}" }""");
        Assert.Equal(["content/design/_v.json(1,27): error: the variable is defined by itself"], Problems(content => content.ReadTables()));
    }

    /// <summary>
    /// A plain string counts as the English text, while an object names its languages. A term that
    /// has just Russian is a problem.
    /// </summary>
    [Fact]
    public void ATextThatStandsAloneIsEnglish()
    {
        Write("text/strings/a.json", """{ "one": "One", "two": { "English": "Two", "Russian": "Два" } }""");
        Write("text/strings/b.json", """{ "three": { "Russian": "Три" } }""");
        RawNode texts = [];

        var problems = Problems(content => texts = content.ReadTexts());

        Assert.Equal(("One", "Два"), (texts.GetNode("one").GetString("English"), texts.GetNode("two").GetString("Russian")));
        Assert.StartsWith("content/text/strings/b.json(1,3): error: the term 'three' needs", Assert.Single(problems));
    }

    /// <summary>
    /// The folder name gives the language. A term without a translation, here 'three', is no
    /// problem; a translation without a term is. The placeholders must match those of the English
    /// text. Unknown terms are told before wrong placeholders, which is why column 43 precedes
    /// column 32.
    /// </summary>
    [Fact]
    public void ALanguagesFolderTranslatesTermsAndKeepsTheirPlaceholders()
    {
        Write("text/strings/a.json", """{ "one": "One of {0}", "two": "Two", "three": "Three" }""");
        Write("text/strings/Russian/a.json", """{ "one": "Один из {0}", "two": "Два {0}", "four": "Четыре" }""");
        RawNode texts = [];

        var problems = Problems(content => texts = content.ReadTexts());

        Assert.Equal("Один из {0}", texts.GetNode("one").GetString("Russian"));
        Assert.Equal(
            [
                "content/text/strings/Russian/a.json(1,43): error: there is no term 'four' to translate into Russian",
                "content/text/strings/Russian/a.json(1,32): error: the Russian text of 'two' needs the placeholders of the English one: none",
            ],
            problems);
    }

    /// <summary>
    /// A reference takes the text of the same language and falls back to English: 'saw' has no
    /// Russian, so the Russian gift ends in "Saw". A reference to a missing term is reported once.
    /// </summary>
    [Fact]
    public void ATextTakesInOthersOfItsLanguage()
    {
        Write("text/strings/a.json", """{ "axe": "Axe", "saw": "Saw", "gift": "+ 1 {text:axe}, {text:saw}", "lost": "{text:gone}" }""");
        Write("text/strings/Russian/a.json", """{ "axe": "Топор", "gift": "+ 1 {text:axe}, {text:saw}" }""");
        RawNode texts = [];

        var problems = Problems(content => texts = content.ReadTexts());

        Assert.Equal(("+ 1 Axe, Saw", "+ 1 Топор, Saw"), (texts.GetNode("gift").GetString("English"), texts.GetNode("gift").GetString("Russian")));
        Assert.Contains("no term 'gone'", Assert.Single(problems));
    }

    [Fact]
    public void NoDamagedTextMakesTheReaderFail()
    {
        const string Text = """{"a${t}": {"$for": {"t": "1..2"}, "b": [-2.5e3, "x\u00e4${t*2}", {"$if": "t>1", "$with": "[]"}]}, "e": 12345678901}""";
        // Up to three characters are overwritten by ones that mean something in JSON or in
        // formulas, so many texts stay nearly valid and get deep into the reader. An exception
        // fails the test by itself.
        Gen.Select(Gen.Int[0, Text.Length - 1], Gen.Char["{}[]():,\"\\$0-1.eu \n"]).Array[0, 3].Sample(changes =>
        {
            var characters = Text.ToCharArray();
            foreach (var (at, character) in changes)
                characters[at] = character;

            var content = new AuthoredContent(_root);
            var read = content.ReadText("x", new string(characters));
            // Null without a problem would mean content lost in silence.
            Assert.True(read is not null || content.Problems.Count > 0);
        }, iter: 5000);
    }

    /// <summary>
    /// For tests of valid content: a reported problem fails here, before the tables are compared.
    /// </summary>
    private string ReadTables()
    {
        var tables = "";
        Assert.Empty(Problems(content => tables = JSONUtil.ToJsonText(content.ReadTables(), minify: true)));
        return tables;
    }

    /// <summary>
    /// Reading must happen before the problems are collected, because the reader fills its list on
    /// the way. The folder is called "content" since the expected places begin with that name.
    /// </summary>
    private List<string> Problems(Action<AuthoredContent> read)
    {
        var content = new AuthoredContent(Path.Combine(_root, "content"));
        read(content);
        return content.Problems.ConvertAll(problem => problem.ToString());
    }

    /// <summary>
    /// An existing file is overwritten. WriteAllText puts no byte order mark in front, so the first
    /// character is at column 1.
    /// </summary>
    private void Write(string file, string text)
    {
        var path = Path.Combine(_root, "content", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
