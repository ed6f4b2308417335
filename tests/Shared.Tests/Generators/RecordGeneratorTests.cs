/*
 * Runs RecordGenerator on small in-memory sources and checks two things: that a mistake in a
 * record gives exactly one error at the right line, and that an edit which leaves the records
 * alone reuses all generated output. Compile builds the compilation from Head and the given text,
 * and Run feeds it to a new driver. The driver is handed back because its cache is what the second
 * test examines.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Murvel.Shared.Generators;

namespace Murvel.Shared.Tests.Generators;

/// <summary>Mistakes in records are errors at the place where they stand.</summary>
public class RecordGeneratorTests
{
    /// <summary>
    /// The raw string ends with a line break, so the records under test begin on their own line.
    /// </summary>
    private const string Head = """
        using System.Collections.Generic;
        using Murvel.Shared.Serialization;

        """;

    /// <summary>
    /// Keys must be unique along the whole inheritance chain, so B.Y collides with A.X. The first
    /// name in [RecordKind] is the tag in saves and further ones are kinds whose state the record
    /// keeps; a lone tag stands for both, which is why ("c", "b") collides with B's plain "b". In
    /// the last row the two classes differ by namespace, but the generated writers are named after
    /// the class alone.
    /// </summary>
    [Theory]
    [InlineData("public class A { [JsonName(\"a\")] public decimal Price; }",
        "1: Field 'Price' can't be saved: 'decimal' is neither a supported value nor a record, nor a List or a Dictionary with string keys of one")]
    [InlineData("public class A { [JsonName(\"a\")] public Dictionary<int, string> Map; }",
        "1: Field 'Map' can't be saved: 'System.Collections.Generic.Dictionary<int, string>' is neither a supported value nor a record, nor a List or a Dictionary with string keys of one")]
    [InlineData("public class A { [JsonName(\"a\")] public int X; }\npublic class B : A { [JsonName(\"a\")] public int Y; }",
        "2: The key 'a' is already that of 'A.X'")]
    [InlineData("public class A { }\n[RecordKind(\"b\")] public class B : A { }\n[RecordKind(\"b\", \"c\")] public class C : A { }",
        "3: The tag 'b' is already that of 'B'")]
    [InlineData("public class A { }\n[RecordKind(\"b\")] public class B : A { }\n[RecordKind(\"c\", \"b\")] public class C : A { }",
        "3: The state of 'b' is already kept by 'B'")]
    [InlineData("public class A { }\n[RecordKind(\"b\")] public class B : A { }\npublic class C : A { }",
        "3: 'C' would be read back as a 'A': give it a [RecordKind] with its name in saves")]
    [InlineData("[RecordKind(\"b\")] public class B { }", "1: 'B' does not derive from a record")]
    [InlineData("public class A { [JsonName(\"a\")] public readonly int X; }", "1: 'X' can't be read back: the field must be public and writable")]
    [InlineData("public class A(int x) { [JsonName(\"a\")] public int X = x; }",
        "1: 'A' can't be read back: it must be a class of its own with a public constructor without parameters")]
    [InlineData("public class A { [JsonName(\"a\\\"\")] public int X; }",
        "1: 'a\"' can't be the name of 'X' in JSON: use lowercase words, digits and underscores")]
    [InlineData("namespace N { public class A { [JsonName(\"a\")] public int X; } }\nnamespace M { public class A { [JsonName(\"a\")] public int X; } }",
        "anywhere: 'global::M.A' and 'global::N.A' share a name, but their writers are called after it")]
    public void AMistakeIsReportedWhereItStands(string records, string expected)
    {
        // Only the generator's diagnostics are looked at here, and one mistake must not cause a
        // second one.
        var error = Assert.Single(Run(records, out _));

        // Line numbers from Roslyn start at 0 and Head splits into 3 pieces: a record on the third
        // line of the test has index 4, and 4 + 2 - 3 = 3.
        int line = error.Location.GetLineSpan().StartLinePosition.Line + 2 - Head.Split('\n').Length;
        // A clash between two classes belongs to neither place, so it comes with Location.None and
        // has no line to compare.
        string place = error.Location == Location.None ? "anywhere" : $"{line}";
        Assert.Equal(expected, $"{place}: {error.GetMessage()}");
    }

    [Fact]
    public void AnEditThatTouchesNoRecordGeneratesNothingAnew()
    {
        // B has no saved fields of its own but is a record because A refers to it, so it gets a
        // file too. The method body is the part that the edit changes.
        const string source = "public class A { [JsonName(\"a\")] public List<B> X; }\npublic class B { public int Two() => 2; }";
        Assert.Empty(Run(source, out var driver));

        // The driver of the first run has to be used again, since a new one has no cache. The
        // added line break moves every declaration down, so the test also fails if positions get
        // into the cached model.
        var result = driver.RunGenerators(Compile("\n" + source.Replace("=> 2", "=> 1 + 1"))).GetRunResult().Results[0];

        Assert.Equal(["A.g.cs", "B.g.cs", "RecordReaders.g.cs"], result.GeneratedSources.Select(generated => generated.HintName));
        // Comparing the text wouldn't be enough, as equal text can also be generated again. Cached
        // means that the output step didn't run.
        Assert.All(
            result.TrackedOutputSteps.SelectMany(step => step.Value).SelectMany(run => run.Outputs),
            output => Assert.Equal(IncrementalStepRunReason.Cached, output.Reason));
    }

    private static IEnumerable<Diagnostic> Run(string records, out GeneratorDriver driver)
    {
        // Step tracking is off by default, and without it TrackedOutputSteps would be empty.
        // Drivers are immutable: RunGenerators returns a new one that holds the results, and that
        // one must be kept.
        driver = CSharpGeneratorDriver.Create(
                [new RecordGenerator().AsSourceGenerator()],
                driverOptions: new GeneratorDriverOptions(IncrementalGeneratorOutputKind.None, trackIncrementalGeneratorSteps: true))
            .RunGenerators(Compile(records));
        return driver.GetRunResult().Diagnostics;
    }

    /// <summary>
    /// Each call parses a new tree, so the two runs share no syntax nodes and reuse must come from
    /// comparing the generator's own values.
    /// </summary>
    private static CSharpCompilation Compile(string records) => CSharpCompilation.Create(
        "Records",
        [CSharpSyntaxTree.ParseText(Head + records, path: "Records.cs")],
        ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(file => MetadataReference.CreateFromFile(file)),
        new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
}
