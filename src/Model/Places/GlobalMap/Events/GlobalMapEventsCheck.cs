using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>A place has one event at most, and a regular group needs the weights of its events.</summary>
public sealed class GlobalMapEventsCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        foreach (var mapEvent in references.GlobalMapEvents.Values)
        {
            if (mapEvent.Locations.FirstOrDefault(location => location.GlobalMapEventId != mapEvent.Id) is { } shared)
                report.Error(mapEvent, $"shares '{shared.Id}' with the event '{shared.GlobalMapEventId}'");
            if (references.GlobalMapEventGroups.GetValueOrDefault(mapEvent.Group) is RegularGlobalMapEventGroupDescription
                && mapEvent is not RegularV2GlobalMapEventDescription)
            {
                report.Error(mapEvent, "is in a regular group, so its type must be \"regular_v2\"");
            }
        }
    }
}
