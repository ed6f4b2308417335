using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Selection;

namespace Murvel.Client.Places;

/// <summary>Decides what auto mode does next: strike an angry enemy in sight, else gather the best resource nearby.</summary>
public sealed class AutoUseCalculator(World world, BattleController battle)
{
    private const int Candidates = 6;
    private const int MaxAttackOrders = 3;
    private const int MaxTimesChosen = 4;

    /// <summary>Weights, in metres of walking.</summary>
    private const float UseTargetBonus = 10;
    private const float RepeatPenalty = 3;

    /// <summary>A resource that is this much nearer than the rest of the way is worth turning to.</summary>
    private const float ShortcutShare = 0.6f;

    private readonly Dictionary<ResourceObjectModel, int> _resourceHarvestStats = [];
    private readonly AiLastSelection<ResourceObjectModel> _resourcesFilter = new(Candidates);

    /// <summary>Still to be tried, the best one last.</summary>
    private readonly List<ResourceObjectModel> _resourceGatherPool = new(Candidates);
    private readonly object _attackCommandLock = new();
    private readonly object _harvestCommandLock = new();

    private GameCharacterController? _enemyTarget;
    private int _attackOrders;
    private LocationResourceController? _gatherTarget;
    private Vector3? _startGatherPlayerPosition;
    private double _resourceTsToUpdate;
    private double _resourceRecheckTs;
    private Obstacle _obstacle;

    /// <summary>Why nothing can be gathered; the last that applies to any resource is told.</summary>
    private enum Obstacle
    {
        NoResources,
        Filtered,
        NoTool,
        NoSpace,
    }

    private CharacterModel Hero => world.Player.Character;

    private CharacterCommand Command => battle.PlayerCharacter.Command;

    private PlayerTargetDetection Targets => battle.PlayerController.TargetDetection;

    private bool IsUseHeld => battle.BattleUiController.Container.MainUiController.Container.UseController.IsPressed;

    public void Clear()
    {
        (_enemyTarget, _gatherTarget, _startGatherPlayerPosition) = (null, null, null);
        (_attackOrders, _resourceTsToUpdate, _resourceRecheckTs) = (0, 0, 0);
        _resourceHarvestStats.Clear();
        _resourceGatherPool.Clear();
        Command.Stop();
    }

    public void CallUpdate()
    {
        // The player has thrown a die, and no other order may replace that. The use button gives its own anew as long as it is held.
        if (Command.CurrentTarget is ThrowCatchBallCharacterCommandTarget || Hero.Actions.Peek() is CatchBallThrowAction || IsUseHeld)
            return;
        var enemy = Targets.EnemyTarget is { Model.States.Agro.Activated: true } seen && seen.CheckEnemyAttack() ? seen : null;
        if (enemy != _enemyTarget)
            (_enemyTarget, _attackOrders) = (enemy, 0);
        if (world.TsNow.Now >= _resourceTsToUpdate)
            RefreshCandidates();
        if (!ProcessAttack() && !IsUnderOrders() && !ProcessHarvest())
            GatherNext();
    }

    /// <summary>Looks for resources anew with the next frame.</summary>
    public void ForceUpdateResourceFilter() => _resourceTsToUpdate = 0;

    private bool Qualifies(ResourceObjectModel resource)
    {
        if (resource.Amount <= 0)
            return false;
        var obstacle = !IsWanted(resource) ? Obstacle.Filtered
            : !resource.CheckWholeTool(Hero) ? Obstacle.NoTool
            : !resource.CheckInventoryRequirement(Hero) ? Obstacle.NoSpace
            : default(Obstacle?);
        if (obstacle > _obstacle)
            _obstacle = obstacle.Value;
        return obstacle is null;
    }

    private bool IsWanted(ResourceObjectModel resource)
    {
        var settings = world.Player.AutoUseSettings;
        return !settings.IsAnyStackFiltered() || resource.GetCachedStackResult().All(settings.IsStackEnabled);
    }

