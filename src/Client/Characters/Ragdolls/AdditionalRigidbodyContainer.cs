using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;

namespace Murvel.Client.Characters;

/// <summary>Something that hangs on a character, such as a pack: it sways while they walk, and comes off when they fall.</summary>
public sealed class AdditionalRigidbodyContainer : Component
{
    private const float Stiffness = 120, Damping = 8;

    /// <summary>Degrees for each metre that it lags behind, and the most of them.</summary>
    private const float Sway = 160, MostSway = 14;

    private readonly LooseSpring _spring = new();
    private (Vector3 Position, Quaternion Rotation)? _worn;

    public void Drop()
    {
        _worn ??= (Transform.LocalPosition, Quaternion.Identity);
        ActivateMainRigidbody(true);
    }

    /// <summary>It stays where it has fallen.</summary>
    public void Rest() => ActivateMainRigidbody(false);

    public void PutOn()
    {
        Rest();
        if (_worn is { } worn)
            (Transform.LocalPosition, Transform.LocalRotation) = worn;
        _worn = null;
    }

    protected override void OnLateUpdate()
    {
        if (_worn is not null || Transform.Parent is not { } bone || Stage.Time.Delta <= 0)
            return;

        _spring.Follow(bone.Position, Stage.Time.Delta, Stiffness, Damping);
        var lag = Vector3.Transform(_spring.Lag, Quaternion.Conjugate(bone.Rotation)) * Sway;
        Transform.LocalRotation = Angles.FromEuler(Math.Clamp(-lag.Z - lag.Y, -MostSway, 0), 0, Math.Clamp(lag.X, -MostSway, MostSway));
    }

    private void ActivateMainRigidbody(bool active)
    {
        Get<RigidBody>()?.Enabled = active;
        Get<BoxCollider>()?.Enabled = active;
    }
}
