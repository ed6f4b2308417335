/*
 * Maps string keys to on or off; LocationGeneratedData uses the Murvel.Shared.Data type of this
 * name.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data.Locations;

public sealed class LocationTargetTriggersData
{
    [JsonName("state")] public Dictionary<string, bool> State = [];
}
