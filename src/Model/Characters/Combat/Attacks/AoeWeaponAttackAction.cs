using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Characters;

/// <summary>An attack that hits everybody in a shape, except friends and those behind a wall.</summary>
public abstract class AoeWeaponAttackAction(string type, AttackOrder order, WeaponAttackActionDescription description, World world)
    : WeaponAttackAction(type, order, description, world)
{
    private readonly AoeWeaponAttackState _state = order.Character.Weapon.AoeWeaponAttackState;

    protected Vector3 Center { get => _state.Center; set => _state.SetCenter(value); }

    /// <summary>Those whom the last strike found.</summary>
    public IReadOnlyList<CharacterModel> GetTargets() => _state.Enemies;

    public bool CheckEnemy(CharacterModel enemy) =>
        enemy != Character && !enemy.IsDead && !Character.Taming.IsCharacterDefender(enemy) && !enemy.Taming.IsCharacterDefender(Character)
        && !(enemy.Taming.IsDefender && enemy.Taming.DefendedId == Character.Taming.DefendedId);

    protected override void OnInit()
    {
        base.OnInit();
        _state.Reset();
        Center = AimedPoint ?? Character.Position;
    }

    protected override void OnUpdate(double dt)
    {
        base.OnUpdate(dt);
        Follow = Character.States.AttackPressed.Activated;
    }

    protected override bool HasTargets() => _state.Enemies.Count > 0;

    /// <summary>A weapon's budget of 2.5 hits two enemies in full and a third by half; one of 0 has no limit.</summary>
    protected override void HitBehaviour()
    {
        _state.Reset();
        FindEnemies(_state.Enemies);
        var budget = Weapon.MaxDamage;
        Character.SpiritCaveModifiers?.TryModifyMaxDamage(Weapon, ref budget);
        var isLimited = budget > 0;
        for (var i = 0; i < _state.Enemies.Count && (budget > 0 || !isLimited); i++)
        {
            var enemy = _state.Enemies[i];
            if (enemy != Target && IsSpared(enemy))
                continue;

            HitTargetBehaviour(enemy, budget);
            budget--;
        }
    }

    protected override void HitOverBehaviour()
    {
        for (var i = 0; i < _state.Enemies.Count; i++)
            HitOverTargetBehaviour(_state.Enemies[i]);
    }

    /// <summary>Fills the empty list with the enemies inside the shape, in the order in which they are hit.</summary>
    protected abstract void FindEnemies(List<CharacterModel> enemies);

    protected void FindEnemiesAroundCenter(List<CharacterModel> enemies, float radius)
    {
        World.Providers.SpatialPartitioning.QueryCharactersInRange(enemies, Center, radius);
        enemies.RemoveAll(enemy => !CheckEnemy(enemy));
    }

    /// <summary>
    /// Finds, nearest first, those of the enemies within the attacker's reach whose offset from it lies inside the shape.
    /// </summary>
    protected void FindNearestEnemies(List<CharacterModel> enemies, float radius, Func<Vector3, bool> isInside)
    {
        FindEnemiesAroundCenter(enemies, radius);
        var nearest = _state.SortedAoeCharacterList;
        foreach (var enemy in enemies)
        {
            var offset = enemy.Position - Character.Position;
            if (offset.SqrMagnitudeXZ() <= radius * radius && isInside(offset))
                nearest.Add(enemy, -offset.SqrMagnitudeXZ());
        }

        nearest.SortItems();
        enemies.Clear();
        foreach (var item in nearest.Items)
            enemies.Add(item.Data);
    }

    private bool IsSpared(CharacterModel enemy) =>
        Character.GetRelationTo(enemy).Attitude == Attitude.Friendly || PhysicsHelper.CheckWalls(enemy.Position, Center, out _, World);
}
