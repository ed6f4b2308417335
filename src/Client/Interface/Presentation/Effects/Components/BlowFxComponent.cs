/*
 * Gives each body a random impulse and spin when RigidbodiesFxComponent calls Push at the spawn.
 */
using System.Numerics;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Lets debris fly apart, or only tumble down.</summary>
public sealed class BlowFxComponent : RigidbodiesFxComponent
{
    [Authored] private bool _blowing;

    protected override void Push(RigidBody body)
    {
        // A nonzero override beats the template: 1 blows, -1 tumbles, and 0 leaves the choice to
        // _blowing.
        var blowing = FxObject.SpawnArgs.OverrideBlowing is var given and not 0 ? given > 0 : _blowing;
        body.AddImpulse(blowing ? InCube(10) : Stage.Random.OnSphere());
        body.AddTorqueImpulse(InCube(0.1f));
    }

    private Vector3 InCube(float half) =>
        new(Stage.Random.Range(-half, half), Stage.Random.Range(-half, half), Stage.Random.Range(-half, half));
}
