namespace Murvel.Client.Battle.Zones.Kinds;

/// <summary>Shows an offer when the player comes.</summary>
[TypeKey<ZoneTriggerHandler>("context_offer")]
public sealed class ContextOfferZoneTriggerHandler(BattleController battle, ContextOfferZoneTriggerDescription zone)
    : ZoneTriggerHandler(battle, zone)
{
    // Awaits BattleContextOffersController: in Process, when the player enters, ShowOfferOnZoneTrigger(zone).
}
