using Murvel.Platform.Assets;

namespace Murvel.Tools.Browsing;

/// <summary>Folders of the working copy that the tools are used in.</summary>
public static class LocalPath
{
    /// <summary>The content.</summary>
    /// <exception cref="DirectoryNotFoundException">There is none above the program or the working directory.</exception>
    public static string AssetsPath => Content.FindFolder()
        ?? throw new DirectoryNotFoundException("The tools need a working copy of the project: no folder above this one has its content.");

    /// <summary>The folder that holds <c>content</c>, <c>src</c> and <c>tests</c>.</summary>
    public static string ProjectRootPath => RelativeToAssetsPath("..");

    public static string RelativeToAssetsPath(string path) => Path.GetFullPath(path, AssetsPath);
}
