using System.Reflection;
using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Shared.Authoring;

namespace Murvel.Tools.Browsing;

/// <summary>The game's content with all classes that its templates may name, and what only the tools have beside it.</summary>
public static class GameContent
{
    public static string ToolsFolder => LocalPath.RelativeToAssetsPath("../src/Tools/content");

    /// <param name="assemblies">Further ones with such classes.</param>
    public static Content Open(string? folder = null, params Assembly[] assemblies) =>
        new(folder ?? LocalPath.AssetsPath, [typeof(ManagerBase).Assembly, typeof(GameContent).Assembly, .. assemblies])
        {
            ExtraFolder = ToolsFolder,
        };

    /// <summary>The texts that the game carries, in all languages.</summary>
    public static LocalizationStringsDescription ReadTexts(string folder) =>
        new(new AuthoredContent(folder).ReadTexts());
}
