/*
 * Reacts to an entering victim by hitting the victims within a radius of that character's
 * position, not of the trap's own, and then tells its listeners.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Springs on an enemy of its owner, and hits all such enemies around.</summary>
[TypeKey<ZoneTriggerHandler>("trap")]
public sealed class TrapZoneTriggerHandler(BattleController battle, TrapZoneTriggerDescription zone) : ZoneTriggerHandler(battle, zone)
{
    public event Action? OnAfterReact;

    public override void Process(CharacterModel target, bool enter)
    {
        if (!enter || Owner is null || !IsVictim(target))
            return;

        // Held until the method ends, because the loop reads the query's own list.
        using var query = World.Providers.SpatialPartitioning.TakeQuery();
        var victims = query.Characters;
        World.Providers.SpatialPartitioning.QueryCharactersInRange(victims, target.Position, zone.Radius);
        // The range query doesn't look at relations, so the owner, friends and the dead are
        // dropped here.
        victims.RemoveAll(victim => victim.IsDead || !IsVictim(victim));
        foreach (var victim in victims)
        {
            victim.Hit(new HitParams { Damage = zone.GetDamage(World) });
            if (zone.KnockdownTime > 0 && !victim.AvatarDescription.KnockdownImmune)
                victim.StatusEffects.ApplyStatusEffect(
                    new StatusEffectSettings { TypeDescription = EffectTypes.Knockdown, Duration = zone.KnockdownTime });
        }

        // Raised after the hits, even if the filter left nobody, as when a dead character set it
        // off.
        OnAfterReact?.Invoke();
    }
}
