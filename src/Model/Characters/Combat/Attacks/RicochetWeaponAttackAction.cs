/*
 * Strikes the main target as usual, then hits a random choice of other characters at intervals.
 * HitBehaviour fills _targets, OnUpdate works through them with _currentRicochetIndex, and
 * CallCompleted and OnClear apply at once whatever is left. The list and the index only grow, so
 * later shots of a burst add their targets behind the earlier ones.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Selection;

namespace Murvel.Model.Characters;

/// <summary>A hit that jumps on to random enemies near the attacker, one after another.</summary>
[TypeKey<WeaponAttackAction>("ricochet")]
public sealed class RicochetWeaponAttackAction(AttackOrder order, RicochetWeaponAttackActionDescription description, World world)
    : WeaponAttackAction("ricochet_attack", order, description, world)
{
    private readonly RicochetWeaponAttackActionDescription _description = description;
    private readonly List<CharacterModel> _targets = [];
    private double _ricochetTime;
    private int _currentRicochetIndex;

    public event Action<CharacterModel>? OnRicochetHit;

    private bool HasPendingRicochets => _currentRicochetIndex < _targets.Count;

    public override void CallCompleted()
    {
        ApplyAllRicochets();
        base.CallCompleted();
    }

    protected override void OnClear()
    {
        ApplyAllRicochets();
        base.OnClear();
    }

    protected override void OnUpdate(double dt)
    {
        base.OnUpdate(dt);
        if (!HasPendingRicochets)
            return;

        _ricochetTime += dt;
        // The clock is not reset between jumps, so a delay of 0.2 hits at 0.2, 0.4 and 0.6
        // seconds. The index goes up before the hit runs, so a hit that ends this action does not
        // strike the same target twice.
        if (_ricochetTime >= _description.RicochetDelay * (_currentRicochetIndex + 1))
            ApplyRicochet(_currentRicochetIndex++);
    }

    protected override void HitBehaviour()
    {
        base.HitBehaviour();
        using var query = World.Providers.SpatialPartitioning.TakeQuery();
        var nearby = query.Characters;
        World.Providers.SpatialPartitioning.QueryCharactersInRange(nearby, Character.Position, _description.Radius);
        nearby.RemoveAll(enemy => !CheckEnemy(enemy));
        // The nearby list belongs to the query, which is disposed when this method returns, so the
        // chosen characters are copied out.
        _targets.AddRange(World.Random.Shuffle(nearby).Take(_description.RicochetsCount));
    }

    /// <summary>
    /// The main target is left out because the base class has already hit it. Only a friendly
    /// attitude spares the others.
    /// </summary>
    private bool CheckEnemy(CharacterModel enemy) =>
        enemy != Character && enemy != Target && !enemy.IsDead && Character.GetRelationTo(enemy).Attitude != Attitude.Friendly;

    /// <summary>No ricochet is lost when the swing ends early.</summary>
    private void ApplyAllRicochets()
    {
        while (HasPendingRicochets)
            ApplyRicochet(_currentRicochetIndex++);
    }

    private void ApplyRicochet(int targetIndex)
    {
        var target = _targets[targetIndex];
        HitTargetBehaviour(target, _description.DamageModifier);
        HitOverTargetBehaviour(target);
        OnRicochetHit?.Invoke(target);
    }
}
