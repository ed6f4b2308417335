using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The distances between the points of the map: a row for each point, with its columns in the order of the rows.</summary>
public sealed class GlobalMapDistances
{
    private readonly OrderedDictionary<string, List<float>> _rows = [];

    public GlobalMapDistances(RawNode node, GlobalMapRegionLinks regionLinks)
    {
        RegionLinks = regionLinks;
        var rows = node.GetNode("distances");
        foreach (var id in rows.Keys)
        {
            _rows.Add(rows.ExpectId<GlobalMapPointDescription>(id), rows.GetFloatList(id));
            rows.Require(_rows[id].Count == rows.Count, id, "needs one distance for each row");
        }
    }

    public GlobalMapRegionLinks RegionLinks { get; }

    public bool Contains(string pointId) => _rows.ContainsKey(pointId);

    /// <summary>0 if either point has no row: a place without a point is reached at once.</summary>
    public float GetDistance(string from, string to) =>
        from != to && _rows.TryGetValue(from, out var row) && _rows.IndexOf(to) is >= 0 and var column ? row[column] : 0;
}
