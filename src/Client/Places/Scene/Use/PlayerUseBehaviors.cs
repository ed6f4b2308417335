using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Answers the use button: finds the behaviour for the target's tag, and lets it act.</summary>
public sealed class PlayerUseBehaviors : PlayerBehaviour
{
    /// <summary>Metres.</summary>
    private const float FirstStep = 0.5f;

    /// <summary>Each is made when its tag first comes up; null for a tag that nothing answers.</summary>
    private readonly Dictionary<string, UseBehaviorBase?> _useBehaviors = [];

    /// <summary>Where the player came in, or was talked to last.</summary>
    private Vector3? _halt;
    private bool _hasGoneOn;
    private double _restUntil;

    /// <summary>Until then, whoever was talked to may still press the key to hear more.</summary>
    private double _pagingUntil;

    /// <summary>What the button was used on last, and when it was held for that.</summary>
    private (IUseTargetController? Target, double Time) _lastUse = (null, double.NegativeInfinity);

    /// <summary>The button has been used on something since it was pressed.</summary>
    private bool _hasUsed;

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

    /// <summary>A conversation or cutscene has just ended. Meanwhile there is nothing to use, and the button shows that.</summary>
    public bool IsResting => Battle.Stage.Time.Now < _restUntil;

    /// <summary>Nobody wants to click once for each blow at a tree.</summary>
    public bool IsGatheringAll { get; private set; }

    /// <summary>Marks the commands that are given for the use button.</summary>
    public object CommandLock { get; } = new();

    public UseLocationRouteBehavior UseLocationRouteBehavior => (UseLocationRouteBehavior)Find("route")!;

    public UseQuestPoolBehaviour UseQuestPoolBehaviour => (UseQuestPoolBehaviour)Find("quest_pool")!;

    public UseSpiritCaveAltarBehavior UseSpiritCaveAltarBehavior => (UseSpiritCaveAltarBehavior)Find("spirit_cave_altar")!;

    public UseWorkbenchBehavior UseWorkbenchBehavior => (UseWorkbenchBehavior)Find("workbench")!;

    private bool IsHelpless => PlayerModel is { IsDead: true }
        or { States: { Cinematic.Activated: true } or { Knockdown.Activated: true } or { Stun.Activated: true } };

    /// <summary>Called by the use button in every frame.</summary>
    /// <param name="targetController">The choice of the target detection.</param>
    /// <param name="pressed">The button is held.</param>
    /// <param name="singleTapProcessed">The press is used up; holding on must do nothing more.</param>
    public void Update(IUseTargetController? targetController, bool pressed, out bool singleTapProcessed)
    {
        singleTapProcessed = false;
        _hasUsed &= pressed;
        if (CurrentTarget is not null && !HasTarget(CurrentTarget))
            SetCurrentTarget(null);
        if (!Battle.IsPlaying || IsHelpless)
            return;

        _halt ??= PlayerModel.Position;
        _hasGoneOn |= !PlayerModel.Position.IsInRangeXZ(_halt.Value, FirstStep);
        SetCurrentTarget(IsResting ? null : targetController ?? Owner.HandledDragbox);
        if (IsResting)
        {
            // What the conversation has opened is closed with the same key.
            if (Manager.DialogsManager.HasDialogs)
                Rest();
            if (pressed)
                _restUntil = Math.Max(_restUntil, Battle.Stage.Time.Now + PressHabit.Time);
            singleTapProcessed = pressed;
            return;
        }

        var isUsing = Owner.Command.IsCurrentOwner(CommandLock);
        if (pressed)
        {
            // Another press while a chest opens would begin that anew.
            if (PlayerModel.Actions.Peek() is UnlockLootObjectAction)
                singleTapProcessed = true;
            else if (!isUsing && !Manager.DialogsManager.HasDialogs && PlayerModel.Actions.Peek() is { Unbroken: false, BlockUi: false }
                && HasTarget(CurrentTarget))
                singleTapProcessed = Press(CurrentTarget);
            if (_hasUsed)
                _lastUse.Time = Battle.Stage.Time.Now;
        }
        else if (PlayerModel.Movement.Direction is not null)
        {
            if (isUsing)
                Owner.Command.Stop();
            PlayerModel.Actions.Clear();
        }
    }

