/*
 * Performs a pet ability that is a single charged attack, in one of two ways that the description
 * selects. Either the attack's projectile scenarios are played from the player, or the pet makes
 * the attack itself as a weapon action. Cast checks CanCast again and then relies on
 * MurvelChargeCaster to pick the target and start the attack. When the pet attacks, its behaviour
 * trees stay off and its damage modifier stays set until the action completes or is cleared.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>One strong attack at the nearest enemy, made by the pet or shot from where the player stands.</summary>
public sealed class ChargeAttackMurvelAbility(
    BattleController battle, MurvelAbilityModel model, ChargeAttackMurvelAbilityDescription description)
    : MurvelAbility(battle, model)
{
    private AttackDescription? Attack => Battle.World.References.Attacks.GetValueOrDefault(description.AttackId);

    private float Range => (float)description.TargetRange;

    /// <summary>
    /// Casting from the player plays projectile scenarios, so a weapon whose action isn't of that
    /// kind is refused; MurvelChargeCaster.CastFromPlayer would return without doing anything.
    /// </summary>
    public override bool CanCast(CharacterModel host, CharacterModel? companion) =>
        companion is not null && Attack is { } attack
        && (!description.CastFromPlayer() || attack.Weapon.AttackActionDescription is ScenarioWeaponAttackActionDescription);

    public override void Cast(CharacterModel host, CharacterModel? companion)
    {
        if (!CanCast(host, companion) || companion is null || Attack is not { } attack)
            return;
        if (description.CastFromPlayer())
            MurvelChargeCaster.CastFromPlayer(Battle, companion, attack, Range, Model.GetDamageModifier());
        else
            CastFromCompanion(companion, attack);
    }

    private void CastFromCompanion(CharacterModel companion, AttackDescription attack)
    {
        var target = MurvelChargeCaster.FindNearestEnemy(Battle, companion, Range);
        if (target is null)
            companion.SetDirectionTo(companion.Position + (Battle.Player.Character.Forward * Range));

        // Its tree would replace the action with its next command.
        Battle.TryGetCharacterController(companion, out var view);
        view?.BehaviorTrees?.SetBehaviourEnabled(false);
        companion.Movement.Reset();
        companion.Actions.Clear();
        companion.SetCombatDamageModifier(Model.GetDamageModifier());
        var action = MurvelChargeCaster.AttackWith(Battle, companion, attack, target);
        action.Completed += HandleCompanionAttackFinished;
        action.Cleared += HandleCompanionAttackFinished;

        void HandleCompanionAttackFinished(CharacterAction finished)
        {
            // Both handlers go at the first event, so the cleanup runs once even if the action is
            // completed and then cleared.
            finished.Completed -= HandleCompanionAttackFinished;
            finished.Cleared -= HandleCompanionAttackFinished;
            companion.ResetCombatDamageModifier();
            // The trees come on again only if the pet isn't pooled by now; one parked during the
            // attack keeps them off.
            view?.BehaviorTrees?.SetBehaviourEnabled(!view.IsCharacterInPetPool);
        }
    }
}
