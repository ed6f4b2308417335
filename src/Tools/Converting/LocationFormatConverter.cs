/*
 * Turns the text of one description into files of the newest format, keyed by file name. Convert
 * takes one of two ways: a root marked IsDbPath is a tree that SplitGenNodeDb breaks into one file
 * per node, without any version steps, while any other root goes to ConvertLocation, which runs
 * the steps from its own version upwards. Both ways end in IsReadable, and a result is returned
 * only if that finds nothing wrong.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Converting;

/// <summary>Brings descriptions of locations to the version that the game reads. What fails is told with its place, and left alone.</summary>
public static class LocationFormatConverter
{
    /// <summary>
    /// The index is the version that a step starts from: Steps[5] leads from 5 to 6, and the
    /// length, 7, is the newest version. So the order must have no gaps, and a new step goes at the
    /// end.
    /// </summary>
    private static readonly Func<BaseConverter>[] Steps =
    [
        static () => new Converter_0_1(), static () => new Converter_1_2(), static () => new Converter_2_3(), static () => new Converter_3_4(),
        static () => new Converter_4_5(), static () => new Converter_5_6(), static () => new Converter_6_7(),
    ];

    /// <param name="name">Of the file, for messages.</param>
    /// <returns>What it becomes, by the names of the files; nothing if it can't be converted, and a problem more.</returns>
    public static Dictionary<string, RawNode> Convert(string name, string text, List<ContentProblem> problems)
    {
        var origins = new Origins();
        if (SourceReader.Read(new SourceFile(name, text), origins, problems) is not { } root)
            return [];

        try
        {
            if (root.GetBool("IsDbPath"))
            {
                var files = SplitGenNodeDb(root);
                // All stops at the first node that fails, so the problems of later nodes are not
                // told in the same run, and one bad node holds back every file.
                return files.Values.All(file => IsReadable(file.GetNodes().Single(), origins, problems)) ? files : [];
            }
        }
        catch (FormatException error)
        {
            problems.Add(new ContentProblem(new Place(name), error.Message));
            return [];
        }

        return ConvertLocation(name, root, origins, problems) is { } converted ? new() { [Path.GetFileName(name)] = converted } : [];
    }

    private static RawNode? ConvertLocation(string name, RawNode root, Origins origins, List<ContentProblem> problems)
    {
        var version = LocationDescription.GetFormatVersion(root);
        if (version is < 0 || version > Steps.Length)
        {
            problems.Add(new ContentProblem(origins.Of(root, "format_version")?.Place ?? new Place(name), version < 0
                ? "this is no description of a location: it has neither \"generation_layers\" nor \"gen_root_item\""
                : $"the format version {version} is newer than {Steps.Length}, which the game reads"));
            return null;
        }

        // A root of version 5 gets the last two steps, and one of version 7 gets none and is only
        // checked. The steps change the root in place, so after a failure it may be half converted
        // and is dropped by returning null.
        foreach (var make in Steps[version..])
        {
            var step = make();
            try
            {
                step.Convert(root);
            }
            catch (InvalidDataException error)
            {
                var place = origins.Of(step.Current)?.Place ?? new Place(name);
                problems.Add(new ContentProblem(place, $"from version {step.FormatVersion - 1} to {step.FormatVersion}: {error.Message}"));
                return null;
            }
        }

        if (root.GetValueOrDefault("gen_root_item") is RawNode tree)
            return IsReadable(tree, origins, problems) ? root : null;
        problems.Add(new ContentProblem(origins.Of(root, "gen_root_item")?.Place ?? new Place(name), "\"gen_root_item\" is missing or no object"));
        return null;
    }

    /// <summary>Has the generator build the tree, whose references may lead to nodes that are converted later.</summary>
    private static bool IsReadable(RawNode tree, Origins origins, List<ContentProblem> problems)
    {
        // Each name that a target_node gives is entered as a node with nothing but that name, so
        // that the builder has an entry for it. A name that occurs twice just replaces its entry.
        var targets = new RawNode();
        RawNodeExtension.ForEachJsonConditional(tree, null, (_, part) =>
        {
            if (part.GetValueOrDefault("target_node") is string target)
                targets[target] = new RawNode { ["name"] = target };
            return false;
        });
        var subject = tree.GetString("name") is [_, ..] own ? own : "gen_root_item";
        var found = DesignChecker.CheckPiece(subject, tree, origins, copy => GenNode.Builder(copy, new GenNodesDatabase(targets)));
        problems.AddRange(found);
        return found.Count == 0;
    }

    /// <summary>The nodes of an old database, which was one tree whose folders are nodes too. Each becomes a file of its own.</summary>
    private static Dictionary<string, RawNode> SplitGenNodeDb(RawNode root)
    {
        var nodes = new Dictionary<string, RawNode>();
        foreach (var child in root.GetNodeList("items"))
            ConvertGenNodesDBNode(child, dbPath: "", nodes);
        GenNodeFiles.Check(nodes.Keys);
        return nodes.ToDictionary(static entry => GenNodeFiles.FileOf(entry.Key), static entry => new RawNode { [entry.Key] = entry.Value });
    }

    /// <summary>
    /// Folders add their name to the path and drop out themselves: node c in folder b in folder a
    /// gets the DbPath "a/b", and a node at the top gets an empty one. The names are the keys of
    /// the result, so they must differ across all folders, not just within one.
    /// </summary>
    private static void ConvertGenNodesDBNode(RawNode node, string dbPath, Dictionary<string, RawNode> nodes)
    {
        var name = node.GetString("name");
        if (node.GetBool("IsDbPath"))
        {
            foreach (var child in node.GetNodeList("items"))
                ConvertGenNodesDBNode(child, dbPath.Length == 0 ? name : $"{dbPath}/{name}", nodes);
            return;
        }

        node["DbPath"] = dbPath;
        if (!nodes.TryAdd(name, node))
            throw new FormatException($"two nodes are called '{name}'");
    }
}
