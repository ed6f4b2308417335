/*
 * Feeds the animator a move mode, a gait and a play speed, and switches between the move and idle
 * actions. The mode is chosen anew whenever equipment, sneaking, temperature or the defaults
 * change, and SetMoveSpeed uses it to look up gaits in Speeds. UpdateMovementState starts the move
 * action at once, while a halt is only noted with its time. The hub's late update then calls
 * StartIdleAction_IfItDoesNothing, which goes to idle once the halt has lasted long enough.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Animation;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Characters;

/// <summary>Chooses how a body stands and moves, by its speed, what it holds, and whether it sneaks, freezes or swelters.</summary>
public sealed class MovementAnimationController : AnimationSubController
{
    public const string FlyingParamName = "Flying";

    /// <summary>
    /// Values of the animator's MoveMode parameter. The gait asset finds its modes by the same
    /// numbers, so a change here must be matched there and in the animator graph.
    /// </summary>
    private const int DraggingBox = 8;
    private const int FreezingFree = 20;
    private const int FreezingWeapon = 21;
    private const int BoilingWeapon = 22;
    private const int BoilingFree = 23;

    // Per second.
    private const float GaitSmoothing = 15;

    // Seconds; a shorter halt doesn't end the move action.
    private const double IdleDelay = 0.5;

    private static readonly int MoveAnimIdx = Animator.Hash("MoveAnimIdx");
    private static readonly int MoveAnimSpeed = Animator.Hash("MoveAnimSpeed");
    private static readonly int MoveModeParam = Animator.Hash("MoveMode");
    private static readonly int Flying = Animator.Hash(FlyingParamName);
    private static readonly int ActionMove = Animator.Hash("ActionMove");
    private static readonly int ActionIdle = Animator.Hash(LowLevelAnimatorController.IdleAction);

    private CharacterRootMotionHandler? _rootMotion;
    private AnimationEffectType _statusEffect;
    private bool _sneakMode;
    private int _defaultMoveMode;
    private int _defaultSneakMode;
    private int _moveMode;
    /// <summary>
    /// Negative means that the body has no such layer; see HasWaterLayer.
    /// </summary>
    private int _waterLayer = -1;
    /// <summary>
    /// The gait last sent to the animator. It may lie between two whole gaits while it is being
    /// smoothed.
    /// </summary>
    private float _gait;
    private bool _moving;
    private double _movingChangeTime;

    public MovementAnimationSpeedInfoAsset? Speeds { get; set; }

    public bool HasWaterLayer => _waterLayer >= 0;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _rootMotion = Get<CharacterRootMotionHandler>();
        _rootMotion?.Init(Hub);
        _waterLayer = Body.FindLayer("Water");
        // Mode 0 decides whether these states start out as flying; without gait speeds they don't.
        foreach (var flight in Body.Behaviours.OfType<FlyingAnimStateBeh>())
            flight.Init(Speeds?.IsFlying(0) ?? false);
    }

    public override void ValidateAsset(AssetValidationContext context) => Speeds?.ValidateAsset(context);

    public override void Dispose()
    {
        _rootMotion?.Dispose();
        base.Dispose();
    }

    /// <summary>The modes of a character without a weapon.</summary>
    public void SetDefaultMoveModes(int moveMode, int sneakMode)
    {
        (_defaultMoveMode, _defaultSneakMode) = (moveMode, sneakMode);
        UpdateMovementMode();
    }

    public void SetStatusEffect(AnimationEffectType statusEffect)
    {
        _statusEffect = statusEffect;
        UpdateMovementMode();
    }

    public void SetSneakMode(bool sneakMode)
    {
        _sneakMode = sneakMode;
        UpdateMovementMode();
    }

    public void UpdateMoveMode_AfterEquipmentChanged() => UpdateMovementMode();

    /// <summary>Without known gait speeds the first two values go to the animator as they are.</summary>
    /// <param name="realSpeed">Metres per second.</param>
    public void SetMoveSpeed(float normSpeed, float multiplier, float realSpeed)
    {
        if (Speeds is null)
        {
            SetGait(normSpeed, multiplier);
            return;
        }
        // Once the flag is set in a mode that can fly, the asset answers with flight at any speed.
        // This method raises the flag but doesn't lower it.
        var wasFlying = Speeds.IsFlying(_moveMode) && Body.GetBool(Flying);
        var (index, playSpeed, flying) = Speeds.GetMovementAnimIdxAndAnimPlaySpeed(_moveMode, realSpeed, Transform.Scale.Z, wasFlying);
        if (flying && !wasFlying)
            Body.SetBool(Flying, true);
        // Hovering on the spot uses gait 0 at once. Otherwise the gait glides: with a frame of
        // 1/60 second the step is 15/60 = 0.25, so going from gait 1 to 2 gives 1.25 first. Frames
        // of 1/15 second or longer jump the whole way. The play speed isn't smoothed.
        if (flying && realSpeed < 0.1f)
            SetGait(0, 1);
        else
            SetGait(CharacterMath.LerpClamped(_gait, index, Stage.Time.Delta * GaitSmoothing), playSpeed);
    }

    public void UpdateMovementState(bool moving)
    {
        // If another action has replaced the move action, the body no longer counts as moving, so
        // the next call with true starts the move action again instead of returning early.
        _moving &= LowLevel.LastActionTrigger == ActionMove;
        if (moving == _moving)
            return;
        (_moving, _movingChangeTime) = (moving, Stage.Time.Now);
        if (moving)
            StartMoveAction();
    }

    public void StartIdleAction_IfItDoesNothing()
    {
        // The last trigger must still be the move action, or idling would cut off whatever was
        // started since. After idle starts the condition fails, so it isn't restarted each frame.
        if (LowLevel.LastActionTrigger == ActionMove && !_moving && Stage.Time.Now - _movingChangeTime > IdleDelay)
            StartIdleAction();
    }

    public void StartMoveAction() => LowLevel.StartBuiltInAction(ActionMove, 0, 1);

    public void StartIdleAction() => LowLevel.StartBuiltInAction(ActionIdle, 0, 1);

    public void SetWaterLayer(float weight) => Body.SetLayerWeight(_waterLayer, weight);

    public void SetRootMotionMode(bool enable) => _rootMotion?.SetRootMotion(enable);

    public void ForcedDisableRootMotion() => SetRootMotionMode(false);

    private void SetGait(float gait, float playSpeed)
    {
        _gait = gait;
        Body.SetFloat(MoveAnimIdx, gait);
        Body.SetFloat(MoveAnimSpeed, playSpeed);
    }

    private void UpdateMovementMode()
    {
        var before = _moveMode;
        Body.SetInt(MoveModeParam, _moveMode = ChooseMode());
        // The parameter is written every time, but an action is restarted only for a new mode;
        // otherwise each refresh would begin the walk or the idle clip again. Other actions, such
        // as a swing, keep running.
        if (_moveMode == before)
            return;

        if (LowLevel.LastActionTrigger == ActionMove)
            StartMoveAction();
        else if (LowLevel.LastActionTrigger == ActionIdle)
            StartIdleAction();
    }

    /// <summary>
    /// The first match wins: a carried box, then sneaking with a weapon, then temperature, then the
    /// weapon's own mode, then the defaults. A loaded but hidden weapon doesn't count.
    /// </summary>
    private int ChooseMode()
    {
        if (Hub.CurrentActiveEquipment == ActiveEquipment.DragBox)
            return DraggingBox;
        var weapon = Hub.CurrentActiveEquipment == ActiveEquipment.Weapon
            ? Hub.AttackAnimationController.CurrentWeapon?.WeaponContainer
            : null;

        // Teeth and fists leave the hands to the body's own way of walking.
        if (weapon is { MovementAnimation: WeaponContainer.WeaponMovementAnimation.Free })
            weapon = null;
        if (weapon is not null && _sneakMode)
            return (int)weapon.SneakAnimation;
        // Temperature outranks sneaking when no weapon shapes the walk: a freezing sneaker with
        // empty hands or fists gets 20, whereas one with a weapon has already returned its sneak
        // mode above.
        return _statusEffect switch
        {
            AnimationEffectType.Freezing => weapon is null ? FreezingFree : FreezingWeapon,
            AnimationEffectType.Boiling => weapon is null ? BoilingFree : BoilingWeapon,
            _ => (int?)weapon?.MovementAnimation ?? (_sneakMode ? _defaultSneakMode : _defaultMoveMode),
        };
    }
}
