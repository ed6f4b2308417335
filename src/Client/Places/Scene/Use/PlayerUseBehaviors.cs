using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Answers the use button: finds the behaviour for the target's tag, and lets it act.</summary>
public sealed class PlayerUseBehaviors : PlayerBehaviour
{
    /// <summary>Each is made when its tag first comes up; null for a tag that nothing answers.</summary>
    private readonly Dictionary<string, UseBehaviorBase?> _useBehaviors = [];

    public PlayerUseBehaviors(BattleController battle) : base(battle)
    {
        if (battle.IsHome)
            Listen(Player.Invasion, nameof(InvasionModel.OnStateChanged), () => SetCurrentTarget(CurrentTarget));
    }

    public event Action<bool>? OnIsLockedChanged;

    public event Action<IUseTargetController?>? OnCurrentTargetChanged;

    /// <summary>What the use button would act on.</summary>
    public IUseTargetController? CurrentTarget { get; private set; }

    /// <summary>An invasion keeps the player from using things.</summary>
    public bool IsLocked { get; private set; }

    /// <summary>Marks the commands that are given for the use button.</summary>
    public object CommandLock { get; } = new();

    public UseLocationRouteBehavior UseLocationRouteBehavior => (UseLocationRouteBehavior)Find("route")!;

    public UseQuestPoolBehaviour UseQuestPoolBehaviour => (UseQuestPoolBehaviour)Find("quest_pool")!;

    public UseSpiritCaveAltarBehavior UseSpiritCaveAltarBehavior => (UseSpiritCaveAltarBehavior)Find("spirit_cave_altar")!;

    /// <summary>Called by the use button in every frame.</summary>
    /// <param name="targetController">The choice of the target detection.</param>
    /// <param name="pressed">The button is held.</param>
    /// <param name="singleTapProcessed">The press is used up; holding on must do nothing more.</param>
    public void Update(IUseTargetController? targetController, bool pressed, out bool singleTapProcessed)
    {
        singleTapProcessed = false;
        if (CurrentTarget is not null && !HasTarget(CurrentTarget))
            SetCurrentTarget(null);
        if (!Battle.IsPlaying || PlayerModel is { IsDead: true }
            or { States: { Cinematic.Activated: true } or { Knockdown.Activated: true } or { Stun.Activated: true } })
            return;

        SetCurrentTarget(targetController ?? Owner.HandledDragbox);
        var isUsing = Owner.Command.IsCurrentOwner(CommandLock);
        if (pressed)
        {
            if (!isUsing && !Manager.DialogsManager.HasDialogs && PlayerModel.Actions.Peek() is { Unbroken: false, BlockUi: false })
                singleTapProcessed = CreateAction(CurrentTarget);
        }
        else if (PlayerModel.Movement.Direction is not null)
        {
            if (isUsing)
                Owner.Command.Stop();
            PlayerModel.Actions.Clear();
        }
    }

    /// <summary>Uses it, whatever the current target is.</summary>
    public void TryStartInteraction(IUseTargetController? targetController)
    {
        if (targetController is not null)
            CreateAction(targetController);
    }

    public void ResetTarget() => SetCurrentTarget(null);

    public bool CheckUseTargetBehaviourLockedByUseBehaviours(IUseTargetController? target) =>
        Player.Invasion.IsUnderAttack
        || (Find(target?.ControllerTag) is { IsBehaviorLockedByInvasionPreparation: true } && Player.Invasion.CheckProcessing());

    /// <summary>What using it means; null for what can't be used.</summary>
    public UseBehaviorBase? Find(string? tag)
    {
        if (string.IsNullOrEmpty(tag))
            return null;
        if (_useBehaviors.TryGetValue(tag, out var known))
            return known;
        if (FactoryManager.Factory.ContainsKey<UseBehaviorBase>(tag))
            return _useBehaviors[tag] = FactoryManager.Build<UseBehaviorBase>(tag, Battle);

        Battle.Stage.Log.Warning($"No use behaviour has the tag '{tag}'");
        return _useBehaviors[tag] = null;
    }

    public override void Dispose()
    {
        base.Dispose();
        SetCurrentTarget(null);
        foreach (var behavior in _useBehaviors.Values)
            behavior?.Dispose();
        _useBehaviors.Clear();
    }

    private bool HasTarget([NotNullWhen(true)] IUseTargetController? target) =>
        target is { ControllerTag.Length: > 0 } and not ILive { IsDestroyed: true } && !Player.Invasion.IsUnderAttack;

    private void SetCurrentTarget(IUseTargetController? target)
    {
        var isLocked = CheckUseTargetBehaviourLockedByUseBehaviours(target);
        if (isLocked != IsLocked)
        {
            IsLocked = isLocked;
            OnIsLockedChanged?.Invoke(isLocked);
        }

        if (isLocked)
            target = null;
        if (target == CurrentTarget)
            return;

        CurrentTarget = target;
        OnCurrentTargetChanged?.Invoke(target);
    }

    /// <returns>Whether that used up the press.</returns>
    private bool CreateAction(IUseTargetController? target)
    {
        Owner.Command.Stop();
        PlayerModel.Actions.Clear();
        Battle.BattleUiController.ResetAutoMode();

        // A button that is held on takes the first thing that comes.
        if (!HasTarget(target))
            return false;
        if (!ReferenceEquals(target, Owner.HandledDragbox))
            return Find(target.ControllerTag) is not { } behavior || !behavior.Use(target) || behavior.IsSingleTap();

        if (Owner.CanDropDragbox())
            Owner.Command.DropDragbox(target, CommandLock);
        else
            Notify("player_speech_bubble_no_space_in_wagon".ToLocalized());
        return true;
    }
}
