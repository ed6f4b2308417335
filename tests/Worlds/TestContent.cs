using System.Collections.Concurrent;
using Murvel.Model.Core;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Worlds;

/// <summary>The game's real content, read once for all tests.</summary>
public static class TestContent
{
    private static readonly ConcurrentDictionary<string, Lazy<References>> Loaded = new();
    private static readonly Lazy<(AuthoredContent Content, RawNode Tables, RawNode Texts)> Written = new(Read);

    public static string Folder { get; } = FindFolder();

    /// <summary>The design data as a tree; it is shared, so leave it as it is.</summary>
    public static RawNode Tables => Written.Value.Tables;

    /// <summary>All texts by term, and there by language.</summary>
    public static RawNode Texts => Written.Value.Texts;

    public static References References => Load(null);

    /// <summary>The design data with a fixture laid over it: objects are joined, other values replace, and "$remove" removes.</summary>
    public static References Load(string? design) =>
        Loaded.GetOrAdd(design ?? "{}", fixture => new Lazy<References>(() => References.Load(LayOver(fixture)))).Value;

    /// <summary>What the checker says of the content with a fixture laid over it. Places in the fixture begin with "fixture".</summary>
    public static List<ContentProblem> Check(string design)
    {
        var tables = LayOver(design);
        lock (Written)
            return new DesignChecker(Written.Value.Content, tables, Texts).Problems;
    }

    /// <summary>The tree of the design data with a fixture laid over it.</summary>
    public static RawNode LayOver(string design)
    {
        var content = Written.Value.Content;
        lock (Written)
        {
            try
            {
                var fixture = content.ReadText("fixture", design);
                content.ThrowProblems();
                return LayOver(Tables, fixture!);
            }
            finally
            {
                content.Problems.Clear();
            }
        }
    }

    private static RawNode LayOver(RawNode below, RawNode above)
    {
        var joined = new RawNode(below.Count);
        foreach (var (key, value) in below)
            joined.Add(key, value);
        foreach (var (key, value) in above)
        {
            if (value is "$remove")
                joined.Remove(key);
            else
                joined[key] = value is RawNode child && joined.GetValueOrDefault(key) is RawNode old ? LayOver(old, child) : value;
        }

        return joined;
    }

    private static (AuthoredContent, RawNode, RawNode) Read()
    {
        var content = new AuthoredContent(Folder);
        var (tables, texts) = (content.ReadTables(), content.ReadTexts());
        content.ThrowProblems();
        return (content, tables, texts);
    }

    private static string FindFolder()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            if (Directory.Exists(Path.Combine(at.FullName, "content", AuthoredContent.DesignFolder)))
                return Path.Combine(at.FullName, "content");
        }

        throw new DirectoryNotFoundException("There is no content above " + AppContext.BaseDirectory);
    }
}
