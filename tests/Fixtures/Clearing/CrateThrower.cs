/*
 * Throws a crate in two stages: ThrowAt notes the target, turns the stroller and starts the clip,
 * and the clip later calls PlayAttackSound, which creates the crate and sends it off. The target
 * is kept in a field between the two. Crates stay in a queue, oldest first, so that only a limited
 * number lies around.
 */
using System.Numerics;
using Murvel.Platform.Audio;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Fixtures.Clearing;

/// <summary>Throws crates. They leave the hand when the clip says so.</summary>
public sealed class CrateThrower : Component
{
    private const int MostCrates = 12;

    [Authored] private Stroller _stroller;
    [Authored] private SceneObject _cratePrefab;
    [Authored] private Transform _hand;
    [Authored] private AudioSource _voice;

    private readonly Queue<SceneObject> _thrown = [];
    private Vector3 _target;

    /// <summary>Metres a second over the ground.</summary>
    public float Speed { get; set; } = 12;

    public IEnumerable<SceneObject> Thrown => _thrown;

    public void ThrowAt(Vector3 target)
    {
        // A throw under way keeps its target; a new request is dropped and not put off.
        if (_stroller.Body.IsIn("ActionAttackThrowItem"))
            return;
        _target = target;
        _stroller.Face(target);
        _stroller.Do("ActionAttackThrowItem");
    }

    /// <summary>An event of the throwing clip.</summary>
    private void PlayAttackSound()
    {
        _voice.Play();
        var crate = _cratePrefab.Copy();
        crate.Transform.Position = _hand.Position + Transform.Forward * 0.5f;
        crate.Transform.Rotation = Transform.Rotation;
        _thrown.Enqueue(crate);
        // The thirteenth crate removes the oldest.
        if (_thrown.Count > MostCrates)
            _thrown.Dequeue().Destroy();

        var way = _target - crate.Transform.Position;
        // Flight time follows from the distance over the ground: 6 metres at a speed of 12 take
        // half a second. The minimum of 0.25 keeps a very near target from giving a time of almost
        // zero and a huge speed.
        var seconds = Math.Max(new Vector2(way.X, way.Z).Length() / Speed, 0.25f);
        var body = crate.Get<RigidBody>()!;
        // Gravity moves the crate by half its strength times the time squared, so half of gravity
        // times the time is taken off the starting velocity. The crate then passes through the
        // target when the time is up.
        body.Velocity = way / seconds - Stage.Physics.Gravity * (seconds / 2);
        body.AngularVelocity = Transform.Right * 5 + new Vector3(0, 2, 0);
    }
}
