using System.Numerics;
using System.Runtime.InteropServices;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Rendering;

/// <summary>A line through points, seen equally broad from everywhere.</summary>
public sealed class LineRenderer : Renderer
{
    private static readonly Material Plain = MaterialRecipes.Clear();

    private readonly List<(Vector3 At, float Width, Color Color)> _band = [];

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

    /// <summary>Metres that are left out at its start; over as many more it fades in. A line that is all within them isn't seen.</summary>
    public float StartGap { get; set; }

    /// <summary>Metres that are left out at its end, though never more than a third of it; over as many more it fades in.</summary>
    public float EndGap { get; set; }

    /// <summary>Metres by which it is drawn nearer to the eye, so that grass doesn't cut it to pieces.</summary>
    public float Raised { get; set; }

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

        if (EndGap > 0)
            FadeOut(Math.Min(EndGap, Length() / 3));
        if (StartGap > 0)
        {
            _band.Reverse();
            FadeOut(StartGap);
            _band.Reverse();
        }

        if (Raised > 0)
        {
            foreach (ref var knot in CollectionsMarshal.AsSpan(_band))
                knot.At += Vector3.Normalize(queue.Eye - knot.At) * Raised;
        }

        Ribbon.Draw(queue, Material ?? Plain, _band);
    }

    private float Length()
    {
        var length = 0f;
        for (var i = 1; i < _band.Count; i++)
            length += Vector3.Distance(_band[i - 1].At, _band[i].At);
        return length;
    }

    private void FadeOut(float gap)
    {
        var end = _band.Count > 0 ? _band[^1].At : default;
        CutBefore(end, gap);
        if (_band.Count == 0)
            return;

        var last = _band[^1];
        CutBefore(end, 2 * gap);
        _band.Add(last with { Color = last.Color with { A = 0 } });
    }

    /// <summary>Ends the band so far from there.</summary>
    private void CutBefore(Vector3 end, float distance)
    {
        while (_band.Count > 0 && Vector3.Distance(_band[^1].At, end) is var inner && inner < distance)
        {
            var knot = _band[^1];
            _band.RemoveAt(_band.Count - 1);
            var outer = _band.Count > 0 ? Vector3.Distance(_band[^1].At, end) : 0;
            if (outer <= distance)
                continue;

            _band.Add(knot with { At = Vector3.Lerp(knot.At, _band[^1].At, (distance - inner) / (outer - inner)) });
            return;
        }
    }
}
