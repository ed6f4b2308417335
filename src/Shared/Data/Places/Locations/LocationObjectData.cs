using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Anything that stands in a location.</summary>
public partial class LocationObjectData
{
    /// <summary>Set on objects that the live population placed.</summary>
    [JsonName("live_placer")] public LocationObjectLivePlacerData? LivePlacer;
}
