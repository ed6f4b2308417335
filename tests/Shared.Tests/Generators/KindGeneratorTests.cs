/*
 * Runs KindGenerator on small sources compiled in memory and checks its diagnostics or the code it
 * makes. Each source is the shared Head followed by the classes of the test. Run returns the
 * generator's diagnostics if there are some, and otherwise the compile errors of the source
 * together with the generated code, so an empty result means both steps passed.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Murvel.Shared.Generators;

namespace Murvel.Shared.Tests.Generators;

/// <summary>A registered class that the game couldn't make is an error where it stands.</summary>
public class KindGeneratorTests
{
    /// <summary>
    /// IFruit lists what its classes may be constructed with, while IStone deliberately has no
    /// family. OakData keeps the state of "oak" and "elm" but not "ash", which the last row below
    /// needs. The empty line at the end makes the classes start on a line of their own.
    /// </summary>
    private const string Head = """
        using Murvel.Shared.Factories;
        using Murvel.Shared.Serialization;
        [TypeFamily(typeof(string), typeof(IFruit), typeof(double))] public interface IFruit;
        public interface IStone;
        [TypeFamily(typeof(TreeData))] public abstract class Tree;
        public class TreeData;
        [RecordKind("oak", "oak", "elm")] public class OakData : TreeData;

        """;

    /// <summary>
    /// In the first row only "green" collides, and the error stands at the second class. A
    /// constructor may leave out arguments of the family but not reorder them, so (double, string)
    /// fails. In the last row "elm" is covered by OakData, so "ash" alone is reported.
    /// </summary>
    [Theory]
    [InlineData("[TypeKey<IFruit>(\"red\", \"green\")] public class Apple : IFruit;\n[TypeKey<IFruit>(\"green\")] public class Pear : IFruit;",
        "2: Apple and Pear both are the IFruit \"green\"")]
    [InlineData("[TypeKey<IFruit>(\"green\")] public class Pear;", "1: 'Pear' does not derive from 'IFruit'")]
    [InlineData("[TypeKey<IStone>(\"green\")] public class Jade : IStone;",
        "1: 'Jade' can't be made: 'IStone' has no [TypeFamily] that tells what its classes are made with")]
    [InlineData("[TypeKey<IFruit>(\"green\")] public class Pear(double size, string name) : IFruit;",
        "1: 'Pear' can't be made: it needs a public constructor that takes some of (String, IFruit, Double), in this order")]
    [InlineData("[TypeKey<IFruit>(\"green\")] public abstract class Pear : IFruit;",
        "1: 'Pear' can't be made: it needs a public constructor that takes some of (String, IFruit, Double), in this order")]
    [InlineData("[TypeKey<Tree>(\"elm\", \"ash\")] public class Ash(OakData data) : Tree;",
        "1: 'Ash' is given no 'OakData' to keep its state in: name \"ash\" in the [RecordKind] of that record")]
    public void AMistakeIsReportedWhereItStands(string classes, string expected)
    {
        // Single also proves that one mistake doesn't set off further errors.
        var error = Assert.Single(Run(classes, out _));

        // Roslyn counts lines from 0. Head splits into 8 pieces, so the first line of the classes
        // has index 7, and 7 + 2 - 8 = 1. The formula follows Head when lines are added to it.
        int line = error.Location.GetLineSpan().StartLinePosition.Line + 2 - Head.Split('\n').Length;
        Assert.Equal(expected, $"{line}: {error.GetMessage()}");
    }

    [Fact]
    public void AConstructorIsGivenWhatItNeeds()
    {
        Assert.Empty(Run("[TypeKey<IFruit>(\"green\")] public class Pear(Pear parent, double size) : IFruit;", out string code));

        // The indexes are positions in the family's list, not in the constructor: the string at 0
        // is skipped, the parent is 1 and the size 2. A parameter of the derived type Pear is
        // accepted for IFruit and cast.
        Assert.Contains("new global::Pear((global::Pear)given[1]!, (double)given[2]!)", code, StringComparison.Ordinal);
    }

    private static IEnumerable<Diagnostic> Run(string classes, out string code)
    {
        // The assemblies that the test process itself runs with serve as references, so the
        // attributes in Head resolve to the real ones.
        var compilation = CSharpCompilation.Create(
            "Kinds",
            [CSharpSyntaxTree.ParseText(Head + classes, path: "Kinds.cs")],
            ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
                .Select(file => MetadataReference.CreateFromFile(file)),
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        // The updated compilation contains the generated trees; checking the first one would miss
        // errors in them.
        var result = CSharpGeneratorDriver.Create(new KindGenerator()).RunGeneratorsAndUpdateCompilation(compilation, out var made, out _).GetRunResult();
        code = string.Concat(result.GeneratedTrees);

        // What is generated for classes without mistakes compiles.
        return result.Diagnostics.Length > 0 ? result.Diagnostics : made.GetDiagnostics().Where(found => found.Severity == DiagnosticSeverity.Error);
    }
}
