using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Platform.Storage;

namespace Murvel.Platform.Textures;

/// <summary>
/// Draws a mesh in its own colours for the interface, with the dark rim of the icons. It needs no graphics card, and the work
/// is done when the picture is first shown.
/// </summary>
public sealed class MeshPicture(Lazy<Mesh> mesh)
{
    // Samples along a pixel's side.
    private const int Samples = 2;
    private const float RimShare = 0.018f;
    private const float Margin = 0.045f;

    private static readonly Vector3 Shadow = new(0.66f, 0.62f, 0.72f);
    private static readonly Vector3 Sunlit = new(1.08f, 1.06f, 1);
    private static readonly Vector3 Hidden = new(-1);
    private static readonly Vector3 Rim = new(0.18f, 0.13f, 0.11f);

    public MeshPicture(Mesh mesh)
        : this(new Lazy<Mesh>(mesh))
    {
    }

    /// <summary>Its mesh is built on another core: a window that opens needs many at once.</summary>
    public MeshPicture(Func<Mesh> build)
        : this(new Lazy<Mesh>(build))
    {
        Task.Run(() => Mesh); // An error is kept for whoever paints or checks the picture.
    }

    internal Mesh Mesh => mesh.Value;

    /// <summary>Degrees by which the mesh's front, its z, is turned from the viewer to the left.</summary>
    public float Yaw { get; init; } = 30;

    /// <summary>Degrees from above.</summary>
    public float Pitch { get; init; } = 20;

    /// <summary>Degrees by which the picture is turned to the right, so that a long thing lies on its diagonal.</summary>
    public float Roll { get; init; }

    /// <summary>The ball that fills the picture; without one the whole mesh does.</summary>
    public (Vector3 Center, float Radius)? Focus { get; init; }

    /// <summary>The direction from which the light comes, as the viewer sees it: z leads away from him.</summary>
    public Vector3 ToLight { get; init; } = Vector3.Normalize(new Vector3(-0.4f, 0.7f, -0.6f));

    /// <summary>See <see cref="Color.ShiftHue"/>.</summary>
    public float HueShift { get; init; }

    /// <summary>
    /// For a layer that is laid over another picture of the same mesh: faces of this colour hide what is behind them and stay transparent
    /// themselves, and there is no rim.
    /// </summary>
    public Color? Masked { get; init; }

    [Recipe("picture")]
    public static Sprite Picture(Mesh mesh, int size = 128, float yaw = 30, float pitch = 20, float roll = 0) =>
        new MeshPicture(mesh) { Yaw = yaw, Pitch = pitch, Roll = roll }.ToSprite(size);

    public Sprite ToSprite(int size) => new(new Texture(size, size) { Mipmaps = true, IsFinal = true, MayBeHalved = true, Painter = Paint });

    private void Paint(Texture texture)
    {
        var side = texture.Width * Samples;
        var view = Angles.FromEuler(0, 0, -Roll) * Angles.FromEuler(-Pitch, 0, 0) * Angles.FromEuler(0, 180 + Yaw, 0);
        var points = Project(view, side);
        var (colors, depths) = (WorkArrays<Vector3>.Rent(side * side), WorkArrays<float>.Rent(side * side));
        var distances = WorkArrays<float>.Rent(side * side);
        depths.AsSpan(0, side * side).Fill(float.MaxValue);
        var (vertices, indices) = (Mesh.Vertices, Mesh.Indices);
        for (var i = 0; i < indices.Length; i += 3)
        {
            var (a, b, c) = (indices[i], indices[i + 1], indices[i + 2]);
            Fill(points[a], points[b], points[c], Light(vertices[a], view), colors, depths, side);
            if (Mesh.IsThin)
                Fill(points[a], points[c], points[b], Light(vertices[a], view), colors, depths, side);
        }
        FindDistances(depths, distances, side);
        Resolve(texture, colors, depths, distances, isLayer: Masked is not null);
        WorkArrays<Vector3>.Return(colors);
        WorkArrays<float>.Return(depths);
        WorkArrays<float>.Return(distances);
    }

