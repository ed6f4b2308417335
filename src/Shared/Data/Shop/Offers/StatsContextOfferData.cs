/*
 * Adds a pending flag to the shared offer state, separate from the inherited Shown.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("stats_offer")]
public sealed class StatsContextOfferData : ContextOfferData
{
    /// <summary>Waits to be shown.</summary>
    [JsonName("stat_activated")] public bool StatActivated;
}
