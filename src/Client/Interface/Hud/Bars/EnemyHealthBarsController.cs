using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Chooses whom the two enemy bars show: the creature that the player deals with, and the location's boss.</summary>
public sealed class EnemyHealthBarsController : BattleHudPart
{
    // In the interface's pixels.
    private const float EnemyBarHeight = 84;
    private const float BossBarHeight = 88;

    /// <summary>The short messages, which stand right below the bars: further down they would hide the fight, and the names of those close by.</summary>
    [Authored] private Rect _messages;

    private CharacterModel? _useTarget;
    private CharacterModel? _attackTarget;
    private CharacterModel? _modelTarget;
    private CharacterModel? _bossTarget;
    private float _messagesLowered;
    private float _enemyLowered;

    [Authored] public EnemyHealthBarController EnemyHealthController { get; private set; }

    [Authored] public EnemyHealthBarController BossHealthController { get; private set; }

    public bool HasBoss => BossHealthController.Character is not null;

    /// <summary>The boss keeps its bar until it dies or is replaced.</summary>
    public void SetBossHealthBarTarget(CharacterModel? boss)
    {
        _bossTarget = boss;
        if (boss is null)
            BossHealthController.Detach();
        else
            BossHealthController.Attach(boss);
        UpdateEnemyHealth();
    }

    protected override void OnInit()
    {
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
        SetBossHealthBarTarget(null);
        (_useTarget, _attackTarget, _modelTarget) = (null, null, null);
        EnemyHealthController.Dispose();
        BossHealthController.Dispose();
    }

    protected override void OnUpdate()
    {
        if (!IsInited)
            return;
        // The boss's bar stands at the edge, and the other below it: alone they leave the fight free.
        var bossHeight = HasBoss ? BossBarHeight : 0;
        Lower((Rect)EnemyHealthController.Transform, ref _enemyLowered, bossHeight);
        var height = bossHeight
            + (EnemyHealthController.Character is not null || (!HasBoss && Player.CanyonChallengeModel.IsPlayerAtLocation) ? EnemyBarHeight : 0);
        // Nothing rises while it is read, unless it would hide the ring over a murvel that is being caught.
        if (height == _messagesLowered
            || (height < _messagesLowered && !Player.Pets.CatchSystem.IsCatchProcessing && _messages.Owner.Children.Any(static line => line.ActiveSelf)))
            return;
        Lower(_messages, ref _messagesLowered, height);
    }

    private static void Lower(Rect part, ref float lowered, float height)
    {
        if (height == lowered)
            return;
        part.AnchoredPosition += new Vector2(0, lowered - height);
        lowered = height;
    }

    private void OnUseVisionChange(IUseTargetController? target) =>
        Choose(ref _useTarget, target is GameCharacterController { Model.IsDead: false } other && other.CheckEnemyAttack() ? other : null);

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
