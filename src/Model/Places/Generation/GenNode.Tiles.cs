using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A node as a tile of a cave.</summary>
public partial class GenNode
{
    /// <summary>What the tile expects of the cave's cells and what it leaves in them; null for a node that is no tile.</summary>
    public TilePattern? Cells { get; private set; }

    /// <summary>The same for the squares between the cells.</summary>
    public TilePattern? Squares { get; private set; }

    public bool IsMC => Squares != null;

    public Rotations Rotations { get; private set; }

    /// <summary>In degrees.</summary>
    public static float GetRotation(Rotations r) => r switch
    {
        Rotations.r0 => 0,
        Rotations.r90 => 90,
        Rotations.r180 => 180,
        Rotations.r270 => 270,
        _ => throw new ArgumentOutOfRangeException(nameof(r)),
    };

    public bool CanPlaceAsTile(LocationGenContext ctx, Rotations r, int x, int y, int avoidRepetitionRadius) =>
        ctx.RequireCaveCells().CheckTile(this, r, x, y, avoidRepetitionRadius);

    /// <summary>Stamps the tile with its lowest cell at (x, y), and places the node over its middle.</summary>
    public void PlaceAsTile(LocationGenContext ctx, Rotations r, int x, int y)
    {
        var cave = ctx.RequireCaveCells();
        cave.StampTile(this, r, x, y);
        var (width, height) = CaveCellAutomate.GetSize(this, r);
        Place(ctx, cave.GetWorldPos(isMC: false, x + (width - 1) / 2f, y + (height - 1) / 2f), Euler.Yaw(GetRotation(r)));
    }

    private void ReadTiles(RawNode node)
    {
        Rotations = (Rotations)node.GetInt("rotations");
        var width = node.GetInt("tiles_match_width");
        if (width <= 0)
            return;

        var height = node.GetIntList("tiles_match").Count / width;
        Cells = new TilePattern(node, width, height, "tiles_match", "tiles_match_mask", "tiles_replace", "TilesReplaceMask");
        if (node.GetBool("IsMC"))
        {
            Squares = new TilePattern(
                node, width - 1, height - 1, "TilesMatchMC", "TilesMatchMaskMC", "TilesReplaceMC", "TilesReplaceMaskMC");
        }
    }
}
