using System.Text;
using System.Text.RegularExpressions;
using Murvel.Shared.Authoring;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Packages;

/// <summary>
/// Design data as packages, checked and unpacked, and as the files in which it is written. A package file is one JSON
/// object, compressed and masked.
/// </summary>
public static partial class ReferencesRepository
{
    private const string AssetsDirectory = "content";
    private const int SmallestArchive = 12;
    private const int ProbedBytes = 160;

    private static readonly Encoding[] ProbedEncodings = [Encoding.UTF8, Encoding.Unicode, Encoding.BigEndianUnicode];

    private static string? _assetsRootPath;

    /// <summary>The folder with the content. The program that starts may name it; else it is looked for.</summary>
    public static string AssetsRootPath
    {
        get => _assetsRootPath ??= GetAssetsDirectoryRelativeToCurrent();
        set => _assetsRootPath = value;
    }

    /// <summary>The folder where the game may write.</summary>
    public static string DataRootPath { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Murvel");

    /// <summary>The folder with the design data as it is written.</summary>
    public static string ResourcesRootPath => Path.Combine(AssetsRootPath, "design");

    /// <summary>Recognises what a web server may send in place of a package. Works on the bytes as they come.</summary>
    /// <exception cref="InvalidOperationException">The bytes are no package.</exception>
    public static void ValidateBytesArchiveFromExternalSource(byte[] bytes, string resourceName)
    {
        // There may be no texts to update.
        if (bytes.Length < SmallestArchive && resourceName != "localization_strings")
            throw new InvalidOperationException(resourceName + ": archive size is less then minimal");

        foreach (var encoding in ProbedEncodings)
        {
            var text = encoding.GetString(bytes, 0, Math.Min(bytes.Length, ProbedBytes));
            if (text.Contains("<html", StringComparison.OrdinalIgnoreCase) || text.Contains("</html", StringComparison.OrdinalIgnoreCase))
                throw new InvalidOperationException($"{resourceName}: is web html response\n{text}");
            if (JsonKey().IsMatch(text))
                throw new InvalidOperationException($"{resourceName}: is web json<key:value> response\n{text}");
        }
    }

    /// <summary>Reads a package. The given bytes are changed: pass a copy to keep them.</summary>
    public static RawNode UnpackFromBytes(byte[] bytes) => JSONUtil.AsRoot(CryptoApi.ParseXorInPlace(bytes));

    public static RawNode LoadReferencesOrganizerFromLocalFile() =>
        JSONUtil.ReadJsonFileUnwrap(Path.Combine(AssetsRootPath, "Resources", "references_organizer.json"));

    public static RawNode LoadPackageFromLocal(string packageId) =>
        LoadFromLocal(ReferencesOrganizerDescription.LoadFromLocal().Packages[packageId]);

    /// <summary>Puts a package together from the files in which it is written.</summary>
    public static RawNode LoadFromLocal(ReferencesPackageDescription description)
    {
        if ((description.TablesFolder ?? description.TextsFolder) is { } folder)
        {
            var content = new AuthoredContent(Path.Combine(description.ResourcesRoot, ".."));
            var tree = description.TablesFolder is null ? content.ReadTexts(folder) : content.ReadTables(folder);
            content.ThrowProblems();
            return tree;
        }

        if (description.FileDescriptor == null)
        {
            return description.SingleFile == null
                ? throw new NotSupportedException()
                : JSONUtil.ReadJsonFileUnwrap(Path.Combine(description.ResourcesRoot, description.SingleFile));
        }

        var result = new RawNode();
        var catalogs = new Dictionary<string, RawNode>();
        ForEachLocalReferences(description.ResourcesRoot, AddTable, description.FileDescriptor);
        return result;

        void AddTable(string? catalog, string key, string filePath)
        {
            var target = result;
            if (catalog != null && !catalogs.TryGetValue(catalog, out target))
            {
                catalogs.Add(catalog, target = []);
                result.Add(catalog, target);
            }

            target.Add(key, JSONUtil.ReadJsonFileUnwrap(filePath));
        }
    }

    /// <summary>
    /// Names every file of a package of many: first the tables with a file of their own (without a catalog), then those
    /// whose entries have one each.
    /// </summary>
    public static void ForEachLocalReferences(
        string referencesPath, Action<string?, string, string> onReferenceJson, string referencesPackageFile)
    {
        var descriptor = JSONUtil.ReadJsonFileUnwrap(Path.Combine(referencesPath, referencesPackageFile));
        foreach (var file in descriptor.GetStringList("files"))
            onReferenceJson(null, Path.GetFileNameWithoutExtension(file), Path.Combine(referencesPath, file));

        foreach (var catalog in descriptor.GetStringList("catalogs"))
        {
            var files = Directory.GetFiles(Path.Combine(referencesPath, catalog), "*.json");
            foreach (var file in files.OrderBy(Path.GetFileName, StringComparer.Ordinal))
                onReferenceJson(catalog, Path.GetFileNameWithoutExtension(file), file);
        }
    }

    /// <summary>The nearest content folder, from the current folder upwards.</summary>
    public static string GetAssetsDirectoryRelativeToCurrent()
    {
        for (var at = new DirectoryInfo(Environment.CurrentDirectory); at != null; at = at.Parent)
        {
            var path = Path.Combine(at.FullName, AssetsDirectory);
            if (Directory.Exists(path))
                return path;
        }

        throw new DirectoryNotFoundException("Assets directory not found");
    }

    [GeneratedRegex("""\{\s*"[^"]*"\s*:""")]
    private static partial Regex JsonKey();
}
