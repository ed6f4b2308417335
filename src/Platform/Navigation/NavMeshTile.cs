using System.Numerics;

namespace Murvel.Platform.Navigation;

/// <summary>
/// The floors above one square of cells, built once and then only read. Floors too near to a wall for a path are kept as well:
/// somebody who walks along a wall stands on them.
/// </summary>
internal sealed class NavMeshTile(int x, int z)
{
    public const int Width = 64;

    /// <summary>The region of floors that no path may use.</summary>
    public const ushort NoRegion = ushort.MaxValue;

    public int X => x;

    public int Z => z;

    /// <summary>For each cell, the number of its first floor; one more entry ends the last cell.</summary>
    public required ushort[] Start { get; init; }

    public float[] Height { get; init; } = [];

    /// <summary>Metres to the nearest wall or drop.</summary>
    public float[] Room { get; init; } = [];

    public ushort[] RegionOf { get; init; } = [];

    public NavMeshRegion[] Regions { get; set; } = [];

    /// <summary>The floor of a cell nearest to a height, -1 if none is near enough.</summary>
    public int Find(int cell, float height, float reach, bool onPath)
    {
        var best = -1;
        for (var floor = Start[cell]; floor < Start[cell + 1]; floor++)
        {
            var away = MathF.Abs(Height[floor] - height);
            if (away > reach || (onPath && RegionOf[floor] == NoRegion))
                continue;
            best = floor;
            reach = away;
        }
        return best;
    }
}

/// <summary>
/// A rectangle of neighbouring floors that one can cross in a straight line. The rest is notes of the search for a path, which
/// runs on one thread.
/// </summary>
internal sealed class NavMeshRegion(NavMeshTile tile, ushort number, int left, int low, int right, int high, int area)
{
    public NavMeshTile Tile => tile;

    public ushort Number => number;

    /// <summary>In cells of the world; the last ones belong to it.</summary>
    public int Left => left;

    public int Low => low;

    public int Right => right;

    public int High => high;

    public int Area => area;

    /// <summary>Null until somebody asks for the neighbours.</summary>
    public List<NavMeshPortal>? Portals { get; set; }

    /// <summary>The same for all regions between which one can walk; see <see cref="NavMeshGrid.IslandOf"/>.</summary>
    public int Island { get; set; }

    public int Search { get; set; }

    public bool IsClosed { get; set; }

    public float Cost { get; set; }

    public Vector2 Entry { get; set; }

    public NavMeshRegion? CameFrom { get; set; }

    public NavMeshPortal CameThrough { get; set; }
}

/// <summary>The edge over which one gets from one region into the next, as seen by somebody who goes.</summary>
internal readonly record struct NavMeshPortal(NavMeshRegion To, Vector2 LeftEnd, Vector2 RightEnd);
