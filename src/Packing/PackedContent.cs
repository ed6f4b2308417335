using System.Diagnostics;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Packing;

/// <summary>
/// The packages that the game carries and a server hands out, made from the content as it is written. Tools and tests that play the
/// game ask for them here, so they never meet old ones.
/// </summary>
public static class PackedContent
{
    /// <summary>Tells in its first line from what the packages were made, and then their files.</summary>
    private const string StampFile = "content.stamp";

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);
    private static readonly string[] PackedFolders = ["design", "text", "Resources"];

    /// <summary>The folder of the packages. They are made anew if a file of the content has changed, come or gone since.</summary>
    /// <exception cref="InvalidDataException">The content has mistakes.</exception>
    public static string Refresh(string contentFolder)
    {
        var packages = FolderOf(contentFolder);
        var (stampFile, stamp) = (Path.Combine(packages, StampFile), MakeStamp(contentFolder, packages));
        if (IsFresh())
            return packages;

        // Several test projects start at once. Who comes second finds the work done.
        using var turn = WaitForTurn(packages);
        if (!IsFresh())
            Build(contentFolder, packages, new OptimizeOptions());
        return packages;

        bool IsFresh() => File.Exists(stampFile) && File.ReadAllLines(stampFile) is [var made, .. var files] && made == stamp
            && Array.TrueForAll(files, file => File.Exists(Path.Combine(packages, file)));
    }

    /// <exception cref="InvalidDataException">The content has mistakes.</exception>
    public static List<Package> Pack(string contentFolder, OptimizeOptions options)
    {
        var packages = FolderOf(contentFolder);
        using var turn = WaitForTurn(packages);
        return Build(contentFolder, packages, options);
    }

    private static string FolderOf(string contentFolder) =>
        Directory.CreateDirectory(Path.Combine(contentFolder, "Resources", "ExternalResources")).FullName;

    private static List<Package> Build(string contentFolder, string packages, OptimizeOptions options)
    {
        var stamp = MakeStamp(contentFolder, packages);
        var organizer = JSONUtil.ReadJsonFileUnwrap(Path.Combine(contentFolder, "Resources", "references_organizer.json"));
        var description = new ReferencesOrganizerDescription(organizer, Path.Combine(contentFolder, "design"), dataRoot: "");
        var built = ReferencesOrganizer.BuildPackagesData(description, onlyRawNode: false, options);
        built.ForEach(static package => ReferencesOrganizer.SaveBuiltinExport(package));
        var files = built.Where(static package => package.CompressedData is not null).Select(static package => package.Description.PackageFileName);
        File.WriteAllLines(Path.Combine(packages, StampFile), [stamp, .. files]);
        return built;
    }

    /// <summary>Changes with the content, and with the code that packs it.</summary>
    private static string MakeStamp(string contentFolder, string packages)
    {
        var text = new StringBuilder().AppendLine(typeof(PackedContent).Module.ModuleVersionId.ToString());
        var files = PackedFolders
            .SelectMany(folder => new DirectoryInfo(Path.Combine(contentFolder, folder)).EnumerateFiles("*", SearchOption.AllDirectories))
            .Where(file => !file.FullName.StartsWith(packages, StringComparison.Ordinal))
            .OrderBy(file => file.FullName, StringComparer.Ordinal);
        foreach (var file in files)
            text.AppendLine(CultureInfo.InvariantCulture, $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}");
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }

    private static FileStream WaitForTurn(string packages)
    {
        for (var watch = Stopwatch.StartNew(); ; Thread.Sleep(50))
        {
            try
            {
                return new FileStream(Path.Combine(packages, "packing.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (watch.Elapsed < Patience)
            {
                // Another process packs.
            }
        }
    }
}
