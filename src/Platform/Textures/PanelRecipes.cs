using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Textures;

/// <summary>
/// White shapes for the interface, tinted where they are used. They have borders, so they can be stretched to any size. All
/// measures are canvas units.
/// </summary>
public static class PanelRecipes
{
    /// <summary>Pixels to a canvas unit, enough for large screens.</summary>
    private const int Density = 2;

    /// <summary>An area with round corners.</summary>
    [Recipe("ui/panel")]
    public static Sprite Panel(float radius = 16) => Draw(radius, 0, distance => 0.5f - distance);

    /// <summary>Such an area with a light rim above and a darker lip below, so that it stands out: for what can be pressed.</summary>
    [Recipe("ui/plate")]
    public static Sprite Plate(float radius = 14, float lip = 4)
    {
        var panel = Panel(radius);
        var shape = panel.Texture;
        var texture = new Texture(shape.Width, shape.Height) { IsFinal = true };
        var (lipPixels, rimPixels) = ((int)(lip * Density), 3 * Density / 2);
        for (var y = 0; y < texture.Height; y++)
        {
            for (var x = 0; x < texture.Width; x++)
            {
                var face = y < lipPixels ? 0 : shape[x, y - lipPixels].A;
                var belowRim = y + rimPixels < texture.Height ? shape[x, y + rimPixels].A : 0;
                var light = float.Lerp(0.64f, float.Lerp(1, 0.92f, belowRim), face);
                texture[x, y] = new Color(light, light, light, shape[x, y].A);
            }
        }

        return new Sprite(texture) { Border = panel.Border, PixelsPerUnit = panel.PixelsPerUnit };
    }

    /// <summary>Only the outline of such an area.</summary>
    [Recipe("ui/frame")]
    public static Sprite Frame(float radius = 16, float width = 2) =>
        Draw(radius, width, distance => Math.Min(0.5f - distance, distance + width * Density + 0.5f));

    /// <summary>A soft spot around such an area, to be put behind it, larger by the blur on every side.</summary>
    [Recipe("ui/shadow")]
    public static Sprite Shadow(float radius = 16, float blur = 24) => Draw(radius + blur, 0, distance =>
    {
        var depth = Math.Clamp(-distance / (2 * blur * Density), 0, 1);
        return depth * depth * (3 - 2 * depth);
    });

    [Recipe("ui/circle")]
    public static Sprite Circle(float size = 64)
    {
        var sprite = Draw(size / 2, 0, distance => 0.5f - distance, middle: 0);
        return new Sprite(sprite.Texture) { PixelsPerUnit = sprite.PixelsPerUnit };
    }

    /// <summary>The outline of a circle, without borders, so that it can be filled like a clock.</summary>
    [Recipe("ui/ring")]
    public static Sprite Ring(float size = 64, float width = 4)
    {
        var sprite = Draw(size / 2, width, distance => Math.Min(0.5f - distance, distance + width * Density + 0.5f), middle: 0);
        return new Sprite(sprite.Texture) { PixelsPerUnit = sprite.PixelsPerUnit };
    }

    /// <summary>Covers the edges of an area and fades out towards its middle.</summary>
    [Recipe("ui/vignette")]
    public static Sprite Vignette(float depth = 120) => Draw(depth, 0, distance =>
    {
        var outwards = Math.Clamp(1 + distance / (depth * Density), 0, 1);
        return outwards * outwards;
    });

    /// <summary>A light that fades out from its middle; with a number of rays, a sunburst.</summary>
    [Recipe("ui/glow")]
    public static Sprite Glow(int rays = 0)
    {
        const int size = 256;
        var texture = Texture.Shape(size, size);
        for (var i = 0; i < size * size; i++)
        {
            var at = new Vector2(i % size + 0.5f, i / size + 0.5f) / (size / 2) - Vector2.One;
            var light = Math.Max(0, 1 - at.Length());
            var beam = Math.Clamp(0.5f + 3 * MathF.Cos(rays * MathF.Atan2(at.Y, at.X)), 0, 1);
            texture[i % size, i / size] = Color.White.WithAlpha(light * light * (3 - 2 * light) * beam);
        }
        return new Sprite(texture);
    }

    /// <summary>Fades out upwards: it gives texts on a picture a quiet ground.</summary>
    [Recipe("ui/fade")]
    public static Sprite Fade()
    {
        const int steps = 64;
        var texture = new Texture(4, steps);
        for (var i = 0; i < 4 * steps; i++)
        {
            var up = (i / 4 + 0.5f) / steps;
            texture[i % 4, i / 4] = Color.White.WithAlpha(1 - up * up * (3 - 2 * up));
        }
        return new Sprite(texture);
    }

    /// <param name="cover">Says from the distance to the edge in pixels, negative inside, how much is covered.</param>
    /// <param name="middle">Pixels between the corners.</param>
    private static Sprite Draw(float radius, float width, Func<float, float> cover, int middle = 4)
    {
        var corner = (int)MathF.Ceiling(Math.Max(radius, width + 1) * Density);
        var size = 2 * corner + middle;
        var texture = Texture.Shape(size, size);
        var half = new Vector2(size / 2f);
        var inner = half - new Vector2(radius * Density);
        for (var y = 0; y < size; y++)
        {
            for (var x = 0; x < size; x++)
            {
                var outside = Vector2.Abs(new Vector2(x + 0.5f, y + 0.5f) - half) - inner;
                var distance = Vector2.Max(outside, Vector2.Zero).Length() + Math.Min(Math.Max(outside.X, outside.Y), 0) - radius * Density;
                texture[x, y] = Color.White.WithAlpha(Math.Clamp(cover(distance), 0, 1));
            }
        }
        return new Sprite(texture) { Border = new Vector4(corner), PixelsPerUnit = 100 * Density };
    }
}
