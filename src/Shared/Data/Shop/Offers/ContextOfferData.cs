/*
 * Holds the show and purchase state that the context offer kinds share; derived records add their
 * own triggers.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public partial class ContextOfferData
{
    [JsonName("show_ts")] public double ShowTs;
    [JsonName("shown")] public bool Shown;
    [JsonName("shown_locations")] public List<string> ShownLocations = [];
    [JsonName("bought")] public bool Bought;
}
