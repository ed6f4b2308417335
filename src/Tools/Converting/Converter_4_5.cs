/*
 * Copies the tile patterns of each tiles_ch component to the item that holds it. IsMC on the
 * component decides how many keys are needed, and a missing one ends the conversion.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Converting;

/// <summary>The patterns of tiles move from the layer's child to the item.</summary>
public sealed class Converter_4_5() : BaseConverter(5)
{
    private static readonly string[] Keys =
    [
        "tiles_match_width", "TilesMatchStr", "tiles_match", "tiles_match_mask", "TilesReplaceStr", "tiles_replace", "TilesReplaceMask", "IsMC",
    ];

    /// <summary>
    /// Needed only where IsMC is true.
    /// </summary>
    private static readonly string[] KeysMC =
        ["TilesMatchStrMC", "TilesMatchMC", "TilesMatchMaskMC", "TilesReplaceStrMC", "TilesReplaceMC", "TilesReplaceMaskMC"];

    protected override void InnerConvert(RawNode root)
    {
        foreach (var (item, tiles) in ComponentsOf(root, "tiles_ch"))
        {
            // That makes 15 keys with IsMC and 9 without.
            string[] keys = [.. Keys, .. tiles.GetBool("IsMC") ? KeysMC : [], "rotations"];
            // The item is changed key by key, so those before a missing key are already copied
            // when the exception comes.
            foreach (var key in keys)
                item[key] = tiles.TryGetValue(key, out var value) ? value : throw Refuse($"'tiles_ch' has no '{key}'");
        }
    }
}
