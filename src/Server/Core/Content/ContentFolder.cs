using Murvel.Shared.Authoring;

namespace Murvel.Server.Core;

/// <summary>The content that lies beside the server, for what isn't given to it as packages.</summary>
internal static class ContentFolder
{
    public static string? Path { get; } = Find();

    /// <param name="packaged">Where it lies if there are packages; none without them.</param>
    /// <param name="authored">Its path in the content folder.</param>
    public static string? Choose(string? packaged, string authored) =>
        packaged is not null && Directory.Exists(packaged) || Path is null ? packaged : System.IO.Path.Combine(Path, authored);

    /// <summary>With the articles of the help centre.</summary>
    public static string? HelpOf(GameServerOptions options) =>
        Choose(options.PackagesFolder is { } packed ? System.IO.Path.Combine(packed, "..", "..", "help") : null, "help");

    private static string? Find()
    {
        foreach (var start in (string[])[Environment.CurrentDirectory, AppContext.BaseDirectory])
        {
            for (var at = new DirectoryInfo(start); at is not null; at = at.Parent)
            {
                if (Directory.Exists(System.IO.Path.Combine(at.FullName, "content", AuthoredContent.DesignFolder)))
                    return System.IO.Path.Combine(at.FullName, "content");
            }
        }

        return null;
    }
}
