/*
 * Pairs a location object's state with the id of its design.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LocationObjectItemData
{
    /// <summary>Id of the object's design.</summary>
    [JsonName("description_id")] public string? DescriptionId;

    /// <summary>
    /// Typed by the base class, so loot, resources and boxes all fit.
    /// </summary>
    [JsonName("item")] public LocationObjectData? Item;
}
