using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>The attack button: while it is held the player strikes at the enemy in sight, or out of a fight at a tree or a rock.</summary>
public class AttackController : BattleHudPart, IPointerDownHandler, IPointerUpHandler
{
    private const float PressedScale = 0.9f;

    /// <summary>Metres within which marked ground means a fight.</summary>
    private const float ThreatRange = 12;

    /// <summary>Seconds within which one press after the other is as good as a held key.</summary>
    private const double SeriesTime = 0.7;

    private readonly object _commandLock = new();

    [Authored] private AttackContainer _container;

    private UseController _useController = null!;
    private GameCharacterController? _currentTarget;
    private bool _isPressPassedToUse;

    /// <summary>The held key gathered when somebody attacked.</summary>
    private bool _isInterrupted;
    private bool _pressed;
    private bool _hasTarget;
    private bool _isDeliberate;
    private double _lastPressTs = double.NegativeInfinity;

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
        _isDeliberate = Manager.TsNow.Now > _lastPressTs + SeriesTime;
        _lastPressTs = Manager.TsNow.Now;
        var choosesAnew = _isDeliberate && Targets.TryChooseAnew();
        _currentTarget = Targets.EnemyTarget ?? GetShownEnemy() ?? Targets.FindAngry();
        // Beside the tree that the task wants felled, somebody who lives there in peace isn't meant.
        _isPressPassedToUse = !IsAttacked() && (_currentTarget is null ? Targets.IsFindNear() && !Targets.IsSomebodyBeforeFind() : Targets.IsWantedFindNear());
        if (!_isPressPassedToUse && (choosesAnew || !Player.IsCombatState()))
            _currentTarget ??= Targets.FindAnybody();
        if (_isPressPassedToUse)
            _useController.OnPointerDown(pointer);
    }

    /// <summary>The player has clicked it: whatever else is near isn't meant.</summary>
    public void Strike(GameCharacterController enemy)
    {
        OnPointerDown(new PointerEvent());
        if (_isPressPassedToUse)
            _useController.SetDefaultState();
        (_isPressPassedToUse, _currentTarget) = (false, enemy);
    }

    public void OnPointerUp(PointerEvent pointer) => Release();

    /// <summary>Before the use button acts: what this key gathered may be gone, and whoever stands behind it hasn't been asked anything.</summary>
    public void KeepToFinds()
    {
        if (_isPressPassedToUse && Targets.UseTarget is { } other && !PlayerTargetDetection.IsStruck(other))
            _useController.SetDefaultState();
    }

    public void CallUpdate()
    {
        if (!IsInited)
            return;
        // A single press leads up to an enemy too, long after the key was let go.
        var isWalking = HeroController.Command.IsCurrentOwner(_commandLock) && Hero.Actions.Peek() is not WeaponAttackAction;
        if (isWalking && (WouldWalkOntoMark() || (_pressed && IsBarred())))
        {
            HeroController.Command.Stop();
            return;
        }

        if (!_pressed)
            return;
        if (_isPressPassedToUse)
        {
            // The key that gathers strikes as soon as somebody attacks, be it from afar.
            var angry = Targets.EnemyTarget is { Model.States.Agro.Activated: true } near ? near : IsAimedAt() ? Targets.FindAngry() : null;
            if (angry is null)
                return;
            _useController.SetDefaultState();
            (_isPressPassedToUse, _currentTarget, _isInterrupted) = (false, angry, true);
        }

        if (_isInterrupted && !Player.IsCombatState() && Attackable(_currentTarget) is null && Targets.IsFindNear())
        {
            (_isPressPassedToUse, _currentTarget, _isInterrupted) = (true, null, false);
            _useController.OnPointerDown(new PointerEvent());
            return;
        }

        if (HeroController.Command.IsCurrentOwner(_commandLock) || IsHeroHeld || IsHeroBusy || !Hero.IsPossibleToStartAttack())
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
        _hasTarget = Targets.EnemyTarget is not null;
        Animate();
    }

    protected override void OnDispose() => Release();

    protected override void OnEnable() => Animate();

    // A press that opens a window switches the button off, and then no release arrives.
    protected override void OnDisable() => Release();

    private void Release()
    {
        if (_isPressPassedToUse)
            _useController.SetDefaultState();
        _isPressPassedToUse = _isInterrupted = false;
        if (IsInited)
            SetPressed(false);
    }

    private void SetPressed(bool pressed)
    {
        _pressed = pressed;
        _container.RootTransform.LocalScale = new Vector3(pressed ? PressedScale : 1);
        Hero.States.AttackPressed.Set(pressed);
    }

    /// <summary>Whoever has their bar on the screen is meant, even a few steps further off.</summary>
    private GameCharacterController? GetShownEnemy() =>
        BattleUi.Container.MainUiController.Container.EnemyHealthBarsController.EnemyHealthController.Character is { } shown
        && Hero.Position.IsInRange(shown.Position, Player.Description.UseTargetDetectionRadius) && Battle.Characters.TryGetValue(shown, out var enemy)
            ? Attackable(enemy)
            : null;

    private bool IsAttacked()
    {
        if (IsAngry(_currentTarget?.Model) || Player.IsCombatState() || IsAimedAt() || IsAngry(Hero.LastHit.Attacker))
            return true;
        return Battle.Location.Characters.TryGetCharacterByInstanceId(Hero.LastAttackedCharacterInstanceId, out var last) && IsAngry(last);

        static bool IsAngry(CharacterModel? other) => other is { IsDead: false, States.Agro.Activated: true };
    }

    /// <summary>A blow is on its way to ground near by.</summary>
    private bool IsAimedAt()
    {
        foreach (var mark in Battle.Marks)
        {
            if (mark.IsWorthLeaving && mark.Transform.Position.IsInRangeXZ(Hero.Position, ThreatRange))
                return true;
        }

        return false;
    }

    /// <summary>Whoever has just left the marked ground doesn't want to be led back to it by the key that they still hold.</summary>
    private bool WouldWalkOntoMark() => _currentTarget is { } target && !Hero.TargetInWeaponRange(target.Model)
        && LeadsOntoMark((target.Model.Position - Hero.Position) with { Y = 0 }, orDeeper: true);

    /// <summary>On the way to one enemy another has come within reach.</summary>
    private bool IsBarred() => Targets.FindFoe() is { } foe && foe != _currentTarget && Hero.TargetInWeaponRange(foe.Model);

    private void PutAwayBrokenWeapon()
    {
        var cells = Hero.EquipCells;
        if (cells.CheckUnequipBrokenStack(cells.WeaponCell))
            cells.Unequip(cells.WeaponCell);
        if (cells.WeaponCell?.CheckStackBroken() != true)
            return;
        HeroController.ActiveSkeleton?.Get<AttackAnimationController>()?.Attack(-1, 0);
        Refuse("broken_weapon");
    }

    private void CreateAttack()
    {
        _useController.SetDefaultState();
        // The one whose bar is shown is the one that is struck. When it is down, the held key goes on with the next that fights.
        // Those who live there in peace want a press of their own.
        var next = Attackable(Targets.FindFoe() ?? _currentTarget);
        var isLeftInPeace = !_isDeliberate && next is not null && next != _currentTarget && Targets.IsPeaceful(next.Model);
        _currentTarget = (isLeftInPeace ? null : next) ?? Targets.FindAngry();
        if (_currentTarget is null && !IsAimedAt() && Targets.IsWantedFindNear())
        {
            // With the last enemy down, the held key goes on with what the task wants broken.
            _isPressPassedToUse = true;
            _useController.OnPointerDown(new PointerEvent());
            return;
        }

        // A blow at thin air could strike them all the same.
        if (isLeftInPeace && _currentTarget is null)
            return;
        if (Hero.Actions.Peek() is WeaponAttackAction || Hero.Movement.Direction is not null || WouldWalkOntoMark())
            return;
        Targets.Engage(_currentTarget);
        _isDeliberate = false;
        BattleUi.ResetAutoMode();
        HeroController.Command.Stop();
        HeroController.Command.Attack(_currentTarget, oneHit: true, checkWalls: false, isPlayer: true, _commandLock);
    }

    /// <summary>An action that something else has begun ends a held attack.</summary>
    private void OnActionsChanged(CharacterActions actions, CharacterAction action)
    {
        if (!_isPressPassedToUse && action is not IdleAction && Hero.Movement.Direction is null && !HeroController.Command.IsCurrentOwner(_commandLock))
            _pressed = false;
    }

    private void OnEnemyVisionChange(GameCharacterController? target)
    {
        if (_hasTarget == target is not null)
            return;
        _hasTarget = target is not null;
        Animate();
    }

    private void Animate() => _container.Animator.SetTrigger(_hasTarget ? "Show" : "Hide");

    /// <summary>In a murvel's form the player strikes with that one's paws.</summary>
    private void ShowWeapon() =>
        _container.ShowWeapon(Hero.Weapon.Stack, Hero.FormCombatStats is null ? null : Player.Pets.Pets.SpawnedPet?.MurvelAbility?.Description.Icon);

    private void OnDurabilityChanged(DurabilityInventoryStack stack, int oldDurability, int newDurability) =>
        _container.ShowDurability(stack);
}

/// <summary>A second attack button, for the other hand.</summary>
// Unused: one attack button is enough: keys and the mouse share it.
public sealed class DoubleAttackController : AttackController;
