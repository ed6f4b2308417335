using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Rendering;

/// <summary>
/// Sparks, smoke, dust, leaves: many small things that are born, fly and fade. Values with two numbers are drawn at random
/// between them.
/// </summary>
public sealed class ParticleRenderer : Renderer
{
    private static readonly Material Plain = MaterialRecipes.Clear(map: MaterialRecipes.SoftDot());

    private readonly List<Particle> _particles = [];
    private readonly Random _random = new(1);
    private float _due;
    private float _age;
    private bool _paused;

    public ParticleRenderer() => Shadows = ShadowMode.Off;

    private record struct Particle(Vector3 At, Vector3 Speed, float Age, float Lifetime, float Size, float Angle, float Spin, Color Color);

    /// <summary>Starts by itself when the object wakes.</summary>
    public bool PlaysAtOnce { get; set; } = true;

    public bool Loops { get; set; } = true;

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

    /// <summary>Degrees a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Metres a second, each second, downwards; smoke has less than nothing.</summary>
    public float Gravity { get; set; }

    /// <summary>The part of its speed that a particle loses in a second.</summary>
    public float Drag { get; set; }

    public ParticleShape Shape { get; set; }

    /// <summary>Metres; for a box half its sides.</summary>
    public Vector3 Extent { get; set; } = new(0.1f);

    /// <summary>The opening of the cone in degrees.</summary>
    public float Angle { get; set; } = 15;

    public Color StartColor { get; set; } = Color.White;

    /// <summary>Taken on while it lives. Alpha also fades in at birth.</summary>
    public Color EndColor { get; set; } = Color.White.WithAlpha(0);

    public float SimulationSpeed { get; set; } = 1;

    /// <summary>It emits, or some of its particles are still there.</summary>
    public bool IsPlaying => IsEmitting || _particles.Count > 0;

    public bool IsEmitting { get; private set; }

    public int Count => _particles.Count;

    public override Bounds LocalBounds => Bounds.Around(Vector3.Zero, Extent * 2);

    public override Bounds Bounds
    {
        get
        {
            var bounds = new Bounds(Transform.Position, Transform.Position);
            foreach (var particle in _particles)
                bounds = bounds.With(particle.At);
            return bounds.Grown(Size.Y * Math.Max(1, Growth));
        }
    }

    /// <summary>Starts, or goes on after a pause; so do those below, unless told otherwise.</summary>
    public void Play(bool withChildren = true) => ForAll(withChildren, static particles =>
    {
        if (!particles._paused && !particles.IsEmitting)
        {
            particles._age = particles._due = 0;
            particles.Emit(particles.Burst);
        }
        particles._paused = false;
        particles.IsEmitting = true;
    });

    /// <summary>Ends the emission. What flies lives on unless it is to be cleared.</summary>
    public void Stop(bool withChildren = true, bool clear = false) => ForAll(withChildren, particles =>
    {
        particles.IsEmitting = particles._paused = false;
        if (clear)
            particles._particles.Clear();
    });

    public void Pause(bool withChildren = true) => ForAll(withChildren, static particles => particles._paused = true);

    public void Emit(int count)
    {
        for (var i = 0; i < count && _particles.Count < MaxCount; i++)
            _particles.Add(Make());
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlaysAtOnce)
            Play(withChildren: false);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Stop(withChildren: false, clear: true);
    }

    protected override void OnUpdate()
    {
        if (_paused)
            return;
        var delta = Stage.Time.Delta * SimulationSpeed;
        for (var i = _particles.Count - 1; i >= 0; i--)
        {
            var particle = _particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Lifetime)
            {
                _particles[i] = _particles[^1];
                _particles.RemoveAt(_particles.Count - 1);
                continue;
            }
            particle.Speed = particle.Speed * MathF.Max(0, 1 - Drag * delta) - new Vector3(0, Gravity * delta, 0);
            particle.At += particle.Speed * delta;
            particle.Angle += particle.Spin * delta;
            _particles[i] = particle;
        }
        if (!IsEmitting)
            return;
        _age += delta;
        if (!Loops && _age > Duration)
        {
            IsEmitting = false;
            return;
        }
        _due += delta * Rate * RateMultiplier;
        Emit((int)_due);
        _due -= (int)_due;
    }

    protected internal override void Draw(RenderQueue queue)
    {
        if (_particles.Count == 0)
            return;
        var corners = queue.AddTriangles(_particles.Count * 6, Material ?? Plain, Transform.Position);
        for (var i = 0; i < _particles.Count; i++)
        {
            var particle = _particles[i];
            var part = particle.Age / particle.Lifetime;
            var half = particle.Size * (1 + (Growth - 1) * part) / 2;
            var (sin, cos) = MathF.SinCos(particle.Angle * MathF.PI / 180);
            var right = (queue.Right * cos + queue.Up * sin) * half;
            var up = (queue.Up * cos - queue.Right * sin) * half;
            var color = Color.Lerp(particle.Color, EndColor, part);
            color = color.WithAlpha(color.A * Math.Min(1, part * 8));
            new Quad(particle.At - right - up, right * 2, up * 2, Vector2.Zero, Vector2.One).Write(corners[(i * 6)..], color.Packed);
        }
    }

    private void ForAll(bool withChildren, Action<ParticleRenderer> action)
    {
        action(this);
        if (!withChildren)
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
            _ => FromCone(),
        };
        var speed = Vector3.Transform(way, Transform.Rotation) * Between(Speed);
        return new Particle(Transform.ToWorld(place), speed, 0, Math.Max(Between(Lifetime), 0.01f),
            Between(Size) * Transform.Scale.Y, _random.NextSingle() * 360, Between(Spin), StartColor);
    }

    private (Vector3, Vector3) FromBall()
    {
        var way = new Vector3(Spread(), Spread(), Spread());
        way = way.LengthSquared() < 1e-6f ? Vector3.UnitY : Vector3.Normalize(way);
        return (way * Extent * _random.NextSingle(), way);
    }

    private (Vector3, Vector3) FromCone()
    {
        var (sin, cos) = MathF.SinCos(_random.NextSingle() * MathF.Tau);
        var away = MathF.Sqrt(_random.NextSingle());
        var lean = MathF.Tan(Angle * away * MathF.PI / 180);
        return (new Vector3(sin, 0, cos) * Extent * away, Vector3.Normalize(new Vector3(sin * lean, 1, cos * lean)));
    }

    private float Spread() => _random.NextSingle() * 2 - 1;

    private float Between(Vector2 range) => range.X + (range.Y - range.X) * _random.NextSingle();
}
