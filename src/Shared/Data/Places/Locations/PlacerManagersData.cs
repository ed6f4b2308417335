/*
 * Keeps the budget state of each placer manager by string key.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class PlacerManagersData
{
    [JsonName("placer_managers")] public Dictionary<string, PlacerManagerData> PlacerManagers = [];
}
