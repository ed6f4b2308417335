/*
 * Turns requests to wait, work or attack into actions of this character, all passing through
 * Enqueue. Both attacks first face the target or point, then let the weapon's combo choose the
 * attack description, from which the factory builds the action.
 */
using System.Numerics;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <content>Starts actions: each is built, initialised and queued. Those that return null have queued nothing.</content>
public sealed partial class CharacterModel
{
    public T Enqueue<T>(T action)
        where T : CharacterAction
    {
        // Init runs before the action joins the queue, so the queue receives it already
        // initialised.
        action.Init();
        Actions.Add(action);
        return action;
    }

    public DelayAction DelayAction(float delay) => Enqueue(new DelayAction(this, delay, blockUi: false, _world));

    public ActionProgressBehaviourAction ActionProgressAction(float duration, AnimationView? useAnimation) =>
        Enqueue(new ActionProgressBehaviourAction(this, duration, useAnimation, _world));

    public WeaponAttackAction AttackTargetAction(LocationModel? location, CharacterModel? target)
    {
        SetDirectionTo(target);
        var attack = ResolveAttack();
        // Spirit cave abilities may swap the attack for the player only; other characters use what
        // the combo gave.
        if (IsPlayer)
            attack = _world.Player.SpiritCaveModel.Abilities.AttackActionResolver.ModifyAttackActionType(attack);
        _world.Player.Replay.AssaultRecorder?.WriteCharacterAttack(this, target);
        return Enqueue(WeaponAttackActionFactory.Create(this, location, target, attack, _world));
    }

    /// <summary>Only an area attack can be aimed at a point.</summary>
    public WeaponAttackAction? AttackCoordAction(LocationModel? location, Vector3 point)
    {
        SetDirectionTo(point);
        var attack = ResolveAttack();
        // By the time null is returned, the character has already turned and the combo has been
        // consulted.
        return attack.IsAoe ? Enqueue(WeaponAttackActionFactory.CreateCoordAoeAttack(this, location, point, attack, _world)) : null;
    }

    private WeaponAttackActionDescription ResolveAttack() =>
        Weapon.Combo.ResolveAttackActionDescription(Weapon.Description, Position, _world.TsNow.Now);
}
