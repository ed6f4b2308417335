namespace Murvel.Model.Places;

/// <summary>A way from one level to another, with the question that it answers.</summary>
public sealed class NavigationMapSearchResult
{
    private readonly List<LocationHistoryDescription> _path = [];
    private GlobalMapLocationDescription? _fromGlobalLocation;
    private LocationHistoryDescription? _fromLocationLevel;
    private string? _toLocationId;

    /// <summary>The levels from the start to the target, both included; empty if there is no way.</summary>
    public IReadOnlyList<LocationHistoryDescription> Path => _path;

    public bool CheckEqual(
        GlobalMapLocationDescription fromGlobalLocation, LocationHistoryDescription fromLocationLevel, string toLocationId) =>
        _fromGlobalLocation == fromGlobalLocation && _fromLocationLevel == fromLocationLevel && _toLocationId == toLocationId;

    /// <summary>Takes another question, and forgets the way.</summary>
    public void Restart(GlobalMapLocationDescription fromGlobalLocation, LocationHistoryDescription fromLocationLevel, string toLocationId)
    {
        _path.Clear();
        (_fromGlobalLocation, _fromLocationLevel, _toLocationId) = (fromGlobalLocation, fromLocationLevel, toLocationId);
    }

    /// <param name="nodes">The target first.</param>
    internal void SetPath(List<NavigationMapGraphNode> nodes)
    {
        for (var i = nodes.Count - 1; i >= 0; i--)
            _path.Add(nodes[i].LocationLevel);
    }
}
