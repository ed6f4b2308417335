/*
 * Holds a node's tile patterns as editable texts and converts them from and to the stored keys.
 * The node's Load and Save call LoadTiles and SaveTiles, which both stop at a width of 0 or less,
 * so a node that is no tile gets none of these keys. TileTexts does the conversion, and the number
 * lists are computed from the texts again on each save.
 */
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <content>What a node expects of a cave's cells, and what it leaves in them: one text for each cell, row after row.</content>
public sealed partial class GenNodeDescrView
{
    /// <summary>0 for a node that is no tile.</summary>
    public int TilesMatchWidth { get; set; }

    /// <summary>
    /// Counts whole rows only: 12 texts at width 4 make 3 rows, and so do 13.
    /// </summary>
    public int TilesMatchHeight => TilesMatchWidth > 0 ? TilesMatchStr.Count / TilesMatchWidth : 0;

    public List<string> TilesMatchStr { get; set; } = [];

    public List<string> TilesReplaceStr { get; set; } = [];

    /// <summary>The second pair of patterns counts, for the squares between the cells.</summary>
    public bool IsMC { get; set; }

    public List<string> TilesMatchStrMC { get; set; } = [];

    public List<string> TilesReplaceStrMC { get; set; } = [];

    public bool R0 { get; set; } = true;

    public bool R90 { get; set; } = true;

    public bool R180 { get; set; } = true;

    public bool R270 { get; set; } = true;

    private void LoadTiles(RawNode node)
    {
        TilesMatchWidth = node.GetInt("tiles_match_width");
        if (TilesMatchWidth <= 0)
            return;

        // Existing texts win; cells beyond them are described from their value and mask numbers,
        // and number lists of unequal length throw a DescrException.
        TilesMatchStr = TileTexts.Load(node, "TilesMatchStr", "tiles_match", "tiles_match_mask");
        TilesReplaceStr = TileTexts.Load(node, "TilesReplaceStr", "tiles_replace", "TilesReplaceMask");
        IsMC = node.GetBool("IsMC");
        TilesMatchStrMC = TileTexts.Load(node, "TilesMatchStrMC", "TilesMatchMC", "TilesMatchMaskMC");
        TilesReplaceStrMC = TileTexts.Load(node, "TilesReplaceStrMC", "TilesReplaceMC", "TilesReplaceMaskMC");
        var rotations = (Rotations)node.GetInt("rotations");
        (R0, R90) = (rotations.HasFlag(Rotations.r0), rotations.HasFlag(Rotations.r90));
        (R180, R270) = (rotations.HasFlag(Rotations.r180), rotations.HasFlag(Rotations.r270));
    }

    private void SaveTiles(RawNode node)
    {
        if (TilesMatchWidth <= 0)
            return;

        node["tiles_match_width"] = TilesMatchWidth;
        // The node must have its "name" by now, because a bad code is reported with it.
        TileTexts.Save(node, TilesMatchStr, "TilesMatchStr", "tiles_match", "tiles_match_mask");
        TileTexts.Save(node, TilesReplaceStr, "TilesReplaceStr", "tiles_replace", "TilesReplaceMask");
        node["IsMC"] = IsMC;
        // When this is off the second pair isn't written, though LoadTiles reads it either way.
        if (IsMC)
        {
            TileTexts.Save(node, TilesMatchStrMC, "TilesMatchStrMC", "TilesMatchMC", "TilesMatchMaskMC");
            TileTexts.Save(node, TilesReplaceStrMC, "TilesReplaceStrMC", "TilesReplaceMC", "TilesReplaceMaskMC");
        }

        // One bit for each turn: R0 and R180 alone give 1 + 4 = 5.
        node["rotations"] = (R0 ? 1 : 0) + (R90 ? 2 : 0) + (R180 ? 4 : 0) + (R270 ? 8 : 0);
    }
}
