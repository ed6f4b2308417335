using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>
/// Which grid cells were cleared of decor. The player's own base keeps a bitmap; clan bases keep one mask per column,
/// as their server does.
/// </summary>
public sealed class BuildingSiteData
{
    /// <summary>Entry x is column x, its bit y the row.</summary>
    [JsonName("cells_without_decor")] public List<long> CellsWithoutDecor = [];

    /// <summary>Of the column masks.</summary>
    [JsonName("revision")] public int Revision;

    [JsonName("w")] public int Width;
    [JsonName("h")] public int Height;

    /// <summary>Bit x + y * width.</summary>
    [JsonName("bitmap")] public BitArrayData CellsWithoutDecorBitmap = new();
}
