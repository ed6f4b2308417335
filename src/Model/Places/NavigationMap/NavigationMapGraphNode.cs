namespace Murvel.Model.Places;

/// <summary>One level of a map location, and those that are one move away.</summary>
public sealed class NavigationMapGraphNode(GlobalMapLocationDescription globalLocation, LocationHistoryDescription locationLevel)
{
    public GlobalMapLocationDescription GlobalLocation { get; } = globalLocation;

    public LocationHistoryDescription LocationLevel { get; } = locationLevel;

    public List<NavigationMapGraphNode> NextNodes { get; } = [];
}
