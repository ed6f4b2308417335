/*
 * Throws a catch ball on a press, after checking what forbids it, and shows the ball's picture and
 * amount. A throw replaces the hero's current command and, through a routine, keeps AttackPressed
 * on for a moment. CellWatch calls Refresh when the ball's cell changes, and target detection
 * drives the animation.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;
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

    /// <summary>
    /// Marks this button's throws, so that CanThrow refuses another while one is the current
    /// command.
    /// </summary>
    private readonly object _commandLock = new();

    [Authored] private Image _iconSprite;
    [Authored] private Sprite _defaultSprite;
    [Authored] private UiAnimator _animator;
    [Authored] private Text _countLabel;

    private CellWatch? _watch;
    /// <summary>
    /// Set while a throw holds AttackPressed; null means there is nothing to end.
    /// </summary>
    private Routine? _press;
    private bool _hasTarget;

    private IInventoryStack? Ball => Hero.EquipCells.CatchBallCell?.Stack;

    /// <summary>In the arena and in training nobody is caught.</summary>
    public static bool IsForSport(CharacterModel target) => target.AvatarRole is { WeaponAttackDurabilityNoLoss: true };

    public void PlayNexusUpgrade() => _animator.SetTrigger("NexusUpgrade");

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsInited || Hero.States.Dragbox.Activated)
            return;
        // The first reason that fits is the one told. If none does but CanThrow fails, for
        // instance because the target is too far away, the press does nothing.
        if (Ball is not { } ball)
            Refuse("ui_hud_empty_murdices_hint");
        else if (Targets.EnemyTarget is { } rival && IsForSport(rival.Model))
            Refuse("ui_hud_catch_for_sport");
        else if (Hero.Actions.Peek() is WeaponAttackAction { Unbroken: true })
            Refuse("ui_hud_catch_in_blow");
        else if (ball.GetDescription().WeaponDescription is { } weapon && Targets.EnemyTarget is { } target && CanThrow(weapon, target.Model))
            Throw(weapon, target);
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

    protected override void OnDisable() => EndPress();

    /// <summary>
    /// Squares save a root: at a range of 5, a target 4 away passes with 16 &lt;= 25.
    /// </summary>
    private bool CanThrow(WeaponDescription weapon, CharacterModel target) =>
        !HeroController.Command.IsCurrentOwner(_commandLock) && !IsHeroHeld && !IsHeroBusy && !Player.Pets.CatchSystem.IsCatchProcessing
        && !IsForSport(target)
        && Vector3.DistanceSquared(Hero.Position, target.Position) <= weapon.AttackRange * weapon.AttackRange;

    /// <summary>
    /// Clears the way first: the use button, a blow under way, auto mode and the current command
    /// all end before the throw is ordered.
    /// </summary>
    private void Throw(WeaponDescription weapon, GameCharacterController target)
    {
        BattleUi.Container.MainUiController.Container.UseController.SetDefaultState();
        (Hero.Actions.Peek() as WeaponAttackAction)?.Cancel();
        BattleUi.ResetAutoMode();
        HeroController.Command.Stop();
        HeroController.Command.ThrowCatchBall(Attackable(target), oneHit: true, checkWalls: false, isPlayer: true, _commandLock, weapon);
        // Stops the timer of an earlier throw, which would otherwise cut the new hold short.
        EndPress();
        _press = Run(HoldAttack());
    }

    private IEnumerator HoldAttack()
    {
        Hero.States.AttackPressed.Activate();
        yield return Wait.Seconds(PressTime);
        EndPress();
    }

    /// <summary>
    /// Called by the routine itself, by a new throw, and on disable and dispose. Without a press it
    /// leaves AttackPressed alone, since the attack button sets that state too.
    /// </summary>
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
        // Only gaining or losing sight of enemies counts, not a change from one to another.
        if (_hasTarget == target is not null)
            return;
        _hasTarget = target is not null;
        Animate();
    }

    private void Animate()
    {
        // Only the other one ends: a celebration of the nexus goes on.
        _animator.Sample(_hasTarget ? "Hide" : "Show", 0);
        _animator.SetTrigger(_hasTarget ? "Show" : "Hide");
    }
}
