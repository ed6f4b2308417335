/*
 * Makes stones, all of them starting from Boulder, which returns a painted shape standing near the
 * origin. Rock meshes one as it is, Pile sets smaller ones around a large one, and Ore plants
 * crystals in a dark one. Form and colour spots follow from the seed.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;

namespace Murvel.Platform.Meshes;

/// <summary>Stone as it lies about. Sizes are in metres.</summary>
public static class Rocks
{
    /// <param name="moss">How much of the upper side is green, 0 to 1.</param>
    [Recipe("mesh/rock")]
    public static Mesh Rock(int seed = 0, float size = 1, float moss = 0.3f, Color? color = null) =>
        Boulder(seed, size, color ?? Palette.Stone, moss).ToMesh();

    /// <summary>Several stones that lie together.</summary>
    [Recipe("mesh/rocks")]
    public static Mesh Pile(int seed = 0, float size = 1.6f, int count = 4, float moss = 0.3f, Color? color = null)
    {
        var random = new Random(seed);
        var pile = new Shape();
        for (var i = 0; i < count; i++)
        {
            // The first stone takes 0.75 of the size, the others 0.25 to 0.5.
            var stone = Boulder(seed * 31 + i, size * (i == 0 ? 0.75f : 0.25f + random.NextSingle() * 0.25f), color ?? Palette.Stone, moss);
            // The others share the circle, so it is divided by count - 1; Max keeps a pile of one
            // from dividing by zero.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + random.NextSingle() * 0.5f) / Math.Max(1, count - 1));
            pile.Add(i == 0 ? stone : stone.Move(sin * size * 0.5f, 0, cos * size * 0.45f));
        }
        return pile.ToMesh();
    }

    /// <summary>A vein that can be mined: stone with coloured crystals.</summary>
    [Recipe("mesh/ore")]
    public static Mesh Ore(int seed = 0, float size = 1.3f, Color? ore = null)
    {
        var random = new Random(seed);
        var color = ore ?? Color.Parse("#e08a4a");
        // With moss at 0 the limit for green is a normal of 1, which leaves the rock bare.
        var rock = Boulder(seed, size, Palette.DarkStone, 0);
        for (var i = 0; i < 7; i++)
        {
            var turn = i * 51.4f + random.Next(20);
            var lean = 15 + random.NextSingle() * 55;
            var length = size * (0.2f + random.NextSingle() * 0.16f);
            // Raised, tipped by 15 to 70 degrees, then spun, so the crystals fan out from a point
            // at 0.18 of the size.
            rock.Add(Shape.Lathe(5, (length * 0.36f, 0), (length * 0.42f, length * 0.65f), (0, length))
                .Move(0, size * 0.43f, 0).Turn(lean, 0, 0).Turn(0, turn, 0).Move(0, size * 0.18f, 0).Paint(color).Speckle(seed + i, 0.14f));
        }
        return rock.ToMesh();
    }

    /// <summary>A ball cut flat by random planes, which gives broad faces and hard edges.</summary>
    public static Shape Boulder(int seed, float size, Color color, float moss)
    {
        var random = new Random(seed);
        var stone = Shape.Ball(1, size < 1 ? 1 : 2).Scale(1, 0.8f, 0.85f).Roughen(seed, 0.1f, 1.2f);
        for (var i = 0; i < 15; i++)
        {
            // Y runs from -0.7 to 1 before normalising, so more cuts fall on the upper side.
            var away = Vector3.Normalize(new Vector3(random.NextSingle() * 2 - 1, random.NextSingle() * 1.7f - 0.7f, random.NextSingle() * 2 - 1));
            var distance = 0.54f + random.NextSingle() * 0.2f;
            // Pushes points beyond the plane back onto it: one at 0.8 along the direction with a
            // distance of 0.6 moves back by 0.2. Points within it stay. The distances suit a ball
            // of radius 1, so scaling waits until afterwards.
            stone.Map(point => point - away * Math.Max(0, Vector3.Dot(point, away) - distance));
        }
        var green = Palette.Moss;
        // The clamp gives a flat base slightly below the ground. Moss is painted over the speckles
        // and keeps a fifth of them; moss 0.3 greens normals above 0.835, moss 1 those above 0.45.
        return stone.Turn(0, random.Next(360), 0).Scale(size * 0.72f).Move(0, size * 0.3f, 0)
            .Map(point => point with { Y = Math.Max(point.Y, -0.05f * size) })
            .Paint(color).Speckle(seed, 0.08f)
            .Paint((_, normal, old) => normal.Y > 1 - moss * 0.55f ? Color.Lerp(old, green, 0.8f) : old)
            .Ground(0.28f);
    }
}
