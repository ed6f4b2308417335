/*
 * Calculates the damage of the named weapon from attacker to victim, scales it and applies it as a
 * hit. Most victims are hit at once, but the tree's own character and the player go onto the
 * battle controller's hit list.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Deals a weapon's damage without a swing.</summary>
public sealed class BrkHitCharacter : InstantAction
{
    public SharedBrkCharacterModelVariable target = new();
    public SharedBrkCharacterModelVariable attacker = new();
    public SharedFloat damageModifier = new() { Value = 1 };
    public SharedString weaponId = new();

    protected override bool Try()
    {
        if (target.Unwrap is not { } victim || Context.ControllerOf(victim) is null)
            return false;
        // A dead victim counts as success, though no hit is dealt.
        if (victim.IsDead)
            return true;

        var weapon = Context.References.Weapons[weaponId.Value];
        var damage = BattleSystemFormulas.CalculateDamage(attacker.Unwrap, victim, new CalculateDamageParameters(weapon), Context.World);
        // Both amounts take the same modifier, and the cast drops the fraction: 10.5 becomes 10.
        var hit = new HitParams
        {
            Damage = (int)(damage.DamagePenetrated * damageModifier.Value),
            ResistedAmount = (int)(damage.DamageAbsorbed * damageModifier.Value),
            WeaponDescription = weapon,
            Attacker = attacker.Unwrap,
            IsMiss = damage.IsMiss,
        };
        // Their deaths would stop this tree while it runs.
        if (victim == Context.Self || victim.IsPlayer)
            Context.BattleController.AddCharacterToHitList(victim, hit);
        else
            victim.Hit(hit);
        return true;
    }
}
