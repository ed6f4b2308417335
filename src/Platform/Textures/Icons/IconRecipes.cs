using System.Numerics;
using System.Runtime.CompilerServices;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Textures.Icons;

/// <summary>
/// Pictures of things by name: <c>icon/items/iron_axe</c> shows an axe. Every name has one; those that nothing is known about
/// get a tile with two of their letters.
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
        if (IconBook.FindKeyword(name) is { } keyword)
            IconBook.Draw(keyword, drawing);
        else
            DrawTile(name[(name.LastIndexOf('/') + 1)..], drawing);
        drawing.Finish(Color.Parse("#2e211b"), 3.2f);
        return Sheets.GetOrCreateValue(assets).Add(drawing, Size);
    }

    private static void DrawTile(string name, Drawing drawing)
    {
        var hash = name.Aggregate(7, static (sum, letter) => unchecked(sum * 31 + letter));
        var hue = (uint)hash % 12 / 12f;
        var color = new Color(Wave(hue), Wave(hue + 1 / 3f), Wave(hue + 2 / 3f));
        drawing.Fill(color, Outlines.Make("box", [10, 10, 80, 80, 18])!);
        var letters = name.Split('_', '-', ' ') is [{ Length: > 0 } first, .., { Length: > 0 } last] ? $"{first[0]}{last[0]}" : name.PadRight(2)[..2];
        for (var i = 0; i < 2; i++)
        {
            foreach (var stroke in Letters.Strokes(letters[i], 23 + i * 31, 32, 36, 7.5f))
                drawing.Fill(Color.Parse("#f8f0e0"), Outlines.Make("line", stroke)!);
        }

        static float Wave(float at) => 0.5f + 0.18f * MathF.Cos(at * MathF.Tau);
    }
}
