using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>The sea links between the regions of the map.</summary>
public sealed class GlobalMapRegionLinks(Descriptions<GlobalMapPointDescription> points)
{
    private readonly List<GlobalMapRegionLinkDescription> _regionLinks =
    [
        .. points.Values
            .Where(point => point.RegionLinkId.Length > 0)
            .Select(point => new GlobalMapRegionLinkDescription(point, points[point.RegionLinkId])),
    ];

    /// <summary>Null within one region, and for two that no boat connects.</summary>
    public GlobalMapRegionLinkDescription? GetRegionLink(string from, string to) =>
        from == to ? null : _regionLinks.Find(link => link.IsConnecting(from, to));

    public bool IsLinkedPoints(GlobalMapPointDescription a, GlobalMapPointDescription b) =>
        GetRegionLink(a.Region, b.Region) is { } link && link.GetPoint(a.Region) == a && link.GetPoint(b.Region) == b;
}
