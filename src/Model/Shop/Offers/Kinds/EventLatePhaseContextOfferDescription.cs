using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>For the last phase of an event.</summary>
// Unused: the game has no model for it, so nothing could bring it about.
[TypeKey<ContextOfferDescription>("event_late_phase_offer")]
public sealed class EventLatePhaseContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    public string EventId { get; } = node.GetNode("event_late").GetString("event_id");
    public string ActivityId { get; } = node.GetNode("event_late").GetString("activity_id");
    public bool EventLater { get; } = node.GetNode("event_late").GetBool("event_later");
}
