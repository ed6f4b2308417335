/*
 * Keeps the conversation as an id and not as an object, so code that starts it must look it up by
 * that id.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Starts a conversation when the player enters.</summary>
[TypeKey<ZoneTriggerDescription>("conversation")]
public sealed class ConversationZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references)
{
    public string ConversationId { get; } = node.GetId<ConversationDescription>("conversation_id");
}
