/*
 * Checks a content folder in two stages that share one list of problems. First each JSON file is
 * loaded into _sources and checked by itself; only if that finds nothing are the packages followed
 * from the organizer file to their files and tables. Pack marks the files that packages name, and
 * what remains unmarked at the end is reported. Design checks run for a package once its own lists
 * are in order, with addresses translated back into places in the files.
 */
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Checks;

/// <summary>
/// Checks the packages as they are written and finds everything that is wrong at once: files that are no JSON, files that
/// no package holds, and what the rules of the design data forbid.
/// </summary>
public sealed class ContentChecker
{
    private const string OrganizerFile = "Resources/references_organizer.json";
    private const string DesignFolder = "design";

    private readonly string _contentFolder;
    private readonly List<ContentProblem> _problems = [];
    /// <summary>
    /// Keyed by full path. Lookups need paths made by PathOf or listed under _contentFolder, which
    /// is itself a full path, so that both spell a file alike.
    /// </summary>
    private readonly Dictionary<string, JsonSource> _sources = [];
    private readonly HashSet<string> _packedFiles = [];

    private ContentChecker(string contentFolder) => _contentFolder = Path.GetFullPath(contentFolder);

    /// <summary>The rules for the design data. A new one needs only to be listed here.</summary>
    public static IReadOnlyList<IDesignCheck> DesignChecks { get; } = [new RecipeItemsCheck()];

    public static List<ContentProblem> Check(string contentFolder, IEnumerable<IDesignCheck>? designChecks = null)
    {
        var checker = new ContentChecker(contentFolder);
        checker.CheckFiles();
        // The second stage parses the same files again and relies on their being sound, so any
        // problem from the first stage stops it.
        if (checker._problems.Count == 0)
            checker.Try(checker.PathOf(OrganizerFile), () => checker.CheckPackages(designChecks ?? DesignChecks));
        return checker._problems;
    }

    private void CheckFiles()
    {
        var folders = new[] { DesignFolder, "text" }.Select(folder => Path.Combine(_contentFolder, folder)).Where(Directory.Exists);
        var files = folders.SelectMany(folder => Directory.GetFiles(folder, "*.json", SearchOption.AllDirectories));
        // Sorting keeps the order of reports independent of the file system. The organizer file is
        // appended because it lies outside both folders.
        foreach (var file in files.Order(StringComparer.Ordinal).Append(PathOf(OrganizerFile)))
        {
            if (!File.Exists(file))
            {
                Report(file, "the file is missing");
                continue;
            }

            var source = new JsonSource(NameOf(file), File.ReadAllText(file));
            _sources.Add(file, source);
            source.Check(_problems);
        }
    }

    private void CheckPackages(IEnumerable<IDesignCheck> designChecks)
    {
        var organizer = new ReferencesOrganizerDescription(
            JSONUtil.ReadJsonFileUnwrap(PathOf(OrganizerFile)), PathOf(DesignFolder), dataRoot: "");
        foreach (var package in organizer.Packages.Values)
        {
            // A descriptor takes precedence over a single file, and only a package with a
            // descriptor has tables to check.
            var file = package.FileDescriptor ?? package.SingleFile;
            if (file == null)
                Report(PathOf(OrganizerFile), $"package '{package.Id}' has no files", "packages", package.Id);
            else if (!Pack(PathOf($"{DesignFolder}/{file}")))
                Report(PathOf(OrganizerFile), $"package '{package.Id}': no file '{file}'", "packages", package.Id);
            else if (package.FileDescriptor != null)
                Try(PathOf($"{DesignFolder}/{file}"), () => CheckTables(package, designChecks));
        }

        // Must follow the loop, because the packages fill _packedFiles there, including the files
        // that CheckTables finds through a descriptor.
        foreach (var file in _sources.Keys.Where(file => file != PathOf(OrganizerFile) && !_packedFiles.Contains(file)))
            Report(file, "no package holds this file");
    }

