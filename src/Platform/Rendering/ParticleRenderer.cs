using System.Numerics;
using System.Runtime.InteropServices;

namespace Murvel.Platform.Rendering;

/// <summary>
/// Sparks, smoke, dust, leaves: many small things that are born, fly and fade. Values with two numbers are drawn at random
/// between them.
/// </summary>
public sealed partial class ParticleRenderer : Renderer
{
    private const float PrewarmStep = 0.1f;

    private readonly List<Particle> _particles = [];
    private Random? _random;
    private Vector3 _lastPosition;
    private float _due;
    private float _age;
    private bool _isStarting;
    private bool _paused;

    public ParticleRenderer() => Shadows = ShadowMode.Off;

    private record struct Particle(Vector3 At, Vector3 Speed, float Age, float Lifetime, float Size, float Angle, float Spin, Color Color);

    /// <summary>Starts by itself when the object wakes.</summary>
    public bool PlaysAtOnce { get; set; } = true;

    public bool Loops { get; set; } = true;

    /// <summary>Starts as if it had been running for long: weather.</summary>
    public bool Prewarm { get; set; }

    /// <summary>Seconds from the start to the first particle.</summary>
    public float Delay { get; set; }

    /// <summary>Seconds of emission when it doesn't loop.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; } = 10;

    public float RateMultiplier { get; set; } = 1;

    /// <summary>Particles that come all together at each start.</summary>
    public int Burst { get; set; }

    public int MaxCount { get; set; } = 200;

    /// <summary>Seconds.</summary>
    public Vector2 Lifetime { get; set; } = new(0.8f, 1.2f);

    /// <summary>Metres a second.</summary>
    public Vector2 Speed { get; set; } = new(0.8f, 1.2f);

    /// <summary>Metres across at birth.</summary>
    public Vector2 Size { get; set; } = new(0.1f, 0.2f);

    /// <summary>The size at the end of its life, in parts of that at birth.</summary>
    public float Growth { get; set; } = 0.3f;

    /// <summary>Degrees by which a particle is turned at birth.</summary>
    public Vector2 Turn { get; set; } = new(0, 360);

    /// <summary>Degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Degrees a second by which all circle around the upright through the object.</summary>
    public float Swirl { get; set; }

    /// <summary>Metres a second, each second, downwards; smoke has less than nothing.</summary>
    public float Gravity { get; set; }

    /// <summary>The part of its speed that a particle loses in a second.</summary>
    public float Drag { get; set; }

    /// <summary>The particles move along with the object instead of staying behind.</summary>
    public bool Follows { get; set; }

    public ParticleShape Shape { get; set; }

    /// <summary>Metres; for a box half its sides.</summary>
    public Vector3 Extent { get; set; } = new(0.1f);

    /// <summary>Degrees away from the y axis: at most for a cone, exactly for a ring.</summary>
    public float Angle { get; set; } = 15;

    public Color StartColor { get; set; } = Color.White;

    /// <summary>Taken on while it lives. Alpha also fades in at birth.</summary>
    public Color EndColor { get; set; } = Color.White.WithAlpha(0);

    public float SimulationSpeed { get; set; } = 1;

    /// <summary>Metres a second by which all particles are carried off.</summary>
    public Vector3 Wind { get; set; }

    /// <summary>It emits, or some of its particles are still there.</summary>
    public bool IsPlaying => IsEmitting || _particles.Count > 0;

    public bool IsEmitting { get; private set; }

    public int Count => _particles.Count;

    private Random Random => _random ??= new Random(Stage.Rendering.NextSeed());

    /// <summary>Starts, or goes on after a pause; so do those below, unless told otherwise.</summary>
    public void Play(bool withChildren = true) => ForAll(withChildren, static particles =>
    {
        particles.Begin();
        if (particles is { _isStarting: true, Delay: <= 0, Prewarm: false })
            particles.EmitDue(0);
    });

    /// <summary>Ends the emission. What flies lives on unless it is to be cleared.</summary>
    public void Stop(bool withChildren = true, bool clear = false)
    {
        ForAll(withChildren, static particles => particles.IsEmitting = particles._paused = false);
        if (clear)
            ForAll(withChildren, static particles => particles._particles.Clear());
    }

    public void Pause(bool withChildren = true) => ForAll(withChildren, static particles => particles._paused = true);

