using System.Security.Cryptography;

namespace Murvel.Server.Core;

/// <summary>Serves the news of a folder: a document "news_LANGUAGE.json" for each language, and the pictures that they name.</summary>
public sealed class NewsFolder(string? folder)
{
    private const string Fallback = "news_english.json";

    private FileInfo[] Files => folder is not null && Directory.Exists(folder) ? new DirectoryInfo(Path.GetFullPath(folder)).GetFiles() : [];

    /// <summary>Changes with any of the documents.</summary>
    public string GetRevision()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in Files.Where(file => file.Extension == ".json").OrderBy(file => file.Name, StringComparer.Ordinal))
            hash.AppendData(File.ReadAllBytes(file.FullName));
        return Convert.ToHexStringLower(hash.GetHashAndReset(), 0, 8);
    }

    /// <summary>Takes the name from the folder's listing, so a request can't lead out of it. A missing language gets English.</summary>
    public IResult GetFile(string name)
    {
        var (files, isDocument) = (Files, name.EndsWith(".json", StringComparison.Ordinal));
        var file = Array.Find(files, file => file.Name == name) ?? Array.Find(files, file => isDocument && file.Name == Fallback);
        return file is not null ? Results.File(file.FullName, "application/octet-stream") : isDocument ? Results.Text("{}") : Results.NotFound();
    }
}
