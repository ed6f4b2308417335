/*
 * Throws the player's character a set distance along its movement direction or, if it has none, in
 * a direction that FindWay picks. A weapon attack under way is cancelled first. FindWay tries up
 * to four directions, testing each with a pathfinding raycast and with GetWayOut, which asks the
 * battle's marks for a way off a place.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>A gust that carries the player off, as far as nothing stands in the way. Whoever walks says where to.</summary>
public sealed class SlipMurvelAbility(BattleController battle, MurvelAbilityModel model, SlipMurvelAbilityDescription description)
    : MurvelAbility(battle, model)
{
    public override void PlaySummonFx(CharacterModel host, CharacterModel? companion) => base.PlaySummonFx(host, companion: null);

    public override void Cast(CharacterModel host, CharacterModel? companion)
    {
        var player = Battle.Player.Character;
        if (player.Actions.Peek() is WeaponAttackAction blow)
            blow.Cancel();
        Battle.PlayerCharacter.Movement.Throw(description.Metres * (player.Movement.Direction?.GetDirection() ?? FindWay(player)));
    }

    /// <summary>For whoever stands still: off marked ground, or else back from the enemy; another way if something bars that one.</summary>
    private Vector3 FindWay(CharacterModel player)
    {
        // Without an enemy target this is zero, and the player's forward stands in, because
        // normalizing a zero vector gives NaN.
        var back = (player.Position - (Battle.PlayerController.TargetDetection.EnemyTarget?.Model.Position ?? player.Position)) with { Y = 0 };
        var way = Vector3.Normalize(GetWayOut(player, player.Position) ?? (back == Vector3.Zero ? player.Forward : back));
        // A quarter turn on the ground: for way (0, 0, 1) this is (1, 0, 0).
        var side = new Vector3(way.Z, 0, -way.X);
        Vector3[] ways = [way, side, -side, -way];
        return ways.Where(LeadsAway).FirstOrDefault(way);

        bool LeadsAway(Vector3 other)
        {
            var end = Battle.Manager.PathfindingManager.Raycast(player.Position, player.Position + description.Metres * other);
            // For 6 metres, the ray's end must lie more than 3 away and off marked ground. If no
            // direction passes, the first choice is used anyway.
            return Vector3.Distance(player.Position, end) > description.Metres / 2 && GetWayOut(player, end) is null;
        }
    }

    private Vector3? GetWayOut(CharacterModel player, Vector3 place)
    {
        foreach (var mark in Battle.Marks)
        {
            if ((mark.IsWorthLeaving || mark.IsEnemy) && mark.GetWayOut(place, player.Radius, reaction: 0) is { } way)
                return way;
        }

        return null;
    }
}
