/*
 * Adds a pending flag of its own, separate from the inherited Shown and Bought.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("tar_offer")]
public sealed class TarContextOfferData : ContextOfferData
{
    /// <summary>Waits to be shown.</summary>
    [JsonName("tar_offer_activated")] public bool TarOfferActivated;
}
