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
    public static string ProjectRootPath => Require("..");

    /// <summary>The folder that holds the working copy, and what belongs to the product beside it.</summary>
    public static string ProductPath => Require("../..");

    /// <summary>A service of one's own, beside the working copy. The game's server is in <c>src</c>.</summary>
    /// <exception cref="DirectoryNotFoundException">There is none.</exception>
    public static string BackendPath => Require("../../backend");

    /// <summary>Whether it is there or not.</summary>
    public static string TestDataPath => RelativeToAssetsPath("../../test-data");

    public static string RelativeToAssetsPath(string path) => Path.GetFullPath(path, AssetsPath);

    private static string Require(string path) => RelativeToAssetsPath(path) is var full && Directory.Exists(full)
        ? full
        : throw new DirectoryNotFoundException($"This needs the repository of the whole product: there is no folder {full}.");
}
