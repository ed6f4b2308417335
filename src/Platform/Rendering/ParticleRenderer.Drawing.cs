using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Rendering;

/// <content>The squares that show the particles.</content>
public sealed partial class ParticleRenderer
{
    private static readonly Material Plain = MaterialRecipes.Clear(map: MaterialRecipes.SoftDot());

    public ParticleFacing Facing { get; set; }

    /// <summary>The height of a particle in parts of its width.</summary>
    public float Stretch { get; set; } = 1;

    /// <summary>The part of its life for which a particle keeps its first alpha.</summary>
    public float Hold { get; set; }

    public override Bounds LocalBounds => Bounds.Around(Vector3.Zero, Extent * 2);

    public override Bounds Bounds
    {
        get
        {
            var (bounds, largest) = (new Bounds(Transform.Position, Transform.Position), 0f);
            foreach (var particle in _particles)
                (bounds, largest) = (bounds.With(particle.At), Math.Max(largest, particle.Size));
            return bounds.Grown(largest * Math.Max(1, Growth) * Math.Max(1, Stretch));
        }
    }

    protected internal override void Draw(RenderQueue queue)
    {
        if (_particles.Count == 0)
            return;
        // Light that faces the camera stands in front of the ground, which would cut it off along a line.
        var nearer = Facing == ParticleFacing.Camera && Material?.Blending == Blending.Additive
            ? Vector3.Cross(queue.Up, queue.Right) * Math.Max(1, Stretch)
            : Vector3.Zero;
        var corners = queue.AddTriangles(_particles.Count * 6, Material ?? Plain, Transform.Position);
        for (var i = 0; i < _particles.Count; i++)
        {
            var particle = _particles[i];
            var part = particle.Age / particle.Lifetime;
            // What grows does so quickly at first; what shrinks keeps its size for long.
            var half = particle.Size * float.Lerp(1, Growth, Growth > 1 ? part * (2 - part) : part * part) / 2;
            var (right, up) = AxesOf(particle, queue);
            (right, up) = (right * half, up * half * Stretch);
            var alpha = float.Lerp(particle.Color.A, EndColor.A, Math.Max(0, part - Hold) / Math.Max(1 - Hold, 0.01f));
            var color = Color.Lerp(particle.Color, EndColor, part).WithAlpha(alpha * Math.Min(1, part * 8));
            new Quad(particle.At + nearer * half - right - up, right * 2, up * 2, Vector2.Zero, Vector2.One).Write(corners[(i * 6)..], color.Packed);
        }
    }

    private (Vector3 Right, Vector3 Up) AxesOf(in Particle particle, RenderQueue queue)
    {
        var (right, up) = Facing == ParticleFacing.Ground ? (Vector3.UnitX, Vector3.UnitZ) : (queue.Right, queue.Up);
        var angle = Facing == ParticleFacing.Motion
            ? MathF.Atan2(-Vector3.Dot(particle.Speed, right), Vector3.Dot(particle.Speed, up))
            : float.DegreesToRadians(particle.Angle);
        var (sin, cos) = MathF.SinCos(angle);
        return (right * cos + up * sin, up * cos - right * sin);
    }
}
