using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Interface;

/// <summary>
/// Keeps the player's character alive in auto mode: it leaves marked ground, though later than a watchful player would, holds back from
/// spikes, drinks from its quick slots and its backpack, and runs from a fight when there is nothing left.
/// </summary>
public sealed class AutoSurvival(World world, BattleController battle)
{
    /// <summary>Shares of its health.</summary>
    private const float Wounded = 0.4f;
    private const float Endangered = 0.35f;

    /// <summary>Seconds from one drink to the next.</summary>
    private const double Sip = 2.5;

    /// <summary>Metres that it runs before it looks around again.</summary>
    private const float Leg = 8;

    /// <summary>Seconds that it takes to notice a mark.</summary>
    private const float Reaction = 0.55f;

    /// <summary>Metres within which enemies are watched.</summary>
    private const float Watch = 12;

    private readonly List<CharacterModel> _near = [];

    private double _nextSip;
    private bool _isRunning;

    private CharacterModel Hero => world.Player.Character;

    /// <returns>It is running or waits, and nothing else matters.</returns>
    public bool CallUpdate()
    {
        // It also drinks on the run: some enemies leave no ground unmarked for long.
        var health = Hero.Stats.Health.Percent;
        if (health < Wounded && world.TsNow.Now >= _nextSip && DrinkAnything())
            _nextSip = world.TsNow.Now + Sip;
        if (world.Player.IsCombatState() && !_isRunning && KeepsClear())
            return true;

        var isRunning = health < Endangered && world.TsNow.Now >= _nextSip && world.Player.IsCombatState();
        if (isRunning && (!_isRunning || Hero.Movement.Destination is null))
            Run();
        else if (_isRunning && !isRunning)
            Hero.Movement.Reset();
        return _isRunning = isRunning;
    }

    private bool KeepsClear()
    {
        if (LeavesMark())
            return true;

        _near.Clear();
        world.Providers.SpatialPartitioning.QueryCharactersInRange(_near, Hero.Position, Watch);
        foreach (var other in _near)
        {
            if (other is { IsPlayer: false, IsPet: false, IsDead: false, States.Agro.Activated: true } && HoldsBack(other))
                return true;
        }

        return false;
    }

    private bool LeavesMark()
    {
        foreach (var mark in battle.Marks)
        {
            if (!mark.IsWorthLeaving || mark.GetWayOut(Hero.Position, Hero.Radius, Reaction) is not { } way)
                continue;
            Stop();
            Hero.Movement.SetDestination(world.Providers.Pathfinding.PointOnNavMesh(Hero.Position, Hero.Position + 2 * Vector3.Normalize(way)), 1, 0.3f);
            return true;
        }

        return false;
    }

    private bool HoldsBack(CharacterModel other)
    {
        if (other.Stats.DamageReflection.Amount <= 0 || battle.PlayerController.TargetDetection.EnemyTarget?.Model != other)
            return false;
        Stop();
        return true;
    }

    private void Stop()
    {
        battle.PlayerCharacter.Command.Stop();
        Hero.Actions.Clear();
    }

    private bool DrinkAnything()
    {
        if (Drink(Hero.Equip, Hero.EquipCells.QuickCell) || Drink(Hero.Equip, Hero.EquipCells.SecondQuickCell))
            return true;
        foreach (var cell in Hero.Inventories.Cells)
        {
            if (cell.Stack?.GetDescription().Tags.Contains("medicine") == true && Drink(Hero.Inventories, cell))
                return true;
        }

        return false;
    }

    private bool Drink(IInventories carried, IInventoryCell? cell)
    {
        if (cell?.Stack is not { } stack || stack.GetDescription() is not { UseBehaviour: FoodInventoryItemBehaviourDescription } item)
            return false;

        var manager = battle.Manager.WorldManager;
        if (manager.ItemBehaviours.Find(item)?.GetRefusal(new ItemUse(Hero, carried, cell, stack)) is not null)
            return false;

        manager.UseAtOnce(carried, cell);
        return true;
    }

    private void Run()
    {
        Stop();
        var away = (Hero.Position - (Hero.LastHitCause?.Position ?? Hero.Position - Hero.Forward)) with { Y = 0 };
        var goal = Hero.Position + Leg * Vector3.Normalize(away == Vector3.Zero ? Hero.Forward : away);
        Hero.Movement.SetDestination(world.Providers.Pathfinding.PointOnNavMesh(Hero.Position, goal), 1, 0.5f);
    }
}
