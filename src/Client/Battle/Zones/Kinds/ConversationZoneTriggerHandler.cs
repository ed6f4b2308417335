namespace Murvel.Client.Battle.Zones.Kinds;

/// <summary>Starts a conversation when the player comes.</summary>
[TypeKey<ZoneTriggerHandler>("conversation")]
public sealed class ConversationZoneTriggerHandler(BattleController battle, ConversationZoneTriggerDescription zone)
    : ZoneTriggerHandler(battle, zone)
{
    // Awaits ConversationController: in Process, when the player enters, Show(zone.ConversationId).
}
