using System.Xml.Linq;
using Murvel.Client.Characters;
using Murvel.Shared.Authoring;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Playing;

/// <summary>A small tree that shows what some tasks do.</summary>
/// <param name="Topic">The folder that it is in.</param>
/// <param name="Name">Of its file. <c>NAME.PART.xml</c> is a further tree for the same body.</param>
/// <param name="Hint">What to look at: the comment above the tree.</param>
/// <param name="Body">The avatar that it runs on, from the attribute <c>body</c>.</param>
public sealed record BehaviourExample(string Topic, string Name, string Hint, string Body)
{
    private const string DefaultBody = "mur_npc_odo";

    private static string Folder => Path.Combine(GameContent.ToolsFolder, "behaviours");

    public static IEnumerable<BehaviourExample> ReadAll() =>
        from path in Directory.EnumerateFiles(Folder, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        let name = Path.GetFileNameWithoutExtension(path)
        where !name.Contains('.')
        select Read(Path.GetFileName(Path.GetDirectoryName(path))!, name, XDocument.Load(path));

    /// <summary>The trees by name, the one that begins first.</summary>
    public IEnumerable<(string Name, TreeFile File)> ReadTrees() =>
        from path in Directory.EnumerateFiles(Path.Combine(Folder, Topic), $"{Name}.*").Order(StringComparer.Ordinal)
        let name = Path.GetFileNameWithoutExtension(path)
        orderby name.Length
        select (name, new TreeFile(Path.GetFileName(path), File.ReadAllText(path)));

    /// <summary>The game's own trees, whose parts the examples may use.</summary>
    public static Dictionary<string, TreeFile> ReadParts() => new AuthoredContent(LocalPath.AssetsPath).TreeFiles()
        .ToDictionary(static path => Path.GetFileNameWithoutExtension(path), static path => new TreeFile(Path.GetFileName(path), File.ReadAllText(path)));

    private static BehaviourExample Read(string topic, string name, XDocument written) => new(
        topic, name, string.Join(' ', written.Nodes().OfType<XComment>().Select(static comment => comment.Value.Trim())),
        (string?)written.Root!.Attribute("body") ?? DefaultBody);
}
