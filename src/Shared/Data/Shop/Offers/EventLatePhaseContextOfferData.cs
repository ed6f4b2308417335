using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class EventLatePhaseContextOfferData : ContextOfferData
{
    [JsonName("user_played_before_phase")] public bool UserPlayedBeforePhase;
}
