/*
 * Holds the global map's single events and its event groups in two separate dictionaries by string
 * key.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class GlobalMapEventsData
{
    [JsonName("events")] public Dictionary<string, GlobalMapEventData> Events = [];
    [JsonName("event_groups")] public Dictionary<string, GlobalMapEventGroupData> EventGroups = [];
}
