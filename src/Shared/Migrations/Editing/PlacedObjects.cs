using System.Numerics;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

/// <summary>Finds objects of a location by where they stand. Heights don't matter.</summary>
internal static class PlacedObjects
{
    /// <summary>Metres by which an object may be off, on each axis.</summary>
    private const double PositionEpsilon = 0.05;

    /// <param name="positionKey">Where the objects keep their position. Those without one stay.</param>
    public static void RemoveObjectsAt(RawNode collection, string positionKey, (double X, double Z)[] removedPositions)
    {
        var items = collection.TryGetNode("items");
        foreach (string key in items.Keys.ToList())
        {
            var item = items.TryGetPath(key, "item");
            if (item.ContainsKey(positionKey) && IsRemovedPosition(item.GetVector3(positionKey), removedPositions))
                items.Remove(key);
        }
    }

    private static bool IsRemovedPosition(Vector3 position, (double X, double Z)[] removedPositions) =>
        Array.Exists(removedPositions, removed =>
            Math.Abs(removed.X - position.X) <= PositionEpsilon && Math.Abs(removed.Z - position.Z) <= PositionEpsilon);
}
