/*
 * Looks for a free square on a grid around the preferred spot of the chest and gives it as a
 * packed position. The buildings are first turned into squares with a centre and half a side; the
 * search then goes outwards ring by ring and stops at the first cell where the chest overlaps none
 * of them.
 */
using System.Globalization;
using System.Numerics;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Migration83;

/// <summary>Finds room for a chest at home, as near as possible to where new players find it. Lengths are metres.</summary>
internal static class ChestPlace
{
    private const double ChestX = -3.82;
    private const double ChestZ = -6.22;
    private const double GridCellSize = 2;
    /// <summary>
    /// With cells of 2 metres the search reaches 16 metres from the preferred spot along each axis.
    /// </summary>
    private const int ChestSearchRadiusCells = 8;

    // Buildings and the chest take up squares: these are half their sides.
    private const double ChestHalfExtent = 1;
    private const double DefaultHalfExtent = 2;

    private static readonly (string Prefix, double HalfExtent)[] _bigBuildingHalfExtents =
    [
        ("mur_building_funcitonal_nexus", 4),
        ("mur_building_idle_", 3),
        ("mur_collection_idle_", 3),
        ("mur_building_personal_tent", 3),
    ];

    /// <summary>A packed position; the usual one when there is no room.</summary>
    public static string FindFreeChestPosition(RawNode buildings)
    {
        var occupied = FindOccupied(buildings);
        for (int radius = 0; radius <= ChestSearchRadiusCells; radius++)
        {
            for (int i = -radius; i <= radius; i++)
            {
                for (int j = -radius; j <= radius; j++)
                {
                    double x = GridCellSize * i + ChestX;
                    double z = GridCellSize * j + ChestZ;
                    // Only the rim of the square is tested, as smaller radii have covered the
                    // inside: radius 0 is the preferred spot itself, radius 1 the 8 cells around
                    // it.
                    if (Math.Max(Math.Abs(i), Math.Abs(j)) == radius && CheckPositionFree(occupied, x, z))
                        return FormatPosition(x, z);
                }
            }
        }

        return FormatPosition(ChestX, ChestZ);
    }

    private static List<(Vector3 Position, double HalfExtent)> FindOccupied(RawNode buildings)
    {
        var occupied = new List<(Vector3, double)>();
        foreach (string key in buildings.Keys)
        {
            var entry = buildings.TryGetNode(key);
            var item = entry.TryGetNode("item");
            // A building without a stored position can't block a place.
            if (item.ContainsKey("p"))
                occupied.Add((item.GetVector3("p"), GetBuildingHalfExtent(entry.GetString("description_id"))));
        }

        return occupied;
    }

    private static double GetBuildingHalfExtent(string id)
    {
        foreach ((string prefix, double halfExtent) in _bigBuildingHalfExtents)
        {
            if (id.StartsWith(prefix, StringComparison.Ordinal))
                return halfExtent;
        }

        return DefaultHalfExtent;
    }

    /// <summary>
    /// Squares overlap only if they do so on both axes. A default building needs 2 + 1 = 3 metres;
    /// at exactly 3 they touch, which counts as free.
    /// </summary>
    private static bool CheckPositionFree(List<(Vector3 Position, double HalfExtent)> occupied, double x, double z) =>
        !occupied.Exists(building =>
            Math.Abs(building.Position.X - x) < building.HalfExtent + ChestHalfExtent
            && Math.Abs(building.Position.Z - z) < building.HalfExtent + ChestHalfExtent);

    /// <summary>
    /// G15 hides binary rounding, so that 2 - 3.82 is written as -1.82. The invariant culture keeps
    /// the decimal point from becoming a comma, which separates the parts here; the middle part,
    /// the height, stays empty.
    /// </summary>
    private static string FormatPosition(double x, double z) =>
        string.Create(CultureInfo.InvariantCulture, $"{x:G15},,{z:G15}");
}
