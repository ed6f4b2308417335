/*
 * Passes the zone's description to the battle's context offers controller at each entry of the
 * player; leaving does nothing, nor does entering in a battle without that controller.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Shows an offer when the player comes.</summary>
[TypeKey<ZoneTriggerHandler>("context_offer")]
public sealed class ContextOfferZoneTriggerHandler(BattleController battle, ContextOfferZoneTriggerDescription zone)
    : ZoneTriggerHandler(battle, zone)
{
    public override void Process(CharacterModel target, bool enter)
    {
        if (enter && target.IsPlayer)
            Battle.ContextOffersController?.ShowOfferOnZoneTrigger(Description);
    }
}
