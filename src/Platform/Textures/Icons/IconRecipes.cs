using System.Numerics;
using System.Runtime.CompilerServices;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Textures.Icons;

/// <summary>
/// Pictures of things by name: <c>icon/items/iron_axe</c> shows an axe.
/// </summary>
public static class IconRecipes
{
    private const int Size = 128;

    private static readonly ConditionalWeakTable<AssetStore, IconSheet> Sheets = [];

    /// <summary>The words for which there is a picture.</summary>
    public static IReadOnlyCollection<string> Keywords => IconBook.Keywords;

    [Recipe("icon/*")]
    public static Sprite Icon(string address, AssetStore assets)
    {
        var name = address["icon/".Length..];
        var drawing = new Drawing(Size);
        var keyword = IconBook.FindKeyword(name) ?? throw new FormatException($"no icon of content/icons has a word of '{name}'");
        IconBook.Draw(keyword, drawing);
        drawing.Finish(Color.Parse("#2e211b"), 3.2f);
        return Sheets.GetOrCreateValue(assets).Add(drawing, Size);
    }
}
