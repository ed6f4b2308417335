using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>One cell of a tile: the bits it expects under a mask, and those it leaves under another.</summary>
public readonly record struct TileCell(int Match, int MatchMask, int Replace, int ReplaceMask);

/// <summary>The cells of a tile, which the design data lists row after row.</summary>
public sealed class TilePattern
{
    private readonly TileCell[,] _cells;
    private readonly int _width;
    private readonly int _height;

    public TilePattern(RawNode node, int width, int height, string matchKey, string matchMaskKey, string replaceKey, string replaceMaskKey)
    {
        (_width, _height, _cells) = (width, height, new TileCell[width, height]);
        var (match, matchMask) = (node.GetIntList(matchKey), node.GetIntList(matchMaskKey));
        var (replace, replaceMask) = (node.GetIntList(replaceKey), node.GetIntList(replaceMaskKey));
        for (var i = 0; i < width * height; i++)
            _cells[i % width, i / width] = new TileCell(match[i], matchMask[i], replace[i], replaceMask[i]);
    }

    /// <summary>The cell at an offset within the turned tile.</summary>
    public TileCell this[Rotations r, int i, int j] => r switch
    {
        Rotations.r0 => _cells[i, j],
        Rotations.r90 => _cells[_width - 1 - j, i],
        Rotations.r180 => _cells[_width - 1 - i, _height - 1 - j],
        Rotations.r270 => _cells[j, _height - 1 - i],
        _ => throw new ArgumentOutOfRangeException(nameof(r)),
    };

    public (int X, int Y) GetSize(Rotations r) => r switch
    {
        Rotations.r0 or Rotations.r180 => (_width, _height),
        Rotations.r90 or Rotations.r270 => (_height, _width),
        _ => throw new ArgumentOutOfRangeException(nameof(r)),
    };
}
