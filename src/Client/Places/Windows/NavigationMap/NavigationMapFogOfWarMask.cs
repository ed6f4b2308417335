using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Textures;

namespace Murvel.Client.Places;

/// <summary>The picture of the fog: white, with an alpha of 255 where nothing is known. Stamps only ever lower it.</summary>
/// <param name="mapRect">The part of the map that it covers.</param>
public sealed class NavigationMapFogOfWarMask(Area mapRect, int textureSize = 1024)
{
    private readonly List<NavigationMapFogOfWarRevealingObject> _revealingObjects = [];

    public Texture Texture { get; } = Opaque(textureSize);

    /// <summary>From 0 for clear to 255.</summary>
    public int FogAt(Vector2 mapPos) => TexelOf(mapPos) is var (x, y) ? Texture.Pixels[IndexOf(x, y)] : 0;

    /// <summary>They are drawn by <see cref="ApplyRevealingObjects"/>.</summary>
    public void AddRevealingObjects(IEnumerable<NavigationMapFogOfWarRevealingObject> revealingObjects) =>
        _revealingObjects.AddRange(revealingObjects);

    /// <summary>Those that are drawn already don't change.</summary>
    public void ApplyRevealingObjects() =>
        _revealingObjects.ForEach(disc => AddToPixels(disc.MapPos, disc.Radius, disc.RadiusFade));

    public void HideAll() => Fill(byte.MaxValue);

    public void RevealAll() => Fill(0);

    public void ReapplyRevealingObjects()
    {
        HideAll();
        ApplyRevealingObjects();
    }

    /// <summary>Clears a disc with a soft edge around it; the texture is uploaded when it is next drawn.</summary>
    public void AddToPixels(Vector2 mapPos, float radius, float radiusFade)
    {
        var (centerX, centerY) = TexelOf(mapPos);
        var scale = textureSize / mapRect.Size.X;
        var (inner, outer, pixels) = (radius * scale, (radius + radiusFade) * scale, Texture.Pixels);
        var reach = (int)MathF.Ceiling(outer);
        if (reach < 0)
            return;

        var (firstRow, lastRow) = (Math.Max(0, centerY - reach), Math.Min(textureSize - 1, centerY + reach));
        for (var y = firstRow; y <= lastRow; y++)
        {
            for (var x = Math.Max(0, centerX - reach); x <= Math.Min(textureSize - 1, centerX + reach); x++)
            {
                var (index, dx, dy) = (IndexOf(x, y), x - centerX, y - centerY);
                if (pixels[index] == 0 || MathF.Sqrt(dx * dx + dy * dy) is var distance && distance > outer)
                    continue;
                var fog = distance <= inner ? 0 : (int)((distance - inner) * byte.MaxValue / (outer - inner));
                pixels[index] = (byte)Math.Min(fog, pixels[index]);
            }
        }

        Texture.Changed(firstRow, lastRow - firstRow + 1);
    }

    private static Texture Opaque(int side)
    {
        var mask = Texture.Mask(side, side);
        Array.Fill(mask.Pixels, byte.MaxValue);
        return mask;
    }

    private void Fill(byte fog)
    {
        Array.Fill(Texture.Pixels, fog);
        Texture.Changed();
    }

    private int IndexOf(int x, int y) => y * textureSize + x;

    private (int X, int Y) TexelOf(Vector2 mapPos)
    {
        var texel = Vector2.Round(Vector2.Clamp((mapPos - mapRect.Min) / mapRect.Size, Vector2.Zero, Vector2.One) * (textureSize - 1));
        return ((int)texel.X, (int)texel.Y);
    }
}
