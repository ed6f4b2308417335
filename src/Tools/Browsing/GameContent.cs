using Murvel.Client.Core;
using Murvel.Platform.Assets;
using Murvel.Shared.Authoring;

namespace Murvel.Tools.Browsing;

/// <summary>The game's content with all classes that its templates may name.</summary>
internal static class GameContent
{
    public static Content Open(string? folder = null) => new(folder ?? Content.FindFolder(), typeof(ManagerBase).Assembly);

    /// <summary>The texts that the game carries, in all languages.</summary>
    public static LocalizationStringsDescription ReadTexts(string folder) =>
        new(new AuthoredContent(folder).ReadTexts());
}
