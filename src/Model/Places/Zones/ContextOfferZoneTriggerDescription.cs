using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Shows the offer that is bound to it when the player enters.</summary>
[TypeKey<ZoneTriggerDescription>("context_offer")]
public sealed class ContextOfferZoneTriggerDescription(string id, RawNode node, References references)
    : ZoneTriggerDescription(id, node, references);
