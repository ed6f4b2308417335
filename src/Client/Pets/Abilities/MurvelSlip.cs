using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Client.Pets;

/// <summary>
/// A gust that carries the player off by the metres of the attack's knockback, as far as nothing stands in the way. Whoever walks says where to.
/// </summary>
public static class MurvelSlip
{
    public static void Cast(BattleController battle, AttackDescription attack)
    {
        var (player, action) = (battle.Player.Character, attack.Weapon.AttackActionDescription);
        if (player.Actions.Peek() is WeaponAttackAction blow)
            blow.Cancel();
        var way = player.Movement.Direction?.GetDirection() ?? FindWay(battle, player, action.Knockback);
        battle.PlayerCharacter.Movement.HandleKnockback(action.Knockback * way, action);
    }

    /// <summary>For whoever stands still: off marked ground, or else back from the enemy; another way if something bars that one.</summary>
    private static Vector3 FindWay(BattleController battle, CharacterModel player, float metres)
    {
        var back = (player.Position - (battle.PlayerController.TargetDetection.EnemyTarget?.Model.Position ?? player.Position)) with { Y = 0 };
        var way = Vector3.Normalize(GetWayOut(battle, player, player.Position) ?? (back == Vector3.Zero ? player.Forward : back));
        var side = new Vector3(way.Z, 0, -way.X);
        Vector3[] ways = [way, side, -side, -way];
        return ways.Where(LeadsAway).FirstOrDefault(way);

        bool LeadsAway(Vector3 other)
        {
            var end = battle.Manager.PathfindingManager.Raycast(player.Position, player.Position + metres * other);
            return Vector3.Distance(player.Position, end) > metres / 2 && GetWayOut(battle, player, end) is null;
        }
    }

    private static Vector3? GetWayOut(BattleController battle, CharacterModel player, Vector3 place)
    {
        foreach (var mark in battle.Marks)
        {
            if ((mark.IsWorthLeaving || mark.IsEnemy) && mark.GetWayOut(place, player.Radius, reaction: 0) is { } way)
                return way;
        }

        return null;
    }
}
