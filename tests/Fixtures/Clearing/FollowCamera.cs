using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Fixtures.Clearing;

/// <summary>Looks at somebody from behind and above, and takes its time to follow.</summary>
public sealed class FollowCamera : Component
{
    [Authored] private Transform _target;

    private Vector3 _seen;

    public Vector3 Offset { get; set; } = new(0, 8.5f, -10.5f);

    /// <summary>Metres above the target's feet.</summary>
    public float Height { get; set; } = 1;

    /// <summary>The wheel brings it nearer, down to this part of the way.</summary>
    public float Zoom { get; set; } = 1;

    protected override void OnStart()
    {
        _seen = _target.Position;
        Place();
    }

    protected override void OnLateUpdate()
    {
        Zoom = Math.Clamp(Zoom * MathF.Pow(0.9f, Stage.Input.Scroll.Y), 0.45f, 1.4f);
        _seen = Vector3.Lerp(_seen, _target.Position, 1 - MathF.Exp(-4 * Stage.Time.Delta));
        Place();
    }

    private void Place()
    {
        var looked = _seen + new Vector3(0, Height, 0);
        Transform.Position = looked + Offset * Zoom;
        Transform.LookAt(looked);
    }
}
