/*
 * Gathers every name written in content files, design tables and texts of the code, then reports
 * the sounds, effects and components that are missing from that set. The constructor fills the
 * names and the beginnings of names; Find only reads them, and expects the same tables, folder and
 * code use. Matching is by text alone, so a mention anywhere counts as a use, even one in an
 * unrelated file.
 */
using System.Text.RegularExpressions;
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Checks;

/// <summary>Finds the sounds, effects and components that neither the content nor the code names.</summary>
public sealed partial class IdleNames
{
    /// <summary>
    /// The ids of these tables are what Find tests, so the constructor mustn't count them as names
    /// merely for being keys here.
    /// </summary>
    private static readonly string[] NamedTables = ["audio_views", "fx_views"];

    private readonly HashSet<string> _names;
    /// <summary>
    /// Beginnings from which code puts names together; an id that starts with one counts as named.
    /// </summary>
    private readonly List<string> _beginnings;

    public IdleNames(RawNode tables, string contentFolder, CodeUse use)
    {
        // The design data isn't read as text here but comes through the tables, where an entry's
        // own key can be told from a mention.
        var files = Directory.GetFiles(contentFolder, "*.*", SearchOption.AllDirectories).Where(path => path.EndsWith(".xml") || path.EndsWith(".txt"));
        _names = [.. files.SelectMany(path => NamesIn(File.ReadAllText(path))), .. use.Texts.SelectMany(NamesIn)];
        foreach (var (table, entries) in tables)
            Collect(entries, isTable: NamedTables.Contains(table));
        // At least two underscores are needed: "ui_click_" counts as a beginning, while "ui_"
        // would cover too many ids.
        _beginnings = [.. use.Texts.Where(text => text.EndsWith('_') && text.Count(letter => letter == '_') > 1).Distinct()];
    }

    public IEnumerable<(Place Place, string What)> Find(AuthoredContent content, RawNode tables, string contentFolder, CodeUse use)
    {
        foreach (string table in NamedTables)
            foreach (string id in tables.GetNode(table).Keys.Where(id => !IsNamed(id)))
                yield return (content.Origins.Of(id)?.Place ?? new Place("content/design"), $"'{id}' of {table}");

        string root = Path.GetDirectoryName(contentFolder)!;
        foreach (string path in Directory.GetFiles(Path.Combine(contentFolder, "templates", "fx"), "*.xml", SearchOption.AllDirectories))
        {
            // The address is the path below templates without ".xml", with forward slashes on any
            // system, as in fx/smoke.
            string address = Path.GetRelativePath(Path.Combine(contentFolder, "templates"), path)[..^4].Replace('\\', '/');
            // A bare file name is enough, since a longer text such as a formula may name the
            // effect without its folder.
            if (!IsNamed(address) && !IsNamed(Path.GetFileNameWithoutExtension(path)))
                yield return (new Place(Path.GetRelativePath(root, path), 1, 1), $"the effect {address}");
        }

        var components = typeof(GameManager).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(Component)) && !type.IsAbstract).ToList();
        var classes = FindClasses(root);
        // A component that another one derives from directly is left out, as it is in use through
        // that class.
        foreach (var type in components.Where(type => !_names.Contains(type.Name) && !use.IsMade(type) && !components.Exists(other => other.BaseType == type)))
            yield return (classes[type.Name].FirstOrDefault(new Place("src/Client")), $"the component {type.Name}");
    }

    /// <summary>A game that was installed without its source has none.</summary>
    private static ILookup<string, Place> FindClasses(string root)
    {
        string folder = Path.Combine(root, "src", "Client");
        var files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories) : [];
        // Line numbers count from 1, while the index of Select counts from 0.
        var lines = files.SelectMany(path => File.ReadLines(path).Select((text, i) => (Text: text, Place: new Place(Path.GetRelativePath(root, path), i + 1, 1))));
        return lines.Select(line => (Class: Class().Match(line.Text).Groups[1].Value, line.Place)).Where(found => found.Class.Length > 0)
            .ToLookup(found => found.Class, found => found.Place);
    }

    private static IEnumerable<string> NamesIn(string text) => Name().Matches(text).Select(match => match.Value);

    /// <summary>
    /// The match begins at the start of a line, so indented classes aren't found and their
    /// components fall back to the folder src/Client.
    /// </summary>
    [GeneratedRegex(@"^(?:public|internal) [a-z ]*class (\w+)")]
    private static partial Regex Class();

    /// <summary>
    /// Parts joined by slashes make one name: "fx/smoke" yields just that, not "fx" and "smoke" as
    /// well.
    /// </summary>
    [GeneratedRegex(@"@?\w+(?:/@?\w+)*")]
    private static partial Regex Name();

    private bool IsNamed(string id) => _names.Contains(id) || _beginnings.Exists(id.StartsWith);

    /// <summary>An entry of a table doesn't name itself.</summary>
    private void Collect(object? value, bool isTable = false)
    {
        if (value is string text)
            _names.UnionWith(NamesIn(text));
        foreach (var element in value as RawList ?? [])
            Collect(element);
        foreach (var (key, child) in value as RawNode ?? [])
        {
            // Only the top level of a named table is skipped. The call for each child leaves
            // isTable false, so keys further down count as names again.
            if (!isTable)
                _names.Add(key);
            Collect(child);
        }
    }
}
