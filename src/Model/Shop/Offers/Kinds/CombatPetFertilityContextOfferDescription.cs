using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>For the owners of strong murvels.</summary>
// Unused: the game has no model for it, so nothing could bring it about.
[TypeKey<ContextOfferDescription>("combat_pet_fertility_offer")]
public sealed class CombatPetFertilityContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    public int MinPetTier { get; } = node.GetInt("min_pet_tier");
}