    private void RefreshCandidates()
    {
        _resourceTsToUpdate = world.TsNow.Now + 1;
        _obstacle = Obstacle.NoResources;
        _resourcesFilter.Clear();
        var atHand = (Targets.UseTarget as LocationResourceController)?.ResourceModel;
        foreach (var resource in battle.Location.ResourceObjects.AsSpan())
        {
            if (resource is null)
                continue;
            var chosen = _resourceHarvestStats.GetValueOrDefault(resource);
            if (chosen <= MaxTimesChosen && Qualifies(resource))
                _resourcesFilter.Add(resource, (resource == atHand ? UseTargetBonus : 0) - RepeatPenalty * chosen - RangeTo(resource));
        }
        _resourcesFilter.SortItems();
        _resourceGatherPool.Clear();
        for (var i = _resourcesFilter.Count - 1; i >= 0; i--)
            _resourceGatherPool.Add(_resourcesFilter.Items[i].Data);
        if (_resourceGatherPool.Count == 0)
            battle.BattleUiController.ShowHudNotify(GetAutoErrorMessage(_obstacle), BattleUiNotifyHudType.Fail, limited: true);
    }

    private static string GetAutoErrorMessage(Obstacle obstacle) => (obstacle switch
    {
        Obstacle.Filtered => "ui_auto_use_message_no_resources",
        Obstacle.NoTool => "ui_notify_need_to_craft_tool",
        Obstacle.NoSpace => "ui_notify_inventory_is_full",
        _ => "ui_notify_no_resources",
    }).ToLocalized();

    /// <returns>The fight has the player's attention.</returns>
    private bool ProcessAttack()
    {
        if (_enemyTarget is not null && !Hero.IsPossibleToStartAttack())
            return true;
        // An order waits for the end of what the player is at, and mustn't be given or replaced meanwhile.
        var isOrdered = Command.CurrentTarget is AttackCharacterCommandTarget;
        if (isOrdered || _enemyTarget is null || _attackOrders >= MaxAttackOrders)
            return isOrdered;
        _attackOrders++;
        Command.Attack(_enemyTarget, oneHit: false, checkWalls: false, isPlayer: true, _attackCommandLock);
        return true;
    }

    /// <summary>What the player orders comes before the next find. Some orders end where the action begins, as at a chest.</summary>
    private bool IsUnderOrders() =>
        Command.CurrentTarget is { } order ? !order.IsOwner(_harvestCommandLock) : !Hero.Actions.IsEmpty;

    /// <returns>The gathering goes on.</returns>
    private bool ProcessHarvest()
    {
        if (!Command.IsCurrentTarget<HarvestCharacterCommandTarget>())
            return false;
        if (!_gatherTarget.Alive())
            return true;
        if (_startGatherPlayerPosition is { } start && Vector3.DistanceSquared(start, Hero.Position) > 0.01f)
        {
            _startGatherPlayerPosition = null;
            battle.UseTargetController.Show(_gatherTarget.Owner);
        }
        if (_gatherTarget.ResourceModel.Amount <= 0)
            battle.UseTargetController.Hide();
        if (!HasShortcut(_gatherTarget.ResourceModel))
            return true;
        Command.Stop();
        return false;
    }

    private bool HasShortcut(ResourceObjectModel current)
    {
        if (Hero.Movement.Destination is null || world.TsNow.Now - _resourceRecheckTs < 1)
            return false;
        _resourceRecheckTs = world.TsNow.Now;
        var movement = battle.PlayerCharacter.Movement;
        if (_resourceGatherPool.Count == 0
            || !(movement.TryGetEstimationPathLength(out var way) || movement.TryGetPathLengthExpensive(out way)))
            return false;
        foreach (var other in _resourceGatherPool)
        {
            if (other != current && RangeTo(other) < ShortcutShare * way)
                return true;
        }
        return false;
    }

    private void GatherNext()
    {
        if (_resourceGatherPool.Count == 0)
            return;
        var resource = _resourceGatherPool[^1];
        _resourceGatherPool.RemoveAt(_resourceGatherPool.Count - 1);
        // Only a pool that was used up is refilled at once: with nothing to gather, the search keeps its pace of one a second.
        if (_resourceGatherPool.Count == 0)
            ForceUpdateResourceFilter();
        if (battle.LocationController.GetResourceController(resource) is not { } controller || !Qualifies(resource))
            return;
        _resourceHarvestStats[resource] = _resourceHarvestStats.GetValueOrDefault(resource) + 1;
        Command.Harvest(controller, oneHit: false, isPlayer: true, _harvestCommandLock);
        (_gatherTarget, _startGatherPlayerPosition) = (controller, Hero.Position);
    }

    /// <summary>Metres on the ground, walking straight or diagonally.</summary>
    private float RangeTo(ResourceObjectModel resource) => MathUtility.HeuristicRange(Hero.Position, resource.Position);
}
