/*
 * Flies a drone to the nearer of two spots beside its target. Show sets the target, places the
 * drone behind it and fades it in; OnUpdate then moves the root towards the spot while the body
 * bobs, leans, shakes and rolls. Hide fades it out, and MakeDestroyed runs Crash, during which
 * updates, hits and Hide are ignored. Init comes before Show, because it starts the drone
 * dissolved; Dispose stops the routines and lets go of the target.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The drone that hovers behind one of its owner's shoulders and hurries after them when it is left behind.</summary>
public sealed class SatelliteController : ControllerBase
{
    /// <summary>Metres from its place beyond which it hurries.</summary>
    private const float FarDistance = 2;

    /// <summary>Metres from its owner beyond which it also rolls, and seconds between and for two rolls.</summary>
    private const float RollDistance = 3.5f, RollPause = 3, RollTime = 1.5f;

    /// <summary>It bobs, leans and tumbles; the root only flies.</summary>
    [Authored] private Transform _body;
    [Authored] private FxSpawner? _destroyFx;
    [Authored] private FxSpawner? _takeDamageFx;
    [Authored] private TrailRenderer? _trail;
    [Authored] private Vector3 _leftTargetOffset = new(-0.7f, 1.9f, -0.5f);
    [Authored] private Vector3 _rightTargetOffset = new(0.7f, 1.9f, -0.5f);

    /// <summary>Metres a second.</summary>
    [Authored] private float _moveSpeedFar = 7;
    [Authored] private float _moveSpeedNear = 2.5f;

    /// <summary>Whole changes in a second.</summary>
    [Authored] private float _moveSpeedFarDamping = 2;
    [Authored] private float _moveSpeedNearLerpSpeed = 1.5f;
    [Authored] private float _rotationSpeed = 6;
    [Authored] private float _dissolveSpeed = 2;

    private Transform? _target;
    private Routine? _fade;
    private Routine? _destroy;
    private bool _previewUi3d;
    /// <summary>
    /// From 0 to 1, the part of the far speed reached so far; it also sets the forward lean, up to
    /// 20 degrees.
    /// </summary>
    private float _farRamp;
    /// <summary>
    /// From 0 to 1, how far the speed has eased from the far one to the near one.
    /// </summary>
    private float _nearBlend;
    /// <summary>
    /// Is 1 at a hit and falls to 0 within half a second.
    /// </summary>
    private float _shake;

    /// <summary>Seconds since the last roll began.</summary>
    private float _sinceRoll = RollTime;

    [NotAuthored] public string PrefabAddress { get; set; } = "";

    public bool IsShowing { get; private set; }

    public Vector3 LeftTargetOffset => _previewUi3d ? default : _leftTargetOffset;

    public Vector3 RightTargetOffset => _previewUi3d ? default : _rightTargetOffset;

    private bool IsDestroying => _destroy is { IsDone: false };

    private List<Renderer> Renderers => field ??= [.. Owner.Down<MeshRenderer>(inactive: true)];

    /// <summary>In a window's preview it hovers right at its target.</summary>
    public void Init(bool previewUi3d)
    {
        (_previewUi3d, IsShowing) = (previewUi3d, false);
        // At 1 the drone is fully dissolved; SetShowing fades to 0 to show it.
        Dissolve.Set(Renderers, 1);
    }

    /// <summary>It comes from behind the given place; the rotation is in degrees.</summary>
    public void Show(Transform target, Vector3 targetPosition, Vector3 targetRotationEuler)
    {
        _target = target;
        Transform.Position = GetSpawnPosition(targetPosition, targetRotationEuler);
        // Cleared after the jump, so that no trail stretches from the old place to the new one.
        _trail?.Clear();
        // A crash still running would otherwise hide the drone again when it ends.
        _destroy?.Stop();
        SetShowing(true);
    }

    public void Hide()
    {
        if (!IsDestroying)
            SetShowing(false);
    }

    public void TakeDamage()
    {
        if (!IsShowing || IsDestroying)
            return;

        _shake = 1;
        _takeDamageFx?.Spawn();
    }

    public void MakeDestroyed()
    {
        if (IsShowing && !IsDestroying)
            _destroy = Run(Crash());
    }

    public void Dispose()
    {
        StopAll();
        (_target, IsShowing) = (null, false);
    }

    protected override void OnUpdate()
    {
        if (!IsShowing || IsDestroying || !_target.Alive())
            return;

        var (here, delta) = (Transform.Position, Stage.Time.Delta);
        var spot = GetClosestPoint(_target);
        var distance = Vector3.Distance(here, spot);
        var far = distance > FarDistance;
        // With a damping of 2, full far speed builds up in half a second and fades as gradually.
        _farRamp = Math.Clamp(_farRamp + (far ? delta : -delta) * _moveSpeedFarDamping, 0, 1);
        // Held at 0 while far, so that the near flight begins at the far speed and eases down, in
        // two thirds of a second at a rate of 1.5.
        _nearBlend = far ? 0 : Math.Min(_nearBlend + delta * _moveSpeedNearLerpSpeed, 1);
        Transform.Position =
            here.MoveTowards(spot, delta * (far ? _moveSpeedFar * _farRamp : float.Lerp(_moveSpeedFar, _moveSpeedNear, _nearBlend)));
        _trail?.Emitting = far;
        // On the spot itself there is no direction to look along, so it keeps its rotation.
        if (distance > 0.01f)
            Transform.Rotation =
                Quaternion.Slerp(Transform.Rotation, Angles.LookRotation(spot - here, Vector3.UnitY), Math.Min(_rotationSpeed * delta, 1));

        // Wrapped at a full circle to keep the float precise. The sines below take 3 and 30 times
        // this value; as these are whole numbers, the wrap causes no jump.
        var now = (float)(Stage.Time.Now % MathF.Tau);
        _shake = Math.Max(_shake - 2 * delta, 0);
        // A new roll needs 4.5 seconds since the last one began and more than 3.5 metres to the
        // owner, not to the spot.
        _sinceRoll = _sinceRoll >= RollTime + RollPause && Vector3.Distance(here, _target.Position) > RollDistance ? 0 : _sinceRoll + delta;
        // After the roll the angle stays at 360 degrees, which looks the same as 0, so the next
        // roll starts without a jump.
        var roll = 360 * SmoothStep(Math.Min(_sinceRoll / RollTime, 1));
        _body.LocalPosition = new Vector3(0, 0.05f * MathF.Sin(3 * now), 0);
        _body.LocalEuler = new Vector3(20 * _farRamp, 0, roll + 30 * _shake * MathF.Sin(30 * now));
    }

    /// <summary>
    /// Eases in and out: 0.25 gives about 0.16, 0.5 gives 0.5 and 0.75 about 0.84.
    /// </summary>
    private static float SmoothStep(float share) => share * share * (3 - 2 * share);

    private Vector3 GetSpawnPosition(Vector3 targetPosition, Vector3 targetRotationEuler)
    {
        var side = float.Lerp(LeftTargetOffset.X, RightTargetOffset.X, Stage.Random.Value);
        // That is 1.99 metres behind the given place, just under FarDistance, and at a random
        // point between the two sides.
        var behind = new Vector3(side, Math.Max(LeftTargetOffset.Y, RightTargetOffset.Y), _previewUi3d ? 0 : 0.01f - FarDistance);
        return targetPosition + Vector3.Transform(behind, Angles.FromEuler(targetRotationEuler));
    }

    private Vector3 GetClosestPoint(Transform target)
    {
        var (left, right) = (target.ToWorld(LeftTargetOffset), target.ToWorld(RightTargetOffset));
        // Measured from the drone, so it tends to stay on the side where it is; a tie goes to the
        // right.
        return Vector3.DistanceSquared(Transform.Position, left) < Vector3.DistanceSquared(Transform.Position, right) ? left : right;
    }

    private void SetShowing(bool showing)
    {
        // Asking for the present state again leaves a running fade alone.
        if (showing == IsShowing)
            return;

        IsShowing = showing;
        _trail?.Emitting = false;
        // Two fades at once would set the same renderers against each other.
        _fade?.Stop();
        _fade = Run(Dissolve.Fade(Renderers, showing ? 0 : 1, _dissolveSpeed * (_previewUi3d ? 10 : 1), Stage.Time, null));
    }

    private IEnumerator Crash()
    {
        _trail?.Emitting = false;
        _destroyFx?.Spawn();
        // Lasts a second. The fall grows with the square of the time, as a real one does: with a
        // height of 1.9 it is 0.475 metres down at half time and the full 1.9 at the end.
        for (var passed = 0f; passed < 1; passed += Stage.Time.Delta)
        {
            (_body.LocalPosition, _body.LocalEuler) =
                (new Vector3(0, -LeftTargetOffset.Y * passed * passed, 0), new Vector3(60, 720, 0) * passed);
            yield return null;
        }

        // IsShowing stays true until here, so the wreck fades out only after the fall.
        SetShowing(false);
    }
}
