/*
 * Turns a sprite into one textured quad per draw, placed about the object's position by the
 * sprite's pivot. LocalBounds and Draw both take the quad's extents from Corners, so the box
 * follows changes of size and pivot. The quad lies either along the object's own axes or along
 * those of the queue being filled.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Rendering;

/// <summary>Shows a sprite on the plane of its object's x and y axes.</summary>
public sealed class SpriteRenderer : Renderer
{
    private static readonly Material Plain = MaterialRecipes.Clear();

    public SpriteRenderer() => Shadows = ShadowMode.Off;

    public Sprite? Sprite { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>Width and height in metres; the sprite's own when left at nothing.</summary>
    public Vector2 Size { get; set; }

    /// <summary>Turns towards each camera.</summary>
    public bool FacesCamera { get; set; }

    public override Bounds LocalBounds
    {
        get
        {
            if (Sprite is null)
                return default;
            var (min, max) = Corners(Sprite);
            // A quad that turns can point any way about the pivot, so the box has to reach as far
            // as the farthest corner in all directions.
            return FacesCamera
                ? Bounds.Around(Vector3.Zero, new Vector3(Vector2.Max(Vector2.Abs(min), Vector2.Abs(max)).Length() * 2))
                : new Bounds(new Vector3(min, 0), new Vector3(max, 0));
        }
    }

    protected internal override void Draw(RenderQueue queue)
    {
        if (Sprite is null || Color.A <= 0)
            return;
        var world = Transform.World;
        // A quad that faces the camera drops the object's rotation but keeps its scale.
        var (right, up) = FacesCamera
            ? (queue.Right * Transform.Scale.X, queue.Up * Transform.Scale.Y)
            : (world.Direction(Vector3.UnitX), world.Direction(Vector3.UnitY));
        Sprite.Texture.IsShownLarge = true;
        var (min, max) = Corners(Sprite);
        var center = world.Translation;
        var quad = new Quad(center + right * min.X + up * min.Y, right * (max.X - min.X), up * (max.Y - min.Y), Sprite.UvMin, Sprite.UvMax);
        quad.Write(queue.AddTriangles(6, Material ?? Plain, center, Sprite.Texture), Color.Packed);
    }

    /// <summary>
    /// A sprite of 200 by 100 pixels at 100 per unit, with a pivot of (0.5, 0), spans (-1, 0) to
    /// (1, 1).
    /// </summary>
    private (Vector2 Min, Vector2 Max) Corners(Sprite sprite)
    {
        var size = Size == default ? new Vector2(sprite.Width, sprite.Height) / sprite.PixelsPerUnit : Size;
        return (-sprite.Pivot * size, (Vector2.One - sprite.Pivot) * size);
    }
}
