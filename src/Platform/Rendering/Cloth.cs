using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Corner = (System.Numerics.Vector3 Place, System.Numerics.Vector2 Uv);

namespace Murvel.Platform.Rendering;

/// <summary>
/// A sheet that is fastened along its object's y axis, streams where gravity and wind pull it, and ripples. Its shape is worked out
/// when it is drawn, so it costs nothing while nobody sees it. A picture on it hangs down from the fastened edge.
/// </summary>
public sealed class Cloth : Renderer
{
    /// <summary>Metres a square second.</summary>
    private const float Gravity = 9.8f;

    /// <summary>Metres between two folds, and from one wave to the next.</summary>
    private const float Fold = 0.2f;
    private const float WaveLength = 1.1f;

    /// <summary>Seconds.</summary>
    private const float Smoothing = 0.2f;

    /// <summary>Metres between two pictures after which it was put elsewhere, and not carried there.</summary>
    private const float Jump = 1;

    private static readonly PropertyId Weather = "_GlobalWindSettings";

    private (Vector3 Place, double Time, Vector3 Velocity) _motion = (default, double.NegativeInfinity, default);

    /// <summary>Metres along the fastened edge, which the object is in the middle of.</summary>
    public float Width { get; set; } = 1;

    /// <summary>Metres away from it.</summary>
    public float Length { get; set; } = 1;

    /// <summary>Stripes that run away from the fastened edge.</summary>
    public Color[] Bands { get; set; } = [Color.White];

    /// <summary>The share of its width that it has lost at the free end: 1 for a pennant.</summary>
    public float Taper { get; set; }

    /// <summary>The share of its length that is cut out of the middle of the free end.</summary>
    public float Notch { get; set; }

    /// <summary>The steady wind, in the world.</summary>
    public Vector3 ExternalAcceleration { get; set; }

    /// <summary>The gusts, by which the wind varies along each axis.</summary>
    public Vector3 RandomAcceleration { get; set; }

    /// <summary>The wind that it feels for each metre a second at which it is carried along.</summary>
    public float Drag { get; set; }

    public override Bounds LocalBounds => Bounds.Around(Vector3.Zero, new Vector3(2 * Length, 2 * Length + Width, 2 * Length));

    /// <summary>Where a point of it is now, in the world.</summary>
    /// <param name="across">From 0 to 1 along the fastened edge.</param>
    /// <param name="along">From 0 there to 1 at the free end.</param>
    public Vector3 PointAt(float across, float along) => PointAt(Blow(), across, along);

    protected internal override void Draw(RenderQueue queue)
    {
        var (stream, folds) = (Blow(), Math.Max(2, (int)(Length / Fold)));
        var corners = queue.AddTriangles(Bands.Length * folds * 6, Material, stream.Origin);
        for (var band = 0; band < Bands.Length; band++)
        {
            var (low, high, color) = ((float)band / Bands.Length, (band + 1f) / Bands.Length, Bands[band].Packed);
            var (a, b) = (PointAt(stream, low, 0), PointAt(stream, high, 0));
            for (var fold = 1; fold <= folds; fold++)
            {
                var (d, c) = (PointAt(stream, low, (float)fold / folds), PointAt(stream, high, (float)fold / folds));
                var (left, right, top, bottom) = (1 - low, 1 - high, 1 - (fold - 1f) / folds, 1 - (float)fold / folds);
                var (uvA, uvC) = (new Vector2(left, top), new Vector2(right, bottom));
                Face(corners, (a, uvA), (b, new Vector2(right, top)), (c, uvC), color, queue.Eye);
                Face(corners[3..], (a, uvA), (c, uvC), (d, new Vector2(left, bottom)), color, queue.Eye);
                corners = corners[6..];
                (a, b) = (d, c);
            }
        }
    }

    /// <summary>Puts a triangle in. Its front is the side that the camera sees, so any material will do.</summary>
    public static void Face(Span<Vertex> corners, Corner a, Corner b, Corner c, uint color, Vector3 eye)
    {
        var normal = Unit(Vector3.Cross(b.Place - a.Place, c.Place - a.Place));
        if (Vector3.Dot(normal, eye - a.Place) < 0)
            (normal, b, c) = (-normal, c, b);
        corners[0] = new Vertex(a.Place, normal, a.Uv, color);
        corners[1] = new Vertex(b.Place, normal, b.Uv, color);
        corners[2] = new Vertex(c.Place, normal, c.Uv, color);
    }

    private static Vector3 Unit(Vector3 way) => way.LengthSquared() > 1e-12f ? Vector3.Normalize(way) : Vector3.UnitY;

    private Vector3 PointAt(in Stream stream, float across, float along)
    {
        var aside = across - 0.5f;
        var reach = along * Length * (1 - Notch * (1 - 2 * Math.Abs(aside)));
        var wave = MathF.Sin(reach / WaveLength * MathF.Tau - stream.Phase + aside * 1.5f) * MathF.Sqrt(reach);
        return stream.Origin + stream.Edge * (aside * (1 - Taper * along)) + stream.Way * reach + stream.Ripple * wave;
    }

    private Stream Blow()
    {
        var (origin, size, globals) = (Transform.Position, Transform.Scale.Y, Stage.Rendering.Globals);

        // Neighbours don't wave in step.
        var time = (float)(Stage.Time.Now % 3600) + origin.X * 0.37f + origin.Z * 0.53f;
        var weather = 0.5f + 0.5f * (globals.Has(Weather) ? Math.Abs(globals.GetVector(Weather).W) : 1);
        var gusts = RandomAcceleration * weather;
        var wind = ExternalAcceleration * weather + gusts * new Vector3(MathF.Sin(time * 1.3f), MathF.Sin(time * 1.7f), MathF.Sin(time));
        var way = Unit(wind - Vector3.UnitY * Gravity - VelocityAt(origin) * Drag);
        var ripple = Math.Min(gusts.Length() / Gravity, 1) * 0.16f * Unit(Vector3.Cross(Transform.Up, way));
        return new Stream(origin, Transform.Up * Width * size, way * size, ripple * size, time * 5);
    }

    /// <summary>Smoothed over a few frames; it begins at rest when it comes into view, and where it is put.</summary>
    private Vector3 VelocityAt(Vector3 place)
    {
        var delta = (float)(Stage.Time.Now - _motion.Time);
        if (delta > 0)
        {
            var way = place - _motion.Place;
            var isCarried = delta < Smoothing && way.Length() < Jump;
            _motion = (place, Stage.Time.Now, isCarried ? Vector3.Lerp(_motion.Velocity, way / delta, delta / Smoothing) : default);
        }

        return _motion.Velocity;
    }

    private readonly record struct Stream(Vector3 Origin, Vector3 Edge, Vector3 Way, Vector3 Ripple, float Phase);
}
