/*
 * A hit is only noted in `_blow`, and the next step turns it into a fall. One countdown, `_rest`,
 * serves both for the pause between strolls and for the time spent lying down, so what follows
 * when it runs out depends on whether the ragdoll is limp. Falling hands the body from agent and
 * animator to the ragdoll; getting up hands it back.
 */
using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Audio;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Navigation;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Fixtures.Clearing;

/// <summary>Strolls about its place. What hits it hard knocks it over; after a while it gets up again.</summary>
public sealed class ShyDeer : Component, IStepped, ITriggerListener
{
    private const float HardHit = 3;

    [Authored] private Stroller _stroller;
    [Authored] private BodyAnimator _animator;
    [Authored] private Ragdoll _ragdoll;
    [Authored] private NavMeshAgent _agent;
    [Authored] private Skeleton _skeleton;
    [Authored] private AudioSource _thud;

    private readonly Random _random = new(7);
    private Vector3 _home;
    private Vector3 _blow;
    private float _rest = 3;

    /// <summary>Metres around its place.</summary>
    public float Range { get; set; } = 3;

    /// <summary>Seconds that it stays down.</summary>
    public float Daze { get; set; } = 7;

    public bool IsDown => _ragdoll.IsLimp;

    /// <summary>The middle of the body, wherever it fell.</summary>
    public Vector3 Middle => _skeleton.Find("spine")!.Position;

    public void OnTriggerEnter(Collider other)
    {
        // A speed of exactly 3 is still too soft, and hits on a deer that is down don't prolong
        // its daze.
        if (other.Body is { } thing && thing.Velocity.Length() > HardHit && !IsDown)
            _blow = thing.Velocity;
    }

    public void OnTriggerExit(Collider other)
    {
    }

    public void Step(float seconds)
    {
        if (_blow != Vector3.Zero)
            Fall();
        _rest -= seconds;
        // The rest counts from setting out, not from arriving, so a walk that outlasts it is
        // followed at once by the next.
        if (_rest > 0 || (!IsDown && _stroller.IsMoving))
            return;
        // With a range of 3, a random 0.75 gives 0.25 * 2 * 3 = 1.5 metres from home along that
        // axis.
        if (IsDown)
            GetUp();
        else
            _stroller.GoTo(_home + new Vector3(_random.NextSingle() - 0.5f, 0, _random.NextSingle() - 0.5f) * 2 * Range);
        _rest = 2 + 5 * _random.NextSingle();
    }

    protected override void OnStart() => _home = Transform.Position;

    private void Fall()
    {
        _stroller.Stop();
        // `Stroller.Step` does nothing while the agent is disabled, so the limp body isn't walked
        // about.
        _agent.Enabled = false;
        _animator.Enabled = false;
        _ragdoll.GoLimp(_blow * 0.35f + new Vector3(0, 1.5f, 0));
        _ragdoll.Bodies[1].AddImpulse(_blow * 4);
        _thud.Play();
        // Without this the next step would make it fall again.
        _blow = Vector3.Zero;
        _rest = Daze;
    }

    private void GetUp()
    {
        _ragdoll.Stiffen();
        var hips = _skeleton.Find("hips")!;
        // Moving the root carries the hips along, so their pose is kept here and put back below;
        // the body then stays where it lay.
        var (position, rotation) = (hips.Position, hips.Rotation);
        var ahead = hips.Forward with { Y = 0 };
        Transform.Position = Stage.Navigation.Nearest(position, 5) ?? Transform.Position;
        // Hips that point almost straight up or down give no heading, and the old rotation stays.
        if (ahead.LengthSquared() > 0.01f)
            Transform.Rotation = Angles.LookRotation(ahead, Vector3.UnitY);
        hips.SetWorld(position, rotation);
        _animator.Enabled = true;
        _agent.Enabled = true;
    }
}
