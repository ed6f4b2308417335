using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>A map on which players travel by roads knows where each place lies, and how far it is from all others.</summary>
public sealed class GlobalMapPointsCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        var points = references.GlobalMapPoints;
        if (points.Count == 0)
            return;

        foreach (var place in references.GlobalMapLocations.Values)
        {
            if (place.GlobalMapEventId is null && !points.ContainsKey(place.Id))
                report.Error(place, "has neither a point of its id in global_map_points nor an event");
        }

        foreach (var point in points.Values.Where(point => !references.GlobalMapDistances.Contains(point.Id)))
            report.Error(point, "has no row in global_map_distances");
    }
}
