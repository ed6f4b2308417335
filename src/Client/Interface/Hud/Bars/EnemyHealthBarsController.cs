/*
 * Keeps three candidate targets, filled by separate events, and decides from them whom the enemy
 * bar shows; the boss bar is set from outside. Each event writes its slot through Choose, which
 * then runs UpdateEnemyHealth. The latter takes the first slot that is set, in the order selected,
 * attacked, used, and leaves the boss out so that it isn't on both bars. Death between two events
 * is handled by the bars themselves, which detach on update.
 */
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Chooses whom the two enemy bars show: the creature that the player deals with, and the location's boss.</summary>
public sealed class EnemyHealthBarsController : BattleHudPart
{
    private CharacterModel? _useTarget;
    private CharacterModel? _attackTarget;
    private CharacterModel? _modelTarget;
    private CharacterModel? _bossTarget;

    [Authored] public EnemyHealthBarController EnemyHealthController { get; private set; }

    [Authored] public EnemyHealthBarController BossHealthController { get; private set; }

    /// <summary>The boss keeps its bar until it dies or is replaced.</summary>
    public void SetBossHealthBarTarget(CharacterModel? boss)
    {
        _bossTarget = boss;
        if (boss is null)
            BossHealthController.Detach();
        else
            BossHealthController.Attach(boss);
        // The new boss may be on the enemy bar already, and the former one may now belong there.
        UpdateEnemyHealth();
    }

    protected override void OnInit()
    {
        // Both bars are initialised before the subscriptions, whose handlers attach to them.
        EnemyHealthController.Init(Manager, Battle);
        BossHealthController.Init(Manager, Battle);
        Listen(Targets, nameof(PlayerTargetDetection.OnEnemyVisionChange),
            (GameCharacterController? seen) => Choose(ref _attackTarget, seen));
        Listen(Targets, nameof(PlayerTargetDetection.OnUseVisionChange), OnUseVisionChange);
        Listen(HeroController, nameof(GameCharacterController.OnTargetSelected),
            (GameCharacterController? aim) => Choose(ref _modelTarget, aim));
    }

    protected override void OnDispose()
    {
        // Still uses both bars, so it comes before they are disposed.
        SetBossHealthBarTarget(null);
        (_useTarget, _attackTarget, _modelTarget) = (null, null, null);
        EnemyHealthController.Dispose();
        BossHealthController.Dispose();
    }

    /// <summary>
    /// Only a living creature that can be attacked as an enemy counts; anything else, null
    /// included, empties the slot.
    /// </summary>
    private void OnUseVisionChange(IUseTargetController? target) =>
        Choose(ref _useTarget, target is GameCharacterController { Model.IsDead: false } other && other.CheckEnemyAttack() ? other : null);

    /// <summary>
    /// The slot is passed by reference so that all three events share this step; a null character
    /// clears it, and a target of lower priority can then take over.
    /// </summary>
    private void Choose(ref CharacterModel? slot, GameCharacterController? character)
    {
        slot = character?.Model;
        UpdateEnemyHealth();
    }

    private void UpdateEnemyHealth()
    {
        // It isn't hidden in between: each blow chooses its target anew, and the bar would flicker.
        if ((_modelTarget ?? _attackTarget ?? _useTarget) is { IsDead: false } shown && shown != _bossTarget)
            EnemyHealthController.Attach(shown);
        else
            EnemyHealthController.Detach();
    }
}
