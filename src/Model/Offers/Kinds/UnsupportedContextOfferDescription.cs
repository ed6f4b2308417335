namespace Murvel.Model.Offers.Kinds;

/// <summary>Kinds that the game has no model for. They are known so that the check can say so.</summary>
[TypeKey<ContextOfferDescription>("combat_pet_fertility_offer", "event_late_phase_offer")]
public sealed class UnsupportedContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references);
