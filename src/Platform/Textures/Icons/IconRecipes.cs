/*
 * Makes sprites of icons from names, in two ways that share the search for a keyword and its
 * shapes in IconBook. Small icons are placed on a sheet that belongs to their AssetStore and
 * painted later with a rim, using pooled drawings; large ones get a texture and a drawing of their
 * own.
 */
using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Textures;

/// <summary>
/// Pictures of things by name: <c>icon/items/iron_axe</c> shows an axe.
/// </summary>
public static class IconRecipes
{
    /// <summary>
    /// IconSheet measures its side for four icons of 128 pixels, so the two must change together.
    /// </summary>
    private const int Size = 128;

    /// <summary>
    /// The weak keys let a sheet go together with its store.
    /// </summary>
    private static readonly ConditionalWeakTable<AssetStore, IconSheet> Sheets = [];
    private static readonly ConcurrentQueue<Drawing> IdleDrawings = [];
    private static readonly Color Rim = Color.Parse("#2e211b");

    /// <summary>The words for which there is a picture.</summary>
    public static IReadOnlyCollection<string> Keywords => IconBook.Keywords;

    [Recipe("icon/*")]
    public static Sprite Icon(string address, AssetStore assets)
    {
        var name = address["icon/".Length..];
        var keyword = IconBook.FindKeyword(name) ?? throw new FormatException($"no icon of content/icons has a word of '{name}'");
        // Read before painting is queued, so that a faulty line throws here, to the caller, and
        // not in the background.
        var shapes = IconBook.ShapesOf(keyword);
        return Sheets.GetOrCreateValue(assets).Add(Size, (sheet, left, bottom) => Paint(shapes, sheet, left, bottom));
    }

    /// <summary>An icon without a rim, for a picture that is larger than icons are.</summary>
    [Recipe("picture/icon")]
    public static Sprite Large(string name, int size = 512)
    {
        var shapes = IconBook.ShapesOf(IconBook.FindKeyword(name) ?? throw new FormatException($"no icon of content/icons has a word of '{name}'"));
        return new Sprite(new Texture(size, size) { IsFinal = true }.PaintInBackground(texture =>
        {
            var drawing = new Drawing(size);
            foreach (var (color, outlines) in shapes)
                drawing.Fill(color, outlines);
            drawing.CopyTo(texture, 0, 0);
        }));
    }

    /// <summary>Frees what only painting needs.</summary>
    internal static void Rest() => IdleDrawings.Clear();

    private static void Paint(List<IconShape> shapes, Texture sheet, int left, int bottom)
    {
        // A drawing belongs to one painter from here until it is queued again. It still holds the
        // last icon, hence the clearing.
        var drawing = IdleDrawings.TryDequeue(out var idle) ? idle : new Drawing(Size);
        drawing.Clear();
        foreach (var (color, outlines) in shapes)
            drawing.Fill(color, outlines);
        // The width is in hundredths of the side: about 4.1 pixels at 128.
        drawing.Finish(Rim, 3.2f);
        drawing.CopyTo(sheet, left, bottom);
        IdleDrawings.Enqueue(drawing);
    }
}
