/*
 * Keeps the conversation as an id and not as a resolved description, so whoever starts it must
 * look it up.
 */
namespace Murvel.Model.Locations.Zones;

/// <summary>Starts a conversation when the player enters.</summary>
[TypeKey<ZoneTriggerDescription>("conversation")]
public sealed class ConversationZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public string ConversationId { get; } = node.GetId<ConversationDescription>("conversation_id");
}
