using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Client.Pets;

/// <summary>A gust that carries the player off by the metres of the attack's knockback, as far as nothing stands in the way.</summary>
public static class MurvelSlip
{
    public static void Cast(BattleController battle, AttackDescription attack)
    {
        var (player, action) = (battle.Player.Character, attack.Weapon.AttackActionDescription);
        if (player.Actions.Peek() is WeaponAttackAction blow)
            blow.Cancel();
        battle.PlayerCharacter.Movement.HandleKnockback(action.Knockback * Vector3.Normalize(FindWay(battle, player)), action);
    }

    /// <summary>Where the player walks; else the shortest way off marked ground, or back from the enemy.</summary>
    private static Vector3 FindWay(BattleController battle, CharacterModel player)
    {
        if (player.Movement.Direction is { } walk)
            return walk.GetDirection();
        foreach (var mark in battle.Marks)
        {
            if ((mark.IsWorthLeaving || mark.IsEnemy) && mark.GetWayOut(player.Position, player.Radius, reaction: 0) is { } wayOut)
                return wayOut;
        }

        var back = (player.Position - (battle.PlayerController.TargetDetection.EnemyTarget?.Model.Position ?? player.Position)) with { Y = 0 };
        return back == Vector3.Zero ? player.Forward : back;
    }
}
