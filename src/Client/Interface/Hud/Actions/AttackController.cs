/*
 * Turns a held button into a row of single attacks. OnPointerDown notes the target and decides
 * once whether the press belongs to the use button; CallUpdate then starts an attack whenever the
 * hero is free and the last command of this button is over. Release ends the press, whether the
 * finger lifts or the button is disabled or disposed. Events of the hero and of target detection
 * keep the weapon picture and the animation up to date in between.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// The attack button: while it is held the player strikes at the enemy in sight. Out of a fight, with something usable near,
/// it acts as the use button.
/// </summary>
public class AttackController : BattleHudPart, IPointerDownHandler, IPointerUpHandler
{
    private const float PressedScale = 0.9f;

    /// <summary>
    /// Marks the commands that this button gave, so that IsCurrentOwner can tell them from others;
    /// it is compared, not locked.
    /// </summary>
    private readonly object _commandLock = new();

    [Authored] private AttackContainer _container;

    private UseController _useController = null!;
    private GameCharacterController? _currentTarget;
    /// <summary>
    /// Holds until the release: an enemy who turns up during such a press isn't attacked by it.
    /// </summary>
    private bool _isPressPassedToUse;
    private bool _pressed;
    private bool _hasTarget;

    public void Init(GameManager manager, BattleController battleController, UseController useController)
    {
        _useController = useController;
        Init(manager, battleController);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsInited || Hero.States.Dragbox.Activated)
            return;
        SetPressed(true);
        // Must come before IsInFight, which reads it.
        _currentTarget = Targets.EnemyTarget;
        _isPressPassedToUse = !IsInFight() && Targets.UseTarget is not null;
        if (_isPressPassedToUse)
            _useController.OnPointerDown(pointer);
    }

    public void OnPointerUp(PointerEvent pointer) => Release();

    public void CallUpdate()
    {
        if (!IsInited || !_pressed || _isPressPassedToUse || HeroController.Command.IsCurrentOwner(_commandLock))
            return;
        // These just wait: _pressed stays set, so a held button strikes as soon as the hero is
        // free.
        if (IsHeroHeld || IsHeroBusy || !Hero.IsPossibleToStartAttack())
            return;
        PutAwayBrokenWeapon();
        CreateAttack();
    }

    protected override void OnInit()
    {
        Listen(Hero.Actions, nameof(CharacterActions.Changed), OnActionsChanged);
        Listen(Targets, nameof(PlayerTargetDetection.OnEnemyVisionChange), OnEnemyVisionChange);
        Listen(Hero.Weapon, nameof(CharacterWeaponModel.Changed), ShowWeapon);
        Listen(Hero.Weapon, nameof(CharacterWeaponModel.DurabilityChanged), OnDurabilityChanged);
        ShowWeapon();
        // Set directly, with Animate called regardless: OnEnemyVisionChange would return early
        // when there is no enemy at the start, and "Hide" would not be triggered.
        _hasTarget = Targets.EnemyTarget is not null;
        Animate();
    }

    protected override void OnDispose() => Release();

    protected override void OnEnable() => Animate();

    // A press that opens a window switches the button off, and then no release arrives.
    protected override void OnDisable() => Release();

    /// <summary>
    /// May run without a press, or twice for one. The use button is reset only if it got the press,
    /// and SetPressed needs the hero, hence the check of IsInited.
    /// </summary>
    private void Release()
    {
        if (_isPressPassedToUse)
            _useController.SetDefaultState();
        _isPressPassedToUse = false;
        if (IsInited)
            SetPressed(false);
    }

    private void SetPressed(bool pressed)
    {
        _pressed = pressed;
        _container.RootTransform.LocalScale = new Vector3(pressed ? PressedScale : 1);
        Hero.States.AttackPressed.Set(pressed);
    }

    /// <summary>
    /// An enemy seen at the press is enough. Otherwise the last attacker or the last one the hero
    /// attacked counts, as long as that one is alive and its Agro state is on.
    /// </summary>
    private bool IsInFight()
    {
        if (_currentTarget is not null || IsAngry(Hero.LastHit.Attacker))
            return true;
        return Battle.Location.Characters.TryGetCharacterByInstanceId(Hero.LastAttackedCharacterInstanceId, out var last) && IsAngry(last);

        static bool IsAngry(CharacterModel? other) => other is { IsDead: false, States.Agro.Activated: true };
    }

    private void PutAwayBrokenWeapon()
    {
        var cells = Hero.EquipCells;
        if (cells.CheckUnequipBrokenStack(cells.WeaponCell))
            cells.Unequip(cells.WeaponCell);
        // Reads the cell again after the possible unequip: only a broken weapon that is still in
        // it gets the swing and the refusal.
        if (cells.WeaponCell?.CheckStackBroken() != true)
            return;
        HeroController.ActiveSkeleton?.Get<AttackAnimationController>()?.Attack(-1, 0);
        Refuse("broken_weapon");
    }

    private void CreateAttack()
    {
        _useController.SetDefaultState();
        _currentTarget = Attackable(_currentTarget);
        // Leaves a running blow and a walking hero alone; the next CallUpdate tries again while
        // the button is held.
        if (Hero.Actions.Peek() is WeaponAttackAction || Hero.Movement.Direction is not null)
            return;
        BattleUi.ResetAutoMode();
        HeroController.Command.Stop();
        HeroController.Command.Attack(_currentTarget, oneHit: true, checkWalls: false, isPlayer: true, _commandLock);
    }

    /// <summary>An action that something else has begun ends a held attack.</summary>
    private void OnActionsChanged(CharacterActions actions, CharacterAction action)
    {
        // Only _pressed is cleared, so the button stays small and AttackPressed stays set until
        // Release. Walking and this button's own commands don't end the hold.
        if (action is not IdleAction && Hero.Movement.Direction is null && !HeroController.Command.IsCurrentOwner(_commandLock))
            _pressed = false;
    }

    private void OnEnemyVisionChange(GameCharacterController? target)
    {
        // Compares _hasTarget with "target is not null", so a change from one enemy to another
        // doesn't restart the animation.
        if (_hasTarget == target is not null)
            return;
        _hasTarget = target is not null;
        Animate();
    }

    private void Animate()
    {
        // An enemy who is in sight for a moment only leaves while the button still lights up.
        _container.Animator.Stop();
        _container.Animator.SetTrigger(_hasTarget ? "Show" : "Hide");
    }

    private void ShowWeapon() => _container.ShowWeapon(Hero.Weapon.Stack);

    private void OnDurabilityChanged(DurabilityInventoryStack stack, int oldDurability, int newDurability) => _container.ShowDurability(stack);
}
