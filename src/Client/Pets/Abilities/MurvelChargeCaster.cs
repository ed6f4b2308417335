/*
 * Finds targets and starts charged attacks for pet abilities, whether the pet or the player makes
 * them. It keeps no state: callers pass in the battle and the characters. CastFromPlayer plays a
 * weapon's projectile scenarios directly, while AttackWith lends an attack to a character's weapon
 * just long enough to create an attack action. Both paths go on without a target.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Aims and launches the strong attacks of abilities.</summary>
public static class MurvelChargeCaster
{
    /// <summary>Of equally near ones, the last.</summary>
    public static CharacterModel? FindNearestEnemy(BattleController battle, CharacterModel owner, float range)
    {
        // Distances are compared squared, and the limit shrinks with each find. With range 10 it
        // starts at 100; an enemy at distance 6 lowers it to 36, and one at 8 (64) is then passed
        // over.
        var (nearest, best) = (default(CharacterModel), range * range);
        foreach (var other in battle.Location.Characters.GetValues())
        {
            var distance = Vector3.DistanceSquared(owner.Position, other.Position);
            if (distance <= best && other != owner && !other.IsDead && owner.GetRelationTo(other).Attitude == Attitude.Aggressive
                && battle.CheckCharacterIsActiveInBattle(other))
                (nearest, best) = (other, distance);
        }

        return nearest;
    }

    public static void CastFromPlayer(
        BattleController battle, CharacterModel companion, AttackDescription attack, float range, double damageModifier)
    {
        if (attack.Weapon.AttackActionDescription is not ScenarioWeaponAttackActionDescription action)
            return;

        var player = battle.Player.Character;
        var target = FindNearestEnemy(battle, player, range);
        // Without a target the aim is a point at full range straight ahead, so the projectiles
        // still have a direction.
        var aim = target?.Position ?? player.Position + (player.Forward * range);
        player.SetDirectionTo(aim);
        foreach (var scenario in action.ProjectileScenarios)
        {
            var isOnSelf = scenario.InputRule == "self";
            // Exactly one of TargetModel and TargetPosition is set: the enemy if there is one,
            // else the point ahead.
            battle.ProjectileScenariosManager.PlayScenario(scenario, new(battle.Manager, battle, isOnSelf ? player : companion)
            {
                SelfPosition = isOnSelf ? null : player.Position,
                SelfDirection = aim - player.Position,
                TargetModel = target,
                TargetPosition = target is null ? aim : null,
                DamageModifier = damageModifier,
                MasterWeaponDescription = attack.Weapon,
            });
        }
    }

    /// <summary>
    /// A null or empty ChargeAttackId fails the pattern, so a form without a strong attack is
    /// refused, as is one still dissolving in or out.
    /// </summary>
    public static bool CanCastTransformSecondary(PetModel pet) =>
        pet.MurvelAbility is { IsActive: true, IsTransitioning: false } ability
        && ability.Description is TransformMurvelAbilityDescription { ChargeAttackId.Length: > 0 };

    public static bool IsTransformBusy(PetModel pet) =>
        pet.MurvelAbility is { IsBusy: true, Description: TransformMurvelAbilityDescription };

    /// <summary>The strong attack of the form that the player has taken; false if it can't be made now.</summary>
    public static bool CastTransformSecondary(BattleController battle, PetModel pet)
    {
        var player = battle.Player.Character;
        if (!CanCastTransformSecondary(pet) || pet.MurvelAbility?.Description is not TransformMurvelAbilityDescription form
            || player.Actions.Peek() is WeaponAttackAction)
            return false;
        AttackWith(battle, player, battle.World.References.Attacks[form.ChargeAttackId], FindNearestEnemy(
            battle, player, (float)form.TargetRange));
        return true;
    }

    internal static WeaponAttackAction AttackWith(
        BattleController battle, CharacterModel attacker, AttackDescription attack, CharacterModel? target)
    {
        // The action has to be created while the weapon holds the lent attack. The earlier one is
        // put back right after, so that later attacks don't go on using the lent one.
        var before = attacker.Weapon.CurrentAttack;
        attacker.Weapon.SetAttackDescription(attack);
        var action = attacker.AttackTargetAction(battle.Location, target);
        attacker.Weapon.SetAttackDescription(before);
        return action;
    }
}
