using System.Globalization;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Packages;

/// <summary>Where a package comes from, where its copies lie and how it is built.</summary>
public sealed class ReferencesPackageDescription
{
    private const string BuiltinFolder = "ExternalResources";

    public ReferencesPackageDescription(string id, RawNode node, string resourcesRoot, string dataRoot)
    {
        Id = id;
        ResourcesRoot = resourcesRoot;
        PackageName = node.GetString("package_name");
        CacheFilename = node.GetString("cache_filename");
        NoBuiltin = node.GetBool("no_builtin");
        FileDescriptor = node.GetString("file_descriptor", null);
        SingleFile = node.GetString("single_file", null);
        TablesFolder = node.GetString("tables_folder", null);
        TextsFolder = node.GetString("texts_folder", null);
        if (node.ContainsKey("optimization"))
            Optimization = new ReferencesPackageOptimizationDescription(node.GetNode("optimization"));

        PackageFileName = PackageName + ".bytes";
        PackageRevisionFileName = PackageName + "_revision.txt";
        if (!NoBuiltin)
        {
            BuiltinResource = $"{BuiltinFolder}/{PackageName}";
            BuiltinResourceRevision = BuiltinResource + "_revision";
        }

        PackageExportFile = $"{resourcesRoot}/../Resources/{BuiltinFolder}/{PackageFileName}";
        PackageExportFileRevision = $"{resourcesRoot}/../Resources/{BuiltinFolder}/{PackageRevisionFileName}";
        CacheFile = $"{dataRoot}/{CacheFilename}";
        CacheFileRevision = CacheFile + ".revision";
    }

    public string Id { get; }

    public string PackageName { get; }

    public string PackageFileName { get; }

    public string PackageRevisionFileName { get; }

    /// <summary>The game carries no copy of its own.</summary>
    public bool NoBuiltin { get; }

    /// <summary>The resources (named without extension) that hold the game's own copy and its revision.</summary>
    public string? BuiltinResource { get; }

    public string? BuiltinResourceRevision { get; }

    /// <summary>The files from which these resources are made.</summary>
    public string PackageExportFile { get; }

    public string PackageExportFileRevision { get; }

    public string CacheFilename { get; }

    /// <summary>The last downloaded copy, byte for byte.</summary>
    public string CacheFile { get; }

    public string CacheFileRevision { get; }

    /// <summary>The file, relative to <see cref="ResourcesRoot"/>, that lists the tables of a package of many.</summary>
    public string? FileDescriptor { get; }

    /// <summary>The file, relative to <see cref="ResourcesRoot"/>, that is the whole package.</summary>
    public string? SingleFile { get; }

    /// <summary>The folder of the content that is scanned for the package's tables.</summary>
    public string? TablesFolder { get; }

    /// <summary>The folder of the content that is scanned for the package's texts.</summary>
    public string? TextsFolder { get; }

    /// <summary>The package is put together from many files.</summary>
    public bool HasManyFiles => (FileDescriptor ?? TablesFolder ?? TextsFolder) is not null;

    /// <summary>The folder with the design data as it is written.</summary>
    public string ResourcesRoot { get; }

    public ReferencesPackageOptimizationDescription? Optimization { get; }

    /// <summary>Where a server tells the revision that it offers; the base ends with a slash.</summary>
    public string GetRemoteRevisionUrl(string baseUrl, int buildNumber) => $"{baseUrl}revision/{Id}/{Number(buildNumber)}";

    public string GetRemoteUrlWithRevision(string baseUrl, int buildNumber, int revision)
    {
        var root = baseUrl.EndsWith('/') ? baseUrl[..^1] : baseUrl;
        return $"{root}/static/{Id}/{Number(buildNumber)}/{PackageFileName}?revision={Number(revision)}";
    }

    private static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);
}
