using System.Collections.Concurrent;
using System.Globalization;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Core;

/// <summary>
/// Serves the packages of a folder (design data, texts, patch notes), each in a file "ID.bytes". A package's revision is the hash of
/// its bytes.
/// </summary>
public sealed class PackageFolder(string? folder)
{
    private readonly ConcurrentDictionary<string, (DateTime Written, int Revision)> _revisions = new();

    public IResult GetRevision(string package)
    {
        if (Find(package) is not { } file)
            return Results.NotFound();

        var written = file.LastWriteTimeUtc;
        if (!_revisions.TryGetValue(package, out var known) || known.Written != written)
            known = _revisions[package] = (written, BinaryHash.Hash(File.ReadAllBytes(file.FullName)));
        return Results.Text(known.Revision.ToString(CultureInfo.InvariantCulture));
    }

    public IResult GetPackage(string package) =>
        Find(package) is { } file ? Results.File(file.FullName, "application/octet-stream") : Results.NotFound();

    /// <summary>Takes the name from the folder's listing, so a request can't lead out of it.</summary>
    private FileInfo? Find(string package)
    {
        if (folder is null || !Directory.Exists(folder))
            return null;

        return new DirectoryInfo(Path.GetFullPath(folder)).EnumerateFiles()
            .FirstOrDefault(file => file.Name == package + ".bytes");
    }
}
