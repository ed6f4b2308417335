/*
 * Describes one cell of a location's live population: its position and the activation time of each
 * layer.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LocationLiveCellData
{
    [JsonName("p")] public Vector3Data Position;

    /// <summary>By placer manager id.</summary>
    [JsonName("layers")] public Dictionary<string, LocationLiveCellLayerData> Layers = [];
}
