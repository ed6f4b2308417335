using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Crosses the sky in a wide arc, again and again, with a few beats of the wings between glides.</summary>
public sealed class Bird : Component
{
    /// <summary>Seconds for a whole circle.</summary>
    public float Round { get; set; } = 60;

    /// <summary>Metres.</summary>
    public float Radius { get; set; } = 20;

    /// <summary>Where on the circle it begins, 0 to 1.</summary>
    public float Start { get; set; }

    private Vector3 _middle;

    protected override void OnCreate() => _middle = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        var now = (float)Stage.Time.RealNow;
        var angle = (now / Round + Start) * MathF.Tau;
        var (sin, cos) = MathF.SinCos(angle);
        Transform.LocalPosition = _middle + new Vector3(sin * Radius, MathF.Sin(now * 0.7f + Start * 9) * 0.6f, cos * Radius * 0.5f);
        Transform.LocalEuler = new Vector3(0, angle * 180 / MathF.PI + 90, -5);
        var beats = Math.Clamp(MathF.Sin(now * 0.9f + Start * 20) * 2, 0, 1);
        Transform.LocalScale = new Vector3(1, 1 - 1.5f * beats * (0.5f + 0.5f * MathF.Sin(now * 13)), 1);
    }
}
