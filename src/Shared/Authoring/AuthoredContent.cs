using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Authoring;

/// <summary>
/// The design data and texts as they are written: many files, found by scanning, with families in them. Whatever is wrong in them
/// is collected in <see cref="Problems"/>.
/// </summary>
public sealed class AuthoredContent
{
    public const string DesignFolder = "design";
    public const string TextsFolder = "text/strings";

    /// <summary>The table of the behaviour trees that are written as XML.</summary>
    public const string TreesTable = "behavior_designer_trees";

    private const string DefaultLanguage = "English";

    private readonly string _folder;
    private readonly IReadOnlyDictionary<string, string> _unsaved;
    private readonly FamilyExpander _expander;
    private Scope? _variables;

    /// <param name="unsaved">Texts by the full paths of their files. They count in place of what the files hold.</param>
    public AuthoredContent(string contentFolder, IReadOnlyDictionary<string, string>? unsaved = null)
    {
        _folder = Path.GetFullPath(contentFolder);
        _unsaved = unsaved ?? new Dictionary<string, string>();
        _expander = new FamilyExpander(Origins, Problems);
    }

    public Origins Origins { get; } = new();

    public List<ContentProblem> Problems { get; } = [];

    private Scope Variables => _variables ??= ReadVariables();

    /// <summary>
    /// All tables by their keys. A file belongs to the table that its name begins with, up to the first dot; the files of a table
    /// are joined in the order of their names.
    /// </summary>
    public RawNode ReadTables(string folder = DesignFolder)
    {
        var tables = new RawNode();
        foreach (var path in FilesIn(folder).Where(path => !HoldsVariables(path)))
        {
            if (Expand(Read(path)) is not { } entries)
                continue;

            var key = Origins.Inherit(Path.GetFileName(path).Split('.')[0], entries);
            if (!tables.TryAdd(key, entries))
                Join(tables.GetNode(key), entries);
        }

        AddTreeIds(tables, folder);
        return tables;
    }

    /// <summary>
    /// All texts by term, and there by language. A term's only text may stand alone; it is English. A subfolder holds the texts of
    /// the language that it is named after.
    /// </summary>
    public RawNode ReadTexts(string folder = TextsFolder)
    {
        var (terms, translations) = (new RawNode(), new Translations(Origins, Problems));
        var files = FilesIn(folder).ToLookup(path => Translations.LanguageOf(Path.Combine(_folder, folder), path));
        foreach (var path in files[null])
            Join(terms, Expand(Read(path)) ?? []);

        foreach (var (term, texts) in terms.ToList())
        {
            if (texts is string text)
                terms[term] = new RawNode { [DefaultLanguage] = text };
            else if (texts is not RawNode languages || !languages.ContainsKey(DefaultLanguage) || languages.Values.Any(value => value is not string))
                Report(term, $"the term '{term}' needs a text, or texts by language with one in {DefaultLanguage}");
        }

        foreach (var language in files.Where(static language => language.Key is not null))
        {
            foreach (var path in language)
                translations.Add(terms, language.Key!, Expand(Read(path)) ?? []);
        }

        translations.FillIn(terms, DefaultLanguage);
        foreach (var (term, texts) in terms)
        {
            if (texts is RawNode { Count: > 1 } languages)
                translations.CheckPlaceholders(term, languages, DefaultLanguage);
        }

        return terms;
    }

    /// <summary>One file of the content as it stands, without families.</summary>
    public RawNode? ReadFile(string file) => Read(Path.Combine(_folder, file));

    /// <summary>A text that is written like a file of the design data.</summary>
    public RawNode? ReadText(string name, string text) => Expand(SourceReader.Read(new SourceFile(name, text), Origins, Problems));

    /// <exception cref="InvalidDataException">Something that was read is wrong.</exception>
    public void ThrowProblems()
    {
        if (Problems.Count > 0)
            throw new InvalidDataException(string.Join('\n', Problems));
    }

    /// <summary>The files of the behaviour trees, each named after its tree, and of their parts, whose names begin with "_".</summary>
    public IEnumerable<string> TreeFiles(string folder = DesignFolder) => FilesIn(folder, "*.xml");

    /// <summary>Only the client knows the tasks, and compiles them when the data is packed. The rules need just the ids.</summary>
    private void AddTreeIds(RawNode tables, string folder)
    {
        foreach (var path in TreeFiles(folder).Where(path => !HoldsVariables(path)))
        {
            tables.TryAdd(TreesTable, new RawNode());
            Join(tables.GetNode(TreesTable), new RawNode { [Path.GetFileNameWithoutExtension(path)] = new RawNode() });
        }
    }

    /// <summary>A file as people know it: relative to the folder that the content is in.</summary>
    public string NameOf(string path) => Path.GetRelativePath(Path.GetDirectoryName(_folder) ?? _folder, path).Replace('\\', '/');

    private RawNode? Expand(RawNode? written) => written is null ? null : _expander.Expand(written, Variables) as RawNode;

    /// <summary>Variables may use each other in any order, so each gets its value when it is first asked for.</summary>
    private Scope ReadVariables()
    {
        var written = new RawNode();
        foreach (var path in FilesIn(DesignFolder).Where(HoldsVariables))
            Join(written, Read(path) ?? []);

        var all = Scope.Empty;
        foreach (var (name, value) in written)
            all = new Scope(name, new Lazy<object?>(() => _expander.Expand(value, all)), all);
        return all;
    }

    private void Join(RawNode target, RawNode entries)
    {
        foreach (var (key, value) in entries)
        {
            if (!target.TryAdd(key, value))
                Report(key, $"'{key}' is also defined at {Origins.Of(target, key)}");
        }
    }

    private RawNode? Read(string path)
    {
        var name = NameOf(path);
        if (_unsaved.ContainsKey(path) || File.Exists(path))
            return SourceReader.Read(new SourceFile(name, _unsaved.GetValueOrDefault(path) ?? File.ReadAllText(path)), Origins, Problems);

        Problems.Add(new ContentProblem(new Place(name), "the file is missing"));
        return null;
    }

    private IEnumerable<string> FilesIn(string folder, string pattern = "*.json")
    {
        var path = Path.Combine(_folder, folder);
        var files = Directory.Exists(path) ? Directory.GetFiles(path, pattern, SearchOption.AllDirectories) : [];
        var unsaved = _unsaved.Keys.Where(file => file.StartsWith(path + Path.DirectorySeparatorChar) && file.EndsWith(pattern[1..]));
        return files.Union(unsaved).OrderBy(Path.GetFileNameWithoutExtension, StringComparer.Ordinal).ThenBy(file => file, StringComparer.Ordinal);
    }

    private static bool HoldsVariables(string path) => Path.GetFileName(path).StartsWith('_');

    private void Report(string key, string message) =>
        Problems.Add(new ContentProblem(Origins.Of(key)?.Place ?? new Place(_folder), message));
}
