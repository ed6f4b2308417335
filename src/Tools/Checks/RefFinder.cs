using System.Text.RegularExpressions;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Checks;

/// <summary>Finds where content and code name something. In the design data that is also where a formula makes the name.</summary>
/// <param name="root">The folder that holds <c>content</c> and <c>src</c>.</param>
/// <param name="name">An id, a term or an address.</param>
public sealed class RefFinder(string root, string name)
{
    /// <summary>What is searched as it stands, by folder.</summary>
    private static readonly (string Path, string[] Extensions)[] FileMasks =
        [("content", [".xml", ".txt", ".md"]), ("content/text", [".json"]), ("src", [".cs", ".xml", ".json"]), ("tests", [".cs", ".xml", ".json"]), ("docs", [".md"])];

    /// <summary>Characters of a line that are shown.</summary>
    private const int LongestText = 160;

    private readonly Regex _mention = new($@"(?<![\w/]){Regex.Escape(name)}(?![\w/])");

    /// <summary>Each place with what is written there.</summary>
    public IReadOnlyList<(Place Place, string Text)> Find()
    {
        var content = new AuthoredContent(Path.Combine(root, "content"));
        var found = new HashSet<(Place Place, string Text)>();
        Search(content.ReadTables(), content.Origins, "", found);
        foreach (var (folder, extensions) in FileMasks)
        {
            var files = Directory.EnumerateFiles(Path.Combine(root, folder), "*", SearchOption.AllDirectories)
                .Where(file => extensions.Contains(Path.GetExtension(file)) && !file.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"));
            found.UnionWith(files.AsParallel().SelectMany(Search));
        }

        return [.. found.OrderBy(static place => place.Place.File, StringComparer.Ordinal).ThenBy(static place => place.Place.Line)];
    }

    private IEnumerable<(Place Place, string Text)> Search(string path)
    {
        var (file, line) = (Path.GetRelativePath(root, path).Replace('\\', '/'), 0);
        foreach (var text in File.ReadLines(path))
        {
            line++;
            if (_mention.Match(text) is { Success: true } mention)
                yield return (new Place(file, line, mention.Index + 1), text.Trim() is { Length: > LongestText } all ? all[..LongestText] + "…" : text.Trim());
        }
    }

    /// <param name="path">The keys that lead to the value.</param>
    private void Search(object? value, Origins origins, string path, HashSet<(Place Place, string Text)> found)
    {
        switch (value)
        {
            case RawNode node:
                foreach (var (key, child) in node)
                {
                    Search(key, origins, path, found);
                    Search(child, origins, $"{path}/{key}", found);
                }

                break;
            case RawList list:
                list.ForEach(child => Search(child, origins, path, found));
                break;
            case string text when _mention.IsMatch(text) && origins.Of(text) is { } place:
                found.Add((place.Place, $"{path.TrimStart('/')}: {text}"));
                break;
        }
    }
}
