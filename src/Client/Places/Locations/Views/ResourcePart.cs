using System.Collections;
using System.Numerics;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>One of the pieces of a resource object that is used up piece by piece.</summary>
[Authored]
public sealed class ResourcePart
{
    private (Vector3 Position, Quaternion Rotation) _place;

    [Authored] public Renderer Renderer { get; private set; }

    /// <summary>With one it drops before it dissolves. Until then it is kinematic, and switched off.</summary>
    public RigidBody? Rigidbody { get; set; }

    /// <summary>Only on while it drops.</summary>
    public Collider? Collider { get; set; }

    [NotAuthored] public bool Activated { get; private set; } = true;

    public void SaveInitial() => _place = (Renderer.Transform.LocalPosition, Renderer.Transform.LocalRotation);

    public void ResetToInitial(bool present)
    {
        SetFalling(false);
        (Renderer.Transform.LocalPosition, Renderer.Transform.LocalRotation) = _place;
        Dissolving.Show([Renderer], Activated = present);
    }

    /// <param name="seconds">For the drop, and as many for the dissolve.</param>
    public IEnumerator Remove(float seconds)
    {
        Activated = false;
        if (Rigidbody is not null)
        {
            SetFalling(true);
            yield return Wait.Seconds(seconds);
            SetFalling(false);
        }
        yield return Dissolving.Dissolve(Renderer.Stage, [Renderer], seconds);
    }

    private void SetFalling(bool falls)
    {
        Collider?.Enabled = falls;
        if (Rigidbody is { } body)
            (body.Enabled, body.IsKinematic) = (falls, !falls);
    }
}
