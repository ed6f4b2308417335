/*
 * Adds a single display flag to the state that it inherits from ContextOfferData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Offers;

public sealed class TarContextOfferData : ContextOfferData
{
    /// <summary>Waits to be shown.</summary>
    [JsonName("tar_offer_activated")] public bool TarOfferActivated;
}