    /// <summary>Uses it, whatever the current target is.</summary>
    public void TryStartInteraction(IUseTargetController? targetController) => CreateAction(targetController);

    /// <summary>The player has clicked it, from wherever they are.</summary>
    public void UseFromAfar(IUseTargetController target)
    {
        if (IsResting || IsHelpless || CheckUseTargetBehaviourLockedByUseBehaviours(target) || PlayerModel.Actions.Peek() is { Unbroken: true } or { BlockUi: true })
            return;
        CreateAction(target);
        IsGatheringAll = true;
    }

    public void ResetTarget() => SetCurrentTarget(null);

    /// <summary>Presses are ignored for a moment: the last of those that led through a conversation uses nothing.</summary>
    public void Rest()
    {
        var now = Battle.Stage.Time.Now;
        (_restUntil, _pagingUntil) = (now + PressHabit.ReadingTime, now + PressHabit.Pace);
        (_halt, _hasGoneOn) = (PlayerModel.Position, false);
    }

    /// <summary>
    /// Whoever has just come in, or was talked to there, hasn't come to leave: a press too many leads through no exit before the next step.
    /// Nor does it fell a tree or look through a telescope, unless that is the task, for as long as somebody may still be paging.
    /// </summary>
    public bool IsPassing(IUseTargetController? target) => !_hasGoneOn && target switch
    {
        LocationRouteDecorController => true,
        LocationResourceController or BehaviourObjectController =>
            Battle.Stage.Time.Now < _pagingUntil && Battle.PlayerController.PinnedTaskBehaviour?.IsFollowing(target) != true,
        _ => false,
    };

    public bool CheckUseTargetBehaviourLockedByUseBehaviours(IUseTargetController? target) =>
        Player.Invasion.IsUnderAttack
        || (Find(target?.ControllerTag) is { IsBehaviorLockedByInvasionPreparation: true } && Player.Invasion.CheckProcessing());

    public override void Dispose()
    {
        base.Dispose();
        SetCurrentTarget(null);
        foreach (var behavior in _useBehaviors.Values)
            behavior?.Dispose();
        _useBehaviors.Clear();
    }

    private UseBehaviorBase? Find(string? tag)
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

    /// <summary>
    /// A press goes on with what it began: with nothing left to gather, it mustn't open the bench beside it. Nor must the next one, as long
    /// as nobody can have seen what the button does now.
    /// </summary>
    /// <returns>Whether that used up the press.</returns>
    private bool Press(IUseTargetController target)
    {
        var isFind = target is LocationResourceController;
        if (target != _lastUse.Target && _hasUsed && !(isFind && _lastUse.Target is LocationResourceController))
            return false;
        if (target != _lastUse.Target && !_hasUsed && !isFind && Battle.Stage.Time.Now - _lastUse.Time < PressHabit.Pause)
        {
            _lastUse.Time = Battle.Stage.Time.Now;
            return true;
        }

        _hasUsed = true;
        _lastUse = (target, Battle.Stage.Time.Now);
        return CreateAction(target);
    }

    /// <returns>Whether that used up the press.</returns>
    private bool CreateAction(IUseTargetController? target)
    {
        // Without a target the player walks on, and the held button takes the first thing that comes.
        if (!HasTarget(target))
            return false;

        IsGatheringAll = false;
        Owner.Command.Stop();
        Battle.BattleUiController.ResetAutoMode();
        if (!ReferenceEquals(target, Owner.HandledDragbox))
            return Find(target.ControllerTag) is not { } behavior || !behavior.Use(target) || behavior.IsSingleTap();

        if (Owner.CanDropDragbox())
            Owner.Command.DropDragbox(target, CommandLock);
        else
            Notify("player_speech_bubble_no_space_in_wagon".ToLocalized());
        return true;
    }
}
