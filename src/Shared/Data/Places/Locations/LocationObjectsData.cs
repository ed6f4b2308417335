/*
 * Holds one group of location objects; LocationGeneratedData keeps loot, resources, characters and
 * boxes in separate ones.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LocationObjectsData
{
    /// <summary>By instance id.</summary>
    [JsonName("items")] public Dictionary<string, LocationObjectItemData> Objects = [];
}
