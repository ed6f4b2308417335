/*
 * Reports mistakes in the design data of locations: cycles among shared placer managers, versions
 * left at their default value, and difficulties without a positive refresh period.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>Rules across the records of locations.</summary>
public sealed class LocationsCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        // Each manager leads to at most one other, so the error looked for is a chain that comes
        // back to itself, such as A to B to A.
        report.ExpectNoCycles(references.PlacerManagers, manager => manager.SharedPlacerManager is { } shared ? [shared.Id] : []);
        foreach (var history in references.LocationsHistories.Values)
        {
            foreach (var (number, location) in history.Locations.Where(version => version.Value.Version == default))
                report.Error(
                    history, $"LocationHistoryDescription: ERROR invalid version \"{location.Version}\" for location \"{history.Id}__v{number}\"");
        }

        // A positive period satisfies the last rule for all locations at once. A new check that
        // doesn't depend on the period has to go above this return.
        if (references.LocationCommon.DifficultiesRefreshPeriod > 0)
            return;

        foreach (var history in references.LocationsHistories.Values)
        {
            if (history.Locations.Values.Any(location => location.HasDifficulties))
                report.Error(history, "has difficulties, but \"difficulties_refresh_period\" is not positive");
        }
    }
}