    private Vector3[] Project(Quaternion view, int side)
    {
        var points = Array.ConvertAll(Mesh.Vertices, vertex => Vector3.Transform(vertex.Position, view));
        var box = Focus is var (center, radius) ? Bounds.Around(Vector3.Transform(center, view), new Vector3(radius * 2)) : Bounds.Of(points);
        var scale = side * (1 - 2 * Margin) / Math.Max(Math.Max(box.Size.X, box.Size.Y), 1e-6f);
        foreach (ref var point in points.AsSpan())
            point = (point - box.Center) * scale + new Vector3(side / 2f, side / 2f, 0);
        return points;
    }

    private Vector3 Light(in Vertex vertex, Quaternion view)
    {
        if (Masked?.Packed == vertex.Color)
            return Hidden;
        var color = Color.FromPacked(vertex.Color).ShiftHue(HueShift);
        var facing = Vector3.Dot(Vector3.Transform(vertex.Normal, view), ToLight);
        // Faces without alpha shine by themselves.
        var lit = color.A > 0 ? Math.Clamp(facing * 0.75f + 0.3f, 0, 1) : 1;
        return color.ToVector().AsVector3() * Vector3.Lerp(Shadow, Sunlit, lit);
    }

    private static void Fill(Vector3 a, Vector3 b, Vector3 c, Vector3 color, Vector3[] colors, float[] depths, int side)
    {
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (area >= 0)
            return;
        var (low, high) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
        for (var y = Math.Max((int)low.Y, 0); y <= Math.Min((int)high.Y, side - 1); y++)
        {
            for (var x = Math.Max((int)low.X, 0); x <= Math.Min((int)high.X, side - 1); x++)
            {
                var (dx, dy) = (x + 0.5f - a.X, y + 0.5f - a.Y);
                var toB = (dx * (c.Y - a.Y) - dy * (c.X - a.X)) / area;
                var toC = (dy * (b.X - a.X) - dx * (b.Y - a.Y)) / area;
                var depth = a.Z + (b.Z - a.Z) * toB + (c.Z - a.Z) * toC;
                if (toB >= -1e-4f && toC >= -1e-4f && toB + toC <= 1.0001f && depth < depths[y * side + x])
                    (depths[y * side + x], colors[y * side + x]) = (depth, color);
            }
        }
    }

    /// <summary>To the mesh, in samples: two sweeps each look at the neighbours behind them.</summary>
    private static void FindDistances(float[] depths, float[] distances, int side)
    {
        var count = side * side;
        for (var n = 0; n < count; n++)
            distances[n] = depths[n] < float.MaxValue ? 0 : side;
        foreach (var step in (ReadOnlySpan<int>)[1, -1])
        {
            for (var n = side + 1; n < count; n++)
            {
                var at = step > 0 ? n : count - 1 - n;
                if (distances[at] == 0 || at % side == 0 || at % side == side - 1)
                    continue;
                var row = at - step * side;
                var straight = Math.Min(distances[at - step], distances[row]) + 1;
                distances[at] = Math.Min(distances[at], Math.Min(straight, Math.Min(distances[row - 1], distances[row + 1]) + 1.41f));
            }
        }
    }

    private static void Resolve(Texture texture, Vector3[] colors, float[] depths, float[] distances, bool isLayer)
    {
        var side = texture.Width * Samples;
        for (var pixel = 0; pixel < texture.Width * texture.Height; pixel++)
        {
            var (x, y) = (pixel % texture.Width, pixel / texture.Width);
            var sum = Vector4.Zero;
            for (var sample = 0; sample < Samples * Samples; sample++)
            {
                var at = (y * Samples + sample / Samples) * side + x * Samples + sample % Samples;
                if (isLayer && (depths[at] == float.MaxValue || colors[at] == Hidden))
                    continue;
                var cover = Math.Clamp(side * RimShare + 0.5f - distances[at], 0, 1);
                sum += new Vector4(depths[at] < float.MaxValue ? colors[at] : Rim, 1) * cover;
            }
            var color = sum.W > 0 ? sum.AsVector3() / sum.W : Rim;
            texture[x, y] = new Color(color.X, color.Y, color.Z, sum.W / (Samples * Samples));
        }
    }
}
