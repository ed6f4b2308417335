/*
 * Reads the tree files of a folder, compiles them into the trees table and checks the config that
 * behaviours give to those trees. All files are read first, because any tree may use another as a
 * part, and the config is checked last, because it is compared with the variables of the compiled
 * trees. Problems are gathered in one list and handed to the caller at the end.
 */
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Characters;

/// <summary>The behaviour trees as they are written, in XML. See content/design/characters/trees/README.md.</summary>
public static class AuthoredTrees
{
    /// <summary>
    /// Pairs each config table with the variable types it may set. Both SharedDouble and
    /// SharedFloat are set through "double", so a SharedFloat named under "int" is reported.
    /// </summary>
    private static readonly (string Table, string[] Kinds)[] ConfigKinds =
    [
        ("bool", ["BehVar.SharedBool"]),
        ("int", ["BehVar.SharedInt"]),
        ("double", ["BehVar.SharedDouble", "BehVar.SharedFloat"]),
        ("string", ["BehVar.SharedString"]),
    ];

    /// <summary>Puts the compiled trees into the tables, and checks the settings that behaviours give them.</summary>
    public static void CompileInto(
        RawNode tables, AuthoredContent content, List<ContentProblem> problems, string folder = AuthoredContent.DesignFolder)
    {
        var files = new Dictionary<string, TreeFile>();
        foreach (var path in content.TreeFiles(folder))
            files[Path.GetFileNameWithoutExtension(path)] = new TreeFile(content.NameOf(path), File.ReadAllText(path));

        var found = new ProblemList();
        var trees = tables.TryGetNode(AuthoredContent.TreesTable);
        // A file whose name starts with an underscore is only a part: it stays in files for others
        // to use but gets no entry of its own.
        foreach (var (id, file) in files.Where(static file => !file.Key.StartsWith('_')))
            trees[id] = TreeCompiler.Compile(file, files, found);
        foreach (var behaviour in tables.TryGetNode("behaviours").GetNodes())
        {
            // Settings for a tree that has no file here are passed over, not reported.
            foreach (var (id, settings) in behaviour.TryGetNode("trees").Where(entry => files.ContainsKey(entry.Key)))
                CheckConfig(id, trees.TryGetNode(id), (settings as RawNode)?.TryGetNode("config") ?? [], content.Origins, found);
        }

        problems.AddRange(found.All);
    }

    private static void CheckConfig(string treeId, RawNode tree, RawNode config, Origins origins, ProblemList problems)
    {
        foreach (var (table, kinds) in ConfigKinds)
        {
            var declared = tree.GetNodeList("Variables")
                .Where(variable => kinds.Contains(variable.GetString("Type")))
                .Select(static variable => variable.GetString("Name"))
                .ToList();
            foreach (var name in config.TryGetNode(table).Keys.Except(declared))
            {
                // Without a known origin for the name, the problem is placed at the design folder.
                var place = origins.Of(name)?.Place ?? new Place(AuthoredContent.DesignFolder);
                problems.Add(place, $"the tree '{treeId}' has no {table} variable '{name}'{Spelling.Suggest(name, declared)}");
            }
        }
    }
}
