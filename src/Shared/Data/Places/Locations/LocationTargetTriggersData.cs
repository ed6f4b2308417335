/*
 * Maps string keys to on or off, apart from the plain Triggers of LocationGeneratedData.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class LocationTargetTriggersData
{
    [JsonName("state")] public Dictionary<string, bool> State = [];
}
