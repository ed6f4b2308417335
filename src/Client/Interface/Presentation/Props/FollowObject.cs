using System.Numerics;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Keeps its object at another's place without being its child.</summary>
public sealed class FollowObject : Component
{
    private Quaternion? _lastTargetRotation;

    public Transform? Target { get; set; }

    /// <summary>In its own space.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>It follows only along the ground, and doesn't turn.</summary>
    public bool PositionXZMode { get; set; }

    public void ResetFollow() => (Target, Offset, _lastTargetRotation) = (null, default, null);

    /// <summary>From now on it turns by as much as the target does from this rotation, and keeps its own.</summary>
    public void SetRotationOffset(Quaternion origRotation) => _lastTargetRotation = origRotation;

    protected override void OnLateUpdate()
    {
        if (!Target.Alive())
            return;

        if (PositionXZMode)
        {
            Transform.Position = Target.Position with { Y = Transform.Position.Y };
            return;
        }

        var rotation = Target.Rotation;
        if (_lastTargetRotation is { } last)
            (_lastTargetRotation, rotation) = (rotation, rotation * Quaternion.Inverse(last) * Transform.Rotation);

        Transform.SetWorld(Target.Position + Vector3.Transform(Offset, rotation), rotation);
    }
}
