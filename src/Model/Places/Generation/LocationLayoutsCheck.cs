using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>The tree of every location passes its validation without an error or a warning.</summary>
internal sealed class LocationLayoutsCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        HashSet<string> told = [];
        foreach (var location in references.LocationsHistories.Values.SelectMany(history => history.Locations.Values))
            location.Validate(new Reporter(references, location, report, told));
    }

    /// <summary>Tells a finding where it is written, and only for the first of the places that refer to it.</summary>
    private sealed class Reporter(References references, LocationDescription location, DesignReport report, HashSet<string> told)
        : LocationValidationContext(references, location)
    {
        public override void LogError(string msg)
        {
            var written = Trace[^1] switch
            {
                GenItem { ItemId: not "" } item => item.ItemId,
                GenNodeComponent component => component.Node.Name,
                GenNode node => node.Name,
                var id => (string)id,
            };
            if (told.Add($"{written}: {msg}"))
                report.Error(written, BuildLogMsg(Trace, msg));
        }

        public override void LogWarning(string msg) => LogError(msg);
    }
}
