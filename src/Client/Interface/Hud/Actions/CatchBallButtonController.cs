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
    private const string ToldPrefix = "told_";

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

    /// <summary>What was in hand before a better ball had to be brought, and that ball.</summary>
    private (string Usual, string Brought)? _replaced;

    private IInventoryStack? Ball => Hero.EquipCells.CatchBallCell?.Stack;

    private IEnumerable<IInventoryCell> SpareBalls => Hero.Inventories.Cells.Where(static cell => cell.Stack?.GetDescription().IsCatchBall == true);

    /// <summary>In the arena and in training nobody is caught.</summary>
    public static bool IsForSport(CharacterModel target) => target.AvatarRole is { WeaponAttackDurabilityNoLoss: true };

    public void PlayNexusUpgrade() => _animator.SetTrigger("NexusUpgrade");

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsInited || Hero.States.Dragbox.Activated)
            return;
        Hero.EquipCells.RefillCatchBalls();
        // Nobody means the machine that stands before the murvel.
        var target = FindMurvel() ?? Targets.EnemyTarget;
        if (target is not null)
            ChooseBall(target.Model);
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
        Listen(Player.Pets.CatchSystem, nameof(CatchSystem.OnCatchComplete), OnCatchComplete);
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
        // Nobody has to think of it in the middle of a fight.
        if (_hasTarget)
            Hero.EquipCells.RefillCatchBalls();
        Animate();
    }

    /// <summary>
    /// Good balls are the player's to spend. Whoever sees a murvel break free is told, once for each kind, that the bag holds a better one,
    /// and takes it in hand with a click.
    /// </summary>
    private void OnCatchComplete(CatchChance chance, PetModel? pet)
    {
        if (chance.Result != CatchResult.Miss
            || SpareBalls.MaxBy(static cell => cell.Stack!.GetDescription().Tier) is not { Stack: { } best } cell
            || best.GetDescription().Tier <= Ball?.GetDescription().Tier
            || Stage.Preferences.GetInt(ToldPrefix + best.Id) > 0)
            return;
        Notify("ui_hud_spare_murdice", best, () => Bring(cell));
        Stage.Preferences.Set(ToldPrefix + best.Id, 1);
        Stage.Preferences.Save();
    }

    /// <summary>
    /// A ball that can't hold the murvel would be lost, so the plainest one that can is thrown instead. The usual one comes back for the
    /// next murvel that it can hold.
    /// </summary>
    private void ChooseBall(CharacterModel target)
    {
        var (catching, usual) = (Player.Pets.CatchSystem, Ball?.Id);
        if (catching.FindBallFor(target) is { } better && better != Ball)
        {
            if (Bring(SpareBalls.First(cell => cell.Stack == better)) && usual is not null)
                _replaced = (usual, better.Id);
        }
        else if (_replaced is var (weak, brought) && Ball?.Id == brought
            && SpareBalls.FirstOrDefault(cell => cell.Stack!.Id == weak) is { } spare
            && catching.PredictCatchChance(target, spare.Stack) is { Result: not CatchResult.FailByCatchPower })
        {
            Bring(spare);
            _replaced = null;
        }
    }

    /// <summary>Takes another ball in hand, and tells the player.</summary>
    private bool Bring(IInventoryCell cell)
    {
        var before = Ball?.Id;
        Hero.EquipStackFromInventoryCell(Hero.Inventories, cell);
        if (Ball is not { } now || now.Id == before)
            return false;
        Notify("ui_hud_better_murdice", now);
        return true;
    }

    private void Notify(string term, IInventoryStack stack, Action? onClick = null)
    {
        var ball = stack.GetDescription();
        BattleUi.ShowHudNotify(term.ToLocalized(ball.GetName(Player.BattlepassLevel).ToLocalized()), BattleUiNotifyHudType.Success, ball.Sprite, onClick: onClick);
    }

    private void Animate() => _animator.SetTrigger(_hasTarget ? "Show" : "Hide");
}
