/*
 * Computes the valley from a height formula and builds its meshes by recipe. HeightOf is the one
 * source of the terrain: Ground shapes and colours the mesh with it, and Grove sets its plants by
 * it, so a change there moves both.
 */
using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>The ground of the loading screen's picture: a level shore, a lake in front of it, and mountains beyond.</summary>
public static class DawnValley
{
    /// <summary>The lake's surface lies this much below the shore, in metres.</summary>
    public const float WaterLevel = -0.9f;

    private const float ShoreEnd = 9;
    private const float FarShore = 52;

    [Recipe("mesh/dawn_valley")]
    public static Mesh Ground(float size = 150) => GroundMesh.Chunk(new Vector2(-size / 2, -14), size, (int)(size / 1.5f), HeightOf, (x, z) =>
    {
        var height = HeightOf(x, z);
        // A bare patch around (-0.6, 2): before noise it is full within about 1 m and gone at 4.4
        // m.
        var worn = Math.Clamp(1.3f - new Vector2(x + 0.6f, z - 2).Length() / 3.4f + Noise.Layered(new Vector3(x * 0.3f, 1, z * 0.3f), 2), 0, 1);
        // Starts at height -0.2 and is full at -0.825, just above the water.
        var wet = Math.Clamp((WaterLevel + 0.7f - height) * 1.6f, 0, 1);
        var rocky = Math.Clamp((height - 9) / 7 + Noise.At(new Vector3(x * 0.1f, 7, z * 0.1f)), 0, 0.9f);
        worn = Math.Max(worn, wet);
        // The three shares add up to 1: worn 0.25 and rocky 0.5 give 0.375, 0.25, 0.375.
        return new Color((1 - worn) * (1 - rocky), worn, rocky * (1 - worn));
    });

    /// <summary>A still surface.</summary>
    [Recipe("mesh/lake")]
    public static Mesh Lake(float width = 130, float depth = 70) =>
        Shape.Box(width, 0.02f, depth).Paint(Color.White).ToMesh();

    /// <summary>Two wings and a body, seen from far away.</summary>
    [Recipe("mesh/bird")]
    public static Mesh Bird(float span = 1, Color? color = null)
    {
        var half = span / 2;
        var wing = Shape.Leaf(
            (new Vector3(0, 0, 0), half * 0.34f), (new Vector3(half * 0.5f, half * 0.26f, 0), half * 0.3f), (new Vector3(half, half * 0.16f, -half * 0.2f), 0));
        var body = Shape.Ball(half * 0.09f).Scale(1, 0.8f, 4);
        return new Shape().Add(wing, wing.Copy().Mirrored(), body).Paint(color ?? Color.Parse("#2c2a33")).ToMesh();
    }

    /// <summary>
    /// Pure in x and z, in metres. Mid-lake, at (0, 30), the lake share is 1 and the height about
    /// -4, well under WaterLevel.
    /// </summary>
    public static float HeightOf(float x, float z)
    {
        var rough = Noise.Layered(new Vector3(x * 0.07f, 3, z * 0.07f), 3);
        var coast = ShoreEnd + 2.5f * Noise.At(new Vector3(x * 0.11f, 5, 0));
        var lake = Smooth((z - coast) / 6) * (1 - Smooth((z - FarShore) / 10)) * (1 - Smooth((MathF.Abs(x) - 30 - rough * 8) / 14));
        // The sun rises in a pass.
        var pass = MathF.Exp(-MathF.Pow((x - 0.13f * z) / 11, 2));
        // In the middle of the pass 16% of the height remains.
        var mountains = Smooth((z - FarShore) / 55) * (18 + 17 * rough + 8 * MathF.Cos(x * 0.07f + 0.9f)) * (1 - 0.84f * pass);
        var sides = Smooth((MathF.Abs(x) - 13) / 42) * (9 + 8 * rough);
        // The higher of the two counts, so ridges don't pile up where they meet.
        return Math.Max(mountains, sides) * (1 - lake) - 4 * lake + 0.14f * rough;
    }

    private static float Smooth(float share)
    {
        // Without the clamp the curve would turn back: a share of 2 would give -4.
        share = Math.Clamp(share, 0, 1);
        return share * share * (3 - 2 * share);
    }
}
