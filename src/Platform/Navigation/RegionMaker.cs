namespace Murvel.Platform.Navigation;

/// <summary>Divides the floors of a tile into rectangles, large ones first along x.</summary>
internal static class RegionMaker
{
    private const ushort Open = NavMeshTile.NoRegion - 1;

    /// <param name="right">For each floor, the one reached by a step along x, or -1.</param>
    /// <param name="ahead">For each floor, the one reached by a step along z, or -1.</param>
    public static void Divide(NavMeshTile tile, int[] areas, int[] right, int[] ahead, NavMeshSettings settings)
    {
        for (var floor = 0; floor < areas.Length; floor++)
            tile.RegionOf[floor] = tile.Room[floor] >= settings.AgentRadius ? Open : NavMeshTile.NoRegion;
        var regions = new List<NavMeshRegion>();
        for (var cell = 0; cell < NavMeshTile.Width * NavMeshTile.Width; cell++)
        {
            for (var floor = tile.Start[cell]; floor < tile.Start[cell + 1]; floor++)
            {
                if (tile.RegionOf[floor] == Open && regions.Count < Open)
                    regions.Add(Grow(tile, (ushort)regions.Count, cell, floor, areas, right, ahead));
            }
        }
        tile.Regions = [.. regions];
    }

    private static NavMeshRegion Grow(NavMeshTile tile, ushort number, int cell, int first, int[] areas, int[] right, int[] ahead)
    {
        var row = new List<int> { first };
        while (right[row[^1]] is >= 0 and var next && IsFree(next))
            row.Add(next);
        var rows = 0;
        while (true)
        {
            foreach (var floor in row)
                tile.RegionOf[floor] = number;
            rows++;
            var above = row.ConvertAll(floor => ahead[floor]);
            if (!above.TrueForAll(floor => floor >= 0 && IsFree(floor)) || !IsJoined(above))
                break;
            row = above;
        }
        var (x, z) = (tile.X * NavMeshTile.Width + cell % NavMeshTile.Width, tile.Z * NavMeshTile.Width + cell / NavMeshTile.Width);
        return new NavMeshRegion(tile, number, x, z, x + row.Count - 1, z + rows - 1, areas[first]);

        bool IsFree(int floor) => tile.RegionOf[floor] == Open && areas[floor] == areas[first];

        bool IsJoined(List<int> floors)
        {
            for (var i = 1; i < floors.Count; i++)
            {
                if (right[floors[i - 1]] != floors[i])
                    return false;
            }
            return true;
        }
    }
}
