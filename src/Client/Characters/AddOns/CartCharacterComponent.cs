/*
 * Runs a cart's wheels, rope, weather effects and breakup around one character. Init picks the
 * whole or broken look, Update_ then drives gait, wheels and effects, and LateUpdate_ lays the
 * rope. OnDeath switches to the broken look and starts Bolt, which steers Update_ through
 * _horseRun alone. _isBroken stops wheels, weather changes and rope, while the animal's gait and
 * run are still updated.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>A cart behind a draught animal: wheels, reins and dust. When it is destroyed the animal bolts.</summary>
public sealed class CartCharacterComponent : CharacterComponent
{
    /// <summary>Seconds for which the animal shies, and for which it then runs.</summary>
    private const float ShyingTime = 2.8f, RunningTime = 6;

    [Authored] private Transform _horse;
    [Authored] private Animator? _horseAnim;

    /// <summary>What gait the animal takes at which speed.</summary>
    [Authored] private MovementAnimationSpeedInfoAsset _horseMoveSpeedAsset;

    /// <summary>Metres a second.</summary>
    [Authored] private float _horseRunSpeed = 5;
    [Authored] private Vector3 _rotationAxis = Vector3.UnitX;
    [Authored] private Transform[] _frontWheels = [];
    [Authored] private float _frontWheelRadius = 0.4f;
    [Authored] private Transform[] _backWheels = [];
    [Authored] private float _backWheelRadius = 0.5f;
    [Authored] private SceneObject _brokenCart;
    [Authored] private SceneObject _unbrokenCart;
    [Authored] private FxSpawner? _brokenFx;
    [Authored] private ParticleRenderer[] _regularParticles = [];
    [Authored] private ParticleRenderer[] _rainParticles = [];
    [Authored] private TrailRenderer[] _regularTrails = [];
    [Authored] private TrailRenderer[] _rainTrails = [];
    [Authored] private LineRenderer _rope;

    /// <summary>In the rope's order: the animal's right, the cart's right, the cart's left, the animal's left.</summary>
    [Authored] private Transform[] _ropePoints = [];
    [Authored] private int _additionalPointsForRope = 3;
    [Authored] private float _additionalPointsForRopeDy = 0.2f;

    /// <summary>How fast the animal's legs go; it follows the real speed softly.</summary>
    private float _horseMoveAnimIdx;

    private bool _horseRun;
    private bool _isBroken;
    /// <summary>
    /// Null until the first check in Update_, so that check differs from either weather and sets
    /// the effects once.
    /// </summary>
    private bool? _isRain;

    public override void Init(GameCharacterController character)
    {
        base.Init(character);
        SetBroken(Model.IsDead);
        // A character already dead at Init gets no Bolt, so its animal is hidden at once, the
        // state in which Bolt would have left it.
        _horse.Owner.SetActive(!_isBroken);
    }

    public override void Update_()
    {
        // _horseRun has to be tested first: the animal runs only after the cart is broken, and the
        // other order would hold it at 0. While it shies, the speed is 0.
        var speed = _horseRun ? _horseRunSpeed : _isBroken ? 0 : Character.Movement.CurrentRealSpeed;
        var way = speed * Stage.Time.Delta;
        var gait = _horseMoveSpeedAsset.GetMovementAnimIdxAndAnimPlaySpeed(0, speed, _horse.LocalScale.Z, flying: false).Index;
        // Closes a share of the gap to the wanted gait: a frame of 0.02 s closes a fifth of it.
        _horseMoveAnimIdx = CharacterMath.LerpClamped(_horseMoveAnimIdx, gait, 10 * Stage.Time.Delta);
        _horseAnim?.SetFloat("MoveAnimIdx", _horseMoveAnimIdx);
        if (_horseRun)
            _horse.Position += _horse.Forward * way;

        // Placed after the gait and the run, which a broken cart's animal still needs.
        if (_isBroken)
            return;

        RotateWheels(way, _frontWheels, _frontWheelRadius);
        RotateWheels(way, _backWheels, _backWheelRadius);
        // Acts only on a change, so particles aren't started and stopped anew in each frame.
        if (Character.BattleController.SunLightSystem.IsRain() is var rains && rains != _isRain)
            ChangeEffectsVisual(rains);
    }

    public override void LateUpdate_()
    {
        // The pattern needs exactly four points; with any other number the rope is left untouched.
        if (_isBroken || _ropePoints is not [var horseRight, var cabRight, var cabLeft, var horseLeft])
            return;

        _rope.InWorld = true;
        // Points are only added below, so without this the line would grow in each frame. The two
        // runs share one line, which thus also joins the cart's right to its left.
        _rope.Points.Clear();
        AddRopePoints(horseRight.Position, cabRight.Position);
        AddRopePoints(cabLeft.Position, horseLeft.Position);
    }

    protected override void OnDamaged(float damageValue)
    {
        if (Character.References.AnimationViews.TryGetValue(AnimationViewIds.WagonCabFear, out var fear))
            Model.CallAnimation(fear.Id);
    }

    protected override void OnDeath()
    {
        // Comes before Bolt, as _isBroken is what keeps the animal standing while it shies.
        SetBroken(true);
        _brokenFx?.Spawn();
        _horseAnim?.SetTrigger("ActionNervous");
        Run(Bolt());
    }

    private void SetBroken(bool broken)
    {
        (_isBroken, _rope.Enabled) = (broken, !broken);
        _brokenCart.SetActive(broken);
        _unbrokenCart.SetActive(!broken);
    }

    private void ChangeEffectsVisual(bool isRain)
    {
        _isRain = isRain;
        Array.ForEach(isRain ? _rainParticles : _regularParticles, static particles => particles.Play());
        Array.ForEach(isRain ? _regularParticles : _rainParticles, static particles => particles.Stop());
        Array.ForEach(_regularTrails, trail => trail.Emitting = !isRain);
        Array.ForEach(_rainTrails, trail => trail.Emitting = isRain);
    }

    private void RotateWheels(float distance, Transform[] wheels, float radius)
    {
        // Arc over radius gives radians: 0.1 m on a 0.4 m wheel turns it by 0.25. The radius must
        // not be 0.
        foreach (var wheel in wheels)
            wheel.LocalRotation *= Quaternion.CreateFromAxisAngle(_rotationAxis, distance / radius);
    }

    private void AddRopePoints(Vector3 from, Vector3 to)
    {
        // With 3 additional points this adds five, at shares 0, 0.25, 0.5, 0.75 and 1. With a Dy
        // of 0.2 they hang 0, 0.05, 0.1, 0.05 and 0 lower, so the deepest sag is half of Dy and
        // both ends stay on their anchors.
        for (var i = 0; i <= _additionalPointsForRope + 1; i++)
        {
            var share = i / (_additionalPointsForRope + 1f);
            _rope.Points.Add(
                Vector3.Lerp(from, to, share) - Vector3.UnitY * ((0.5f - Math.Abs(share - 0.5f)) * _additionalPointsForRopeDy));
        }
    }

    private IEnumerator Bolt()
    {
        yield return Wait.Seconds(ShyingTime);
        // From here Update_ moves the animal, at 5 m/s about 30 m in the 6 s before it is hidden.
        _horseRun = true;
        yield return Wait.Seconds(RunningTime);
        _horseRun = false;
        _horse.Owner.SetActive(false);
    }
}
