using System.Reflection;
using Murvel.Platform.Templates;

namespace Murvel.Platform.Assets;

/// <summary>
/// What a stage can load from: the folder with the content's files, and the assemblies with the component classes, recipes
/// and template elements that these files name.
/// </summary>
public sealed class Content
{
    private readonly Lazy<TypeCatalog> _types;

    /// <summary>The platform's own assembly always belongs to it. Without a folder only recipes are found.</summary>
    public Content(string? folder = null, params IEnumerable<Assembly> assemblies)
    {
        Folder = folder is null ? null : Path.GetFullPath(folder);
        Assembly[] all = [typeof(Content).Assembly, .. assemblies];
        _types = new Lazy<TypeCatalog>(() => new TypeCatalog(all));
    }

    public string? Folder { get; }

    /// <summary>A second folder of the same layout, with further files.</summary>
    public string? ExtraFolder { get; init; }

    /// <summary>The component classes that templates can name.</summary>
    public IEnumerable<string> ComponentNames => Types.ComponentNames;

    internal TypeCatalog Types => _types.Value;

    internal ValueReader Values => field ??= new ValueReader(Types);

    /// <summary>The classes of which templates have set members in this program.</summary>
    public static IEnumerable<string> UsedClasses => AuthoredType.All.Select(static type => type.FullName!);

    /// <summary>Begins to list what content can name, on other cores; otherwise the first load does it.</summary>
    /// <param name="classes">Will be used soon, so their members are listed, too.</param>
    public void ReadAhead(IReadOnlyCollection<string> classes) => Task.Run(() =>
    {
        var types = _types.Value;
        Parallel.ForEach(classes, new ParallelOptions { MaxDegreeOfParallelism = 3 }, name =>
        {
            if (types.FindComponent(name) is { } type)
                AuthoredType.Of(type);
        });
    });

    /// <summary>The folder <c>content</c> nearest above the program or the working directory, null if there is none.</summary>
    public static string? FindFolder()
    {
        foreach (var start in (string[])[Environment.CurrentDirectory, AppContext.BaseDirectory])
        {
            for (var at = new DirectoryInfo(start); at is not null; at = at.Parent)
            {
                var folder = Path.Combine(at.FullName, "content");
                if (File.Exists(Path.Combine(folder, "theme.xml")))
                    return folder;
            }
        }
        return null;
    }

    /// <summary>A file's path as messages show it, beginning with the content's folder.</summary>
    internal string NameOf(string path) =>
        Path.GetRelativePath(Path.GetDirectoryName(Folder) ?? "", path).Replace('\\', '/');

    /// <summary>All files that are read as assets of some type.</summary>
    internal IEnumerable<(Type Type, string Address, string Path)> FindAssets()
    {
        foreach (var (file, read) in Types.Files)
        {
            foreach (var (address, path) in FindFiles(file.Folder, file.Extension))
                yield return (read.Result, address, path);
        }
    }

    internal IEnumerable<(string Address, string Path)> FindFiles(string folder, string extension) =>
        FindFilesIn(Folder, folder, extension).Concat(FindFilesIn(ExtraFolder, folder, extension));

    private static IEnumerable<(string Address, string Path)> FindFilesIn(string? content, string folder, string extension)
    {
        var root = Path.Combine(content ?? "", folder);
        if (content is null || !Directory.Exists(root))
            yield break;
        // The content's own folder holds all others.
        var depth = folder == "" ? SearchOption.TopDirectoryOnly : SearchOption.AllDirectories;
        foreach (var path in Directory.EnumerateFiles(root, "*" + extension, depth).Order(StringComparer.Ordinal))
            yield return (Path.GetRelativePath(root, path)[..^extension.Length].Replace('\\', '/'), path);
    }

    /// <summary>The file of an asset, null if there is none. Addresses can't lead out of the content.</summary>
    internal string? FindFile(string folder, string address, string extension)
    {
        if (Folder is null || address.Length == 0 || address.Split('/').Contains(".."))
            return null;
        var path = Path.Combine(Folder, folder, address + extension);
        if (ExtraFolder is not null && !File.Exists(path))
            path = Path.Combine(ExtraFolder, folder, address + extension);
        return File.Exists(path) ? path : null;
    }
}
