using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>Painted solids, placed by their middle or their ends, from which gear and machines are put together.</summary>
internal static class Solids
{
    public static Shape Block(Color color, Vector3 middle, float width, float height, float depth, float bevel = 0) =>
        Shape.Box(width, height, depth, bevel).Move(middle - new Vector3(0, height / 2, 0)).Paint(color);

    public static Shape Rod(Color color, Vector3 from, Vector3 to, float radius, float? endRadius = null, int sides = 6) =>
        Shape.Tube(sides, (from, radius), (to, endRadius ?? radius)).Paint(color);

    public static Shape Spike(Color color, Vector3 from, Vector3 to, float radius) => Rod(color, from, to, radius, 0, 4);

    public static Shape Bead(Color color, Vector3 middle, float radius, int detail = 0) =>
        Shape.Ball(radius, detail).Move(middle).Paint(color);

    /// <summary>A flat round plate that looks along z.</summary>
    public static Shape Disc(Color color, Vector3 middle, float radius, float thickness, int sides = 10) =>
        Rod(color, middle - new Vector3(0, 0, thickness / 2), middle + new Vector3(0, 0, thickness / 2), radius, sides: sides);

    /// <summary>An upright oval band around the y axis.</summary>
    public static Shape Band(Color color, float from, float to, float width, float depth, int sides = 8) =>
        Shape.Loft(sides, Vector3.UnitY, (new(0, from, 0), width, depth), (new(0, to, 0), width, depth)).Paint(color);

    /// <summary>An open ring that lies flat around the origin.</summary>
    public static Shape Hoop(Color color, float radius, float thickness, int steps = 10)
    {
        var path = new (Vector3, float)[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / steps);
            path[i] = (new Vector3(sin * radius, 0, cos * radius), thickness);
        }
        return Shape.Tube(4, path).Paint(color);
    }

    /// <summary>A plate in the plane of y and z: each point of the clockwise outline is (forward, up).</summary>
    public static Shape Plate(Color color, float thickness, params ReadOnlySpan<Vector2> outline) =>
        Shape.Extrude(outline, thickness, thickness * 0.35f).Turn(0, -90, 0).Paint(color);

    /// <summary>Copies at even steps about the y axis.</summary>
    public static Shape Around(int count, Shape one)
    {
        var all = new Shape();
        for (var i = 0; i < count; i++)
            all.Add(one.Copy().Turn(0, 360f * i / count, 0));
        return all;
    }

    public static Shape Group(params ReadOnlySpan<Shape> shapes) => new Shape().Add(shapes);
}
