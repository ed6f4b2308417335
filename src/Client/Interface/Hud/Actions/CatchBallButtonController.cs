using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Items;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Throws the equipped catch ball at the enemy in sight.</summary>
public sealed class CatchBallButtonController : BattleHudPart, IPointerDownHandler
{
    /// <summary>Seconds for which a throw counts as a held attack.</summary>
    private const float PressTime = 0.5f;

    /// <summary>Seconds for which a press waits until the hand is free.</summary>
    private const float Patience = 1.2f;

    private readonly object _commandLock = new();

    [Authored] private Image _iconSprite;
    [Authored] private Sprite _defaultSprite;
    [Authored] private UiAnimator _animator;
    [Authored] private Text _countLabel;

    private CellWatch? _watch;
    private Routine? _press;
    private Routine? _waiting;
    private bool _hasTarget;

    private IInventoryStack? Ball => Hero.EquipCells.CatchBallCell?.Stack;

    /// <summary>In the arena and in training nobody is caught.</summary>
    public static bool IsForSport(CharacterModel target) => target.AvatarRole is { WeaponAttackDurabilityNoLoss: true };

    public void PlayNexusUpgrade() => _animator.SetTrigger("NexusUpgrade");

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsInited || Hero.States.Dragbox.Activated)
            return;
        // Nobody means the machine that stands before the murvel.
        var target = FindMurvel() ?? Targets.EnemyTarget;
        if (Ball is not { } ball)
            Refuse(HasBallsInInbox() ? "ui_hud_murdices_in_inbox_hint" : "ui_hud_empty_murdices_hint");
        else if (target is { Model.AvatarDescription.PetSkin: null })
            Refuse("ui_hud_murvel_catch_status_no_pet_error");
        else if (target is null)
            Refuse("ui_hud_catch_nobody");
        else if (IsForSport(target.Model))
            Refuse("ui_hud_murvel_catch_status_protected_error");
        else if (ball.GetDescription().WeaponDescription is not { } weapon)
            return;
        else if (Vector3.DistanceSquared(Hero.Position, target.Model.Position) > weapon.AttackRange * weapon.AttackRange)
            BattleUi.ShowHudNotify("ui_hud_catch_too_far".ToLocalized(target.Model.LocalizedName), BattleUiNotifyHudType.Fail, limited: true);
        else if (_press is null && !Player.Pets.CatchSystem.IsCatchProcessing)
            StopStrikingAndThrow(weapon, target);
    }

    protected override void OnInit()
    {
        _watch = new CellWatch(Hero.EquipCells.CatchBallCell, Refresh);
        Listen(Targets, nameof(PlayerTargetDetection.OnEnemyVisionChange), OnEnemyVisionChange);
        Refresh();
        OnEnemyVisionChange(Targets.EnemyTarget);
    }

    protected override void OnDispose()
    {
        _watch?.Dispose();
        EndPress();
    }

    protected override void OnEnable() => Animate();

    protected override void OnDisable()
    {
        _waiting?.Stop();
        _waiting = null;
        EndPress();
    }

    private GameCharacterController? FindMurvel() => Targets.FindCatch(Ball?.GetDescription().WeaponDescription?.AttackRange ?? 0);

    private bool HasBallsInInbox() => Player.ShopInbox.Items.Any(static entry => entry.GetStackDescription() is { IsCatchBall: true });

    private bool CanThrow(CharacterModel target) =>
        !HeroController.Command.IsCurrentOwner(_commandLock) && !IsHeroHeld && !IsHeroBusy && !IsForSport(target);

    /// <summary>One more blow would take the throw's place, or end the murvel.</summary>
    private void StopStrikingAndThrow(WeaponDescription weapon, GameCharacterController target)
    {
        Battle.PlayerController.PointerBehaviour.StopStriking();
        BattleUi.Container.MainUiController.Container.AttackController.OnPointerUp(new PointerEvent());
        if (CanThrow(target.Model))
            Throw(weapon, target);
        else if (_waiting is null or { IsDone: true })
            _waiting = Run(ThrowSoon(weapon, target));
    }

    /// <summary>A key that is pressed in the middle of a blow, or just before one sees clearly again, isn't lost.</summary>
    private IEnumerator ThrowSoon(WeaponDescription weapon, GameCharacterController target)
    {
        var end = Stage.Time.Now + Patience;
        while (IsWaiting() && !CanThrow(target.Model) && Stage.Time.Now < end)
            yield return null;
        if (IsWaiting() && CanThrow(target.Model))
            Throw(weapon, target);
        else if (IsWaiting())
            Refuse("ui_use_blocked_not_now");

        bool IsWaiting() => target.Alive() && !target.Model.IsDead && !Player.Pets.CatchSystem.IsCatchProcessing;
    }

    private void Throw(WeaponDescription weapon, GameCharacterController target)
    {
        BattleUi.Container.MainUiController.Container.UseController.SetDefaultState();
        (Hero.Actions.Peek() as WeaponAttackAction)?.Cancel();
        BattleUi.ResetAutoMode();
        HeroController.Command.Stop();
        HeroController.Command.ThrowCatchBall(Attackable(target), oneHit: true, checkWalls: false, isPlayer: true, _commandLock, weapon);
        EndPress();
        _press = Run(HoldAttack());
    }

    private IEnumerator HoldAttack()
    {
        Hero.States.AttackPressed.Activate();
        yield return Wait.Seconds(PressTime);
        EndPress();
    }

    private void EndPress()
    {
        if (_press is null)
            return;
        _press.Stop();
        _press = null;
        Hero.States.AttackPressed.Deactivate();
    }

    private void Refresh()
    {
        _iconSprite.Sprite = SpriteOf(Ball?.GetDescription().Sprite) ?? _defaultSprite;
        CellWatch.ShowAmount(_countLabel, Ball);
    }

    private void OnEnemyVisionChange(GameCharacterController? target)
    {
        var isMurvel = target is { Model.AvatarDescription.PetSkin: not null } && !IsForSport(target.Model);
        if (_hasTarget == isMurvel)
            return;
        _hasTarget = isMurvel;
        Animate();
    }

    private void Animate() => _animator.SetTrigger(_hasTarget ? "Show" : "Hide");
}
