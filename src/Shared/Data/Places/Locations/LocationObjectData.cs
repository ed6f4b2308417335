using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Anything that stands in a location.</summary>
[JsonInclude("resource", typeof(ResourceObjectData))]
[JsonInclude("loot", typeof(LootObjectData))]
[JsonInclude("landmark", typeof(LandmarkObjectData))]
[JsonInclude("dragbox", typeof(DragboxObjectData))]
[JsonInclude("character", typeof(CharacterData))]
[JsonInclude("building", typeof(BuildingData))]
public class LocationObjectData
{
    /// <summary>Set on objects that the live population placed.</summary>
    [JsonName("live_placer")] public LocationObjectLivePlacerData? LivePlacer;
}
