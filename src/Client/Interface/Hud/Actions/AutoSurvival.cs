using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;

namespace Murvel.Client.Interface;

/// <summary>Keeps the player's character alive in auto mode: it drinks from its quick slots, and runs from a fight when they are empty.</summary>
public sealed class AutoSurvival(World world, BattleController battle)
{
    /// <summary>Shares of its health.</summary>
    private const float Wounded = 0.5f;
    private const float Endangered = 0.35f;

    /// <summary>Seconds from one drink to the next.</summary>
    private const double Sip = 2.5;

    /// <summary>Metres that it runs before it looks around again.</summary>
    private const float Leg = 8;

    private double _nextSip;
    private bool _isRunning;

    private CharacterModel Hero => world.Player.Character;

    /// <returns>It is running, and nothing else matters.</returns>
    public bool CallUpdate()
    {
        var health = Hero.Stats.Health.Percent;
        if (health < Wounded && world.TsNow.Now >= _nextSip && (Drink(Hero.EquipCells.QuickCell) || Drink(Hero.EquipCells.SecondQuickCell)))
            _nextSip = world.TsNow.Now + Sip;
        var isRunning = health < Endangered && world.TsNow.Now >= _nextSip && world.Player.IsCombatState();
        if (isRunning && (!_isRunning || Hero.Movement.Destination is null))
            Run();
        else if (_isRunning && !isRunning)
            Hero.Movement.Reset();
        return _isRunning = isRunning;
    }

    private bool Drink(IInventoryCell? cell)
    {
        if (cell?.Stack is not { } stack || stack.GetDescription() is not { UseBehaviour: FoodInventoryItemBehaviourDescription } item)
            return false;

        var manager = battle.Manager.WorldManager;
        if (manager.ItemBehaviours.Find(item)?.GetRefusal(new ItemUse(Hero, Hero.Equip, cell, stack)) is not null)
            return false;

        manager.UseQuickSlot(cell);
        return true;
    }

    private void Run()
    {
        battle.PlayerCharacter.Command.Stop();
        Hero.Actions.Clear();
        var away = (Hero.Position - (Hero.LastHitCause?.Position ?? Hero.Position - Hero.Forward)) with { Y = 0 };
        var goal = Hero.Position + Leg * Vector3.Normalize(away == Vector3.Zero ? Hero.Forward : away);
        Hero.Movement.SetDestination(world.Providers.Pathfinding.PointOnNavMesh(Hero.Position, goal), 1, 0.5f);
    }
}
