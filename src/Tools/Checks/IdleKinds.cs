/*
 * Compares what the design checker reports as empty tables and unused kinds with the places where
 * they are declared, so that each can be told with a file and line. The constructor reads the
 * sources under src/Model once, and the later searches for families and kinds scan those lines as
 * plain text. Find then drops whatever has a reason beside it, which IdleReason looks up at the
 * place found.
 */
using Murvel.Model.Core;
using Murvel.Shared.Checks;

namespace Murvel.Tools.Checks;

/// <summary>
/// Finds the kinds of rules that the code knows and no content uses, and the tables without a row. A reason beside the family holds for
/// all of its kinds.
/// </summary>
public sealed class IdleKinds
{
    private readonly string _root;
    private readonly string _contentFolder;
    private readonly List<(string Path, string[] Lines)> _sources;

    /// <summary>A game that was installed without its source knows no places.</summary>
    public IdleKinds(string contentFolder)
    {
        (_root, _contentFolder) = (Path.GetDirectoryName(contentFolder)!, contentFolder);
        string model = Path.Combine(_root, "src", "Model");
        var files = Directory.Exists(model) ? Directory.GetFiles(model, "*.cs", SearchOption.AllDirectories) : [];
        _sources = [.. files.Select(path => (Path.GetRelativePath(_root, path), File.ReadAllLines(path)))];
    }

    /// <summary>
    /// A family is tested first, so a reason at its declaration silences its kinds together; the
    /// last filter tests the place of each table or kind on its own.
    /// </summary>
    public IEnumerable<(Place Place, string What)> Find(DesignChecker design) =>
        design.EmptyTables.Select(table => (FindTable(table), $"the table '{table}', which is empty"))
            .Concat(design.UnusedKinds.Where(family => !IdleReason.IsGiven(_root, FindFamily(family.Key))).SelectMany(family =>
                family.Select(kind => (FindKind(family.Key, kind), $"the kind '{kind}' of {family.Key.Name}"))))
            .Where(idle => !IdleReason.IsGiven(_root, idle.Item1));

    private static bool Declares(string line, Type type) => line.Contains($"class {type.Name}") || line.Contains($"interface {type.Name}");

    /// <summary>An attribute with many keys takes several lines.</summary>
    private static string ReadAttribute(string[] lines, int start)
    {
        // The attribute runs to the first line that ends with its bracket, so a comment behind
        // that bracket would make the search run on.
        int end = Array.FindIndex(lines, start, line => line.EndsWith(']'));
        return string.Concat(lines[start..(end + 1)]);
    }

    private Place FindTable(string table)
    {
        string? path = Directory.GetFiles(Path.Combine(_contentFolder, "design"), table + ".json", SearchOption.AllDirectories).FirstOrDefault();
        return new Place(path is null ? "content/design" : Path.GetRelativePath(_root, path), 2, 1);
    }

    /// <summary>
    /// The attribute and the class or interface are on different lines: the place is that of the
    /// attribute, but the name is read from the next line that starts with "public ".
    /// </summary>
    private Place FindFamily(Type family) => FindLine((lines, i) =>
        lines[i].StartsWith("[TypeFamily(") && Declares(lines.Skip(i + 1).First(line => line.StartsWith("public ")), family));

    /// <summary>
    /// The quotes around the kind keep "run" from matching a key "runner". The place is the
    /// attribute's first line, even if the key stands further down.
    /// </summary>
    private Place FindKind(Type family, string kind) => FindLine((lines, i) =>
        lines[i].StartsWith($"[TypeKey<{family.Name}>(") && ReadAttribute(lines, i).Contains($"\"{kind}\""));

    private Place FindLine(Func<string[], int, bool> isWanted)
    {
        foreach (var (path, lines) in _sources)
        {
            for (int i = 0; i < lines.Length; i++)
                if (isWanted(lines, i))
                    return new Place(path, i + 1, 1);
        }

        // Without a match the search still gives a place, so the finding is told rather than lost.
        return new Place("src/Model");
    }
}
