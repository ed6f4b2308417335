using Murvel.Platform.Templates;

namespace Murvel.Tools.Checks;

/// <summary>The files of a folder and of those below it. What a build has made isn't among them.</summary>
[Authored]
public sealed class FileMask
{
    public bool Enabled { get; set; }

    /// <summary>The folder, seen from that of the project.</summary>
    public string Path { get; set; } = "";

    /// <summary>Such as ".xml"; all files if it is empty.</summary>
    public string Extension { get; set; } = "";

    /// <exception cref="DirectoryNotFoundException">There is no such folder.</exception>
    public IEnumerable<string> FindFiles(string root) => Directory.EnumerateFiles(System.IO.Path.Combine(root, Path), "*" + Extension, SearchOption.AllDirectories)
        .Select(path => System.IO.Path.GetRelativePath(root, path).Replace('\\', '/'))
        .Where(static file => !file.Split('/').Any(static folder => folder is "bin" or "obj" or ".git"));

    /// <param name="file">Seen from the folder of the project.</param>
    public bool Takes(string file) => (Path.Length == 0 || file.StartsWith(Path + "/", StringComparison.Ordinal)) && file.EndsWith(Extension, StringComparison.Ordinal);
}
