using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A place where an animal of a herd can stand about.</summary>
public sealed class DecorationIdlePoint(Transform transform)
{
    public Transform Transform => transform;

    public bool IsFree { get; set; } = true;
}

/// <summary>One animal of a herd that is only there to be looked at. The herd's controller moves it.</summary>
public sealed class DecorationAnimal : Component
{
    [Authored] private Collider? _obstacle;

    private Vector3 _defaultPosition;

    public Transform Root => Transform;

    [Authored]
    public Animator Animator { get; private set; }

    [Authored]
    public float RotationSpeed { get; private set; }

    [Authored]
    public float MoveSpeed { get; private set; }

    [Authored]
    public float RunSpeed { get; private set; }

    /// <summary>It only looks at who comes near.</summary>
    [Authored]
    public bool PassiveWatcher { get; private set; }

    [NotAuthored]
    public int State { get; set; }

    public DecorationIdlePoint? IdlePoint { get; private set; }

    public bool Active { get; private set; } = true;

    public void SetAnimalActive(bool active) => Owner.SetActive(Active = active);

    /// <summary>Tells whether that changed anything.</summary>
    public bool SetObstacleActive(bool active)
    {
        if (_obstacle is null || _obstacle.Enabled == active)
            return false;
        _obstacle.Enabled = active;
        return true;
    }

    public void SetIdlePoint(DecorationIdlePoint point) => (IdlePoint, point.IsFree) = (point, false);

    public void ReleaseIdlePoint()
    {
        IdlePoint?.IsFree = true;
        IdlePoint = null;
    }

    public void SaveDefaultPosition() => _defaultPosition = Root.LocalPosition;

    public void SetDefaultPosition() => SetOffsetPosition(0);

    public void SetOffsetPosition(float offset) => Root.LocalPosition = _defaultPosition + Vector3.UnitY * offset;

    public void Dispose() => IdlePoint = null;
}
