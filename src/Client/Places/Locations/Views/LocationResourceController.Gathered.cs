/*
 * Plays the end of a resource object and can take it back. CallOnGathered switches the standing
 * parts for the remains, reports the gathering, gives up the grid place and starts
 * PlayEffectsAndDissolve, a routine that waits for Fall and then dissolves the visible renderers.
 * RememberStanding must run before that, since RestoreStanding puts the body back where it was
 * recorded. A running routine has to be stopped before RestoreStanding, or it would go on hiding
 * what has been shown again.
 */
using System.Collections;
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;

namespace Murvel.Client.Places;

/// <content>The end of a resource object: it falls or breaks, dissolves, and leaves its remains.</content>
public partial class LocationResourceController
{
    /// <summary>The sine of the angle above the ground from which a crown counts as fallen.</summary>
    private const float FallenSine = 0.34f;
    private const float FallTorque = 0.5f;

    private (Vector3 Position, Quaternion Rotation) _rigidbodyPlace;

    private Renderer[] DissolvingRenderers => Container.FractureRenderer is { } fracture ? [fracture] : Container.ResourceRenderers;

    private void RememberStanding()
    {
        if (Container.ResourceRigidbody is { } body)
            _rigidbodyPlace = (body.Transform.LocalPosition, body.Transform.LocalRotation);
        ShowStanding(true);
        Container.FractureRenderer?.Enabled = false;
    }

    private void RestoreStanding()
    {
        ShowStanding(true);
        if (Container.ResourceRigidbody is { } body)
        {
            // The routine's last steps switch the body's object off and leave it wherever it fell,
            // so it is stilled, moved back and shown again.
            SetFalling(body, false);
            (body.Transform.LocalPosition, body.Transform.LocalRotation) = _rigidbodyPlace;
            body.Owner.SetActive(true);
        }
        // The order matters: with no fracture both calls get the same renderers, and the later one
        // must leave them shown.
        Dissolving.Show(DissolvingRenderers, false);
        Dissolving.Show(Container.ResourceRenderers, true);
        Container.NoiseDissolveController?.ShowObjectInstantly();
        Container.ActiveEffect?.Play();
    }

    private void ShowStanding(bool stands)
    {
        Container.ActiveOnGather?.Enabled = !stands;
        Container.InstantHideObject?.SetActive(stands);
        Container.MiniMapIconLive?.SetActive(stands);
        Container.MiniMapIconLoot?.SetActive(!stands);
        foreach (var obstacle in Container.NavMeshObstacles)
            obstacle.Enabled = stands;
    }

    private void CallOnGathered()
    {
        ShowStanding(false);
        if (ResourceModel.Description.DisolveSound is { } sound)
            _manager?.SoundManager.PlaySound(sound, Transform, is3D: true);
        OnGathered?.Invoke(this);
        Battle.LocationController.RemoveResourceFromBlockedSlots(this);
        if (ResourceModel.Description.ClearNavmeshOnGather)
            FreeGround();
        _syncPos?.Reset();
        Container.ActiveEffect?.Stop();
        SetFxObjectActive(false);
        Run(PlayEffectsAndDissolve());
    }

    private IEnumerator PlayEffectsAndDissolve()
    {
        Container.DestroyFxSpawner?.Spawn();
        if (Container.FractureRenderer is { } fracture)
        {
            Dissolving.Show(Container.ResourceRenderers, false);
            fracture.Enabled = true;
        }
        // Either an animator or a body is enough to wait out the fall; with neither, Fall and its
        // wait are skipped.
        if (Container is { Animator: not null } or { ResourceRigidbody: not null })
            yield return Fall();
        if (Container.NoiseDissolveController is { } noise)
        {
            noise.HideObject();
        }
        else
        {
            if (Container.DelayBeforeDissolve > 0)
                yield return Wait.Seconds(Container.DelayBeforeDissolve);
            // Speed is turned into seconds: 0.5 dissolves a second take 2.
            yield return Dissolving.Dissolve(Stage, DissolvingRenderers, 1 / Container.DissolveSpeed);
        }
        if (Container.ResourceRigidbody is not { } body)
            yield break;
        SetFalling(body, false);
        body.Owner.SetActive(false);
    }

    private static void SetFalling(RigidBody body, bool falls)
    {
        foreach (var collider in body.Owner.Down<Collider>(inactive: true))
            collider.Enabled = falls;
        (body.Enabled, body.IsKinematic) = (falls, !falls);
    }

    private IEnumerator Fall()
    {
        Container.Animator?.SetTrigger("Play");
        if (Container.ResourceRigidbody is { } body)
        {
            var yaw = Stage.Random.Range(Container.RigidbodyFallDirection.X, Container.RigidbodyFallDirection.Y);
            SetFalling(body, true);
            // Yaw 0 gives a torque along Z, and other angles turn that axis about the vertical.
            body.AddTorqueImpulse(Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(0, yaw, 0)) * FallTorque);
        }
        var crown = Container.FallFxSpawner;
        for (var time = 0f; time < Container.FallTime; time += Stage.Time.Delta)
        {
            // The height of the unit vector from base to crown is the sine of its angle. A crown 3
            // up and 4 across gives 0.6 and still stands; 1 up and 4 across gives about 0.24 and
            // has fallen.
            if (crown is not null && Vector3.Normalize(crown.Transform.Position - Transform.Position).Y <= FallenSine)
            {
                crown.SpawnWithPosRotOverride(crown.Transform.Position, lookAt: Transform.Position);
                // Null stops a second spawn, while the loop runs on until FallTime is over.
                crown = null;
            }
            yield return null;
        }
    }
}
