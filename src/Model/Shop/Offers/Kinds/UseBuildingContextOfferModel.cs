/*
 * Hands the question whether a tool and a structure fit the offer to its description, which holds
 * the filters.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Shop;

/// <summary>Comes when the player lacks the tool for a structure.</summary>
[TypeKey<ContextOfferModel>("use_structure")]
public sealed class UseBuildingContextOfferModel(
    UseBuildingContextOfferDescription description, Dictionary<string, ContextOfferData> records, World world)
    : ContextOfferModel(description, records, world)
{
    /// <summary>
    /// Compares ids only; whether the player has the tool isn't looked at here.
    /// </summary>
    public bool Check(string requiredToolId, string buildingId) => description.Check(requiredToolId, buildingId);
}
