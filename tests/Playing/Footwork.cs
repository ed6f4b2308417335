using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Playing;

/// <summary>How somebody fights who watches the enemy: out of the marked ground, hands off while it turns blows back, and otherwise at it.</summary>
public sealed class Footwork(PlaySession play)
{
    /// <summary>Seconds that a person takes to see a sign and let go of a key.</summary>
    private const double Reaction = 0.3;

    /// <summary>Metres that a person keeps from the edge of a mark.</summary>
    private const float Margin = 0.6f;

    private readonly Dictionary<ProjectileLocationAction, double> _flying = [];
    private readonly Dictionary<Transform, double> _marks = [];
    private WeaponAttackAction? _warning;
    private double _seenAt;
    private Vector3? _wayFromCloud;
    private double _guardSeenAt = double.PositiveInfinity;

    private CharacterModel Hero => play.Character;

    private double Now => play.Game.TsNow.Now;

    /// <summary>Holds the attack key for a frame, as somebody does who knows nothing else.</summary>
    public void Hold(CharacterModel enemy)
    {
        var isInSight = play.Targets.EnemyTarget?.Model is { } target && (target == enemy || target.States.Agro.Activated);
        play.Steer(isInSight ? Vector3.Zero : play.WayTo(enemy.Position));
        Press(isInSight);
    }

    /// <summary>One frame of a fight, either way.</summary>
    public void Fight(CharacterModel enemy, bool answers)
    {
        if (answers)
            Answer(enemy);
        else
            Hold(enemy);
    }

    /// <summary>Away from a cloud that hangs overhead; whatever flies faster is gone before anybody could think about it.</summary>
    private Vector3? GetWayFromCloud()
    {
        var running = play.Battle.LocationActions.Running;
        foreach (var gone in _flying.Keys.Where(flying => !running.Contains(flying)).ToList())
            _flying.Remove(gone);
        foreach (var flying in running.OfType<ProjectileLocationAction>())
            _flying.TryAdd(flying, Now);
        var isNear = _flying.Any(flying => Now > flying.Value + 0.6 && flying.Key.Position.IsInRangeXZ(Hero.Position, _wayFromCloud is null ? 1.8f : 3.5f));
        return _wayFromCloud = isNear ? _wayFromCloud ?? Vector3.Cross(Hero.Forward, Vector3.UnitY) : null;
    }

    /// <summary>One frame of a fight with an eye on this enemy.</summary>
    public void Answer(CharacterModel enemy)
    {
        if ((GetWayOut(enemy) ?? GetWayOffMarks(enemy) ?? GetWayFromCloud()) is { } way)
        {
            Press(false);
            play.Steer(way);
        }
        else if (TurnsBlowsBack(enemy))
        {
            Press(false);
            play.Steer(Vector3.Zero);
        }
        else
            Hold(enemy);
    }

    public void LetGo()
    {
        Press(false);
        play.Steer(Vector3.Zero);
    }

    /// <summary>Where to walk to leave the ground that the enemy has marked, and zero outside of it. Null as long as nobody could have seen it.</summary>
    private Vector3? GetWayOut(CharacterModel enemy)
    {
        var attack = enemy.Actions.Peek() as AoeWeaponAttackAction;
        if (attack != _warning)
            (_warning, _seenAt) = (attack, Now);
        if (attack is null || attack.BurstCompleted || Now < _seenAt + Reaction)
            return null;

        var (fromEnemy, ahead) = (Hero.Position - enemy.Position, enemy.Forward);
        var side = Vector3.Cross(ahead, Vector3.UnitY);
        side *= Vector3.Dot(side, fromEnemy) < 0 ? -1 : 1;
        if (IsBlocked(side) && !IsBlocked(-side))
            side = -side;
        switch (attack)
        {
            case RadiusWeaponAttackAction circle:
                var fromCenter = Hero.Position - enemy.Weapon.AoeWeaponAttackState.Center;
                return fromCenter.SqrMagnitudeXZ() > MathF.Pow(circle.Radius + Margin, 2) ? Vector3.Zero
                    : fromCenter.SqrMagnitudeXZ() < 0.04f ? side : fromCenter;
            case ConeWeaponAttackAction cone:
                var aside = Vector3.Dot(side, fromEnemy);
                var isOutside = fromEnemy.SqrMagnitudeXZ() > MathF.Pow(cone.Radius + Margin, 2)
                    || MathF.Atan2(aside - Margin, Vector3.Dot(ahead, fromEnemy)) > cone.Angle / 2 * MathF.PI / 180;
                return isOutside ? Vector3.Zero : cone.Angle < 90 ? side : fromEnemy;
            case LineWeaponAttackAction line:
                var isClear = Vector3.Dot(ahead, fromEnemy) > line.Radius + Margin || Vector3.Dot(side, fromEnemy) > line.Width / 2 + Margin;
                return isClear ? Vector3.Zero : side;
            default:
                return null;
        }
    }

    /// <summary>Off whatever else is marked, and not on it either.</summary>
    private Vector3? GetWayOffMarks(CharacterModel enemy)
    {
        var step = Hero.Position + Vector3.Normalize(enemy.Position - Hero.Position);
        Vector3? way = null;
        var marks = play.Stage.Objects.Roots.Where(static root => root.ActiveInTree).Select(static root => root.Get<CircleAreaFieldController>()?.Transform)
            .OfType<Transform>().Where(mark => !IsOfBlow(mark.Position, enemy)).ToList();
        foreach (var gone in _marks.Keys.Except(marks).ToList())
            _marks.Remove(gone);
        foreach (var mark in marks)
        {
            _marks.TryAdd(mark, Now);
            var reach = mark.LocalScale.X + Margin;
            if (Now < _marks[mark] + Reaction)
                continue;
            if (Hero.Position.IsInRangeXZ(mark.Position, reach))
                return Hero.Position.IsInRangeXZ(mark.Position, 0.2f) ? Vector3.UnitX : (Hero.Position - mark.Position) with { Y = 0 };
            if (step.IsInRangeXZ(mark.Position, reach))
                way = Vector3.Zero;
        }

        return way;
    }

    /// <summary>One's own, or the enemy's, which is seen with its shape.</summary>
    private bool IsOfBlow(Vector3 mark, CharacterModel enemy) => new[] { Hero, enemy }.Any(fighter => fighter.Actions.Peek() is AoeWeaponAttackAction
        && (mark.IsInRangeXZ(fighter.Position, 0.3f) || mark.IsInRangeXZ(fighter.Weapon.AoeWeaponAttackState.Center, 0.3f)));

    private bool IsBlocked(Vector3 way) =>
        !play.Game.PathfindingManager.Raycast(Hero.Position, Hero.Position + 2.5f * way).IsInRangeXZ(Hero.Position + 2.5f * way, 0.3f);

    private bool TurnsBlowsBack(CharacterModel enemy)
    {
        var isBracing = enemy.Actions.Peek() is ScenarioAttackAction { Attack.Id: "murvel_mark_tank" or "machine_mark_crawler" };
        if (!isBracing && enemy.Stats.DamageReflection.Amount <= 0)
            _guardSeenAt = double.PositiveInfinity;
        else if (double.IsPositiveInfinity(_guardSeenAt))
            _guardSeenAt = Now;
        return Now > _guardSeenAt + Reaction;
    }

    private void Press(bool down)
    {
        if (down != play.Stage.Input.Held(Key.F))
            play.Stage.Input.Feed(Key.F, down);
    }
}
