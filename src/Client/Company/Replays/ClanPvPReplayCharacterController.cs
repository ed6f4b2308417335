/*
 * Moves, turns and animates one icon on the replay map. SetTargetPosition starts a glide from the
 * present place, and OnUpdate carries it on through UpdateTransform, which turns Progress into
 * both Position and the icon's place on the canvas. Setup has to come first: it supplies the clock
 * and the calculator, and resets the glide and the rotation lock. SetupVisual, SetupPet or
 * SetupMount then choose the sprites.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Replay.Views;

namespace Murvel.Client.Company;

/// <summary>The icon of a fighter, a pet or a mount, which glides from one recorded place to the next.</summary>
public sealed class ClanPvPReplayCharacterController : ClanPvPReplayObjectController
{
    private static readonly int HitTrigger = Animator.Hash("hit");
    private static readonly int HealTrigger = Animator.Hash("heal");
    private static readonly int AttackTrigger = Animator.Hash("attack");
    private static readonly int DeathBool = Animator.Hash("death");

    [Authored] private Transform _rotator;
    [Authored] private Animator _animator;
    [Authored] private Image _image;
    [Authored] private Image _coloringImage;
    [Authored] private Sprite _attackerSprite;
    [Authored] private Sprite _petSprite;
    [Authored] private Sprite _petWoundedSprite;
    [Authored] private Sprite _mountSprite;
    [Authored] private Sprite _enemySprite;
    [Authored] private Sprite _attackerColoringSprite;
    [Authored] private Sprite _enemyColoringSprite;

    private Vector3 _startPosition;
    private Vector3 _targetPosition;

    /// <summary>Seconds of the glide under way, at speed 1; 0 without one.</summary>
    private double _translatePeriod;
    /// <summary>
    /// A reading of TsNow, unlike LastPositionTime, which counts from the start of the replay.
    /// </summary>
    private double _translateStartTime;
    private int _playSpeed = 1;
    private bool _isFixedRotation;

    public string Name { get; private set; } = "";

    public Vector3 Position { get; private set; }

    /// <summary>Seconds into the replay at which the last target was recorded; 0 before the first.</summary>
    public double LastPositionTime { get; private set; }

    /// <summary>Who hit it last.</summary>
    public ClanPvPReplayCharacterController? LastHitCharacter { get; private set; }

    /// <summary>How much of the glide is done, from 0 to 1.</summary>
    private double Progress => _translatePeriod <= 0 ? 1 : Math.Clamp((TsNow.Now - _translateStartTime) * _playSpeed / _translatePeriod, 0, 1);

    public void Setup(ITsNow tsNow, ClanPvPReplayPositionCalculator calculator, CharacterReplayView character, int playSpeed)
    {
        Setup(tsNow, calculator);
        // With all three places equal, OnUpdate has nothing to do until a target is set.
        Position = _startPosition = _targetPosition = character.Position;
        (_translatePeriod, _translateStartTime, LastPositionTime, _isFixedRotation) = (0, 0, 0, false);
        (Name, _playSpeed) = (character.Name, playSpeed);
        _rotator.LocalRotation = Angles.FromEuler(0, 0, -character.Rotation.Y);
        UpdateTransform();
        if (character.IsDead)
            Death();
    }

    /// <param name="targetTime">When it was recorded, in seconds into the replay.</param>
    /// <param name="duration">Seconds at speed 1.</param>
    public void SetTargetPosition(Vector3 target, double targetTime, double duration)
    {
        (_startPosition, _targetPosition) = (Position, target);
        (_translatePeriod, _translateStartTime) = (duration, TsNow.Now);
        // The first target doesn't turn the icon, which keeps its recorded rotation. This has to
        // precede UpdateTransform: a glide of duration 0 jumps to the target at once, and no
        // direction to it would be left.
        if (LastPositionTime != 0)
            LookAt(target);
        LastPositionTime = targetTime;
        UpdateTransform();
    }

    /// <summary>What is left of a glide goes on at the new speed.</summary>
    public void SetPlaySpeed(int speed)
    {
        if (_translatePeriod > 0 && Position != _targetPosition)
        {
            // Progress depends on the old speed and the old start time, so the period is shortened
            // before either changes. A glide of 3 seconds that is a third done keeps 2; at a new
            // speed of 2 it then ends after 1 second on the clock.
            _translatePeriod *= 1 - Progress;
            (_startPosition, _translateStartTime) = (Position, TsNow.Now);
        }

        _playSpeed = speed;
        UpdateTransform();
    }

    public void Attack(Vector3 targetPosition)
    {
        LookAt(targetPosition);
        _animator.SetTrigger(AttackTrigger);
    }

    public void Hit(ClanPvPReplayCharacterController? attacker)
    {
        // Overwritten even with null, so that a death line names nobody rather than somebody who
        // hit earlier.
        LastHitCharacter = attacker;
        _animator.SetTrigger(HitTrigger);
    }

    public void Heal() => _animator.SetTrigger(HealTrigger);

    public void Death() => _animator.SetBool(DeathBool, true);

    public void SetupVisual(bool isEnemy) =>
        (_image.Sprite, _coloringImage.Sprite) = isEnemy ? (_enemySprite, _enemyColoringSprite) : (_attackerSprite, _attackerColoringSprite);

    public void SetupPet(bool isWounded) => SetupUpright(isWounded ? _petWoundedSprite : _petSprite);

    public void SetupMount() => SetupUpright(_mountSprite);

    protected override void OnUpdate()
    {
        // Position is compared rather than the time, so the last step onto the target is still
        // drawn before the updates stop.
        if (Position != _targetPosition)
            UpdateTransform();
    }

    private void SetupUpright(Sprite sprite)
    {
        // From here LookAt leaves the rotation alone, in glides and attacks alike. Setup clears
        // the flag, so this has to be called after it.
        _isFixedRotation = true;
        _rotator.LocalRotation = Quaternion.Identity;
        (_image.Sprite, _coloringImage.Sprite) = (sprite, _enemyColoringSprite);
    }

    private void LookAt(Vector3 target)
    {
        if (!_isFixedRotation)
            _rotator.LocalRotation = ClanPvPReplayPositionCalculator.RotateToDirection(target - Position);
    }

    private void UpdateTransform()
    {
        // Position is stored, not only drawn: it is where the next glide starts, and what others
        // look at when they attack this one.
        Position = Vector3.Lerp(_startPosition, _targetPosition, (float)Progress);
        RectTransform.AnchoredPosition = Calculator.WorldToCanvas(Position);
    }
}