    private void CheckTables(ReferencesPackageDescription package, IEnumerable<IDesignCheck> designChecks)
    {
        var descriptor = PathOf($"{DesignFolder}/{package.FileDescriptor}");
        var lists = JSONUtil.ReadJsonFileUnwrap(descriptor);
        var tables = new Dictionary<string, string>();
        // Problems are counted from here so that faults in an earlier package don't keep this one
        // from its design checks.
        var before = _problems.Count;

        // A file's table is named after the file without its extension, a catalog's after the
        // folder as listed.
        CheckList("files", file => Pack(PathOf($"{DesignFolder}/{file}")), file => Path.GetFileNameWithoutExtension(file));
        CheckList("catalogs", PackCatalog, catalog => catalog);
        if (_problems.Count > before)
            return;

        // Loading waits until the lists are in order, as it reads the files that they name.
        var context = new DesignCheckContext(ReferencesRepository.LoadFromLocal(package), PlaceOf, _problems);
        // Each rule gets its own Try, so one that fails on unexpected data doesn't stop the next.
        foreach (var check in designChecks)
            Try(descriptor, () => check.Check(context));

        void CheckList(string key, Func<string, bool> pack, Func<string, string> tableOf)
        {
            var entries = lists.GetStringList(key);
            for (var i = 0; i < entries.Count; i++)
            {
                // Packing comes before the test for duplicates, so a file whose table is listed
                // twice still counts as held.
                if (!pack(entries[i]))
                    Report(descriptor, $"there is no '{entries[i]}'", key, i);
                else if (!tables.TryAdd(tableOf(entries[i]), PathOf($"{DesignFolder}/{entries[i]}")))
                    Report(descriptor, $"the table '{tableOf(entries[i])}' is listed twice", key, i);
            }
        }

        // A table has a file, or a folder with a file for each entry.
        string PlaceOf(object[] address)
        {
            // The first step of an address names the table. For a table that the descriptor
            // doesn't list, the place is the start of the descriptor.
            if (!tables.TryGetValue((string)address[0], out var path))
                return _sources[descriptor].PlaceOf();
            // For a table in one file the rest of the address is looked up there. For a catalog
            // the second step picks the file: ("recipes", "iron_axe", "cost") leads to "cost" in
            // recipes/iron_axe.json.
            return _sources.TryGetValue(path, out var source)
                ? source.PlaceOf(address.AsSpan(1))
                : _sources[Path.Combine(path, address[1] + ".json")].PlaceOf(address.AsSpan(2));
        }
    }

    private bool PackCatalog(string catalog)
    {
        var folder = PathOf($"{DesignFolder}/{catalog}");
        // Takes only files directly in the folder, whereas CheckFiles also searches subfolders; a
        // file further down is thus reported as unheld unless something else names it. An empty
        // folder passes.
        return Directory.Exists(folder) && Directory.GetFiles(folder, "*.json").All(Pack);
    }

    private bool Pack(string file)
    {
        // The path is noted even if no such file was loaded; the result tells the caller whether
        // one was.
        _packedFiles.Add(file);
        return _sources.ContainsKey(file);
    }

    // Data of another kind than a rule expects must not hide what the other rules find.
    private void Try(string file, Action check)
    {
        try
        {
            check();
        }
        catch (Exception e) when (e is InvalidCastException or KeyNotFoundException or FormatException or ArgumentException)
        {
            Report(file, e.Message);
        }
    }

    /// <summary>
    /// A file without a source, such as a missing one, is reported by name alone, without line and
    /// column.
    /// </summary>
    private void Report(string file, string message, params object[] address) => _problems.Add(new ContentProblem(
        _sources.TryGetValue(file, out var source) ? source.PlaceOf(address) : NameOf(file), message));

    /// <summary>
    /// GetFullPath also resolves "..", so "design/../text/a.json" gives the same key as the file
    /// found under "text".
    /// </summary>
    private string PathOf(string name) => Path.GetFullPath(Path.Combine(_contentFolder, name));

    /// <summary>
    /// Relative to the parent of the content folder, so that names begin with that folder, as in
    /// "content/design/recipes.json", with forward slashes on Windows too.
    /// </summary>
    private string NameOf(string file) =>
        Path.GetRelativePath(Path.GetDirectoryName(_contentFolder) ?? _contentFolder, file).Replace('\\', '/');
}
