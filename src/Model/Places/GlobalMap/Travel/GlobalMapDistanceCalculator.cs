using Murvel.Model.Core;

namespace Murvel.Model.Places;

/// <summary>Distances between places. Two regions without a sea link are crossed by land, like one.</summary>
public sealed class GlobalMapDistanceCalculator(
    GlobalMapDistances distances, Descriptions<GlobalMapPointDescription> points, GlobalMapEventsModel events)
{
    private readonly GlobalMapPointDescription _fallbackPoint = new("", []);

    /// <summary>
    /// That of the event that runs there, else the place's own, which has the place's id; without either, a point that is nowhere.
    /// </summary>
    public GlobalMapPointDescription GetLocationPoint(GlobalMapLocationDescription location) =>
        events.GetLocationPoint(location) ?? points.GetValueOrDefault(location.Id) ?? _fallbackPoint;

    /// <summary>By land only.</summary>
    public float GetDistance(GlobalMapLocationDescription start, GlobalMapLocationDescription target) =>
        GetDistance(GetLocationPoint(start), GetLocationPoint(target), countLinkDistance: false);

    public float GetDistance(GlobalMapPointDescription start, GlobalMapPointDescription target, bool countLinkDistance) =>
        FindCrossing(start, target) is var (from, to)
            ? Between(start, from) + (countLinkDistance ? Between(from, to) : 0) + Between(to, target)
            : Between(start, target);

    /// <summary>By sea only.</summary>
    public float GetLinkDistance(GlobalMapPointDescription start, GlobalMapPointDescription target) =>
        FindCrossing(start, target) is var (from, to) ? Between(from, to) : 0;

    /// <summary>The harbours on the way, if it leads across the sea.</summary>
    public (GlobalMapPointDescription From, GlobalMapPointDescription To)? FindCrossing(
        GlobalMapPointDescription start, GlobalMapPointDescription target) =>
        distances.RegionLinks.GetRegionLink(start.Region, target.Region) is { } link
            ? (link.GetPoint(start.Region), link.GetPoint(target.Region))
            : null;

    private float Between(GlobalMapPointDescription a, GlobalMapPointDescription b) => distances.GetDistance(a.Id, b.Id);
}
