/*
 * Holds two filters for the caught pet, its shininess and its rating score, which the model
 * applies together.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The catches that bring an offer.</summary>
[TypeKey<ContextOfferDescription>("catch_offer")]
public sealed class CatchContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    /// <summary>Null for any.</summary>
    public int? Shiny { get; } = node.GetNode("catch_offer").ContainsKey("shiny") ? node.GetNode("catch_offer").GetInt("shiny") : null;

    /// <summary>
    /// Inclusive; without the key the default lets every score pass.
    /// </summary>
    public int MaxPetRatingScore { get; } = node.GetNode("catch_offer").GetInt("max_pet_rating_score", int.MaxValue);
}
