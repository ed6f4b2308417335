using Murvel.Platform.Assets;

namespace Murvel.Client.Core;

/// <summary>The files that the game carries in <c>content/Resources</c>, by their path there.</summary>
public sealed class BuiltinResources(string? contentFolder)
{
    private readonly string _content = contentFolder ?? Content.FindFolder() ?? "content";

    public string DesignFolder => Path.Combine(_content, "design");

    /// <summary>None if there is no such file.</summary>
    public string? ReadText(string path) => Find(path) is { } file ? File.ReadAllText(file) : null;

    public byte[]? ReadBytes(string path) => Find(path) is { } file ? File.ReadAllBytes(file) : null;

    private string? Find(string path)
    {
        var file = Path.Combine(_content, "Resources", path);
        return File.Exists(file) ? file : null;
    }
}
