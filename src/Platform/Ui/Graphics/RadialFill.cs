using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Ui;

/// <summary>Cuts a sector out of a quad.</summary>
internal static class RadialFill
{
    public static void Build(
        UiMesh mesh, Area area, Vector2 uvMin, Vector2 uvMax, uint color, float amount, FillOrigin origin, bool clockwise)
    {
        if (amount <= 0)
            return;
        if (amount >= 1)
        {
            mesh.AddQuad(area.Min, area.Max, uvMin, uvMax, color);
            return;
        }
        // Angles run counter-clockwise from the right; the corners are at odd multiples of 45 degrees.
        var start = 90f * (((int)origin + 3) % 4);
        var sign = clockwise ? -1 : 1;
        var from = 0f;
        var last = Border(start);
        for (var corner = 45f; corner < 360; corner += 90)
        {
            if (corner < amount * 360)
                Add(corner);
        }
        Add(amount * 360);

        void Add(float angle)
        {
            if (angle <= from)
                return;
            var next = Border(start + sign * angle);
            Vertex(new Vector2(0.5f));
            Vertex(last);
            Vertex(next);
            (last, from) = (next, angle);
        }

        void Vertex(Vector2 at) => mesh.Add(area.Min + area.Size * at, uvMin + (uvMax - uvMin) * at, color);
    }

    /// <summary>Where the ray at an angle leaves the unit square from its centre.</summary>
    private static Vector2 Border(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(0.5f) + new Vector2(cos, sin) * (0.5f / MathF.Max(MathF.Abs(cos), MathF.Abs(sin)));
    }
}
