using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>A construction site. It keeps the building that it replaced.</summary>
[RecordKind("construction")]
public sealed class ConstructionBuildingData : BuildingData
{
    [JsonName("preserved_building_type")] public string? PreservedBuildingType;
    [JsonName("preserved_building_data")] public BuildingData? PreservedBuildingData;
}
