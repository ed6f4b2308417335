using Murvel.Platform.Assets;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Core;

/// <summary>
/// Pictures by the names that design data gives them. A name without a folder that holds pictures of its own is an icon:
/// "items/iron_axe" shows an axe.
/// </summary>
public static class SpritesManager
{
    private const string Icons = "icon/";

    private static readonly string[] SpriteRecipes = [Icons, "ui/", "picture/", "picture(", "portrait/"];
    private static readonly System.Collections.Concurrent.ConcurrentDictionary<string, string> Addresses = [];

    public static string GetSpriteAddress(string path)
    {
        if (Addresses.TryGetValue(path, out var address))
            return address;
        var isAddress = IsAddress(path);
        return Addresses[path] = isAddress ? path : Icons + AssetManager.CleanupPath(path).TrimStart('@');
    }

    /// <summary>None for an empty name. The caller releases the handle.</summary>
    public static AssetHandle<Sprite>? LoadSpriteAsync(this AssetStore assets, string? path) =>
        string.IsNullOrEmpty(path) ? null : assets.LoadAsync<Sprite>(GetSpriteAddress(path));

    public static Sprite? GetSprite(this AssetStore assets, string? path) =>
        string.IsNullOrEmpty(path) ? null : assets.Load<Sprite>(GetSpriteAddress(path));

    /// <summary>Shows the picture, or nothing if it could not be loaded.</summary>
    public static AssetHandle<Sprite>? SetToImageWhenReady(this AssetHandle<Sprite>? handle, Image image)
    {
        image.Sprite = handle.GetResultOrDefault();
        return handle;
    }

    /// <summary>Whether the game draws the picture by itself.</summary>
    public static bool IsAddress(string path) => Array.Exists(SpriteRecipes, start => path.StartsWith(start, StringComparison.Ordinal));
}
