using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

[JsonInclude("tar_offer", typeof(TarContextOfferData))]
[JsonInclude("stats_offer", typeof(StatsContextOfferData))]
[JsonInclude("pet_offer", typeof(PetContextOfferData))]
[JsonInclude("event_late_phase_offer", typeof(EventLatePhaseContextOfferData))]
[JsonInclude("abandoned_cart_offer", typeof(AbandonedCartContextOfferData))]
public class ContextOfferData
{
    [JsonName("show_ts")] public double ShowTs;
    [JsonName("shown")] public bool Shown;
    [JsonName("shown_locations")] public List<string> ShownLocations = [];
    [JsonName("bought")] public bool Bought;
}
