using System.Numerics;

namespace Murvel.Platform.Textures;

/// <summary>A part of a texture, measured in its pixels from the lower left.</summary>
public sealed class Sprite(Texture texture, float x, float y, float width, float height)
{
    public Sprite(Texture texture)
        : this(texture, 0, 0, texture.Width, texture.Height)
    {
    }

    public Texture Texture => texture;

    public float Width => width;

    public float Height => height;

    /// <summary>It shows all of its texture, which so belongs to no other.</summary>
    internal bool HasOwnTexture => width == texture.Width && height == texture.Height;

    /// <summary>Widths of the left, lower, right and upper edges that keep their size when the sprite is stretched.</summary>
    public Vector4 Border { get; init; }

    /// <summary>The point that lies on the object's position, (0, 0) lower left to (1, 1) upper right.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>Texture pixels to a metre in the world. In the interface 100 give each pixel a canvas unit, 200 half of one.</summary>
    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>Texture coordinates of the lower left corner.</summary>
    public Vector2 UvMin => new(x / texture.Width, y / texture.Height);

    public Vector2 UvMax => new((x + width) / texture.Width, (y + height) / texture.Height);
}
