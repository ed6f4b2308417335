using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LocationData
{
    /// <summary>Null while the location is not generated; the builder's state outlives it.</summary>
    [JsonName("location_generated_data")] public LocationGeneratedData? LocationGeneratedData;

    [JsonName("builder")] public BuilderData Builder = new();
}
