using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Rendering;

/// <summary>A line through points, seen equally broad from everywhere.</summary>
public sealed class LineRenderer : Renderer
{
    private static readonly Material Plain = MaterialRecipes.Clear();

    private readonly List<(Vector3, float, Color)> _band = [];

    public LineRenderer() => Shadows = ShadowMode.Off;

    public List<Vector3> Points { get; } = [];

    /// <summary>The points are meant in the world, not in the space of the object.</summary>
    public bool InWorld { get; set; }

    /// <summary>Goes back to the first point.</summary>
    public bool Closed { get; set; }

    /// <summary>Metres.</summary>
    public float Width { get; set; } = 0.05f;

    public float EndWidth { get; set; } = -1;

    public Color Color { get; set; } = Color.White;

    /// <summary>Taken on towards the end; the same colour when left out.</summary>
    public Color? EndColor { get; set; }

    public override Bounds LocalBounds
    {
        get
        {
            var bounds = default(Bounds);
            foreach (var point in Points)
                bounds = bounds.With(point);
            return bounds.Grown(Width);
        }
    }

    public override Bounds Bounds => InWorld ? LocalBounds : base.Bounds;

    protected internal override void Draw(RenderQueue queue)
    {
        _band.Clear();
        var world = InWorld ? Matrix.Identity : Transform.World;
        var count = Points.Count + (Closed && Points.Count > 2 ? 1 : 0);
        for (var i = 0; i < count; i++)
        {
            var part = count < 2 ? 0 : i / (count - 1f);
            var width = EndWidth < 0 ? Width : Width + (EndWidth - Width) * part;
            _band.Add((world.Point(Points[i % Points.Count]), width, EndColor is { } end ? Color.Lerp(Color, end, part) : Color));
        }
        Ribbon.Draw(queue, Material ?? Plain, _band);
    }
}
