/*
 * Groups the positions of generated points of interest and finds sets by the start of their group
 * name. InitPointSets refills the table from a generation result, and both the nearest and the
 * random lookup go through TryGetLocationPointSets, so a null or empty group lets them choose
 * among all sets.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Places;

public sealed partial class LocationModel
{
    /// <summary>The generated points of interest by their group.</summary>
    public OrderedDictionary<string, List<Vector3>> LocationPointSets { get; } = [];

    /// <summary>The sets whose group begins with the text; all of them for an empty one.</summary>
    public bool TryGetLocationPointSets(string? group, out List<List<Vector3>> sets)
    {
        sets = [.. LocationPointSets.Where(set => set.Key.StartsWith(group ?? "", StringComparison.Ordinal)).Select(set => set.Value)];
        return sets.Count > 0;
    }

    public bool TryGetLocationPointSetNearest(string? group, Vector3 position, [NotNullWhen(true)] out List<Vector3>? set)
    {
        TryGetLocationPointSets(group, out var sets);
        // Squared distances order the points just as real ones do. With no matching set MinBy
        // gives null, which becomes the false result.
        set = sets.MinBy(points => points.Min(point => Vector3.DistanceSquared(point, position)));
        return set is not null;
    }

    public bool TryGetLocationPointSetRand(string? group, [NotNullWhen(true)] out List<Vector3>? set)
    {
        set = TryGetLocationPointSets(group, out var sets) ? sets[_world.Randoms.EngineRange(0, sets.Count)] : null;
        return set is not null;
    }

    private void InitPointSets(LocationGenResult result)
    {
        // Without this, a repeated generation would add its points to those of the last one.
        LocationPointSets.Clear();
        foreach (var item in result.ItemsList)
        {
            if (item.GenItem is PointOfInterestGenItem { ItemType: ItemType.PointOfInterest } point)
                LocationPointSets.GetOrCreate(point.Group).Add(item.Postion);
        }
    }
}
