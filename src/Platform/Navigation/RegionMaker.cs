namespace Murvel.Platform.Navigation;

/// <summary>Divides the floors of a tile into rectangles, large ones first along x.</summary>
internal sealed class RegionMaker(NavMeshSettings settings)
{
    private const ushort Open = NavMeshTile.NoRegion - 1;

    private readonly List<NavMeshRegion> _regions = [];
    private readonly List<int> _row = [];

    /// <summary>For each floor of the tile, its area and the floors reached by a step along x and along z, or -1.</summary>
    public List<(int Area, int Right, int Ahead)> Floors { get; } = [];

    public void Divide(NavMeshTile tile)
    {
        for (var floor = 0; floor < Floors.Count; floor++)
            tile.RegionOf[floor] = tile.Room[floor] >= settings.AgentRadius ? Open : NavMeshTile.NoRegion;
        for (var cell = 0; cell < NavMeshTile.Width * NavMeshTile.Width; cell++)
        {
            for (var floor = tile.Start[cell]; floor < tile.Start[cell + 1]; floor++)
            {
                if (tile.RegionOf[floor] == Open && _regions.Count < Open)
                    _regions.Add(Grow(tile, (ushort)_regions.Count, cell, floor));
            }
        }
        tile.Regions = [.. _regions];
        _regions.Clear();
    }

    private NavMeshRegion Grow(NavMeshTile tile, ushort number, int cell, int first)
    {
        var area = Floors[first].Area;
        _row.Clear();
        for (var floor = first; IsFree(tile, floor, area); floor = Floors[floor].Right)
            _row.Add(floor);
        var rows = 0;
        do
        {
            foreach (var floor in _row)
                tile.RegionOf[floor] = number;
            rows++;
        }
        while (StepAhead(tile, area));

        var (x, z) = (tile.X * NavMeshTile.Width + cell % NavMeshTile.Width, tile.Z * NavMeshTile.Width + cell / NavMeshTile.Width);
        return new NavMeshRegion(tile, number, x, z, x + _row.Count - 1, z + rows - 1, area);
    }

    /// <summary>Moves the row on by one cell. False if the floors there aren't all free and joined.</summary>
    private bool StepAhead(NavMeshTile tile, int area)
    {
        for (var i = 0; i < _row.Count; i++)
        {
            _row[i] = Floors[_row[i]].Ahead;
            if (!IsFree(tile, _row[i], area) || (i > 0 && Floors[_row[i - 1]].Right != _row[i]))
                return false;
        }
        return true;
    }

    private bool IsFree(NavMeshTile tile, int floor, int area) => floor >= 0 && tile.RegionOf[floor] == Open && Floors[floor].Area == area;
}
