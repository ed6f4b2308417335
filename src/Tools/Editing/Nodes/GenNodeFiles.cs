using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>Nodes of the database as files of the design data, one each.</summary>
public static class GenNodeFiles
{
    public const string Table = "location_gen_nodes";

    public static string FileOf(string name) => $"{Table}.{GenNode.NodeName2FileName(name)}";

    public static string TextOf(string name, RawNode node) => JSONUtil.ToJsonText(new RawNode { [name] = node }, minify: false) + "\n";

    /// <exception cref="FormatException">A name can't be that of a file, or two names have the same file.</exception>
    public static void Check(IReadOnlyCollection<string> names)
    {
        foreach (var name in names.Where(static name => name.Length == 0 || name[0] == '_' || name.IndexOfAny(['/', '\\', '$']) >= 0))
            throw new FormatException($"a node can't be called '{name}': its file is named after it");
        foreach (var file in names.GroupBy(FileOf, StringComparer.OrdinalIgnoreCase).Where(static file => file.Count() > 1))
            throw new FormatException($"the nodes {string.Join(" and ", file.Select(static name => $"'{name}'"))} would both be written to {file.Key}");
    }

    /// <summary>Writes all nodes into a folder, or none if one can't be written.</summary>
    /// <exception cref="FormatException">See <see cref="Check"/>.</exception>
    public static void Write(string folder, IReadOnlyDictionary<string, RawNode> nodes)
    {
        Check([.. nodes.Keys]);

        // Whatever can't be written as JSON fails before the first file is touched.
        var texts = nodes.Select(static entry => (File: FileOf(entry.Key), Text: TextOf(entry.Key, entry.Value))).ToList();
        Directory.CreateDirectory(folder);
        foreach (var (file, text) in texts)
            Replace(Path.Combine(folder, file), text);
    }

    /// <summary>Whoever reads the file meanwhile finds the old text or the new one.</summary>
    public static void Replace(string path, string text)
    {
        File.WriteAllText(path + ".new", text);
        File.Move(path + ".new", path, overwrite: true);
    }
}
