using Murvel.Packing;
using Murvel.Worlds;

namespace Murvel.Playing;

/// <summary>What a played game and its server need of the content, beside the design data that all tests share.</summary>
public static class PlayContent
{
    private static readonly Lazy<string> Refreshed = new(() => PackedContent.Refresh(TestContent.Folder));

    /// <summary>The folder with the packages, made from the content as it is now.</summary>
    public static string Packages => Refreshed.Value;
}
