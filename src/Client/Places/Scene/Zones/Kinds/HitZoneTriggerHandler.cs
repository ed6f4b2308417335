/*
 * Deals one hit to each victim on entry, with damage computed from the owner's weapon and the
 * location's tier. Who was hit is remembered across entries until Reset, which
 * ZoneTriggerEventManager calls before it replays the contacts, so every switching on can hit the
 * same characters anew.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>The owner's weapon hits each character that comes, once.</summary>
[TypeKey<ZoneTriggerHandler>("hit")]
public sealed class HitZoneTriggerHandler(BattleController battle, HitZoneTriggerDescription zone) : ZoneTriggerHandler(battle, zone)
{
    private readonly HashSet<CharacterModel> _targets = [];

    public override void Process(CharacterModel target, bool enter)
    {
        // Add comes last: done earlier, it would use up the hit of someone who isn't a victim yet.
        if (!enter || Owner is not { } owner || !IsVictim(target, zone.AffectFriends) || !_targets.Add(target))
            return;

        var weapon = owner.Weapon.Description;
        var parameters = new CalculateDamageParameters(weapon, null, 0, BattleSystemFormulas.GetLocationTier(World));
        var damage = BattleSystemFormulas.CalculateDamage(owner, target, parameters, World);
        target.Hit(new HitParams
        {
            Damage = damage.DamagePenetrated, ResistedAmount = damage.DamageAbsorbed,
            SourcePosition = owner.Position, WeaponDescription = weapon, Attacker = owner,
            IsCritical = damage.IsCriticalDamage, IsMiss = damage.IsMiss, IsEffective = damage.IsEffective,
        });
    }

    public override void Reset() => _targets.Clear();
}
