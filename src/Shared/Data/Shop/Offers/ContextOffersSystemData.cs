/*
 * Stores offers of different kinds in one dictionary, typed by their base ContextOfferData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ContextOffersSystemData
{
    /// <summary>By offer id.</summary>
    [JsonName("context_offers_data")] public Dictionary<string, ContextOfferData> ContextOffersData = [];
}
