using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>An arrow that points to an attacker who is out of view.</summary>
public sealed class InvaderPointer : ControllerBase
{
    /// <summary>The part of the way from the middle to each edge within which it stays.</summary>
    [Authored] private float _borderFactor = 0.7f;

    private Transform? _target;
    private Camera? _camera;

    /// <summary>It is drawn pointing up.</summary>
    [Authored] public Image Arrow { get; private set; }

    public void Follow(Transform target, Camera camera)
    {
        (_target, _camera) = (target, camera);
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        var (seen, half) = (_target.Alive() ? _camera?.WorldToScreen(_target.Position) : null, Stage.Screen.Size / 2);
        var way = seen is { } place ? new Vector2(place.X, place.Y) - half : default;
        var isOut = seen is { Z: <= 0 } || Math.Abs(way.X) >= half.X || Math.Abs(way.Y) >= half.Y;
        Arrow.Owner.SetActive(isOut);
        if (!isOut)
            return;

        // What lies behind the camera is seen mirrored.
        way *= seen is { Z: <= 0 } ? -1 : 1;
        Transform.Position = new Vector3(half + Vector2.Clamp(way, -half * _borderFactor, half * _borderFactor), 0);
        Transform.Rotation = Angles.FromEuler(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90);
    }
}
