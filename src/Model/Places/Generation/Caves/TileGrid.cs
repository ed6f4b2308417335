/*
 * Decides whether a turned tile can go at a position, and writes it there. Fits reads the bits and
 * the stamps and Stamp changes both, so what is stamped first limits what fits later. Callers must
 * keep the whole footprint within the grid.
 */
namespace Murvel.Model.Places;

/// <summary>Bits that tiles are matched against and stamped into, and which node has stamped where.</summary>
internal sealed class TileGrid(int sizeX, int sizeY)
{
    private readonly HashSet<(int X, int Y, int NodeId)> _stamps = [];

    public int[,] Bits { get; } = new int[sizeX, sizeY];

    public bool Fits(TilePattern pattern, Rotations r, int x, int y, int nodeId, int avoidRepetitionRadius)
    {
        var (width, height) = pattern.GetSize(r);
        for (var i = 0; i < width; i++)
            for (var j = 0; j < height; j++)
            {
                var cell = pattern[r, i, j];
                if ((Bits[x + i, y + j] & cell.MatchMask) != cell.Match)
                    return false;
            }

        if (avoidRepetitionRadius <= 0)
            return true;

        // The margin surrounds the whole footprint: a 2 by 1 tile with radius 1 looks at 4 by 3
        // positions. Those beyond the grid are simply not in the set.
        for (var i = -avoidRepetitionRadius; i < width + avoidRepetitionRadius; i++)
            for (var j = -avoidRepetitionRadius; j < height + avoidRepetitionRadius; j++)
            {
                if (_stamps.Contains((x + i, y + j, nodeId)))
                    return false;
            }

        return true;
    }

    public void Stamp(TilePattern pattern, Rotations r, int x, int y, int nodeId)
    {
        var (width, height) = pattern.GetSize(r);
        for (var i = 0; i < width; i++)
            for (var j = 0; j < height; j++)
            {
                var cell = pattern[r, i, j];
                var bits = cell.Replace & cell.ReplaceMask;
                // Bits outside the mask survive: 0110 with mask 0011 and replacement 0001 becomes
                // 0101.
                Bits[x + i, y + j] = (Bits[x + i, y + j] & ~cell.ReplaceMask) | bits;
                // A cell that leaves no set bit is not recorded, so it keeps no repeat away.
                if (bits != 0)
                    _stamps.Add((x + i, y + j, nodeId));
            }
    }
}