    public void Emit(int count)
    {
        _lastPosition = Transform.Position;
        for (var i = 0; i < count && _particles.Count < MaxCount; i++)
            _particles.Add(Make());
    }

    protected override void OnEnable()
    {
        base.OnEnable();

        // The first particles come late in the frame, so that whoever made the object can still put it in its place.
        if (PlaysAtOnce)
            Begin();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Stop(withChildren: false, clear: true);
    }

    protected override void OnLateUpdate()
    {
        if (_paused || !IsPlaying)
            return;
        for (var left = _isStarting && Prewarm ? Delay + Lifetime.Y : 0; left > 0; left -= PrewarmStep)
            Simulate(PrewarmStep);
        Simulate(Stage.Time.Delta * SimulationSpeed);
    }

    private void Begin()
    {
        if (!_paused && !IsEmitting)
            (_age, _due, _isStarting) = (-Delay, 0, true);
        (_paused, IsEmitting) = (false, true);
    }

    private void Simulate(float delta)
    {
        var center = Transform.Position;
        var carried = Follows ? center - _lastPosition : default;
        _lastPosition = center;
        for (var i = 0; Follows && i < _particles.Count; i++)
            CollectionsMarshal.AsSpan(_particles)[i].At += carried;
        if (IsEmitting)
            EmitDue(delta);

        var swirl = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(Swirl * delta));
        for (var i = _particles.Count - 1; i >= 0; i--)
        {
            ref var particle = ref CollectionsMarshal.AsSpan(_particles)[i];
            particle.Age += delta;
            if (particle.Age >= particle.Lifetime)
            {
                particle = _particles[^1];
                _particles.RemoveAt(_particles.Count - 1);
                continue;
            }
            particle.Speed = particle.Speed * MathF.Max(0, 1 - Drag * delta) - new Vector3(0, Gravity * delta, 0);
            particle.At += (particle.Speed + Wind) * delta;
            particle.Angle += particle.Spin * delta;
            if (Swirl != 0)
                (particle.At, particle.Speed) =
                    (center + Vector3.Transform(particle.At - center, swirl), Vector3.Transform(particle.Speed, swirl));
        }
    }

    private void EmitDue(float delta)
    {
        _age += delta;
        if (_age < 0)
            return;
        if (_isStarting)
            Emit(Burst);
        _isStarting = false;
        if (!Loops && _age > Duration)
        {
            IsEmitting = false;
            return;
        }
        _due += delta * Rate * RateMultiplier;
        Emit((int)_due);
        _due -= (int)_due;
    }

    private void ForAll(bool withChildren, Action<ParticleRenderer> action)
    {
        action(this);
        if (!withChildren || Owner.Children.Count == 0)
            return;
        foreach (var below in Owner.Down<ParticleRenderer>())
        {
            if (below != this)
                action(below);
        }
    }

    private Particle Make()
    {
        var (place, way) = Shape switch
        {
            ParticleShape.Ball => FromBall(),
            ParticleShape.Box => (new Vector3(Spread(), Spread(), Spread()) * Extent, Vector3.UnitY),
            ParticleShape.Ring => FromCircle(1),
            _ => FromCircle(MathF.Sqrt(Random.NextSingle())),
        };
        var scale = Transform.Scale.Y;
        var speed = Vector3.Transform(way, Transform.Rotation) * Between(Speed) * scale;
        var lifetime = Math.Max(Between(Lifetime), 0.01f);
        return new Particle(Transform.ToWorld(place), speed, 0, lifetime, Between(Size) * scale, Between(Turn), Between(Spin), StartColor);
    }

    private (Vector3, Vector3) FromBall()
    {
        var way = new Vector3(Spread(), Spread(), Spread());
        way = way.LengthSquared() < 1e-6f ? Vector3.UnitY : Vector3.Normalize(way);
        return (way * Extent * Random.NextSingle(), way);
    }

    /// <param name="away">From the middle, 0 to 1.</param>
    private (Vector3, Vector3) FromCircle(float away)
    {
        var (sin, cos) = MathF.SinCos(Random.NextSingle() * MathF.Tau);
        var (outwards, upwards) = MathF.SinCos(float.DegreesToRadians(Angle * away));
        return (new Vector3(sin, 0, cos) * Extent * away, new Vector3(sin * outwards, upwards, cos * outwards));
    }

    private float Spread() => Random.NextSingle() * 2 - 1;

    private float Between(Vector2 range) => float.Lerp(range.X, range.Y, Random.NextSingle());
}
