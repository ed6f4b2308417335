/*
 * Builds the materials of particles and paints their pictures from formulas instead of image
 * files. A material loads its picture by an asset name that holds the look, which matches the
 * recipe of the picture. To paint one, each pixel is mapped to a point between -1 and 1, and a
 * signed distance to the shape's edge, negative inside, becomes its coverage. Tint, shade and
 * opacity are then worked out from the same point. A new look without a case of its own in these
 * switches comes out as a plain white disc.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Rendering;

/// <summary>What a particle looks like.</summary>
public enum ParticleLook
{
    Dot,
    Disc,
    Puff,
    Chip,
    Shard,
    Star,
    Ring,
    Leaf,
    Drop,
    Flame,
    Flake,
    Cross,
    Heart,
    Bolt,
    Arrow,
    Slash,
    /// <summary>
    /// Has the same round outline as Disc; only its opacity sets it apart.
    /// </summary>
    Bubble,
}

/// <summary>Pictures and materials of particles: white shapes with clean edges, which the particles' colours tint.</summary>
public static class ParticleRecipes
{
    private const int Size = 64;

    /// <summary>
    /// Corners are in the picture's coordinates, -1 to 1, and follow the outline in order, since
    /// Polygon joins each to the next and the last to the first.
    /// </summary>
    private static readonly Vector2[] Chip = [new(-0.8f, -0.3f), new(-0.3f, 0.75f), new(0.7f, 0.55f), new(0.8f, -0.35f), new(0, -0.8f)];
    private static readonly Vector2[] Shard = [new(0, 0.95f), new(0.38f, -0.1f), new(0, -0.95f), new(-0.38f, -0.1f)];

    private static readonly Vector2[] Bolt =
        [new(0.35f, 0.95f), new(-0.5f, -0.1f), new(-0.05f, -0.1f), new(-0.35f, -0.95f), new(0.5f, 0.2f), new(0.05f, 0.2f)];

    private static readonly Vector2[] Arrow =
        [new(0, 0.9f), new(0.75f, 0.05f), new(0.3f, 0.05f), new(0.3f, -0.85f), new(-0.3f, -0.85f), new(-0.3f, 0.05f), new(-0.75f, 0.05f)];

    /// <param name="glow">Adds its light to what is behind it.</param>
    /// <param name="daylight">Is only as bright as the day: dust, chips, leaves.</param>
    [Recipe("mat/particle")]
    public static Material Particle(AssetStore assets, ParticleLook look = ParticleLook.Dot, bool glow = false, bool daylight = false)
    {
        var material = MaterialRecipes.Clear(map: assets.Load<Texture>($"tex/particle({look})"));
        material.Blending = glow ? Blending.Additive : Blending.Alpha;
        material.Set("_Daylight", daylight ? 1 : 0);
        material.Set("_Fogless", daylight ? 0 : 0.7f);
        return material;
    }

    [Recipe("tex/particle")]
    public static Texture Picture(ParticleLook look)
    {
        // The soft dot has no hard edge to measure, so it skips the distance formulas.
        if (look == ParticleLook.Dot)
            return MaterialRecipes.SoftDot();
        var texture = new Texture(Size, Size) { Mipmaps = true };
        for (var i = 0; i < Size * Size; i++)
        {
            // Takes the middle of the pixel, so the picture is symmetric: column 0 gives -0.984
            // and column 63 gives 0.984.
            var at = new Vector2(i % Size + 0.5f, i / Size + 0.5f) / Size * 2 - Vector2.One;
            // A pixel is 2 / Size wide, so this turns the distance into pixels and blends the edge
            // over one of them: half a pixel inside gives 1, on the edge 0.5, half a pixel outside
            // 0.
            var cover = Math.Clamp(0.5f - Distance(look, at) * Size / 2, 0, 1);
            texture[i % Size, i / Size] = TintOf(look, at).Shade(-ShadeOf(look, at)).WithAlpha(cover * OpacityOf(look, at));
        }
        return texture;
    }

    /// <summary>Roughly how far a point is from the shape's edge; negative inside.</summary>
    private static float Distance(ParticleLook look, Vector2 p) => look switch
    {
        ParticleLook.Puff => Math.Min(
            Math.Min(Disc(p, -0.35f, -0.2f, 0.55f), Disc(p, 0.38f, -0.22f, 0.52f)),
            Math.Min(Disc(p, 0, 0.3f, 0.6f), Disc(p, 0, -0.4f, 0.5f))),
        ParticleLook.Chip => Polygon(p, Chip),
        ParticleLook.Shard => Polygon(p, Shard),
        ParticleLook.Star => (MathF.Pow(Math.Abs(p.X), 0.58f) + MathF.Pow(Math.Abs(p.Y), 0.58f) - 0.97f) * 0.5f,
        ParticleLook.Ring => Math.Abs(p.Length() - 0.8f) - 0.15f,
        ParticleLook.Leaf => Math.Max(Disc(p, -0.7f, 0, 1.15f), Disc(p, 0.7f, 0, 1.15f)),
        ParticleLook.Drop => Teardrop(p),
        ParticleLook.Flame => Teardrop(p with { X = (p.X + MathF.Sin(p.Y * 4) * 0.1f) * 0.85f }),
        ParticleLook.Flake => Flake(p),
        ParticleLook.Cross => Math.Max(Math.Min(Math.Abs(p.X), Math.Abs(p.Y)) - 0.26f, Math.Max(Math.Abs(p.X), Math.Abs(p.Y)) - 0.8f),
        ParticleLook.Heart => new Vector2(p.X, 1.15f * p.Y + 0.22f - 0.62f * MathF.Sqrt(Math.Abs(p.X))).Length() - 0.75f,
        ParticleLook.Bolt => Polygon(p, Bolt),
        ParticleLook.Arrow => Polygon(p, Arrow),
        ParticleLook.Slash => Math.Max(Disc(p, 0, 0, 0.95f), -Disc(p, 0, -0.4f, 0.98f)),
        _ => p.Length() - 0.92f,
    };

    /// <summary>A flame is redder around its heart.</summary>
    private static Color TintOf(ParticleLook look, Vector2 p) =>
        look == ParticleLook.Flame && Teardrop(1.7f * (p + new Vector2(0, 0.22f))) > 0 ? new Color(1, 0.55f, 0.3f) : Color.White;

    /// <summary>Solid things have a side that lies in the shade.</summary>
    private static float ShadeOf(ParticleLook look, Vector2 p) => look switch
    {
        ParticleLook.Chip => p.X * 0.5f > p.Y + 0.1f ? 0.25f : 0,
        ParticleLook.Shard or ParticleLook.Leaf => p.X > 0 ? 0.18f : 0,
        ParticleLook.Puff => Disc(p, -0.15f, 0.25f, 0.8f) > 0 ? 0.1f : 0,
        _ => 0,
    };

    /// <summary>
    /// The ring fades in from radius 0.65 to 0.87, which leaves its inner side soft and its outer
    /// edge crisp. The bubble is solid at its rim and in a small highlight, and faint elsewhere.
    /// </summary>
    private static float OpacityOf(ParticleLook look, Vector2 p) => look switch
    {
        ParticleLook.Ring => Math.Clamp((p.Length() - 0.65f) / 0.22f, 0, 1),
        ParticleLook.Bubble => p.Length() > 0.76f || Disc(p, -0.3f, 0.35f, 0.17f) < 0 ? 1 : 0.3f,
        _ => 1,
    };

    /// <summary>
    /// Distances combine: Min joins shapes, Max keeps what they share, and Max with a negated one
    /// cuts it out, as Slash does to leave a crescent.
    /// </summary>
    private static float Disc(Vector2 p, float x, float y, float radius) => Vector2.Distance(p, new Vector2(x, y)) - radius;

    /// <summary>
    /// A disc below and straight sides above that meet in a tip at y = 0.95. At y = -0.2 both are
    /// about 0.52 wide from the middle, so the outline has no step there; change the numbers
    /// together.
    /// </summary>
    private static float Teardrop(Vector2 p) => p.Y < -0.2f ? Disc(p, 0, -0.38f, 0.55f) : Math.Abs(p.X) - (0.95f - p.Y) * 0.452f;

    private static float Flake(Vector2 p)
    {
        // Folds the angle onto the nearest of six arms, 60 degrees apart, leaving 0 to 30 degrees:
        // 70 becomes 10.
        var offArm = Math.Abs(MathF.IEEERemainder(MathF.Atan2(p.Y, p.X), MathF.PI / 3));
        // Length times sine is the distance from the arm's middle line. The arms are joined with a
        // hub of radius 0.42 and cut off at 0.92.
        return Math.Max(Math.Min(p.Length() * MathF.Sin(offArm) - 0.12f, p.Length() - 0.42f), p.Length() - 0.92f);
    }

    private static float Polygon(Vector2 p, Vector2[] corners)
    {
        var (nearest, inside) = (float.MaxValue, false);
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            var side = to - from;
            // The clamp keeps the nearest point on the side itself, not on its extension. Two
            // equal corners in a row would divide by zero.
            var along = Math.Clamp(Vector2.Dot(p - from, side) / side.LengthSquared(), 0, 1);
            nearest = Math.Min(nearest, Vector2.Distance(p, from + side * along));
            // Counts the sides crossed by a ray towards positive x; an odd number means inside,
            // also for concave outlines such as Bolt. The middle of Shard crosses one side, at x =
            // 0.34. Comparing both ends first rules out level sides, so side.Y is not zero in the
            // division.
            if (from.Y > p.Y != to.Y > p.Y && p.X < from.X + side.X * (p.Y - from.Y) / side.Y)
                inside = !inside;
        }
        return inside ? -nearest : nearest;
    }
}
