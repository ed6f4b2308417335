/*
 * Adds to the shared offer state whether the user played before the phase.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[RecordKind("event_late_phase_offer")]
public sealed class EventLatePhaseContextOfferData : ContextOfferData
{
    [JsonName("user_played_before_phase")] public bool UserPlayedBeforePhase;
}
