using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Kinds that the game has no model for. They are known so that the check can say so.</summary>
// Unused: an offer of these kinds has nothing that could bring it about.
[TypeKey<ContextOfferDescription>("combat_pet_fertility_offer", "event_late_phase_offer")]
public sealed class UnsupportedContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references);
