using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LocationLiveCellLayerData
{
    /// <summary>Whole seconds after the population's start; 0 while not activated.</summary>
    [JsonName("ts")] public int Ts;
}
