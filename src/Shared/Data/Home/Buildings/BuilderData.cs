using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>The player's construction in one location.</summary>
public sealed class BuilderData
{
    /// <summary>By instance id.</summary>
    [JsonName("buildings")] public LocationObjectsData Buildings = new();

    [JsonName("zoom_diff")] public float ZoomDiff;
    [JsonName("building_site")] public BuildingSiteData BuildingSite = new();
}
