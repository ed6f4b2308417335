using Murvel.Shared.Checks;

namespace Murvel.Platform.Assets;

/// <summary>A file that an asset is read from.</summary>
public sealed class ContentFile
{
    internal ContentFile(string path, AssetStore assets, ProblemList? problems = null)
    {
        Path = path;
        Name = assets.Content.NameOf(path);
        Assets = assets;
        Problems = problems ?? new ProblemList();
    }

    public string Path { get; }

    /// <summary>As messages show it, beginning with the content's folder.</summary>
    public string Name { get; }

    /// <summary>For files that name other assets.</summary>
    public AssetStore Assets { get; }

    /// <summary>What is wrong in it. The asset is used all the same, as far as it could be read.</summary>
    public ProblemList Problems { get; }
}
