using System.Numerics;
using Murvel.Platform.Mathematics;

namespace Murvel.Platform.Rendering;

/// <summary>A band that follows the object's way and fades.</summary>
public sealed class TrailRenderer : Renderer
{
    private static readonly Material Plain = MaterialRecipes.Clear();

    private readonly List<(Vector3 At, double Since)> _way = [];
    private readonly List<(Vector3, float, Color)> _band = [];

    private float _fadeTime;
    private double _goneAt = double.PositiveInfinity;

    public TrailRenderer() => Shadows = ShadowMode.Off;

    /// <summary>Goes on growing while the object moves; what is there fades in any case.</summary>
    public bool Emitting { get; set; } = true;

    /// <summary>Seconds until a point is gone.</summary>
    public float Lifetime { get; set; } = 0.4f;

    /// <summary>Metres at the object; it runs out to nothing.</summary>
    public float Width { get; set; } = 0.2f;

    /// <summary>Metres between two points.</summary>
    public float Step { get; set; } = 0.1f;

    public Color Color { get; set; } = Color.White;

    public override Bounds LocalBounds => Bounds.Around(Vector3.Zero, new Vector3(Width));

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(Transform.Position, Transform.Position);
            foreach (var (at, _) in _way)
                bounds = bounds.With(at);
            return bounds.Grown(Width);
        }
    }

    /// <summary>Ends it at once.</summary>
    public void Stop()
    {
        Emitting = false;
        Clear();
    }

    /// <summary>Ends it; what is there is gone after so many seconds.</summary>
    public void FadeOut(float seconds) => (Emitting, _fadeTime, _goneAt) = (false, seconds, Stage.Time.Now + seconds);

    /// <summary>Forgets its way, say after the object jumped.</summary>
    public void Clear() => _way.Clear();

    protected override void OnLateUpdate()
    {
        var now = Stage.Time.Now;
        if (Emitting)
            _goneAt = double.PositiveInfinity;
        else if (now >= _goneAt)
            Clear();
        var old = 0;
        while (old < _way.Count && now - _way[old].Since > Lifetime)
            old++;
        _way.RemoveRange(0, old);
        if (Emitting && (_way.Count == 0 || Vector3.Distance(_way[^1].At, Transform.Position) >= Step))
            _way.Add((Transform.Position, now));
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _way.Clear();
    }

    protected internal override void Draw(RenderQueue queue)
    {
        _band.Clear();
        var whole = Emitting || _goneAt == double.PositiveInfinity ? 1 : Math.Clamp((float)(_goneAt - Stage.Time.Now) / _fadeTime, 0, 1);
        foreach (var (at, since) in _way)
            Add(at, whole * (1 - (float)((Stage.Time.Now - since) / Lifetime)));
        if (Emitting)
            Add(Transform.Position, 1);
        Ribbon.Draw(queue, Material ?? Plain, _band);

        void Add(Vector3 at, float left) => _band.Add((at, Width * left, Color.WithAlpha(Color.A * left)));
    }
}
