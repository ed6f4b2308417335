using System.Text.RegularExpressions;
using Murvel.Platform.Templates;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Checks;

/// <summary>
/// Finds where content and code name something. In the design data that is also where a formula makes the name. It is written as
/// settings: <c>refs</c> are those of the command.
/// </summary>
[Authored]
public sealed class RefFinder
{
    /// <summary>Characters of a line that are shown.</summary>
    private const int LongestText = 160;

    /// <summary>Ids, terms and addresses.</summary>
    public List<string> Assets { get; set; } = [];

    /// <summary>Each adds places.</summary>
    public List<SearchDef> SearchDefs { get; set; } = [];

    /// <summary>Leaves out what a single place names, which is mostly where it is defined.</summary>
    public bool SkipIfOnce { get; set; }

    public int Threads { get; set; } = 4;

    /// <summary>The places that name each asset, with what is written there.</summary>
    /// <param name="root">The folder that holds <c>content</c>.</param>
    /// <exception cref="DirectoryNotFoundException">One that is to be searched is missing.</exception>
    public ILookup<string, (Place Place, string Text)> Find(string root)
    {
        var mentions = Assets.Distinct().Select(static name => (name, new Regex($@"(?<![\w/]){Regex.Escape(name)}(?![\w/])"))).ToList();
        var found = ReadLines(root).SelectMany(line => Find(mentions, line)).Distinct().ToLookup(static place => place.Name);
        return found.Where(places => !SkipIfOnce || places.Count() > 1).SelectMany(static places => places)
            .OrderBy(static place => place.Place.File, StringComparer.Ordinal).ThenBy(static place => place.Place.Line)
            .ThenBy(static place => place.Text, StringComparer.Ordinal)
            .ToLookup(static place => place.Name, static place => (place.Place, place.Text));
    }

    private static IEnumerable<(string Name, Place Place, string Text)> Find(List<(string Name, Regex Mention)> mentions, Line line) =>
        from wanted in mentions
        let found = wanted.Mention.Match(line.Text)
        where found.Success
        select (wanted.Name, line.Keys is null ? line.Place with { Column = found.Index + 1 } : line.Place, line.ToString());

    private ParallelQuery<Line> ReadLines(string root)
    {
        var content = new AuthoredContent(Path.Combine(root, "content"));
        var values = ReadValues(content.ReadTables(), content.Origins, "").ToList();
        return SearchDefs.SelectMany(def => def.FindFiles(root)).Distinct().Where(static file => !IsDesign(file)).ToList()
            .AsParallel().WithDegreeOfParallelism(Threads)
            .SelectMany(file => File.ReadLines(Path.Combine(root, file)).Select((text, i) => new Line(new Place(file, i + 1), text)))
            .Concat(values.AsParallel())
            .Where(line => SearchDefs.Exists(def => def.Takes(line.Place.File, line.Text)));
    }

    /// <summary>It is read as values.</summary>
    private static bool IsDesign(string file) => file.StartsWith($"content/{AuthoredContent.DesignFolder}/") && file.EndsWith(".json");

    /// <summary>The keys and texts of the design data, whose formulas have been worked out.</summary>
    private static IEnumerable<Line> ReadValues(object? value, Origins origins, string keys) => value switch
    {
        RawNode node => node.SelectMany(pair => ReadValues(pair.Key, origins, keys).Concat(ReadValues(pair.Value, origins, $"{keys}/{pair.Key}".TrimStart('/')))),
        RawList list => list.SelectMany(child => ReadValues(child, origins, keys)),
        string text when origins.Of(text) is { } origin => [new Line(origin.Place, text, keys)],
        _ => [],
    };

    /// <param name="Keys">Those that lead to a value of the design data.</param>
    private sealed record Line(Place Place, string Text, string? Keys = null)
    {
        public override string ToString() =>
            Keys is not null ? $"{Keys}: {Text}" : Text.Trim() is { Length: > LongestText } all ? all[..LongestText] + "…" : Text.Trim();
    }
}
